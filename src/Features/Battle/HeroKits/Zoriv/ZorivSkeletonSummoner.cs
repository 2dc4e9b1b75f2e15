/*
 * Runs one kind of companion for Zoriv: it creates them, keeps their stats in step with his, gives
 * them their turns and makes them run beside him. Initialize must come first, since it builds the
 * Group that the rest relies on; OnStarted then brings back the saved ones. Summon and Restore
 * both go through Create, which sets the stats, and differ in where the companion stands and how
 * it appears. Subclasses supply the description, the save key and what follows a kill, and may
 * alter the attack and health formulas or the handling of a death.
 */
using System.Collections;
using Brimvale.Engine.Animation;
using Brimvale.Features.Battle.HeroKits.Companions;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>What skeletons and giants share: their numbers follow Zoriv's, they act in his turn and run with him between fights.</summary>
public abstract class ZorivSkeletonSummoner : UnitPassiveActionBehaviour
{
    int _sortOrder;

    /// <summary>Their places between fights, forward and up from his feet.</summary>
    List<Vector2> _spawnPoints = [];

    /// <summary>The heap that one of them leaves.</summary>
    Template<ZorivFallenSkeletonBehaviour> _fallenMarker;

    /// <summary>Shown on one that rises from the ground.</summary>
    string _appearEffect = "zo-rise";

    LevelBounds _bounds;
    /// <summary>
    /// Allows one round of companion turns: set when Zoriv's turn ends, cleared when the round
    /// begins, so they can't act twice for the same turn.
    /// </summary>
    bool _canUseActions;
    /// <summary>
    /// Clock time at which Zoriv's latest run ends; while it lies ahead, a newly summoned companion
    /// joins that run.
    /// </summary>
    double _runEndsAt;

    public CompanionGroup Group { get; private set; }

    public Template<ZorivFallenSkeletonBehaviour> FallenMarker => _fallenMarker;

    protected ZorivSkeletonsController Controller => field ??= GetComponent<ZorivSkeletonsController>()!;

    protected abstract UnitDescriptionWithHealthAndDamageModifiers Description { get; }

    /// <summary>
    /// Worked out afresh at each read, so a change of rank or bonus counts for the next companion
    /// created.
    /// </summary>
    protected virtual BigFloat Attack => Controller.CalculateSkeletonDamage(Unit.GetAttack(), Description);

    protected virtual BigFloat Health => Controller.CalculateSkeletonHealth(Unit.GetMaxHealth(), Description);

    /// <summary>Under which they are saved among Zoriv's stats.</summary>
    protected abstract string SaveKey { get; }

    void Construct(LevelBounds bounds) => _bounds = bounds;

    public override int GetSortOrder() => _sortOrder;

    public override bool CanUse() => _canUseActions && Group.Count > 0;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        Group = new CompanionGroup(unit, _spawnPoints, Controller.Revive.ReviveSkeletonStatusEffect);
        Group.OnFallen += OnSummonedUnitDestroyed;
        unit.OnTurnEnded += () => _canUseActions = true;
        unit.OnPlayRunAnimation += OnPlayRunAnimation;

        // The watched value is ignored, because a companion gets a scaled share of it; the crit
        // and lifesteal stats below are passed on unchanged.
        unit.WatchStat(SA.Attack, _ => Group.SetStat(SA.Attack, Attack));
        unit.WatchStat(SA.Health, _ => Group.SetStat(SA.Health, Health));
        unit.WatchStat(SA.CritChance, value => Group.SetStat(SA.CritChance, value));
        unit.WatchStat(SA.CritDamage, value => Group.SetStat(SA.CritDamage, value));
        unit.WatchStat(SA.ZorivSkeletonWarriorsLifesteal, value => Group.SetStat(SA.LifeSteal, value));
        unit.WatchStat(SA.ZorivSkeletonWarriorsMoveSpeed, _ => Group.Units.ToList().ForEach(SetSpeed));
    }

    public override IEnumerator OnPassiveActionCoroutine()
    {
        // This method is not an iterator itself, so the flag is cleared as soon as it is called
        // and not when the returned coroutine takes its first step.
        _canUseActions = false;
        return Group.TakeTurns(TakeTurn);
    }

    /// <summary>A new one at that point, or on the ground below it.</summary>
    public UnitBehaviour Summon(Vector2 target, bool showsAppearEffect)
    {
        Controller.PlaySFX(Controller.SkeletonSpawnSound);
        var skeleton = Create(null);
        skeleton.Transform.Position = _bounds.Clamp(target);
        if (showsAppearEffect) ShowRising(skeleton);
        // Without this, one summoned in the middle of a run would stand still while the others
        // move on.
        if (Clock.Time < _runEndsAt) RunAlong(skeleton);
        return skeleton;
    }

    protected abstract void OnKill(AttackableBehaviour target);

    /// <summary>
    /// Passes itself along with the dead companion, so that the revive part knows which summoner it
    /// belonged to.
    /// </summary>
    protected virtual void OnSummonedUnitDestroyed(UnitBehaviour skeleton) => Controller.Revive.OnSkeletonDied(skeleton, this);

    // Not before the first frame, because Zoriv has no place yet while he is initialised.
    protected override void OnStarted()
    {
        if (Unit == null) return;
        Group.Resume(SaveKey, Restore);
        // Restored companions may act without waiting for Zoriv's first turn to end; the |= keeps
        // a permission that was already given.
        _canUseActions |= Group.Count > 0;
    }

    UnitBehaviour Restore(int place)
    {
        var skeleton = Create(place);
        // Only a place number comes back from the save, so the position is taken from the
        // companion's spawn point, whereas Summon clamps a given target to the level.
        skeleton.Transform.Position = skeleton.SpawnPointPosition;
        ShowRising(skeleton);
        return skeleton;
    }

    UnitBehaviour Create(int? place)
    {
        var skeleton = Group.Summon(Description.UnitDefinition, place);
        skeleton.GetAttackable().OnTargetKilled += OnKill;
        skeleton.SetStat(SA.Attack, Attack);
        skeleton.SetStat(SA.Health, Health);
        skeleton.SetStat(SA.LifeSteal, Unit.GetStat(SA.ZorivSkeletonWarriorsLifesteal));
        skeleton.SetStat(SA.CritChance, Unit.GetStat(SA.CritChance));
        skeleton.SetStat(SA.CritDamage, Unit.GetStat(SA.CritDamage));
        skeleton.SetStat(SA.ImmuneToLifesteal, 100);
        // Controller.OnTargetKilled passes over targets whose value is not above 0, so a companion
        // that falls is not turned into a new skeleton by that route.
        skeleton.SetStat(SA.ZorivCanSummonSkeletonOnDeath, 0);
        SetSpeed(skeleton);
        // Has to follow the setting of Health, so that the companion starts full at its new
        // maximum.
        skeleton.SetStat(SA.CurrentHealth, skeleton.GetMaxHealth());
        return skeleton;
    }

    void SetSpeed(UnitBehaviour skeleton) => skeleton.SetBoost(SA.MovementSpeed, SA.ZorivSkeletonWarriorsMoveSpeed,
        Unit.GetStat(SA.ZorivSkeletonWarriorsMoveSpeed), StatModType.PercentMult);

    void ShowRising(UnitBehaviour skeleton)
    {
        World.Effects.Play(_appearEffect, skeleton.Animation.Character);
        skeleton.Animation.PlayUntilAction(ClipNames.Appear);
    }

    IEnumerator TakeTurn(UnitBehaviour skeleton)
    {
        var boost = Unit.GetStat(SA.AttackBoostNextRound);
        // The boost lasts for this companion's turn only, and is tagged with SourceId so that it
        // can be found again and removed.
        if (boost > 0) skeleton.Stats.AddModifier(SA.Attack, boost, StatModType.PercentMult, SourceId);
        try
        {
            yield return skeleton.MakeTurnCoroutine();
        }
        finally
        {
            // In a finally block, so that a turn that ends in an exception does not leave the
            // boost behind; it also runs when no boost was added.
            skeleton.Stats.RemoveAllModifiersFromSource(SA.Attack, SourceId);
        }
    }

    void OnPlayRunAnimation(float duration, bool isMoving)
    {
        // Stored as an end time so that latecomers can work out what is left: a run of 1.5 seconds
        // begun at 10 ends at 11.5, and one summoned at 11 runs for 0.5.
        _runEndsAt = Clock.Time + duration;
        foreach (var skeleton in Group.Units) RunAlong(skeleton);
    }

    void RunAlong(UnitBehaviour skeleton)
    {
        var (goal, ease) = Unit.LastRun;
        // The companion's offset in the group is added to Zoriv's goal, and the time is what
        // remains of his run, so that all arrive together and in formation.
        var (place, seconds) = (goal + Group.GetOffset(skeleton), (float)(_runEndsAt - Clock.Time));
        // Earlier tweens are ended before the new run starts, or two movements would pull at the
        // same transform.
        skeleton.Transform.KillTweens(complete: true);
        skeleton.Footing.StandFor(place, place);
        skeleton.FaceUnit(isRight: Unit.Forward() > 0);
        skeleton.PlayRunAnimation(place, seconds, ease);
        World.Tweens.Call(seconds, skeleton.Animation.Idle).BoundTo(skeleton);
    }
}
