using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Added to the enemies of the wave with the index <paramref name="Level"/> and of all later ones.</summary>
public sealed record TutorialStatsModifier(int Level, StatAttribute StatAttribute, StatModifier StatModifier);

/// <summary>Heroes and camera run one stretch to the right, while the enemies of the next subwave walk up to their places.</summary>
public sealed class RunningState(
    ILevelBehaviour level, IEnvironmentScrollAnimationConfig scroll, IGameSpeedHandler speed, IMainChaptersBattleService battle,
    LevelCameraEffects camera, UnitsContainer units, UnitSpawnerBehaviour spawner, IUnitScaler scaler, World world) : RoutineState(level)
{
    const float ShortestWalk = 0.1f;

    static readonly Vector2 OutOfSight = new(100, 0);

    List<TutorialStatsModifier> _tutorialStatsModifiers = [];
    Action? _subwaveTransition;
    Action? _newWaveTransition;
    bool _skipNewWaveTransition;

    /// <summary>A boss does not walk in, but waits out of sight for his announcement.</summary>
    public bool HoldsBossBack { get; set; }

    public void SetSubwaveTransition(Action transition) => _subwaveTransition = transition;

    public void SetNewWaveTransition(Action transition) => _newWaveTransition = transition;

    /// <summary>The next run, and only that, leads straight into the fight.</summary>
    public void SkipNewWaveTransition() => _skipNewWaveTransition = true;

    public void AddModifiersToEnemies(List<TutorialStatsModifier> modifiers) => _tutorialStatsModifiers = modifiers;

    public override void OnExit()
    {
        base.OnExit();
        battle.NextWaveReached();
    }

    protected override IEnumerator Play()
    {
        speed.SetSpeedMode(SpeedMode.Fight);
        battle.TriggerBattleUIVisibilityChange(true);
        battle.RunningStarted();

        var (wave, subwave) = (battle.GetWaveIndex(), battle.GetSubwaveIndex());
        var arrival = world.Clock.Time + scroll.GetScrollDuration();
        var goal = new Vector2(camera.Transform.Position.X + scroll.GetPlayerOffset(), 0);
        var run = RunTo(goal);

        var definitions = battle.GetStageInfo().Waves[wave].Subwaves[subwave].GetUnits();
        var spawning = spawner.SpawnEnemiesTogether(definitions, spreadAcrossFrames: true, enemy => AppearEnemyUnit(enemy, goal, arrival));
        yield return spawning;
        Strengthen(spawning.Result, wave);

        yield return run;
        yield return null;
        foreach (var hero in units.PlayerUnits) hero.Animation.Idle();

        var opensWithBoard = wave > 0 && subwave == 0 && !_skipNewWaveTransition;
        _skipNewWaveTransition = false;
        (opensWithBoard ? _newWaveTransition : _subwaveTransition)?.Invoke();
    }

    Tween RunTo(Vector2 goal)
    {
        var (seconds, ease) = (scroll.GetScrollDuration(), scroll.GetScrollEase());
        foreach (var hero in units.PlayerUnits) hero.PlayRunAnimation(hero.SpawnPointPosition + goal, seconds, ease);
        camera.PlayScrollEffect();
        return camera.Transform.MoveTo(goal, seconds).Eased(ease);
    }

    void AppearEnemyUnit(UnitBehaviour enemy, Vector2 goal, double arrival)
    {
        if (HoldsBossBack && enemy.GetAttackable().IsBoss)
        {
            enemy.Transform.Position = goal + OutOfSight;
            return;
        }

        var seconds = MathF.Max((float)(arrival - world.Clock.Time), ShortestWalk);
        enemy.Animation.Run();
        enemy.Transform.MoveTo(enemy.SpawnPointPosition + goal, seconds).Eased(scroll.GetScrollEase()).OnComplete(enemy.Animation.Idle);
    }

    void Strengthen(List<UnitBehaviour> enemies, int wave)
    {
        scaler.ScaleUnits(enemies);
        foreach (var modifier in _tutorialStatsModifiers.Where(modifier => modifier.Level <= wave))
        {
            foreach (var enemy in enemies) enemy.Stats.AddModifier(modifier.StatAttribute, modifier.StatModifier);
        }
    }
}
