using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

/// <summary>What a shadow has of Rogue: a share of his attack and his bare throws, or, if it copies him, nearly all.</summary>
static class ShadowCloneStats
{
    const int HealthFactor = 10;

    public static RuntimeStatsContainer CopyFrom(UnitBehaviour rogue)
    {
        var stats = new RuntimeStatsContainer();
        if (rogue.GetStat(SA.RogueShadowCloneCopyHeroSkills) > 0)
        {
            foreach (var stat in rogue.Stats.Stats) stats.AddStat(new Stat(stat.Id, stat.Value));
        }
        else
        {
            // Base values, which are those of the battle's start also after it was resumed.
            stats.SetAttribute(SA.ProjectileCount, (int)rogue.Stats.GetStat(SA.ProjectileCount).BaseValue);
            stats.SetAttribute(SA.AdditionalProjectileCount, rogue.Stats.GetStat(SA.AdditionalProjectileCount).BaseValue);
        }

        stats.SetAttribute(SA.ImmuneToLifesteal, 1);
        stats.SetAttribute(SA.ImmuneToDamage, 1);
        stats.SetAttribute(SA.Health, rogue.GetMaxHealth() * HealthFactor);
        stats.SetAttribute(SA.CurrentHealth, rogue.GetMaxHealth() * HealthFactor);
        stats.SetAttribute(SA.Attack, rogue.GetAttack() * (rogue.GetStat(SA.RogutShadowCloneDamageIncrease) + 100) / 100);

        StatAttribute[] his =
            [SA.Evasion, SA.LifeSteal, SA.RogueShadowSwapChance, SA.RogueShadowCloneAmount, SA.RogueShadowCloneCopyHeroSkills];
        foreach (var attribute in his) stats.SetAttribute(attribute, 0);
        return stats;
    }
}
