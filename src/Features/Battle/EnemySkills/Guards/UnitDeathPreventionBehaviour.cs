using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Its unit survives a deadly hit with one point of health.</summary>
public sealed class UnitDeathPreventionBehaviour : UnitPassiveActionBehaviour
{
    bool _oneTimeUse = true;

    bool _hasPreventedDeath;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        Owner.OnBeforeTakeDamage += OnBeforeTakeDamage;
    }

    protected override void OnDisabled()
    {
        if (Unit != null) Owner.OnBeforeTakeDamage -= OnBeforeTakeDamage;
    }

    void OnBeforeTakeDamage(DamageInstance hit)
    {
        if ((_hasPreventedDeath && _oneTimeUse) || !CanUse() || Owner.isDead || hit.Damage <= 0) return;

        var pool = Owner.GetHealth() + Owner.GetShield();
        if (hit.Damage < pool) return;

        // Beyond a few million a single point is lost in the number's precision, and the unit would die after all.
        var kept = BigFloat.Max(1, pool / 100_000);
        hit.Damage = BigFloat.Max(pool - kept, 0);
        _hasPreventedDeath = true;
        NotifyActed(Owner);
        if (_oneTimeUse) NotifySpent();
    }
}
