using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The fight of one subwave: heroes and enemies take turns until one side is gone. Its plain exit is a subwave won.</summary>
public sealed class FightState(
    ILevelBehaviour level, IGameSpeedHandler speed, BattleMusic music, IMainChaptersBattleService battle, UnitsContainer units,
    InGameEventsContainer events, IBattleStatisticsContainer statistics, GameConfig config) : RoutineState(level)
{
    const string SpeedUpMode = "MainChapter";

    Action? _reviveTransition;
    Action? _winTransition;

    public void SetReviveTransition(Action transition) => _reviveTransition = transition;

    public void SetWinTransition(Action transition) => _winTransition = transition;

    public override void OnExit()
    {
        base.OnExit();
        events.OnWaveOrSubWaveEnd();
    }

    protected override IEnumerator Play()
    {
        speed.SetSpeedMode(SpeedMode.Fight);
        music.PlayFight();
        battle.TriggerBattleUIVisibilityChange(true);
        events.OnWaveOrSubWaveStart();
        if (battle.GetSubwaveIndex() == 0) events.OnStartWaveBattle();

        SortEnemies();
        while (units.EnemyUnits.Count > 0 && !AreAllHeroesDead())
        {
            // No turns while the last of the fallen fade away, or poison and regeneration would tick at the pace of a clip.
            if (units.AreAllUnitsDead(UnitType.Enemy)) yield return units.PlayerUnits[0].TryProcessKilledUnitsEffects();
            else yield return PlayRound();
            yield return null;
        }

        if (AreAllHeroesDead()) _reviveTransition?.Invoke();
        else CompleteFight();
    }

    bool AreAllHeroesDead() => units.AreAllUnitsDead(UnitType.Player);

    // A stable sort: equals keep the order of their arrival, so a seed gives the same fight on every runtime.
    void SortEnemies()
    {
        var sorted = units.EnemyUnits.OrderBy(enemy => (float)enemy.GetStat(SA.SwordAttack)).ToList();
        units.EnemyUnits.Clear();
        units.EnemyUnits.AddRange(sorted);
    }

    IEnumerator PlayRound()
    {
        yield return MakeTurnForSelectedUnits(Living(units.PlayerUnits));

        var speedUp = config.GameSpeedUpConfig;
        var delays = FastUnitTurnUtility.CreateWaitForSecondsDelays(speedUp);
        var enemies = Living(units.EnemyUnits);
        yield return speedUp.EnemiesSpeedUpEnabled && speedUp.BattleModesWhereSpeedUpIsEnabled.Contains(SpeedUpMode)
            ? FastUnitTurnUtility.MakeFastTurnForEnemyUnits(units, enemies, delays, AreAllHeroesDead)
            : MakeTurnForSelectedUnits(enemies);
    }

    IEnumerator MakeTurnForSelectedUnits(List<UnitBehaviour> selected)
    {
        for (var i = selected.Count - 1; i >= 0 && !AreAllHeroesDead(); i--)
        {
            if (!selected[i].IsDestroyed) yield return selected[i].MakeTurnCoroutine();
        }
    }

    static List<UnitBehaviour> Living(List<UnitBehaviour> side) => side.FindAll(static unit => !unit.GetAttackable().isDead);

    void CompleteFight()
    {
        var (wave, subwave) = (battle.GetWaveIndex(), battle.GetSubwaveIndex());
        var waves = battle.GetStageInfo().Waves;
        if (subwave < waves[wave].Subwaves.Count - 1)
        {
            battle.SetSubwaveIndex(subwave + 1);
            Exit();
            return;
        }

        statistics.AddWavesCleared(1);
        if (wave < waves.Count - 1)
        {
            battle.SetWaveIndex(wave + 1);
            battle.SetSubwaveIndex(0);
            events.OnEndWaveBattle();
            Exit();
            return;
        }

        battle.TryIncreaseTopCompletedWave(wave + 1);
        events.OnLevelCleared();
        _winTransition?.Invoke();
    }
}
