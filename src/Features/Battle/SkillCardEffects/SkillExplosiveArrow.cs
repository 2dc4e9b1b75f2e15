using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every X-th projectile bursts and hits everyone around its target.</summary>
public sealed class SkillExplosiveArrow : EveryXProjectilePassive
{
    const int LookPriority = 100;

    /// <summary>What such a projectile looks like in flight and where it lands.</summary>
    Template? _projectileParticles;
    string? _impactParticles;

    static WoodieCardsStats Cards => SA.CardsStats.WoodieCards;

    protected override void TriggerEffect(AutoAttackProjectileBehaviour projectile, string source)
    {
        projectile.IsSplash = true;
        projectile.SplashRadius = (float)_unit.GetStat(Cards.ExplosiveArrowExplodeRadius);
        projectile.DamageInstance.Damage *= _unit.GetStat(Cards.ExplosiveArrowExplodeDamage) / 100;
        projectile.OverrideParticle(_projectileParticles, _impactParticles, null, LookPriority);
    }
}
