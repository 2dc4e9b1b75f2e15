using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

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

public interface IDiamondsShopServiceItem
{
    void TryPurchaseProduct(Action<RewardPurchaseResult>? onPurchaseResult, EAnalyticsPlacementType placementType);
    int GetDiamondsAmount();
    IIAPProductDefinition GetProductDefinition();
    ICostInfo GetCostInfo();
    OfferAnalyticsData GetOfferDataForPlacement(EAnalyticsPlacementType placementType);
}
