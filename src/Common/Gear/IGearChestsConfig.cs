namespace Brimvale.Common.Gear;

public interface IGearChestsConfig
{
    IGearChestItemConfig GetRareGearChestConfig();
    IGearChestItemConfig GetEpicGearChestConfig();
    IGearSGradeChestConfig GetSGradeGearChestConfig();
}

/// <summary>What the rare or the epic chest holds.</summary>
public interface IGearChestItemConfig
{
    int GetRewardedVideoChestCooldownInHours();
    IReadOnlyList<IGearRarityDefinition> GetSupportedRarities();
    IGearRarityDefinition GetRandomRarity(IRandom random);

    /// <summary>A share of 1.</summary>
    float GetProbabilityForRarity(IGearRarityDefinition rarity);

    /// <summary>Whether every so many chests hold a certain rarity.</summary>
    bool IsGuaranteedRarityIntervalAvailable();

    IGearRarityDefinition GetGuaranteedRarity();
    int GetGuaranteedRarityInterval();
}

/// <summary>What the S-grade chest holds. Its chances are weights, which need not add up to 1.</summary>
public interface IGearSGradeChestConfig
{
    int OpensCountForPoolReward { get; }
    int PoolItemsCount { get; }
    int PoolRefreshTimeInHours { get; }
    int OpensCountForGuaranteedEpic { get; }
    IGearRarityDefinition EpicRarityDefinition { get; }
    int OpensCountForGuaranteedSGrade { get; }
    IReadOnlyList<GearChestRarityProbability> RarityProbabilities { get; }
    float SGradeProbability { get; }
}
