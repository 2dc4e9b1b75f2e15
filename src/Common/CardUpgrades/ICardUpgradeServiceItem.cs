using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Jokers;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.CardUpgrades;

/// <summary>One card of the player's collection.</summary>
public interface ICardUpgradeServiceItem
{
    /// <summary>The shards or the level changed.</summary>
    event Action? OnChanged;

    ISkillCardDefinition CardDefinition { get; }
    ICardUpgradeAnalyticsService AnalyticsService { get; }
    string DefinitionId { get; }
    bool IsHeroCard { get; }
    SkillRarityType RarityType { get; }
    int Level { get; }
    int ShardsAmount { get; }
    IReadOnlyList<int> StarsRequiredLevels { get; }
    ICostInfo ShardsLevelUpCost { get; }

    /// <summary>None when the next level costs no coins.</summary>
    ICostInfo? CoinsLevelUpCost { get; }

    bool GetUnlocked();
    void AddShards(int amount);
    void SubtractShards(int amount);
    int GetShardsRequiredForLevelUp(int fromLevel);
    int GetMissingShardsForMaxLevel();
    float GetCompletionRatio();
    bool IsMaxLevel();
    int GetMaxLevel();
    void SetLevel(int value);
    int GetStarLevelForLevel(int level);
    int GetBlueStarRewardAtLevel(int level);
    int GetYellowStarRewardAtLevel(int level);
    bool CanLevelUp(bool useCoin);

    /// <summary>True only when the shards alone do not suffice.</summary>
    bool CanLevelUpWithJokers();

    /// <summary>The joker that may stand in for this card's shards, if any.</summary>
    IJokerDefinition? GetJokerDefinition();

    void TryLevelUp(Action<PurchaseResult>? callback, EAnalyticsPlacementType trackedPlacementType);
}
