/*
 * Sells one step of the road, either for nothing or for a store price. A free step is claimed
 * inside TryPurchase; a priced one goes through its cost, and the purchase delegate made in the
 * constructor claims the rewards. Both ways end in ClaimRewards, which pays out, tells the road
 * and raises OnPurchased. The road decides whether the step can be bought at all.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.BountyRoad;

sealed class BountyRoadServiceItem : IBountyRoadServiceItem, IDisposable
{
    readonly BountyRoadStep _step;
    readonly BountyRoadService _road;
    readonly Lazy<List<IReward>> _rewards;
    readonly RewardPurchaseResultDelegate _purchase;
    /// <summary>
    /// Null for a free step, which is how the rest of the class tells the two kinds apart.
    /// </summary>
    readonly IAPCost? _cost;

    public BountyRoadServiceItem(BountyRoadStep step, BountyRoadRewardInfo info, BountyRoadService road, Container container)
    {
        (_step, _road) = (step, road);

        // Made when first asked for: they may depend on saves that load after the road's.
        _rewards = new(() => [.. info.Rewards.SelectMany(reward => reward.GetReward(container))]);
        _purchase = new(placement => new() { Others = ClaimRewards(placement, EAnalyticsRewardSourceType.iap) },
            $"Bounty_Road_Item_{step.Road}_{step.Step}", container.Resolve<IPendingRewardsService>());
        if (!info.IsFree) _cost = container.Resolve<IIAPService>().CreateCost(info.IAPProductDefinition!, _purchase);
    }

    public event Action? OnPurchased;

    public bool IsFree => _cost == null;
    public ICostInfo? CostInfo => _cost;
    public IReadOnlyList<IReward> Rewards => _rewards.Value;
    public IReadOnlyList<IRewardInfo> RewardsPreview => [.. Rewards.Select(reward => reward.GetPreview())];

    public void TryPurchase(Action<RewardPurchaseResult>? purchaseCallback, OfferAnalyticsData? offerAnalyticsData)
    {
        var placement = offerAnalyticsData?.PlacementType ?? EAnalyticsPlacementType.bounty_road;
        if (!_road.CanBePurchased(_step))
            purchaseCallback?.Invoke(new(EPurchaseResult.Failure, "Item cannot be purchased at this time", null));
        else if (_cost == null)
        {
            var granted = ClaimRewards(placement, EAnalyticsRewardSourceType.gameplay);
            purchaseCallback?.Invoke(new(EPurchaseResult.Success, "Purchase successful", granted));
        }
        else
        {
            // The toll is marked open before the purchase starts. A Failure closes it again; any
            // other result, such as Deferred, leaves it open.
            _road.SetTollOpen(_step, isOpen: true);
            // Set before StartPurchase, so that even an immediate result finds its callback.
            _purchase.SetCallback(result =>
            {
                if (result.Result == EPurchaseResult.Failure) _road.SetTollOpen(_step, isOpen: false);
                purchaseCallback?.Invoke(result);
            }, placement);
            _cost.StartPurchase(offerAnalyticsData);
        }
    }

    public void Dispose() => _cost?.Dispose();

    List<IRewardInfo> ClaimRewards(EAnalyticsPlacementType placement, EAnalyticsRewardSourceType source)
    {
        // The list is filled here and now, so each reward has been claimed before the road hears
        // of the purchase.
        List<IRewardInfo> granted = [.. Rewards.SelectMany(reward => reward.Claim(placement, source))];
        _road.OnItemPurchased(_step);
        OnPurchased?.Invoke();
        return granted;
    }
}
