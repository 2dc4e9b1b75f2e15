using Brimvale.Common.InfiniteWaves;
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
            if (!waves.IsInProgress || battle.GetPlayerUnitWithStats() == null) return false;
            if (waves.IsOngoing) return true;
            waves.EndAttempt(battle.GetWaveIndex());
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
