/*
 * Shows the rankings of the group or of the world, with the podium above them, and claims the
 * prizes of a finished round. UpdatePanel redraws everything from the service; tab changes, the
 * service's events and the end of a claim lead to it. While _isClaiming is set it does nothing, so
 * the panel stays as it is until the prizes have been shown.
 */
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Events.InfiniteWaves;
using Brimvale.Features.Events.ServerEvents;
using Brimvale.UI.Panels;
using Brimvale.UI.Places;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events.InfiniteWaves;

/// <summary>The places of the group and of the world under the world's podium, and the claim once the round is over.</summary>
public sealed class UIInfiniteWavesLeaderboardsPanel : UIPanel, IInfiniteWavesLeaderboardsPanel
{
    const string ScoreIcon = "ev-infinite-waves";

    UIPodium _podium;
    UIPlacesList _places;
    UIPetDetailsTabShortcut _localShortcut, _globalShortcut;
    Image _localLeagueImage;
    SceneObject _claimButton, _roadmapNotification;
    UITimerDisplay _countdown;

    IInfiniteWavesService _waves;
    InfiniteWavesConfig _config;
    ServerEventCalls _server;
    IRewardsService _rewards;
    bool _showsWorld, _isClaiming;

    /// <summary>
    /// The first case that fits wins, so a missing board or a group still being formed is reported
    /// before an empty world tab or a finished round.
    /// </summary>
    string AloneKey => !_waves.HasBoards ? (_waves.IsReachable ? "events.loading" : "events.offline")
        : _waves.EventState == LiveEventState.ActiveMatchmaking ? "events.loading"
        : _showsWorld && _waves.GetMyGlobalPlayer() == null ? "waves.world.empty"
        : _waves.EventState == LiveEventState.FinishedUnclaimed ? "events.over"
        : "events.alone";

    void Construct(IInfiniteWavesService waves, InfiniteWavesConfig config, IRewardsService rewards, Container services) =>
        (_waves, _config, _rewards, _server) = (waves, config, rewards, services.Create<ServerEventCalls>());

    public override void OnShowStart()
    {
        // Draws what is already known at once; the sync is not awaited, and later changes come in
        // through the events.
        ShowTab(_showsWorld);
        _waves.SyncWithBackend().LogFailure();
    }

    protected override void OnEnabled()
    {
        _waves.OnEventStateChanged += UpdatePanel;
        _waves.OnEventDataUpdated += UpdatePanel;
    }

    protected override void OnDisabled()
    {
        _waves.OnEventStateChanged -= UpdatePanel;
        _waves.OnEventDataUpdated -= UpdatePanel;
    }

    void ShowTab(bool world)
    {
        _showsWorld = world;
        _localShortcut.SetActive(!world);
        _globalShortcut.SetActive(world);
        UpdatePanel();
        // Scrolling comes after UpdatePanel, when the list holds the places of the chosen tab.
        _places.ScrollToOwn();
    }

    void UpdatePanel()
    {
        if (_isClaiming) return;
        // Relies on the order of the enum: states below ActiveMatchmaking have no ranking to show,
        // so the panel closes.
        if (_waves.EventState < LiveEventState.ActiveMatchmaking)
        {
            Close();
            return;
        }

        var isOver = _waves.EventState == LiveEventState.FinishedUnclaimed;
        _claimButton.SetActive(isOver);
        _countdown.Object.SetActive(!isOver);
        _countdown.SetEndTime(_waves.EndTime, isServerTime: true);
        _roadmapNotification.SetActive(_waves.CanClaimRoadmapRewards);
        _localLeagueImage.Sprite = _config.GetLeagueIcon(_waves.GetCurrentLeague());

        var world = _waves.GetGlobalLeaderboardPlayers().Select(player => InTheWorld(player, _waves.GetUserLeague(player))).ToList();
        // The podium is shown before the player's own place is appended, since that place lies
        // outside the listed top.
        _podium.Show(world);
        // GetUserLeague finds a league by the user's index in the world's list, so a player
        // missing from the list gets the current league instead.
        if (!world.Exists(place => place.IsOwn) && _waves.GetMyGlobalPlayer() is { } me)
            world.Add(InTheWorld(me, _waves.GetCurrentLeague()));
        _places.Show(_showsWorld ? world : [.. _waves.GetLocalLeaderboardPlayers().Select(InTheGroup)], AloneKey);
    }

    static Place ToPlace(IRankedUserInfo player, InfiniteWavesLeague league) =>
        Place.Of(player, $"{InfiniteWavesScoreHelper.ConvertToDisplayScore(player.GetPoints(), league)}", ScoreIcon);

    Place InTheWorld(IRankedUserInfo player, InfiniteWavesLeague league) =>
        ToPlace(player, league) with { Emblem = _config.GetLeagueIcon(league) };

    // Whoever has cleared no wave is not paid.
    Place InTheGroup(IRankedUserInfo player)
    {
        var league = _waves.GetCurrentLeague();
        // The points also carry the league, so they are turned into the displayed score before the
        // test for zero.
        var hasScored = InfiniteWavesScoreHelper.ConvertToDisplayScore(player.GetPoints(), league) > 0;
        var prize = hasScored ? _waves.GetLocalLeaderboardReward(player.GetRank()) : null;
        return ToPlace(player, league) with { Prizes = prize == null ? [] : [prize.GetPreview()] };
    }

    void BUTTON_OnLocalClicked() => ShowTab(world: false);
    void BUTTON_OnGlobalClicked() => ShowTab(world: true);

    void BUTTON_OnRoadmapClicked()
    {
        // If the road is already open, closing this panel leads back to it without opening it
        // again.
        if (_panelService.IsOpen<IInfiniteWavesPanel>()) Close();
        else _panelService.Open<IInfiniteWavesPanel>();
    }

    async Task BUTTON_ClaimRewards()
    {
        if (_isClaiming) return;
        // Set before the await, so a second tap during the server call returns above, and redraws
        // caused by the claim are held back.
        _isClaiming = true;
        // When this panel closes, the next popup may open, so the prizes come first.
        _rewards.ShowRewards(await _server.Claim(_waves), () =>
        {
            _isClaiming = false;
            // The panel may have been destroyed while the prizes were on show, so it is checked
            // before it is drawn again.
            if (!IsDestroyed) UpdatePanel();
        });
    }
}
