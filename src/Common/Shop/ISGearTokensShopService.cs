using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Shop;

/// <summary>The packs of S-gear tokens that the store sells, any number of times.</summary>
public interface ISGearTokensShopService
{
    IReadOnlyList<ISGearTokensShopServiceItem> SGearTokensShopServiceItems { get; }

    /// <summary>The offer of tokens that is made once, while it runs.</summary>
    ILimitedOneTimeOfferServiceItem? TryGetSGearTokensOneTimeOfferServiceItem();
}

public interface ISGearTokensShopServiceItem : IStorePack
{
    int SGearTokensAmount { get; }

    /// <summary>How much better a buy it is than the smallest pack.</summary>
    float ValueMultiplier { get; }

    /// <summary>New ones at every call.</summary>
    IReadOnlyList<IReward> GetRewards();
}
