/*
 * Shows the road of prizes with the buttons to play and to claim. UpdateLayout sets the buttons
 * and texts from the service's state. A claim first asks for the shared right to the road's prize,
 * then either forgoes the prizes, takes them at once, or plays the promotion and takes them
 * afterwards. _isClaiming and _isPromoting keep a second claim out during the wait and the
 * animation.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Interface;
using Zarnok.Backend.Server;

namespace Brimvale.UI.Events.InfiniteWaves;

/// <summary>The road of prizes under the league's badge, with the one attempt and then its claim.</summary>
public sealed class UIInfiniteWavesPanel : UILiveEventPanel<IInfiniteWavesService, UIInfiniteWavesPanelData>, IInfiniteWavesPanel
{
    UIInfiniteWavesRoadmap _roadmap;
    UIInfiniteWavesLeagueWidget _leagueWidget;
    SceneObject _playButton, _claimButton, _leaderboardsNotification, _countdown;
    Text _noMoreAttemptsWarning, _bestScore;

    IGameFlowService _gameFlow;
    SharedRewards _shared;
    bool _isClaiming, _isPromoting, _hasFilledRoad;

    void Construct(IGameFlowService gameFlow, SharedRewards shared) => (_gameFlow, _shared) = (gameFlow, shared);

    public override void OnShowStart()
    {
        base.OnShowStart();
        // The road fills on the first showing if there are prizes to claim; later showings just
        // scroll to the player.
        if (_eventService.CanClaimRoadmapRewards && !_hasFilledRoad) _roadmap.Fill();
        else _roadmap.ScrollToPlayer();
        _hasFilledRoad = true;
        _eventService.SyncWithBackend().LogFailure();
    }

    protected override void OnEventStateChanged() => UpdateLayout();

    protected override void UpdateLayout()
    {
        base.UpdateLayout();
        var waves = _eventService;
        var isJoined = waves.EventState is LiveEventState.ActiveJoined or LiveEventState.ActiveMatchmaking;
        // Stays visible for a run that has been started but not ended, so that it can be
        // continued.
        _playButton.SetActive(isJoined && !waves.HasPlayedOnce);
        _claimButton.SetActive(waves.CanClaimRoadmapRewards && !_isPromoting);
        // Reads the play button's state, so it has to come after the line that sets it.
        _noMoreAttemptsWarning.Object.SetActive(!waves.CanClaimRoadmapRewards && !_playButton.ActiveSelf);
        _noMoreAttemptsWarning.SetKey(isJoined ? "waves.spent" : "events.over");
        _leaderboardsNotification.SetActive(waves.EventState == LiveEventState.FinishedUnclaimed);
        _countdown.SetActive(isJoined);
        // The best score belongs to the old league, and BeginRound clears it on a change, so a
        // promoted player already sees 0.
        _bestScore.SetKey("waves.best", waves.HasChangedLeague ? 0 : waves.BestScore);
        _roadmap.UpdateItems();
        if (!_isPromoting) _leagueWidget.SetLeague();
    }

    protected override void Play()
    {
        _eventService.StartAttempt();
        // StartAttempt leaves a running attempt alone, so this lets both new and continued runs in
        // and keeps a spent one out.
        if (_eventService.IsInProgress) _gameFlow.GoToInfiniteWavesScenePreloader();
    }

    protected override void ShowRules() => _panelService.Open<IInfiniteWavesRulesPanel>();

    protected override void ClaimRewards() => Claim().LogFailure();

    async Task Claim()
    {
        if (_isClaiming || _isPromoting || !_eventService.CanClaimRoadmapRewards) return;
        _isClaiming = true;
        var isOurs = await _shared.Take(_eventService.RoadPrizeId, _panelService);
        _isClaiming = false;
        if (!isOurs) _eventService.ForgoCollectedRewards();
        // The state may have changed during the await, and forgoing has just made it Claimed;
        // either way there is nothing left to take.
        if (!_eventService.CanClaimRoadmapRewards) return;
        // A promotion that is already marked is not played again, for instance when an earlier
        // animation was cut short after the mark had been saved.
        if (!_eventService.HasEarnedPromotion || _eventService.HasChangedLeague)
        {
            _eventService.ClaimCollectedRewards();
            return;
        }

        _isPromoting = true;
        // Marked before the animation, because Burst reads it. _isPromoting is already set, so
        // UpdateLayout hides the claim button and leaves the old badge in place.
        _eventService.MarkChangeLeague();
        UpdateLayout();
        _leagueWidget.PlayTransitionAnimation(() =>
        {
            _isPromoting = false;
            _eventService.ClaimCollectedRewards();
        });
    }

    void BUTTON_OpenLeaderboardsPanel()
    {
        if (_panelService.IsOpen<IInfiniteWavesLeaderboardsPanel>()) Close();
        else if (_eventService.EventState >= LiveEventState.ActiveMatchmaking) _panelService.Open<IInfiniteWavesLeaderboardsPanel>();
        else ShowRules();
    }
}
