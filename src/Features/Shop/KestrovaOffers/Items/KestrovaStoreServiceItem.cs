using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>A live offer that is paid in the store. It hears from the store until a newer item of the same offer takes its place.</summary>
public abstract class KestrovaStoreServiceItem(LiveOffer offer, Action? onPurchased) : KestrovaServiceItem(offer, onPurchased)
{
    RewardPurchaseResultDelegate _rewardPurchaseResultDelegate;
    IAPCost _costInfo;

    protected override EAnalyticsRewardSourceType RewardSource => EAnalyticsRewardSourceType.iap;

    public override ICostInfo GetCostInfo() => _costInfo;

    public override string GetPendingPurchaseId() => _rewardPurchaseResultDelegate.GetPurchaseId();

    public override void TryPurchase(Action<RewardPurchaseResult>? callback, OfferAnalyticsData offerAnalyticsData)
    {
        _rewardPurchaseResultDelegate.SetCallback(callback, offerAnalyticsData.PlacementType);
        _costInfo.StartPurchase(offerAnalyticsData);
    }

    void Construct(IIAPService iapService, RewardPurchaseResultDelegate.Factory resultDelegates)
    {
        _rewardPurchaseResultDelegate = resultDelegates.Create(ClaimRewardsWithPlacement, Config.GetOfferId());
        _costInfo = iapService.CreateCost(Config.GetIAPProductDefinition(), _rewardPurchaseResultDelegate);
    }
}
