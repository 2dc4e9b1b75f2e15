/*
 * Implements the gear strategies in which a level has a flat worth and milestones add the rest.
 * GetUnlockedMilestones first picks what a level has reached, then
 * FindApplicableMilestonesForRarityBonus deals these out to the lines by ranges of levels. The
 * ranges follow from the top levels of the rarities, so changing a MaxLevel also moves milestones
 * from one line to another.
 */
using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

/// <summary>Levels cost designs only.</summary>
public sealed class RevampGearPricingStrategy(IRevampGearProgressionConfig config) : IGearPricingStrategy
{
    public BigInteger GetLevelUpCoinsCostAmount(int fromLevel) => BigInteger.Zero;
    public int GetLevelUpDesignsCostAmount(int fromLevel) => config.GetDesignsCostForLevel(fromLevel);
}

/// <summary>Each level adds one per cent of the main stat, whatever the rarity.</summary>
public sealed class RevampGearProgressionStrategy(IRevampGearProgressionConfig config, IYellowStarsRewardsConfig yellowStars,
    IGearPricingStrategy pricing) : IGearProgressionStrategy
{
    const float BaseStatPercentPerLevel = 1;

    public IGearPricingStrategy PricingStrategy => pricing;

    /// <summary>
    /// Level 25 gives 25 per cent. Rarity plays no part here; GearItemPreview lets it act through
    /// the cap on the level.
    /// </summary>
    public MetaStatModifier CalculateMainStatModifier(IGearDefinition definition, IGearRarityDefinition rarityDefinition, int level) =>
        new(definition.StatAttribute, new StatModifier(level * BaseStatPercentPerLevel, StatModType.PercentAdd), definition.Name);

    /// <summary>
    /// At exactly the top level the table is still asked; only above it is the answer null at once.
    /// </summary>
    public MilestoneInfo? GetNextMilestone(IGearDefinition gearDefinition, int currentLevel) =>
        currentLevel > config.MaxLevel ? null : gearDefinition.MilestoneTable.GetNextMilestoneWithBonus(currentLevel);

    public int GetYellowStarsForLevel(int level) => yellowStars.GetYellowStarsForGearLevel(level);
}

/// <summary>A milestone grows the line of the rarity that first allows its level.</summary>
public sealed class RevampMilestoneStrategy(IGearConfig config) : IGearMilestoneStrategy
{
    /// <summary>
    /// Of several milestones at one level the first in the table counts. The ascending order
    /// matters to GearRarityBonusWithMilestonesInfo, where a changed base value replaces what came
    /// before it.
    /// </summary>
    public IReadOnlyList<MilestoneInfo> GetUnlockedMilestones(IGearDefinition gearDefinition, int level, bool hasSGear) =>
    [
        .. gearDefinition.MilestoneTable.Milestones.DistinctBy(milestone => milestone.Level)
            .Where(milestone => milestone.Level >= 1 && milestone.Level <= level && milestone.Bonus.Modifiers.Count > 0)
            .OrderBy(milestone => milestone.Level),
    ];

    public IReadOnlyList<MetaStatsBonus> FindApplicableMilestonesForRarityBonus(IGearRarityBonusInfo rarityBonus,
        IReadOnlyList<MilestoneInfo> unlockedMilestones)
    {
        if (rarityBonus.IsSGrade || unlockedMilestones.Count == 0) return [];
        var (from, to) = (GetRarityMinLevel(rarityBonus), rarityBonus.RarityDefinition.MaxLevel);
        return [.. unlockedMilestones.Where(milestone => milestone.Level >= from && milestone.Level <= to).Select(found => found.Bonus)];
    }

    /// <summary>
    /// One above the highest top level among the lower rarities. With tops 10, 20 and 30, the
    /// second rarity's line takes levels 11 to 20. The appended 1 serves the lowest rarity, which
    /// has none below it.
    /// </summary>
    int GetRarityMinLevel(IGearRarityBonusInfo rarityBonus) => config.RarityDefinitionsProvider.GetDefinitions()
        .Where(rarity => rarity.Rarity < rarityBonus.RarityDefinition.Rarity).Select(rarity => rarity.MaxLevel + 1).Append(1).Max();
}
