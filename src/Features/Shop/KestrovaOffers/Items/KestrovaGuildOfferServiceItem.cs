/*
 * Sells a live offer for guild tokens instead of through the store. The factory passes in the
 * price, whose currency and amount it has checked, and the end of the window. A purchase pays the
 * token cost, claims the rewards only if that succeeded, and then reports to the caller.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Guild;
using Brimvale.Common.Offers;
using Zarnok.Live.Core;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>An offer of the campaign "Guilds", for one opening of its window. Only the player's tokens limit it.</summary>
public sealed class KestrovaGuildOfferServiceItem(
    LiveOffer offer, VirtualCurrencyPrice price, DateTime end, Action onPurchased, IGuildTokensService tokens)
    : KestrovaServiceItem(offer, onPurchased), IKestrovaGuildOfferServiceItem
{
    readonly KestrovaGuildOfferInfo _offerInfo = new(offer.Config, price.amount);
    readonly Cost _costInfo = tokens.CreateCost(price.amount);
    bool _isPurchaseInProgress;

    protected override EAnalyticsRewardSourceType RewardSource => EAnalyticsRewardSourceType.gameplay;

    public IKestrovaOfferInfo GetOfferInfo() => _offerInfo;
    public IKestrovaOfferConfig GetOfferConfig() => Config;
    public DateTime GetExpirationDate() => end;
    public bool IsPurchaseInProgress() => _isPurchaseInProgress;
    public override float GetFallbackPrice() => price.amount;
    /// <summary>
    /// No store product is involved, so the currency type takes the place of the product id, and
    /// guild offers with the same currency share it.
    /// </summary>
    public override string GetProductIdBody() => price.currencyType;
    public override bool IsValid() => Config.IsAvailable();
    public override ICostInfo GetCostInfo() => _costInfo;
    /// <summary>
    /// Null because the payment doesn't pass through the store, where a purchase could have an id.
    /// </summary>
    public override string? GetPendingPurchaseId() => null;

    public override void TryPurchase(Action<RewardPurchaseResult>? callback, OfferAnalyticsData offerAnalyticsData)
    {
        // Goes up before the payment starts, so a result that arrives at once still leaves it
        // false.
        _isPurchaseInProgress = true;
        _costInfo.TryPurchase(result =>
        {
            _isPurchaseInProgress = false;
            // A failed payment gives an empty set of rewards, so the result has a Granted object
            // on both paths.
            var granted = result.HasSucceeded ? ClaimRewardsWithPlacement(offerAnalyticsData.PlacementType) : new();
            callback?.Invoke(new RewardPurchaseResult(result, granted.All) { Granted = granted });
        }, offerAnalyticsData.PlacementType);
    }
}
