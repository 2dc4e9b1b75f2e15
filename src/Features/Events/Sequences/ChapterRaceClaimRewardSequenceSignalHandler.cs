/*
 * Opens the chapter race's leaderboard when the race has finished with its reward unclaimed and
 * the server's time is known.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Events.Sequences;

public sealed class ChapterRaceClaimRewardSequenceSignalHandler(SignalBus signalBus, IChapterRaceService race, IPanelService panels,
    IDateTimeService time)
    : SequenceSignalHandler<QueryChapterRaceClaimRewardSequenceSignal, RunChapterRaceClaimRewardSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => time.ServerTimeAvailable && race.EventState == LiveEventState.FinishedUnclaimed;

    /// <summary>
    /// Nothing here calls OnCompleted; it is handed to the panel, which must call it for the
    /// sequence to go on.
    /// </summary>
    protected override void Run(RunChapterRaceClaimRewardSequenceSignal signal) =>
        panels.Open<IUIChapterRaceLeaderboardPanel>(new UIChapterRaceLeaderboardPanelData(signal.OnCompleted));
}
