using Brimvale.Common.Definitions;
using Brimvale.Common.Rewards;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.CardUpgrades;

/// <summary>The plain bundles of shards.</summary>
public interface ICardUpgradePackService
{
    /// <summary>All of them while any card can take shards, else none.</summary>
    List<ICardUpgradePackServiceItem> GetAvailableCardUpgradePacks();

    ICardUpgradePackServiceItem? GetCardUpgradePackServiceItem(string packDefinitionId);
}

public interface ICardUpgradePackServiceItem
{
    ICardUpgradePackDefinition GetCardUpgradePackDefinition();
    ICardUpgradePackConfig GetCardUpgradePackConfig();

    /// <summary>Rolls the bundle anew. Its shards prefer the cards of that hero, unless the id is empty.</summary>
    IReadOnlyList<IReward> GenerateRewards(string heroID);
}

public interface ICardUpgradePackDefinition : IDefinitionIdProvider
{
    /// <summary>The key of its name.</summary>
    string GetName();

    string GetIcon();
    bool IsFree();
    int OtherPacksPurchasesNeeded();
}

public interface ICardUpgradePackConfig
{
    string PackId { get; }
    IReadOnlyList<ICardUpgradePackRarityShare> RarityShares { get; }

    /// <summary>In diamonds.</summary>
    int Price { get; }

    int CardsAmount { get; }
}

public interface ICardUpgradePackRarityShare
{
    ISkillRarityData SkillCardRarity { get; }

    /// <summary>In percent.</summary>
    float Share { get; }
}
