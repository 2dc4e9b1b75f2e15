/*
 * Sequence step that opens the infinite waves leaderboards after a round and holds the queue while
 * they are open.
 */
using System.Collections;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Events.Sequences;

/// <summary>Shows the final ranking; the queue goes on once it has closed.</summary>
public sealed class InfiniteWavesLeaderboardSequenceSignalHandler(SignalBus signalBus, IInfiniteWavesService waves, IPanelService panels,
    IDateTimeService time, Scheduler scheduler)
    : WaitingSequenceHandler<QueryInfiniteWavesLeaderboardSequenceSignal, RunInfiniteWavesLeaderboardSequenceSignal>(signalBus, scheduler)
{
    /// <summary>
    /// Only a finished round with its prize unclaimed qualifies; the state is not even read until
    /// the server's time is known.
    /// </summary>
    protected override bool ShouldRun => time.ServerTimeAvailable && waves.EventState == LiveEventState.FinishedUnclaimed;

    protected override IEnumerator Play(RunInfiniteWavesLeaderboardSequenceSignal signal)
    {
        panels.Open<IInfiniteWavesLeaderboardsPanel>(new UIInfiniteWavesLeaderboardPanelData());
        // Polls the panel instead of handing it a callback, so however the panel is closed, the
        // queue goes on.
        yield return Wait.While(panels.IsOpen<IInfiniteWavesLeaderboardsPanel>);
    }
}
