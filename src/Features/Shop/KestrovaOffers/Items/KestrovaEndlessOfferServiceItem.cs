/*
 * Offers a store-paid live offer without an end date, and wraps the caller's callback to know
 * whether a purchase is running.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>An offer of the campaign "Endless": always there, and without a limit.</summary>
public sealed class KestrovaEndlessOfferServiceItem(LiveOffer offer, Action onPurchased)
    : KestrovaStoreServiceItem(offer, onPurchased), IKestrovaEndlessOfferServiceItem
{
    readonly KestrovaEndlessOfferInfo _offerInfo = new(offer.Config);
    bool _isPurchaseInProgress;

    public IKestrovaOfferInfo GetOfferInfo() => _offerInfo;
    public IKestrovaOfferConfig GetOfferConfig() => Config;
    /// <summary>
    /// The date can't be null, so the largest one stands for no end.
    /// </summary>
    public DateTime GetExpirationDate() => DateTime.MaxValue;
    public bool IsPurchaseInProgress() => _isPurchaseInProgress;
    public override bool IsValid() => Config.IsAvailable();

    /// <summary>It never counts as deferred.</summary>
    public override void SetPurchaseDeferred(bool isDeferred) { }

    public override void TryPurchase(Action<RewardPurchaseResult>? callback, OfferAnalyticsData offerAnalyticsData)
    {
        // Set before the base call: if the result came during that call, setting it afterwards
        // would leave the flag at true.
        _isPurchaseInProgress = true;
        base.TryPurchase(result =>
        {
            // Cleared on failure as well, and before the callback, which can then already see the
            // purchase as finished.
            _isPurchaseInProgress = false;
            callback?.Invoke(result);
        }, offerAnalyticsData);
    }
}
