/*
 * Runs one effect on the units around a fallen owner. The reach is read from the unit's melee
 * movement once the unit is initialized. When the passive action runs, the targets of the chosen
 * kind within that reach are gathered and passed to the subclass.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Whom a fallen unit's last effect reaches.</summary>
public enum DeathTargetType
{
    Hero,
    Ally,

    /// <summary>Everybody of the other side.</summary>
    Enemy,
}

/// <summary>Acts once on those within a fallen melee unit's reach. Its template sets the turn order OnUnitDeath.</summary>
public abstract class UnitOnDeathEffectBehaviour : UnitPassiveActionBehaviour
{
    DeathTargetType _targetType;

    AttackablesContainer _attackables;
    /// <summary>
    /// Stays zero when the unit has no MeleeAttackMovement, and the action then does nothing.
    /// </summary>
    float _range;

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.WhenInitialized(ResolveRange);
    }

    public override IEnumerator OnPassiveActionCoroutine()
    {
        if (_range > 0) OnDeathEffect(GetTargetsInRange());
        yield break;
    }

    /// <summary>
    /// The list may be empty, and the call still comes, so an effect can show itself without a
    /// target.
    /// </summary>
    protected abstract void OnDeathEffect(List<AttackableBehaviour> targets);

    void ResolveRange()
    {
        if (Unit.GetComponentInChildren<MeleeAttackMovement>() is { } movement)
        {
            _range = movement.GetEffectiveAttackRange();
            return;
        }

        Log.Error($"{GetType().Name} requires a MeleeAttackMovement component but none was found on {Unit.Object.Name}. "
            + "Skill was added to a non-melee unit.");
    }

    /// <summary>
    /// Hero is the opposing side narrowed to units whose IsHero stat is above zero; Ally takes the
    /// default arm.
    /// </summary>
    List<AttackableBehaviour> GetTargetsInRange() => _targetType switch
    {
        DeathTargetType.Hero => [.. _attackables.GetOpposingUnitsAround(Owner, _range).Where(each => each.GetStat(SA.IsHero) > 0)],
        DeathTargetType.Enemy => [.. _attackables.GetOpposingUnitsAround(Owner, _range)],
        _ => [.. _attackables.GetUnitsAround(Owner, _range)],
    };
}
