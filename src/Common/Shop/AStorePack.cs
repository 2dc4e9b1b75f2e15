/*
 * Sells one store product through two partners: a receiver, which gets the way to claim rewards,
 * and a cost, which is built around that receiver and starts the purchase. Subclasses only supply
 * ClaimRewards, which is given the placement. Disposing the pack disposes the cost, so the owner
 * must keep the pack for as long as it sells.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Shop;

/// <summary>A pack that the store sells any number of times. It takes the store's answers until it is disposed.</summary>
public abstract class AStorePack : IStorePack, IDisposable
{
    readonly RewardPurchaseResultDelegate _receiver;
    readonly IAPCost _cost;

    protected AStorePack(IIAPProductDefinition product, string purchaseIdPrefix, IIAPService store,
        RewardPurchaseResultDelegate.Factory receivers)
    {
        ProductDefinition = product;
        _receiver = receivers.Create(
            placement => new() { Others = ClaimRewards(placement) }, purchaseIdPrefix + product.GetProductIdBody());
        _cost = store.CreateCost(product, _receiver);
    }

    public IIAPProductDefinition ProductDefinition { get; }
    public ICostInfo CostInfo => _cost;

    public void Dispose() => _cost.Dispose();

    public void TryPurchaseProduct(Action<RewardPurchaseResult>? onPurchaseResult, OfferAnalyticsData shown)
    {
        // Set before the purchase starts, so that even an immediate answer finds this callback and
        // placement.
        _receiver.SetCallback(onPurchaseResult, shown.PlacementType);
        _cost.StartPurchase(shown);
    }

    public OfferAnalyticsData GetOfferDataForPlacement(EAnalyticsPlacementType placementType)
    {
        // The id goes in without the purchase prefix that the receiver's id carries.
        var id = ProductDefinition.GetProductIdBody();
        return new OfferAnalyticsData(id, placementType, _cost.GetAmount(), ProductDefinition.GetFallbackPrice(), id, null, null, null);
    }

    protected abstract List<IRewardInfo> ClaimRewards(EAnalyticsPlacementType placementType);
}
