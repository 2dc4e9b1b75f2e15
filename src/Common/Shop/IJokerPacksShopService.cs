using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Shop;

/// <summary>The store's packs of jokers, one for each kind.</summary>
public interface IJokerPacksShopService
{
    IReadOnlyList<IJokerPacksShopServiceItem> JokerPacksShopServiceItems { get; }
}

public interface IJokerPacksShopServiceItem : IStorePack
{
    long Amount { get; }

    JokerType GetJokerType();
    IReadOnlyList<IReward> GetRewards();
}
