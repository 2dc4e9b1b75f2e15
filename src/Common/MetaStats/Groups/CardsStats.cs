/*
 * Groups the stats of skill cards into a shared set and a Woodie set. Both sets are created with
 * the container and cannot be replaced afterwards, so a reader can go straight through a set to
 * its stat.
 */
namespace Brimvale.Common.MetaStats;

/// <summary>The stats of single skill cards.</summary>
public sealed class CardsStats
{
    public readonly SharedCardsStats SharedCards = new();
    public readonly WoodieCardsStats WoodieCards = new();
}

public sealed class SharedCardsStats
{
    /// <summary>
    /// A card's fields need not stand together: LuckyDanceHealRatio comes well before
    /// LuckyDanceRate and LuckyDanceCounters.
    /// </summary>
    public readonly StatAttribute
        HeavyReloadTurnRate, HeavyReloadTurnCounters, HeavyReloadAdditionalProjectileCount, IntroBalletAdditionalEvasionChance,
        IntroBalletHitCount, CarefulPlanAdditionalProjectileCount, LuckyDanceHealRatio, SurvivorInstinctAdditionalHp,
        CritAndRunAdditionalEvasionChance, FindWeaknessMinDistance, FindWeaknessMaxDistance, FindWeaknessMaxAdditionalCrit,
        FindWeaknessMaxAdditionalDamage, CrowdPleaserAdditionalCritPerEnemy, DoubleStrikeAdditionalDamage, LuckyDanceRate,
        LuckyDanceCounters;
}

public sealed class WoodieCardsStats
{
    /// <summary>
    /// Names join a card and a quantity, as in CrowdShotRate and CrowdShotCounters; search for the
    /// whole prefix when changing one card.
    /// </summary>
    public readonly StatAttribute
        LastStandHpStep, LastStandAdditionalCritPerStep, LifeArrowHealRatio, ExplosiveArrowExplodeDamage, ExplosiveArrowExplodeRadius,
        CrowdShotExtraTargetCount, CrowdShotReboundChance, StrongBowKnockbackForce, StrongBowReboundChance, DeadlyTangoReboundCount,
        DeadlyTangoAdditionalProjectileCount, GatlingBowExtraProjectileCount, GatlingBowAdditionalCrit, HawkShotAdditionalCrit,
        CrowdShotRate, CrowdShotCounters, ExplosiveArrowRate, ExplosiveArrowCounters, LifeArrowRate, LifeArrowCounters,
        SharpInstinctRate, SharpInstinctCounters, StrongBowRate, StrongBowCounters, GatlingBowRate, GatlingBowCounters,
        HeroesDiceDamagePerShot;
}
