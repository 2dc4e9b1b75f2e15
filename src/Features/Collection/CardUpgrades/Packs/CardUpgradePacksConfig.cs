/*
 * Holds the drop rules of the bundles, found by bundle id: how many draws a bundle makes and how
 * likely each rarity is per draw.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradePacksConfig : Definition
{
    List<CardUpgradePackConfig> _packsConfig = [];

    /// <summary>
    /// The first entry with the id wins. Null means no rules, which the bundle service answers with
    /// an exception.
    /// </summary>
    public ICardUpgradePackConfig? GetPackConfig(string packId) => _packsConfig.Find(pack => pack.PackId == packId);
}

public sealed class CardUpgradePackConfig : ICardUpgradePackConfig
{
    string _packId = "";

    /// <summary>What they lack to 100 is the chance of an empty draw.</summary>
    List<CardUpgradePackRarityShare> _rarityShares = [];

    int _price;
    int _cardsAmount;

    public string PackId => _packId;
    /// <summary>
    /// A roll walks the shares in this order, each taking its width out of 100.
    /// </summary>
    public IReadOnlyList<ICardUpgradePackRarityShare> RarityShares => _rarityShares;
    public int Price => _price;
    public int CardsAmount => _cardsAmount;
}

public sealed class CardUpgradePackRarityShare : ICardUpgradePackRarityShare
{
    SkillRarityData _skillCardRarity = null!;
    float _share;

    public ISkillRarityData SkillCardRarity => _skillCardRarity;
    public float Share => _share;
}
