/*
 * Represents one diamond pack that is bought through the in-app purchase store. The constructor
 * creates a receiver that claims the diamonds as a reward, and passes it to the store together
 * with the product to get the cost. TryPurchaseProduct gives the receiver its callback and
 * placement, then starts the purchase on that cost.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.DiamondsShop;

public sealed class DiamondsShopServiceItem : IDiamondsShopServiceItem, IDisposable
{
    readonly DiamondsShopItemConfig _config;
    readonly RewardPurchaseResultDelegate _receiver;
    readonly IAPCost _cost;

    public DiamondsShopServiceItem(DiamondsShopItemConfig config, IIAPService store, IRewardsService rewards,
        RewardPurchaseResultDelegate.Factory receivers)
    {
        _config = config;
        // The amount is read when the reward is claimed, not when the item is built, because the
        // call sits inside the lambda.
        _receiver = receivers.Create(
            placement => rewards.CreateDiamondsReward(GetDiamondsAmount()).Claim(placement, EAnalyticsRewardSourceType.iap),
            $"Diamonds_Shop_{config.GetProduct().GetProductIdBody()}");
        _cost = store.CreateCost(config.GetProduct(), _receiver);
    }

    public int GetDiamondsAmount() => _config.GetDiamondsAmountRevamp();
    public IIAPProductDefinition GetProductDefinition() => _config.GetProduct();
    public ICostInfo GetCostInfo() => _cost;
    /// <summary>
    /// The item owns the cost it had created, so its holder must dispose the item to release it.
    /// </summary>
    public void Dispose() => _cost.Dispose();

    public void TryPurchaseProduct(Action<RewardPurchaseResult>? onPurchaseResult, EAnalyticsPlacementType placementType)
    {
        // Must come before StartPurchase, so that the callback and placement are in place when a
        // result arrives.
        _receiver.SetCallback(onPurchaseResult, placementType);
        _cost.StartPurchase(GetOfferDataForPlacement(placementType));
    }

    public OfferAnalyticsData GetOfferDataForPlacement(EAnalyticsPlacementType placementType)
    {
        var product = GetProductDefinition();
        return new OfferAnalyticsData(product.GetProductIdBody(), placementType, _cost.GetAmount(), product.GetFallbackPrice(),
            product.GetProductIdBody(), null, null, null);
    }
}
