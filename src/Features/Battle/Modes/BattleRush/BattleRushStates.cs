/*
 * Fits the running, fight and result states to a stage of the rush. Enemies are scaled by one
 * power that is read when the running state is made, and the fight state reports the start and the
 * clearing of a wave to analytics. Both result states keep the same order: they record the result
 * with the stage service, show the outcome, wait for a panel and then exit.
 */
using System.Collections;
using Brimvale.Common.BattleRush;
using Brimvale.Common.Cheats;
using Brimvale.Features.Battle.Units;
using Brimvale.UI.Battle.Results;

namespace Brimvale.Features.Battle.Flow;

// Where a stage differs from a chapter.

public sealed class BattleRushRunningState(IBattleRushService rush, IBattleCheatsService? cheats = null) : RunningState
{
    // Read once: a season that ends during the stage must not change its enemies.
    readonly BigFloat _power = rush.GetCurrentPowerScalingRevamp();

    protected override void ScaleEnemies(List<UnitBehaviour> enemies)
    {
        Scaler.ScaleUnitsWithPower(enemies, _power, lerpedWithWaveIndex: true);
        cheats?.CurrentChapterPower = (BigInteger)_power;
    }
}

public sealed class BattleRushFightState(IBattleRushService rush, IBattleRushAnalyticsService analytics) : FightState
{
    protected override string SpeedUpMode => "BattleRush";

    protected override void StartFight()
    {
        base.StartFight();
        // Only subwave 0 reports a start, so a wave of three subwaves gives one event and not
        // three.
        if (Battle.GetSubwaveIndex() > 0) return;

        analytics.TrackBattleRushBattleStarted(
            Battle.GetWaveIndex() + 1, rush.GetSelectionIndex() + 1, rush.GetAttemptsCount(), Battle.IsCurrentWaveIsBoss());
    }

    protected override void OnWaveCleared()
    {
        // Reported before the base call, while the index is still that of the cleared wave.
        // Indices count from 0 and are sent from 1, so the first wave goes out as 1.
        analytics.TrackBattleRushBattleFinished(
            Battle.GetWaveIndex() + 1, rush.GetSelectionIndex() + 1, rush.GetAttemptsCount(), Battle.IsCurrentWaveIsBoss(), hasWon: true);
        base.OnWaveCleared();
    }
}

/// <summary>Grants nothing: the prize waits on the ladder.</summary>
public sealed class BattleRushWinState(IBattleRushBattleService stage) : ResultState
{
    protected override IEnumerator Play()
    {
        // Recorded before the first yield, so the win doesn't depend on the player sitting through
        // the screens.
        stage.WinStage();
        yield return ShowVictory();
        yield return Panels.Show<BattleRushWinPanel>(onClose => new BattleRushWinPanelData(onClose));
        Exit();
    }
}

public sealed class BattleRushLoseState(IBattleRushBattleService stage) : ResultState
{
    protected override IEnumerator Play()
    {
        stage.LoseStage();
        // Losing at wave index 2 of 5 is shown as wave 3 of 5.
        var (wave, waves) = (Battle.GetWaveIndex() + 1, Battle.GetStageInfo().Waves.Count);
        yield return ShowDefeat();
        yield return Panels.Show<IDemoLosePanel>(onClose => new DemoLosePanelData(wave, waves, onClose));
        Exit();
    }
}
