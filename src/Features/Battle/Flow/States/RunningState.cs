using System.Collections;
using Brimvale.Common.Stages;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Added to the enemies of the wave with the index <paramref name="Level"/> and of all later ones.</summary>
public sealed record TutorialStatsModifier(int Level, StatAttribute StatAttribute, StatModifier StatModifier);

/// <summary>Heroes and camera run one stretch to the right, while the enemies of the next subwave walk up to their places.</summary>
public class RunningState : RoutineState
{
    const float ShortestWalk = 0.1f;

    static readonly Vector2 OutOfSight = new(100, 0);

    IEnvironmentScrollAnimationConfig _scroll;
    LevelCameraEffects _camera;
    UnitsContainer _units;
    World _world;
    List<TutorialStatsModifier> _tutorialStatsModifiers = [];
    Action? _subwaveTransition;
    Action? _newWaveTransition;
    bool _skipNewWaveTransition;

    /// <summary>A boss does not walk in, but waits out of sight for his announcement.</summary>
    public bool HoldsBossBack { get; set; }

    /// <summary>Seconds by which the enemies of the next run arrive after the heroes.</summary>
    protected float EnemiesDelay { get; set; }

    protected UnitSpawnerBehaviour Spawner { get; private set; }

    protected IUnitScaler Scaler { get; private set; }

    /// <summary>Who waits at the end of this run.</summary>
    protected virtual SubWaveInfo NextSubwave => Battle.GetStageInfo().Waves[Battle.GetWaveIndex()].Subwaves[Battle.GetSubwaveIndex()];

    /// <summary>Whether this run leads to the board and the cards before its fight.</summary>
    protected virtual bool LeadsToNewWave => Battle.GetWaveIndex() > 0 && Battle.GetSubwaveIndex() == 0;

    void Construct(IEnvironmentScrollAnimationConfig scroll, LevelCameraEffects camera, UnitsContainer units, UnitSpawnerBehaviour spawner,
        IUnitScaler scaler, World world) =>
        (_scroll, _camera, _units, Spawner, Scaler, _world) = (scroll, camera, units, spawner, scaler, world);

    public void SetSubwaveTransition(Action transition) => _subwaveTransition = transition;

    public void SetNewWaveTransition(Action transition) => _newWaveTransition = transition;

    /// <summary>The next run, and only that, leads straight into the fight.</summary>
    public void SkipNewWaveTransition() => _skipNewWaveTransition = true;

    /// <summary>Makes the next run long enough for one scenery to give way to another.</summary>
    public void ChangeScrollingEnvironment() => _scroll.SetChangingScrollBg(true);

    public void AddModifiersToEnemies(List<TutorialStatsModifier> modifiers) => _tutorialStatsModifiers = modifiers;

    public override void OnExit()
    {
        base.OnExit();
        Battle.NextWaveReached();
    }

    protected override IEnumerator Play()
    {
        SetPace(SpeedMode.Fight);
        Battle.TriggerBattleUIVisibilityChange(true);
        Battle.RunningStarted();

        var leadsToNewWave = LeadsToNewWave;
        yield return RunTowardsSubWave(NextSubwave);
        _scroll.SetChangingScrollBg(false);

        var opensWithBoard = leadsToNewWave && !_skipNewWaveTransition;
        _skipNewWaveTransition = false;
        (opensWithBoard ? _newWaveTransition : _subwaveTransition)?.Invoke();
    }

    protected virtual IEnumerator RunTowardsSubWave(SubWaveInfo subwave)
    {
        var arrival = _world.Clock.Time + _scroll.GetScrollDuration() + EnemiesDelay;
        var goal = new Vector2(_camera.Transform.Position.X + _scroll.GetPlayerOffset(), 0);
        var run = RunTo(goal);

        var spawning = SpawnEnemies(subwave, enemy => AppearEnemyUnit(enemy, goal, arrival));
        yield return spawning;
        ScaleEnemies(spawning.Result);
        AddTutorialStats(spawning.Result);

        yield return run;
        yield return null;
        foreach (var hero in _units.PlayerUnits) hero.Animation.Idle();
        while (EnemiesDelay > 0 && _world.Clock.Time < arrival) yield return null;
    }

    /// <param name="appear">Lets an enemy walk to its place.</param>
    protected virtual Task<List<UnitBehaviour>> SpawnEnemies(SubWaveInfo subwave, Action<UnitBehaviour> appear) =>
        Spawner.SpawnEnemiesTogether(subwave.GetUnits(), spreadAcrossFrames: true, appear);

    protected virtual void ScaleEnemies(List<UnitBehaviour> enemies) => Scaler.ScaleUnits(enemies);

    // Where the heroes stay in place, the run is only the time that the enemies take to come.
    Tween RunTo(Vector2 goal)
    {
        var (seconds, ease) = (_scroll.GetScrollDuration(), _scroll.GetScrollEase());
        foreach (var hero in _units.PlayerUnits)
        {
            hero.PlayRunAnimation(hero.SpawnPointPosition + goal, seconds, ease);
            hero.RunPetsToTheirPlaces(goal, seconds, ease);
        }

        if (_scroll.GetPlayerOffset() == 0) return _world.Tweens.Call(seconds, static () => { });

        _camera.PlayScrollEffect();
        return _camera.Transform.MoveTo(goal, seconds).Eased(ease);
    }

    void AppearEnemyUnit(UnitBehaviour enemy, Vector2 goal, double arrival)
    {
        if (HoldsBossBack && enemy.GetAttackable().IsBoss)
        {
            enemy.Transform.Position = goal + OutOfSight;
            return;
        }

        var seconds = MathF.Max((float)(arrival - _world.Clock.Time), ShortestWalk);
        enemy.Animation.Run();
        enemy.Transform.MoveTo(enemy.SpawnPointPosition + goal, seconds).Eased(_scroll.GetScrollEase()).OnComplete(enemy.Animation.Idle);
    }

    void AddTutorialStats(List<UnitBehaviour> enemies)
    {
        foreach (var modifier in _tutorialStatsModifiers.Where(modifier => modifier.Level <= Battle.GetWaveIndex()))
        {
            foreach (var enemy in enemies) enemy.Stats.AddModifier(modifier.StatAttribute, modifier.StatModifier);
        }
    }
}
