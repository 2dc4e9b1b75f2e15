/*
 * Opens the migration panel as one step of a sequence run by signals, when heroes or rewards are
 * still unclaimed.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Migration;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Migration;

/// <summary>Tells the player what became of their old save. Who quits before the end is told again.</summary>
public sealed class MigrationSequenceSignalHandler(SignalBus signalBus, IMigrationService migration, IPanelService panels)
    : SequenceSignalHandler<QueryMigrationSequenceSignal, RunMigrationSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => migration.GetUnclaimedHeroes().Count > 0 || migration.GetUnclaimedRewards().Count > 0;

    protected override void Run(RunMigrationSequenceSignal signal) =>
        panels.Open<IUIRevampMigrationPanel>(new UIRevampMigrationPanelData(() =>
        {
            // Runs when the panel has finished hiding. The clearing comes before the signal is
            // completed, so that the step is no longer due when the sequence goes on.
            migration.ClearUnclaimedRewards();
            signal.OnCompleted();
        }));
}
