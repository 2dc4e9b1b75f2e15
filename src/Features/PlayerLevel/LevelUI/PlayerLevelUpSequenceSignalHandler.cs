/*
 * Opens the level-up panel when the last level seen lies below the player's level. A run signal
 * starts it: the panel opens at once, or a routine first waits until no rewards are flying. The
 * signal's OnCompleted then travels with the panel data, or is called by the routine itself when
 * the fight panel is not open, so that the sequence can go on either way.
 */
using System.Collections;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.UI.PlayerLevel;

public sealed class PlayerLevelUpSequenceSignalHandler(SignalBus signalBus, IPlayerLevelService levels, IPanelService panels,
    IRewardIconsService icons, Scheduler scheduler)
    : SequenceSignalHandler<QueryPlayerLevelUpSequenceSignal, RunPlayerLevelUpSequenceSignal>(signalBus)
{
    Routine? _waiting;

    protected override bool ShouldRun => levels.GetLastLevelSeen() < levels.GetPlayerLevel();

    bool AreRewardsFlying => icons.InRewardFlow() || panels.IsOpen<IRewardFlyPanel>() || panels.IsOpen<IUIBlueStarsGainPanel>();

    public override void Dispose()
    {
        // A routine that is still waiting would otherwise open the panel after this handler is
        // disposed.
        _waiting?.Stop();
        base.Dispose();
    }

    protected override void Run(RunPlayerLevelUpSequenceSignal signal)
    {
        if (AreRewardsFlying) _waiting = scheduler.Start(ShowAfterTheFlight(signal));
        else Show(signal);
    }

    /// <summary>
    /// The panel gets the first unseen level: with level 3 seen and level 5 reached, that is 4.
    /// </summary>
    void Show(RunPlayerLevelUpSequenceSignal signal) =>
        panels.Open<IUIPlayerLevelUpPanel>(new UIPlayerLevelUpPanelData(levels.GetLastLevelSeen() + 1, signal.OnCompleted));

    // A player who has gone on meanwhile hears of his level when he next comes to the Fight tab.
    IEnumerator ShowAfterTheFlight(RunPlayerLevelUpSequenceSignal signal)
    {
        yield return Wait.While(() => AreRewardsFlying);

        if (panels.IsOpen<IFightPanel>()) Show(signal);
        else signal.OnCompleted?.Invoke();
    }
}
