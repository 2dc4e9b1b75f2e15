using Brimvale.Common.Jokers;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.CardUpgrades;

/// <summary>What card levels cost and give.</summary>
public interface ICardUpgradeConfig
{
    IReadOnlyList<ICardUpgradeOverride> CardOverrides { get; }

    /// <summary>Hero cards share one table, except the ultimate ones; all others go by rarity.</summary>
    ICardUpgradeConfigData GetConfigData(bool isHeroCard, SkillRarityType rarity);
}

/// <summary>The table of one kind of card. Entry i of a list is the step from level i to the next.</summary>
public interface ICardUpgradeConfigData
{
    int MaxLevel { get; set; }

    /// <summary>The card levels at which a star is earned, ascending.</summary>
    IReadOnlyList<int> StarLevels { get; }

    IReadOnlyList<int> ShardsCostPerLevel { get; }
    IReadOnlyList<long> CoinsCostPerLevel { get; }
    IReadOnlyList<int> BlueStarsGainPerLevel { get; }
    bool CanUseJoker { get; }
    JokerType JokerType { get; }
}

/// <summary>The blue stars that one level of one card gives in place of its table's.</summary>
public interface ICardUpgradeOverride
{
    string CardDefinitionId { get; }
    int Level { get; }
    int BlueStarsOverride { get; }
}
