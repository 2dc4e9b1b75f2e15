/*
 * Sequence step that opens the infinite waves panel for unclaimed roadmap rewards and holds the
 * queue while the panel is open.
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

/// <summary>Opens the event's screen when a run has left rewards there; the queue goes on once it has closed.</summary>
public sealed class InfiniteWavesClaimRewardsSequenceSignalHandler(SignalBus signalBus, IInfiniteWavesService waves, IPanelService panels,
    IDateTimeService time, Scheduler scheduler)
    : WaitingSequenceHandler<QueryInfiniteWavesClaimRewardsSequenceSignal, RunInfiniteWavesClaimRewardsSequenceSignal>(signalBus, scheduler)
{
    /// <summary>
    /// Rewards can wait in a round still being played as well as in a finished one, hence the two
    /// states. Other states don't run, even if CanClaimRoadmapRewards is true.
    /// </summary>
    protected override bool ShouldRun => time.ServerTimeAvailable
        && waves is { EventState: LiveEventState.ActiveJoined or LiveEventState.FinishedUnclaimed, CanClaimRoadmapRewards: true };

    protected override IEnumerator Play(RunInfiniteWavesClaimRewardsSequenceSignal signal)
    {
        panels.Open<IInfiniteWavesPanel>(new UIInfiniteWavesPanelData());
        // IsOpen is passed as a method, to be asked again and again; the panel must be opened
        // first, or the wait would have nothing to hold it.
        yield return Wait.While(panels.IsOpen<IInfiniteWavesPanel>);
    }
}
