using Brimvale.Common.Accounts;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Events.Sequences;

/// <summary>Invites to the high-score contest, once for each start of the game.</summary>
public sealed class OpenTimedEventSequenceSignalHandler(SignalBus signalBus, ITolvatHighScoreService contest, IDateTimeService time,
    IPanelService panels, IAccountService account)
    : SequenceSignalHandler<QueryOpenTimedEventSequenceSignal, RunOpenTimedEventSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => contest.ShouldTriggerIntroPopup && IsOpenToJoin && time.ServerTimeAvailable && account.IsReachable;

    bool IsOpenToJoin => contest.EventState == LiveEventState.ActiveNotJoined;

    // Its trigger ends the queue, so nothing has to wait for the popup.
    protected override void Run(RunOpenTimedEventSequenceSignal signal)
    {
        if (IsOpenToJoin)
        {
            panels.Open<IUIHighscoreEventJoinPanel>(new UIHighscoreEventJoinPanelData());
            contest.SetShouldTriggerIntroPopup(false);
        }
        signal.OnCompleted();
    }
}
