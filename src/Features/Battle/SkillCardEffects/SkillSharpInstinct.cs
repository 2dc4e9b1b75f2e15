/*
 * Marks every X-th projectile's damage as a sure critical hit, and leaves the counting to the base
 * passive.
 */
using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every X-th projectile is critical.</summary>
public sealed class SkillSharpInstinct : EveryXProjectilePassive
{
    protected override void TriggerEffect(AutoAttackProjectileBehaviour projectile, string source) =>
        projectile.DamageInstance.WillBeCrit = true;
}
