using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Events.Sequences;

/// <summary>Offers to go on with an interrupted run, or ends it if its event is over.</summary>
public sealed class OpenInfiniteWavesResumeBattleSequenceSignalHandler(SignalBus signalBus, IPanelService panels,
    IInfiniteWavesService waves, IInfiniteWavesBattleService battle)
    : SequenceSignalHandler<QueryOpenInfiniteWavesResumeBattleSequenceSignal, RunOpenInfiniteWavesResumeBattleSequenceSignal>(signalBus)
{
    protected override bool ShouldRun
    {
        get
        {
            if (!battle.HasBattleToResume()) return false;
            // Without the server's time nobody knows that the round is over.
            if (waves.IsOngoing || waves.EventState == LiveEventState.NotSet) return true;
            waves.EndAttempt(waves.ReachedWave);
            return false;
        }
    }

    protected override void Run(RunOpenInfiniteWavesResumeBattleSequenceSignal signal) =>
        panels.Open<IInfiniteWavesResumeBattlePanel>(new InfiniteWavesResumeBattlePanelData(resume =>
        {
            signal.SetShouldBreakAfterComplete(resume);
            signal.OnCompleted();
        }));
}
