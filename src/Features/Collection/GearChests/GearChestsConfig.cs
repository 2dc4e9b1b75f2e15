/*
 * Holds the settings of the rare, epic and S-grade chests and checks them when they are loaded. A
 * bad table therefore stops with an exception at load, not at a player's draw, and the getters and
 * the random draw can rely on the checks. Each chest's settings validate themselves; the outer
 * definition only calls them in turn.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.GearChests;

public sealed class GearChestsConfig : Definition, IGearChestsConfig
{
    /// <summary>
    /// A chest that keeps its empty default doesn't pass as valid: its probabilities sum to 0, and
    /// Validate throws.
    /// </summary>
    GearChestItemConfig _rareGearChestItemConfig = new(), _epicGearChestItemConfig = new();
    GearSGradeChestConfig _sGradeChestConfig = new();

    public IGearChestItemConfig GetRareGearChestConfig() => _rareGearChestItemConfig;
    public IGearChestItemConfig GetEpicGearChestConfig() => _epicGearChestItemConfig;
    public IGearSGradeChestConfig GetSGradeGearChestConfig() => _sGradeChestConfig;

    protected override void OnLoaded()
    {
        _rareGearChestItemConfig.Validate();
        _epicGearChestItemConfig.Validate();
        _sGradeChestConfig.Validate();
    }
}

public sealed class GearChestItemConfig : IGearChestItemConfig
{
    List<GearRarityWithProbability> _rarities = [];
    bool _isGuaranteedRarityIntervalAvailable;
    /// <summary>
    /// May be null while the guarantee is off, as Validate asks for it only when it is on.
    /// </summary>
    GearRarityDefinition _guaranteedRarity;
    int _guaranteedRarityInterval;
    int _rewardedVideoChestCooldownInHours;

    public int GetRewardedVideoChestCooldownInHours() => _rewardedVideoChestCooldownInHours;
    public IReadOnlyList<IGearRarityDefinition> GetSupportedRarities() => _rarities.ConvertAll(row => row.Rarity);
    /// <summary>
    /// A rarity without a row has the probability 0.
    /// </summary>
    public float GetProbabilityForRarity(IGearRarityDefinition rarity) => _rarities.Find(row => row.Rarity == rarity)?.Probability ?? 0;
    public bool IsGuaranteedRarityIntervalAvailable() => _isGuaranteedRarityIntervalAvailable;
    public IGearRarityDefinition GetGuaranteedRarity() => _guaranteedRarity;
    public int GetGuaranteedRarityInterval() => _guaranteedRarityInterval;

    /// <summary>A draw that rounding leaves above the sum of the rows takes the last.</summary>
    public IGearRarityDefinition GetRandomRarity(IRandom random)
    {
        var (draw, sum) = (random.Value(), 0f);
        // Walks the rows and adds up their shares until the sum reaches the draw. With rows of
        // 0.7, 0.25 and 0.05, a draw of 0.8 passes the first sum, 0.7, and stops at the second,
        // 0.95. The lambda changes sum as it goes, so the rows must be visited once and in order.
        return (_rarities.Find(row => draw <= (sum += row.Probability)) ?? _rarities[^1]).Rarity;
    }

    public void Validate()
    {
        // The tolerance allows for rounded shares, such as three of 0.333. An empty table sums to
        // 0 and fails here, so the draw can count on a last row.
        if (Math.Abs(_rarities.Sum(row => row.Probability) - 1) > 0.01)
            throw new InvalidDataException("Chest probabilities do not sum to 1");
        // The interval must be at least 1 only when the guarantee is on; a chest without one may
        // leave it at 0.
        if (_isGuaranteedRarityIntervalAvailable && (_guaranteedRarityInterval < 1 || _guaranteedRarity == null))
            throw new InvalidDataException("a guarantee needs its rarity and an interval above 0");
    }
}

public sealed class GearRarityWithProbability
{
    public GearRarityDefinition Rarity;

    /// <summary>A share of 1.</summary>
    public float Probability;
}

/// <summary>
/// Settings of the S-grade chest. The counts have defaults, but the rarities have none and must
/// come from the definition.
/// </summary>
public sealed class GearSGradeChestConfig : IGearSGradeChestConfig
{
    GearRarityDefinition _epicRarityDefinition;
    List<GearChestRarityProbability> _rarityProbabilities = [];

    public int OpensCountForPoolReward { get; init; } = 180;
    public int PoolItemsCount { get; init; } = 6;

    /// <summary>Not used: the pool changes at the server's midnight.</summary>
    public int PoolRefreshTimeInHours { get; init; } = 24;

    public int OpensCountForGuaranteedEpic { get; init; } = 20;
    public int OpensCountForGuaranteedSGrade { get; init; } = 60;
    public float SGradeProbability { get; init; }
    public IGearRarityDefinition EpicRarityDefinition => _epicRarityDefinition;
    public IReadOnlyList<GearChestRarityProbability> RarityProbabilities => _rarityProbabilities;

    public void Validate()
    {
        // Neither has a usable default: the list starts empty and the epic rarity starts as null.
        if (_rarityProbabilities.Count == 0 || _epicRarityDefinition == null)
            throw new InvalidDataException("the S-grade chest lacks rarities");
        // Each of these is a number of openings until something is due, so 1, meaning each
        // opening, is the least that makes sense.
        if (OpensCountForPoolReward < 1 || OpensCountForGuaranteedEpic < 1 || OpensCountForGuaranteedSGrade < 1)
            throw new InvalidDataException("the S-grade chest's counts must be above 0");
    }
}
