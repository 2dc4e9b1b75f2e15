/*
 * Adds an amount and a list of rewards to a store pack; price and purchase come from IStorePack.
 */
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Shop;

/// <summary>The store's packs of charm keys.</summary>
public interface ISkeletonKeysShopService
{
    IReadOnlyList<ISkeletonKeysShopServiceItem> SkeletonKeysShopServiceItems { get; }
}

public interface ISkeletonKeysShopServiceItem : IStorePack
{
    long Amount { get; }

    IReadOnlyList<IReward> GetRewards();
}
