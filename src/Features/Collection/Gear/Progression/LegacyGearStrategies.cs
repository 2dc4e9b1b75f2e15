/*
 * Implements the three gear strategies on top of the economy service: prices are passed through,
 * the main stat is worked out from power, and milestones and yellow stars don't exist. The empty
 * answers are valid results that callers can use without a special case.
 */
using System.Numerics;
using Brimvale.Common.Economy;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

// The other rule set, driven by the economy's table. To try it, name these three in GearProgressionStrategyInstaller.

public sealed class LegacyGearPricingStrategy(IEconomyService economy) : IGearPricingStrategy
{
    public BigInteger GetLevelUpCoinsCostAmount(int fromLevel) => economy.GetEquipmentCoinsCostPerLevel(fromLevel);
    public int GetLevelUpDesignsCostAmount(int fromLevel) => economy.GetEquipmentDesignsCostPerLevel(fromLevel);
}

public sealed class LegacyGearProgressionStrategy(IEconomyService economy, IGearPricingStrategy pricing) : IGearProgressionStrategy
{
    public IGearPricingStrategy PricingStrategy => pricing;

    public MetaStatModifier CalculateMainStatModifier(IGearDefinition definition, IGearRarityDefinition rarityDefinition, int level)
    {
        // The power table is asked one below the level: level 1 reads 0 and level 10 reads 9. The
        // cast comes first so that the product is worked out as BigFloat.
        var percent = (BigFloat)economy.GetEquipmentRarityMultiplier(rarityDefinition.Rarity) * economy.GetEquipmentPowerPerLevel(level - 1)
            * definition.StatMultiplier * PowerConverter.PowerToPercentToAttribute;
        return new(definition.StatAttribute, new StatModifier(percent, StatModType.PercentAdd), definition.Name);
    }

    public MilestoneInfo? GetNextMilestone(IGearDefinition gearDefinition, int currentLevel) => null;
    public int GetYellowStarsForLevel(int level) => 0;
}

/// <summary>These rules know no milestones.</summary>
public sealed class LegacyMilestoneStrategy : IGearMilestoneStrategy
{
    /// <summary>
    /// With nothing unlocked and nothing applicable, GearItemPreview leaves each line as it was
    /// designed.
    /// </summary>
    public IReadOnlyList<MilestoneInfo> GetUnlockedMilestones(IGearDefinition gearDefinition, int level, bool hasSGear) => [];

    public IReadOnlyList<MetaStatsBonus> FindApplicableMilestonesForRarityBonus(IGearRarityBonusInfo rarityBonus,
        IReadOnlyList<MilestoneInfo> unlockedMilestones) => [];
}
