/*
 * Narrows the owner's after-damage event to hits that landed on it for more than zero while the
 * skill can be used, and hands those to the subclass through OnDamaged.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Reacts to all damage that its unit takes, the deadly hit included.</summary>
public abstract class UnitOnDamagedBehaviour : UnitPassiveActionBehaviour
{
    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        Owner.OnAfterTakeDamage += OnAfterTakeDamage;
    }

    protected override void OnDisabled()
    {
        // Without a unit there is no owner to unsubscribe from.
        if (Unit != null) Owner.OnAfterTakeDamage -= OnAfterTakeDamage;
    }

    protected abstract void OnDamaged(DamageInstance hit);

    void OnAfterTakeDamage(DamageInstance hit)
    {
        if (hit.Target == Owner && hit.Damage > 0 && !hit.IsMissed && CanUse()) OnDamaged(hit);
    }
}
