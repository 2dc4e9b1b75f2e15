/*
 * Describes the catalogues of three shops: card packs priced in diamonds, and joker and key packs
 * tied to store products. Each catalogue exposes its list read-only, and a shop service turns the
 * entries into items in the same order. Card packs have an entry type of their own, while the
 * other two catalogues share one.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.ItemShops;

public sealed class CardPacksShopConfig : Definition
{
    List<CardPackShopItemConfig> _cardPackShopItems = [];

    public IReadOnlyList<CardPackShopItemConfig> CardPackShopItems => _cardPackShopItems;
}

public sealed class CardPackShopItemConfig
{
    PackCardRewardDefinition _packCardRewardDefinition;
    /// <summary>
    /// Becomes the diamond cost of the pack when its shop item is created.
    /// </summary>
    int _diamondPrice;

    public PackCardRewardDefinition PackCardRewardDefinition => _packCardRewardDefinition;
    public int DiamondPrice => _diamondPrice;
}

/// <summary>
/// Nothing is checked here: an entry whose first reward has another kind throws when the shop
/// service creates its item.
/// </summary>
public sealed class JokerPacksShopConfig : Definition
{
    /// <summary>The first reward of each is jokers of one kind.</summary>
    List<RewardPackShopItemConfig> _jokerPacksShopItems = [];

    public IReadOnlyList<RewardPackShopItemConfig> JokerPacksShopItems => _jokerPacksShopItems;
}

public sealed class SkeletonKeysShopConfig : Definition
{
    /// <summary>The first reward of each is charm keys.</summary>
    List<RewardPackShopItemConfig> _skeletonKeysShopItems = [];

    public IReadOnlyList<RewardPackShopItemConfig> SkeletonKeysShopItems => _skeletonKeysShopItems;
}

/// <summary>A product of the store, and what it grants.</summary>
public sealed class RewardPackShopItemConfig
{
    IAPProductDefinition _iapProductDefinition;
    RewardDefinition _rewardDefinition;

    public IIAPProductDefinition IAPProductDefinition => _iapProductDefinition;
    public RewardDefinition RewardDefinition => _rewardDefinition;
}
