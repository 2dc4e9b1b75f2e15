using System.Collections;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The fight of one subwave: heroes and enemies take turns until one side is gone. Its plain exit is a subwave won.</summary>
public class FightState : RoutineState
{
    IBattleStatisticsContainer _statistics;
    GameConfig _config;
    CrowdStage _crowd;
    Action? _reviveTransition;
    Action? _winTransition;

    protected UnitsContainer Units { get; private set; }

    protected InGameEventsContainer Events { get; private set; }

    /// <summary>The name under which the configuration lets the enemies of this mode take their turns overlapping.</summary>
    protected virtual string SpeedUpMode => "MainChapter";

    void Construct(UnitsContainer units, InGameEventsContainer events, IBattleStatisticsContainer statistics, GameConfig config,
        CrowdStage crowd) => (Units, Events, _statistics, _config, _crowd) = (units, events, statistics, config, crowd);

    public void SetReviveTransition(Action transition) => _reviveTransition = transition;

    public void SetWinTransition(Action transition) => _winTransition = transition;

    public override void OnExit()
    {
        base.OnExit();
        EndFight();
    }

    protected override IEnumerator Play()
    {
        SetPace(SpeedMode.Fight);
        Music?.PlayFight();
        Battle.TriggerBattleUIVisibilityChange(true);
        StartFight();

        SortEnemies();
        while (Units.EnemyUnits.Count > 0 && !AreAllHeroesDead())
        {
            // No turns while the last of the fallen fade away, or poison and regeneration would tick at the pace of a clip.
            if (Units.AreAllUnitsDead(UnitType.Enemy)) yield return Units.PlayerUnits[0].TryProcessKilledUnitsEffects();
            else yield return PlayRound();

            // Whoever falls to a hero's answer waits no longer for its end, and his own turn, or the run, would cut it short.
            do yield return null;
            while (Units.PlayerUnits.Exists(hero => hero.IsAnswering));
        }

        if (AreAllHeroesDead()) _reviveTransition?.Invoke();
        else CompleteFight();
    }

    /// <summary>Before the first turn, and again after a revive.</summary>
    protected virtual void StartFight()
    {
        Events.OnWaveOrSubWaveStart();
        if (Battle.GetSubwaveIndex() == 0) Events.OnStartWaveBattle();
    }

    /// <summary>The state is left, whether the fight is won or not.</summary>
    protected virtual void EndFight() => Events.OnWaveOrSubWaveEnd();

    /// <summary>The last subwave of a wave is won, and the wave's index has not moved yet.</summary>
    protected virtual void OnWaveCleared() => _statistics.AddWavesCleared(1);

    /// <summary>The enemies are gone: moves the battle on and leaves the state.</summary>
    protected virtual void CompleteFight()
    {
        var (wave, subwave) = (Battle.GetWaveIndex(), Battle.GetSubwaveIndex());
        var waves = Battle.GetStageInfo().Waves;
        if (subwave < waves[wave].Subwaves.Count - 1)
        {
            Battle.SetSubwaveIndex(subwave + 1);
            Exit();
            return;
        }

        OnWaveCleared();
        if (wave < waves.Count - 1)
        {
            Battle.SetWaveIndex(wave + 1);
            Battle.SetSubwaveIndex(0);
            Events.OnEndWaveBattle();
            Exit();
            return;
        }

        Battle.TryIncreaseTopCompletedWave(wave + 1);
        Events.OnLevelCleared();
        _winTransition?.Invoke();
    }

    bool AreAllHeroesDead() => Units.AreAllUnitsDead(UnitType.Player);

    // A stable sort: equals keep the order of their arrival, so a seed gives the same fight on every runtime.
    void SortEnemies()
    {
        var sorted = Units.EnemyUnits.OrderBy(enemy => (float)enemy.GetStat(SA.SwordAttack)).ToList();
        Units.EnemyUnits.Clear();
        Units.EnemyUnits.AddRange(sorted);
    }

    IEnumerator PlayRound()
    {
        yield return _crowd.Arrange();
        yield return MakeTurnForSelectedUnits(Living(Units.PlayerUnits));
        if (!Units.AreAllUnitsDead(UnitType.Enemy)) yield return _crowd.Arrange();

        var speedUp = _config.GameSpeedUpConfig;
        var delays = FastUnitTurnUtility.CreateWaitForSecondsDelays(speedUp);
        var enemies = Living(Units.EnemyUnits);
        yield return speedUp.EnemiesSpeedUpEnabled && speedUp.BattleModesWhereSpeedUpIsEnabled.Contains(SpeedUpMode)
            ? FastUnitTurnUtility.MakeFastTurnForEnemyUnits(Units, enemies, delays, AreAllHeroesDead)
            : MakeTurnForSelectedUnits(enemies);
    }

    /// <summary>The turns of one side, from the last of the list to the first.</summary>
    protected virtual IEnumerator MakeTurnForSelectedUnits(List<UnitBehaviour> selected)
    {
        for (var i = selected.Count - 1; i >= 0 && !AreAllHeroesDead(); i--)
        {
            if (!selected[i].IsDestroyed) yield return selected[i].MakeTurnCoroutine();
        }
    }

    static List<UnitBehaviour> Living(List<UnitBehaviour> side) => side.FindAll(static unit => !unit.GetAttackable().isDead);
}
