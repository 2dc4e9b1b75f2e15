/*
 * Shows one tier as a lane and holds the avatars that are put on it. SetData fills in the badge
 * and the texts, while PutAvatarInTier takes an avatar over from whichever lane had it and moves
 * the local player's mark along. The children of _avatarsContainer are the record of who stands
 * here, and each late update reads them anew to settle whose rank is visible.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Events.TolvatRace;

/// <summary>One tier's lane: its badge, and the track on which its runners stand.</summary>
public sealed class UITolvatRaceTierItem : Component
{
    const int Medals = 3;

    static readonly string[] Badges = ["ev-tier-gold", "ev-tier-silver", "ev-tier-bronze", "ev-tier-plain"];

    /// <summary>In the order of drawing.</summary>
    readonly List<UITolvatRaceTierPlayerAvatar> _runners = [];

    Image _tierIcon;
    Text _tierText, _tierBallsText;
    SceneObject _localPlayerBG, _flag, _avatarsContainer;
    UITolvatRaceRewardPopupFX _coinsPopup, _designsPopup;

    ITolvatRaceService _race;
    Action? _onClick;
    UITolvatRaceTierPlayerAvatar? _own;

    public int Tier { get; private set; }

    void Construct(ITolvatRaceService race) => _race = race;

    public void SetData(int tier, bool isHighest, Action onClick)
    {
        (Tier, _onClick) = (tier, onClick);
        _tierText.Value = $"{tier}";
        _tierBallsText.Value = $"{_race.GetTotalRequiredBallsForTier(tier)}";
        // Counts down from the leader's tier: with the leader on 5, lane 5 takes badge 0, lane 4
        // badge 1, and lane 2 or lower badge 3. Max throws if there are no players.
        _tierIcon.Sprite = Badges[Math.Clamp(_race.Players.Max(player => player.TierReached) - tier, 0, Medals)];
        _flag.SetActive(isHighest);
    }

    /// <summary>The player stays in front of everybody else.</summary>
    public void PutAvatarInTier(UITolvatRaceTierPlayerAvatar avatar)
    {
        if (avatar.Player.IsLocalPlayer)
        {
            // The old lane is cleared first because it may be this very lane; in the other order
            // the mark just set would be wiped.
            avatar.CurrentTierItem?.SetOwn(null);
            SetOwn(avatar);
        }

        avatar.CurrentTierItem = this;
        avatar.Object.SetParent(_avatarsContainer);
        _own?.Object.SiblingIndex = _avatarsContainer.Children.Count - 1;
    }

    public void ShowRewardPopups(string coins, string designs)
    {
        _tierIcon.Transform.KillTweens(complete: true);
        _tierIcon.Transform.PunchScale(new Vector2(0.1f), 0.33f).InRealTime();
        _coinsPopup.Show(coins);
        _designsPopup.Show(designs);
    }

    protected override void OnLateUpdate()
    {
        _runners.Clear();
        for (var i = 0; i < _avatarsContainer.Children.Count; i++)
        {
            if (_avatarsContainer.Children[i] is { ActiveSelf: true } runner)
                _runners.Add(runner.GetComponent<UITolvatRaceTierPlayerAvatar>()!);
        }

        // Later children are drawn over earlier ones, so each avatar is checked only against those
        // after it. The last gets an empty span and shows its rank.
        for (var i = 0; i < _runners.Count; i++) _runners[i].ShowRankUnlessCoveredBy(CollectionsMarshal.AsSpan(_runners)[(i + 1)..]);
    }

    void SetOwn(UITolvatRaceTierPlayerAvatar? own) => _localPlayerBG.SetActive((_own = own) != null);

    void BUTTON_OnClick() => _onClick?.Invoke();
}
