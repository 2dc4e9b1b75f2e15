using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Each shot that its card grants hits harder than the one before it in the same attack.</summary>
public sealed class SkillHeroesDice : OnProjectileCreatedPassive
{
    int _count;

    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        _unit.OnUnitAttackActionPerformed += AttackEnd;
    }

    protected override void TryUnsubscribe()
    {
        base.TryUnsubscribe();
        _unit.OnUnitAttackActionPerformed -= AttackEnd;
    }

    protected override void TriggerEffect(AutoAttackProjectileBehaviour projectile, string source) =>
        projectile.DamageInstance.Damage *= 1 + _unit.GetStat(_requiredStat) * ++_count / 100;

    void AttackEnd() => _count = 0;
}
