using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>The shots that its card grants hit harder.</summary>
public sealed class AdditionalDamageOnProjectile : OnProjectileCreatedPassive
{
    /// <summary>The stat that says by how many percent.</summary>
    StatAttribute _damageStat;

    protected override void TriggerEffect(AutoAttackProjectileBehaviour projectile, string source) =>
        projectile.DamageInstance.Damage *= 1 + _unit.GetStat(_damageStat) / 100;
}
