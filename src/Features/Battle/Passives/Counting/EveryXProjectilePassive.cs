using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Fires on every X-th projectile of the unit's auto attack, beginning with the first after its card was picked.</summary>
public abstract class EveryXProjectilePassive : EveryXPassive
{
    protected abstract void TriggerEffect(AutoAttackProjectileBehaviour projectile, string source);

    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        _unit.OnProjectileCreated += Count;
    }

    protected override void TryUnsubscribe()
    {
        base.TryUnsubscribe();
        _unit.OnProjectileCreated -= Count;
    }

    protected override void StartCounter(StatModifier counter, int rate) => counter.Value = rate;

    void Count(AutoAttackProjectileBehaviour projectile, string source) =>
        TryIncrementAndTriggerCounters(() => TriggerEffect(projectile, source));
}
