/*
 * Presents the rules of the high score contest and lets the player join it. A successful join
 * closes this panel and opens the contest's main panel in its place, while hiding it by any way
 * turns off the intro popup.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Injection;
using Brimvale.Features.Events.ServerEvents;

namespace Brimvale.UI.Events.HighScore;

public sealed class UIHighscoreEventJoinPanel : UILiveEventRulesPanel, IUIHighscoreEventJoinPanel
{
    ITolvatHighScoreService _contest;
    ServerEventCalls _server;

    protected override ILiveEvent Event => _contest;

    // The game also enters the player by itself, named or not.
    protected override bool NeedsName => false;

    void Construct(ITolvatHighScoreService contest, Container services) =>
        (_contest, _server) = (contest, services.Create<ServerEventCalls>());

    protected override void OnHideEnd() => _contest.SetShouldTriggerIntroPopup(false);

    protected override void Join() => JoinAndEnter().LogFailure();

    async Task JoinAndEnter()
    {
        // Nothing more happens when the join fails, so the panel stays open for another try. The
        // second check covers a panel destroyed during the wait, which can neither close nor open
        // anything.
        if (!await _server.Join(_contest) || IsDestroyed) return;

        Close();
        _panelService.Open<ITimedEventsPanel>(new UITimedEventsPanelData(null));
    }
}
