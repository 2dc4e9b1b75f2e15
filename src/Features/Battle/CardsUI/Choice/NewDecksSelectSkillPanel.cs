using Brimvale.Common.Campaign;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>The card choice of the new decks. An offer with a video in it moves out from under the drawer of the player's cards.</summary>
public sealed class NewDecksSelectSkillPanel : RevampSelectSkillPanel
{
    const float Seconds = 0.22f;

    List<Pose> _posesOverDeck = [];
    IMainChaptersBattleService _battle;

    void Construct(IMainChaptersBattleService battle) => _battle = battle;

    public override void OnShowStart()
    {
        base.OnShowStart();
        _battle.OnDeckUIToggled += AnimateCards;
    }

    protected override void OnDisabled()
    {
        _battle.OnDeckUIToggled -= AnimateCards;
        base.OnDisabled();
    }

    bool CanBuyCardForRewardedVideo() => Items.Any(item => item.CanBuySkillForRewardedVideo);

    void AnimateCards(bool show)
    {
        if (!OffersTakeAll && !CanBuyCardForRewardedVideo()) return;

        foreach (var pose in _posesOverDeck)
        {
            pose.Target.KillTweens();
            pose.Target.MoveLocalTo(show ? pose.Shift : Vector2.Zero, Seconds).Eased(Ease.EaseOutCubic).InRealTime();
            pose.Target.ScaleTo(new Vector2(show ? pose.Scale : 1), Seconds).Eased(Ease.EaseOutCubic).InRealTime();
        }
    }

    /// <summary>Where a part of the panel goes while the drawer is open.</summary>
    public sealed class Pose
    {
        public Transform Target { get; init; } = null!;
        public Vector2 Shift { get; init; }
        public float Scale { get; init; } = 1;
    }
}
