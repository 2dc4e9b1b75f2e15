/*
 * Opens the timed events panel when the high-score contest has finished with its reward unclaimed.
 */
using Brimvale.Common.Accounts;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Events.Sequences;

public sealed class TolvatHighscoreClaimRewardSequenceSignalHandler(SignalBus signalBus, ITolvatHighScoreService contest,
    IPanelService panels, IDateTimeService time, IAccountService account)
    : SequenceSignalHandler<QueryTolvatHighscoreClaimRewardSequenceSignal, RunTolvatHighscoreClaimRewardSequenceSignal>(signalBus)
{
    /// <summary>
    /// Needs the account to be reachable as well as the server's time; if either is missing the
    /// step is passed over, and the state is left as it was for a later query.
    /// </summary>
    protected override bool ShouldRun =>
        time.ServerTimeAvailable && contest.EventState == LiveEventState.FinishedUnclaimed && account.IsReachable;

    protected override void Run(RunTolvatHighscoreClaimRewardSequenceSignal signal) =>
        panels.Open<ITimedEventsPanel>(new UITimedEventsPanelData(signal.OnCompleted));
}
