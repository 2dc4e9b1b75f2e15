using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every X-th projectile heals its shooter as it leaves.</summary>
public sealed class SkillLifeArrow : EveryXProjectilePassive
{
    const int LookPriority = 100;

    /// <summary>What such a projectile looks like in flight and where it lands.</summary>
    Template? _projectileParticles;
    string? _impactParticles;
    string? _muzzleParticles;

    protected override void TriggerEffect(AutoAttackProjectileBehaviour projectile, string source)
    {
        var percent = _unit.GetStat(SA.CardsStats.WoodieCards.LifeArrowHealRatio);
        if (percent == 0) return;

        HealPercent(percent);
        projectile.OverrideParticle(_projectileParticles, _impactParticles, _muzzleParticles, LookPriority);
    }
}
