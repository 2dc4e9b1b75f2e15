using System.Numerics;

namespace Brimvale.Common.Gear;

/// <summary>What the step up from a level costs.</summary>
public interface IGearPricingStrategy
{
    BigInteger GetLevelUpCoinsCostAmount(int fromLevel);
    int GetLevelUpDesignsCostAmount(int fromLevel);
}

/// <summary>What levels give.</summary>
public interface IGearProgressionStrategy
{
    IGearPricingStrategy PricingStrategy { get; }

    MetaStatModifier CalculateMainStatModifier(IGearDefinition definition, IGearRarityDefinition rarityDefinition, int level);
    MilestoneInfo? GetNextMilestone(IGearDefinition gearDefinition, int currentLevel);

    /// <summary>For reaching the level.</summary>
    int GetYellowStarsForLevel(int level);
}

/// <summary>Which lines of a piece its level has grown.</summary>
public interface IGearMilestoneStrategy
{
    IReadOnlyList<MilestoneInfo> GetUnlockedMilestones(IGearDefinition gearDefinition, int level, bool hasSGear);

    IReadOnlyList<MetaStatsBonus> FindApplicableMilestonesForRarityBonus(IGearRarityBonusInfo rarityBonus,
        IReadOnlyList<MilestoneInfo> unlockedMilestones);
}
