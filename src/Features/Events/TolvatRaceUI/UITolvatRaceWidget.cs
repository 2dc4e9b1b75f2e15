/*
 * Keeps the home screen's view of the race in step with the service. While enabled it listens for
 * changes of state, cached balls, looks and server time, and each leads to UpdateState, which
 * picks between lane and notice and fills the lane. Positions come from the balls already shown,
 * not from the newest totals, so progress stays hidden until the new-tier sequence calls
 * RunAvatarAnimations. That method runs the avatars to their new places and records the totals as
 * shown.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;

namespace Brimvale.UI.Events.TolvatRace;

/// <summary>The race at home: the player's lane with some of those in it, or a line that asks to join or to claim.</summary>
public sealed class UITolvatRaceWidget : Component
{
    const int MAX_PLAYER_AVATARS = 7;
    const float RunSeconds = 1, SecondsBlocked = 0.9f;

    readonly List<UITolvatRaceTierPlayerAvatar> _playerAvatars = [];

    /// <summary>The balls that this widget has shown, which may be more than the lanes' screen has.</summary>
    readonly Dictionary<string, long> _shownBalls = [];

    UITolvatRaceTierItem _joinedTier;
    SceneObject _notice, _noNetworkOverlay, _inputBlocker;
    Text _noticeText;
    Template<UITolvatRaceTierPlayerAvatar> _avatarPrefab;

    ITolvatRaceService _race;
    IUILiveEventOpener _opener;
    IPanelService _panels;
    IDateTimeService _clock;
    IInstantiator _instantiator;
    TolvatRaceNewTierSequenceTrigger _newTier;
    ICustomizationService _looks;

    void Construct(ITolvatRaceService race, IUILiveEventOpener opener, IPanelService panels, IDateTimeService clock,
        IInstantiator instantiator, TolvatRaceNewTierSequenceTrigger newTier, ICustomizationService looks) =>
        (_race, _opener, _panels, _clock, _instantiator, _newTier, _looks) = (race, opener, panels, clock, instantiator, newTier, looks);

    protected override void OnEnabled()
    {
        _race.OnEventStateChanged += OnStateChanged;
        _race.OnPlayerTotalBallsCacheChanged += UpdateState;
        _looks.OnEquippedAvatarChanged += UpdateState;
        _looks.OnEquippedFrameChanged += UpdateState;
        _clock.OnServerTimeBecameAvailable += OnNetworkConnected;
        _newTier.SetDelegate(RunAvatarAnimations);
        // Events raised while the widget was disabled were missed, so everything is read afresh
        // once the handlers are in place.
        OnNetworkConnected();
    }

    protected override void OnDisabled()
    {
        _race.OnEventStateChanged -= OnStateChanged;
        _race.OnPlayerTotalBallsCacheChanged -= UpdateState;
        _looks.OnEquippedAvatarChanged -= UpdateState;
        _looks.OnEquippedFrameChanged -= UpdateState;
        _clock.OnServerTimeBecameAvailable -= OnNetworkConnected;
        _newTier.SetDelegate(null);
    }

    void OnNetworkConnected()
    {
        // The event is refreshed only when server time is known and the state has been set; the
        // view is updated in either case.
        if (_clock.ServerTimeAvailable && _race.EventState != LiveEventState.NotSet) _race.ForceUpdateEvent();
        UpdateState();
    }

    void OnStateChanged()
    {
        // The shown balls belong to the state that has just ended. Since ShownBalls takes the
        // larger number, old entries would outweigh lower totals in a new race.
        _shownBalls.Clear();
        UpdateState();
    }

    void UpdateState()
    {
        var state = _race.IsUnlocked ? _race.EventState : LiveEventState.Inactive;
        var own = state == LiveEventState.ActiveJoined ? _race.MyPlayer : null;
        _joinedTier.Object.SetActive(own != null);
        _notice.SetActive(state is LiveEventState.ActiveNotJoined or LiveEventState.FinishedUnclaimed);
        _noticeText.Key = state == LiveEventState.FinishedUnclaimed ? "ballRace.finished" : "ballRace.notJoined";
        _noNetworkOverlay.SetActive(_race.IsWaitingForServer);
        if (own != null) UpdateData(own);
    }

    /// <summary>
    /// The larger of what this widget and the cache remember, so an avatar is not put back behind a
    /// place where it has been seen. A player in neither counts as 0.
    /// </summary>
    long ShownBalls(TolvatRacePlayerInfo player) =>
        Math.Max(_shownBalls.GetValueOrDefault(player.PlayerID), _race.GetCachedPlayersTotalBalls().GetValueOrDefault(player.PlayerID));

    void UpdateData(TolvatRacePlayerInfo own)
    {
        // The lane follows the shown balls, not TierReached: a player who has just earned tier 4
        // still stands on lane 3 until the run has been played.
        var tier = _race.GetTierForTotalCollectedBalls(ShownBalls(own));
        // The own player is taken out, the others on this tier are cut to seven, and the own one
        // is put in front. So the limit cannot push the player out, and up to eight avatars stand
        // on the lane.
        var runners = _race.Players.Where(player => player != own && _race.GetTierForTotalCollectedBalls(ShownBalls(player)) == tier)
            .Take(MAX_PLAYER_AVATARS).Prepend(own).ToList();
        _joinedTier.SetData(tier, isHighest: false, BUTTON_OnClick);
        while (_playerAvatars.Count < runners.Count) _playerAvatars.Add(_instantiator.Instantiate(_avatarPrefab, Object));
        foreach (var (index, avatar) in _playerAvatars.Index())
        {
            // Avatars beyond the present number are switched off and kept for a later update.
            avatar.Object.SetActive(index < runners.Count);
            if (index >= runners.Count) continue;
            avatar.SetData(runners[index]);
            _joinedTier.PutAvatarInTier(avatar);
            avatar.StandAt(avatar.GetPositionForTierInParent(ShownBalls(runners[index])));
        }
    }

    // Not a routine: whoever waits must hear the end, even if the screen is covered meanwhile.
    void RunAvatarAnimations(Action onComplete)
    {
        // Puts everybody at the places last shown, which are where the runs have to begin.
        UpdateState();
        foreach (var avatar in _playerAvatars.Where(avatar => avatar.Object.ActiveSelf && _joinedTier.Object.ActiveSelf))
        {
            var hasLeft = avatar.Player.TierReached > _joinedTier.Tier;
            avatar.RunTo(hasLeft ? avatar.OutOfSight : avatar.GetPositionForTierInParent(avatar.Player.TotalCollectedBalls), RunSeconds);
        }

        // Recorded only after the runs have been started, because UpdateState above still needed
        // the old numbers. From here on, any update places the avatars by the new totals.
        foreach (var player in _race.Players) _shownBalls[player.PlayerID] = player.TotalCollectedBalls;
        // Without an own player the comparison with null is false, so this branch is taken too.
        // The caller then goes on at once while the runs are still playing.
        if (!(_race.MyPlayer?.TierReached > _joinedTier.Tier))
        {
            onComplete();
            return;
        }

        _inputBlocker.SetActive(true);
        // The call comes 0.9 seconds into a run of 1 second. UpdateState then moves the lane on to
        // the new tier, and StandAt stops what is left of the tweens of the avatars it places.
        World.Tweens.Call(SecondsBlocked, () =>
        {
            _inputBlocker.SetActive(false);
            UpdateState();
            onComplete();
        }).InRealTime().BoundTo(this);
    }

    void BUTTON_OnClick() => _opener.Open(_race, _panels);
}
