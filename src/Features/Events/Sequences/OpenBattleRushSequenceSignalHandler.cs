/*
 * Sequence step that opens the battle rush panel while the service still holds a battle result
 * that is pending.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Events.Sequences;

/// <summary>Takes a player who comes from a stage back to the rush's screen.</summary>
public sealed class OpenBattleRushSequenceSignalHandler(SignalBus signalBus, IBattleRushService rush, IPanelService panels)
    : SequenceSignalHandler<QueryOpenBattleRushSequenceSignal, RunOpenBattleRushSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => rush.GetPendingBattleResult() != PendingBattleResult.None;

    protected override void Run(RunOpenBattleRushSequenceSignal signal)
    {
        panels.Open<IBattleRushPanel>();
        // Completes at once, without waiting for the panel to close. The pending result isn't
        // cleared here, so ShouldRun stays true until something else clears it.
        signal.OnCompleted();
    }
}
