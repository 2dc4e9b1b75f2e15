using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Shop;

namespace Brimvale.Common.Currencies;

/// <summary>The store's packs of diamonds, and the few that videos give each day.</summary>
public interface IDiamondsShopService
{
    event Action? OnFreeDiamondsAvailableStateChanged;

    bool CanClaimRewardedAdDiamonds();

    void ClaimRewardedAdDiamonds(Action<RewardPurchaseResult>? onPurchaseResult, ERewardedVideoTag rewardedVideoTag,
        EAnalyticsPlacementType placementType);

    int GetRewardsReceivedFromRewardedAdsCount();
    IReadOnlyList<int> GetDailyFreeDiamondsAmounts();
    DateTime GetFreeDiamondsResetTime();
    IReadOnlyList<IDiamondsShopServiceItem> GetDiamondsShopServiceItems();
}

public interface IDiamondsShopServiceItem : IStorePack
{
    int GetDiamondsAmount();

    /// <summary>How much better a buy it is than the smallest pack.</summary>
    float GetValueMultiplier();

    IIAPProductDefinition GetProductDefinition() => ProductDefinition;
    ICostInfo GetCostInfo() => CostInfo;
}
