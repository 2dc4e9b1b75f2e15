/*
 * Turns each configured key pack into a store item, and ends those items when the service is
 * disposed of.
 */
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.ItemShops;

public sealed class SkeletonKeysShopService(SkeletonKeysShopConfig config, Container container) : ISkeletonKeysShopService, IDisposable
{
    /// <summary>
    /// The items are kept by their concrete type because Dispose needs it; callers see them through
    /// the interface.
    /// </summary>
    readonly List<SkeletonKeysShopServiceItem> _items =
        [.. config.SkeletonKeysShopItems.Select(pack => new SkeletonKeysShopServiceItem(pack, container))];

    public IReadOnlyList<ISkeletonKeysShopServiceItem> SkeletonKeysShopServiceItems => _items;

    public void Dispose() => _items.ForEach(item => item.Dispose());
}

/// <summary>
/// The base class does all the work, given the kind that must come first.
/// </summary>
public sealed class SkeletonKeysShopServiceItem(RewardPackShopItemConfig config, Container container)
    : ARewardStorePack(config, ERewardType.CharmKey, "SkeletonKeys_Shop_", container), ISkeletonKeysShopServiceItem;
