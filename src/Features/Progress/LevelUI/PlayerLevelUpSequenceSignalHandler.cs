/*
 * Runs the level-up step of a signal-driven sequence, but only while the player has reached levels
 * not yet seen.
 */
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.UI.PlayerLevel;

public sealed class PlayerLevelUpSequenceSignalHandler(SignalBus signalBus, IPlayerLevelService levels, IPanelService panels)
    : SequenceSignalHandler<QueryPlayerLevelUpSequenceSignal, RunPlayerLevelUpSequenceSignal>(signalBus)
{
    protected override bool ShouldRun => levels.GetLastLevelSeen() < levels.GetPlayerLevel();

    /// <summary>
    /// Opens at the first unseen level: with level 4 seen last and the player at 6, the panel
    /// starts at 5. The completion callback travels with the panel data, as nothing here calls it.
    /// </summary>
    protected override void Run(RunPlayerLevelUpSequenceSignal signal) =>
        panels.Open<IUIPlayerLevelUpPanel>(new UIPlayerLevelUpPanelData(levels.GetLastLevelSeen() + 1, signal.OnCompleted));
}
