using Brimvale.Common.Analytics;
using Brimvale.Common.Definitions;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.RewardPacks;

/// <summary>What all packs share: the rules of their roll, and the streaks that steer it away from repeating itself.</summary>
/// <remarks>A unique card is one hero's own; a shared one is in several decks.</remarks>
public interface IRewardPacksService
{
    /// <summary>Raised with the number of packs that were just opened.</summary>
    event Action<int>? OnPackOpened;

    float SharedCardDropChance { get; }
    float UniqueCardDropChance { get; }
    float SharedStreakFactor { get; }
    float UniqueStreakFactor { get; }

    IRewardPackServiceItem? GetRewardPackServiceItem(string itemId);
    int GetTotalOpenedPacks();
    void IncrementTotalOpenedPacks();

    /// <summary>Rolls the share of its next level's shards that one pick of a card gives; the bonus is in percent.</summary>
    float GetDropAmountRatioForLevel(int level, int bonus, bool isUnique);

    /// <summary>The least and the most that <see cref="GetDropAmountRatioForLevel"/> can give.</summary>
    (float Min, float Max) GetDropAmountRatioBounds(int level, int bonus, bool isUnique);

    int GetCoinPerDuplicate(int itemLevel, bool unique);

    /// <summary>Rolls by the mean level of the player's gear; null when no rarity is set for it.</summary>
    IGearRarityDefinition? GetRandomGearRarityDefinition();

    /// <summary>Rolls the diamonds of a pack that would be empty.</summary>
    int GetFallBackRewardAmount();

    int GetDropStreakPerCardType(bool isUnique);
    int GetDropStreakPerHero(string heroId);
    int GetDropStreakPerColor(string colorId);
    void RegisterRarityDrop(bool isUnique);
    void RegisterHeroDrop(string heroId);
    void RegisterColorDrop(string colorId);
}

public interface IRewardPackServiceItem
{
    IRewardPackConfig? RewardPackConfig { get; }

    IRewardPackDefinition GetRewardPackDefinition();
}

/// <summary>The looks of all packs and chests.</summary>
public interface IRewardPackDefinitionProvider
{
    IReadOnlyList<IRewardPackDefinition> GetDefinitions();
    IRewardPackDefinition? GetDefinition(IDefinitionIdProvider id);

    /// <summary>Forgives case, blanks and parts of an id, and gives the first look for one that it doesn't know.</summary>
    IRewardPackDefinition? GetDefinition(string? id);
}

/// <summary>Reports what came out of a pack.</summary>
public interface IRewardPackAnalyticsService
{
    void TrackRewardPackOpened(string packID, EAnalyticsPlacementType placement, List<IRewardInfo> items);
}
