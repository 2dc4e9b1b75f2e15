/*
 * After a strike, rolls the unit's chance and on success pushes back a target whose melee movement
 * is of the walking kind.
 */
namespace Brimvale.Features.Battle.Units;

/// <summary>Pushes a struck walker back, by the unit's KnockbackChance.</summary>
public sealed class KnockbackAttackComponent : AttackBehaviourComponent
{
    protected override void OnPerformedAttackEnd(AttackableBehaviour? target)
    {
        if (target == null || !target.TryGetUnitBehaviour(out var struck)) return;
        // The stat is in percent: at 25, only rolls below 0.25 go on, and at 0 none does.
        if (World.Random.Range(0f, 1f) >= Unit.GetStat(SA.KnockbackChance) / 100) return;

        if (struck.TryGetUnitAction<MeleeUnitAttackAction>(out var melee) && melee.GetMeleeAttackMovement() is UnitMeleeMovement movement)
            movement.DoKnockback(0);
    }
}
