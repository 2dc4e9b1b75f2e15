/*
 * Shows a running or finished contest to the player: own record, a ranked list for either the
 * group or the world, and a button that collects prizes at the end. Everything visible is rebuilt
 * in UpdateLayout from the event service's current state, and tab clicks and state changes both
 * lead there. Claim is the one asynchronous path; while it runs, _isClaiming holds back redraws
 * and closing, and afterwards _granted decides who calls the panel's OnClose.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Events.ServerEvents;
using Brimvale.UI.Places;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events.HighScore;

/// <summary>The player's record, the boards of group and world with their prizes, and the claim at the end.</summary>
public sealed class TimedEventsPanel : UILiveEventPanel<ITolvatHighScoreService, UITimedEventsPanelData>, ITimedEventsPanel
{
    const string ScoreIcon = "board-ball";
    const int FormatAfter = 1000;

    /// <summary>A group that is still being formed shows from so many members on.</summary>
    const int SmallestGroupShown = 5;

    UIPlacesList _places;
    UIPetDetailsTabShortcut _localButton, _globalButton;
    SceneObject _playButton;
    UIButton _claimButton;
    Text _record;
    ServerEventCalls _server;
    IRewardsService _rewards;
    GrantedRewards _granted = new();
    bool _showsWorld, _isClaiming;

    /// <summary>
    /// With four members during matchmaking the list stays hidden, with five it appears. Once the
    /// state has moved on, a group of any size is shown.
    /// </summary>
    bool IsGroupForming => _eventService.EventState == LiveEventState.ActiveMatchmaking
        && _eventService.GetLocalLeaderboardPlayers().Count < SmallestGroupShown;

    /// <summary>Whoever has caught nothing is not paid.</summary>
    bool HasPrize => _eventService.GetLocalScore() > 0;

    /// <summary>
    /// The order of the cases matters: missing boards come first, since nothing below them would
    /// mean anything, then an empty world list, then a forming group. Only after these does a
    /// finished event choose its text by whether the player scored.
    /// </summary>
    string AloneKey => !_eventService.HasBoards ? (_eventService.IsReachable ? "events.loading" : "events.offline")
        : _showsWorld && _eventService.GetGlobalLeaderboardPlayers().Count == 0 ? "highScore.world.empty"
        : IsGroupForming ? "events.loading"
        : _eventService.EventState == LiveEventState.FinishedUnclaimed ? (HasPrize ? "highScore.done" : "events.noPrize")
        : "events.alone";

    void Construct(IRewardsService rewards, Container services) => (_rewards, _server) = (rewards, services.Create<ServerEventCalls>());

    public override void OnShowStart()
    {
        _eventService.RefreshPlayerAvatar();
        base.OnShowStart();
        _places.ScrollToOwn();
        _eventService.ForceRefresh();
    }

    // Whoever waits for this screen also waits for the prizes that follow it.
    protected override void OnHideEnd()
    {
        // After a claim with prizes the callback is left to ShowRewards, which Claim hands it to;
        // calling it here too would let the waiting caller go on before the prizes.
        if (_granted.IsEmpty) _panelData?.OnClose?.Invoke();
    }

    // Any battle counts, and they all start at home: the calendar that may have led here closes as well.
    protected override void Play()
    {
        Close();
        ParentPanel?.GetChildPanels().OfType<UIEventsPanelRevamp>().FirstOrDefault()?.Close();
    }

    protected override void ShowRules() => _panelService.Open<IUIHighscoreEventJoinPanel>();
    protected override void ClaimRewards() => Claim().LogFailure();

    protected override void OnEventStateChanged()
    {
        // A claim can move the event out of its shown states while the answer is still awaited.
        // Closing is put off until then, as Claim calls this method again.
        if (!_isClaiming && _eventService.EventState < LiveEventState.ActiveMatchmaking) Close();
        else UpdateLayout();
    }

    protected override void UpdateLayout()
    {
        if (_isClaiming || _eventService.EventState < LiveEventState.ActiveMatchmaking) return;

        base.UpdateLayout();
        var isOver = _eventService.EventState == LiveEventState.FinishedUnclaimed;
        _claimButton.Object.SetActive(isOver);
        _claimButton.Text = HasPrize ? "events.claim" : "rewards.continue";
        _playButton.SetActive(!isOver);
        _localButton.SetActive(!_showsWorld);
        _globalButton.SetActive(_showsWorld);
        _record.SetKey("highScore.yours", NumberFormatter.Format(_eventService.GetLocalScore(), int.MaxValue));

        // The world list is not held back by a forming group; only the group tab is emptied, so
        // that AloneKey is what explains the gap.
        var players = _showsWorld ? _eventService.GetGlobalLeaderboardPlayers()
            : IsGroupForming ? []
            : _eventService.GetLocalLeaderboardPlayers();
        _places.Show([.. players.Select(ToPlace)], AloneKey);
    }

    Place ToPlace(IRankedUserInfo player)
    {
        // The same rank pays differently in the two lists, so the prizes must be looked up by the
        // tab on show. A player with zero points gets an empty prize list whatever the rank.
        var rank = player.GetRank();
        var prizes = player.GetPoints() == 0 ? []
            : _showsWorld ? _eventService.GetGlobalRewardsForRank(rank)
            : _eventService.GetLocalRewardsForRank(rank);
        return Place.Of(player, NumberFormatter.Format(player.GetPoints(), FormatAfter), ScoreIcon) with
        {
            Prizes = prizes.ConvertAll(prize => prize.GetPreview()),
        };
    }

    void ShowTab(bool world)
    {
        // The flag has to change before the redraw, which reads it, and the scroll has to follow
        // the redraw, which puts the new rows in place.
        _showsWorld = world;
        UpdateLayout();
        _places.ScrollToOwn();
    }

    void OnLocalClicked() => ShowTab(world: false);
    void OnGlobalClicked() => ShowTab(world: true);

    async Task Claim()
    {
        if (_isClaiming) return;

        _isClaiming = true;
        // HasPrize is read before the wait, so the server call is told what the player's score
        // promised at the moment of the click.
        var granted = await _server.Claim(_eventService, knowsOfNone: !HasPrize);
        _isClaiming = false;
        // The panel may be gone when the answer arrives. The prizes are still shown, but no field
        // or widget of the panel is touched.
        if (IsDestroyed)
        {
            _rewards.ShowRewards(granted);
            return;
        }

        // Must be set before any closing below, because OnHideEnd reads it to decide whether to
        // call OnClose itself.
        _granted = granted;
        OnEventStateChanged();
        if (_granted.IsEmpty) return;

        Close();
        _rewards.ShowRewards(_granted, _panelData?.OnClose);
    }
}
