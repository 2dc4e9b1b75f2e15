/*
 * Reports that an offer was shown, clicked or purchased, as custom events for ZarnokAnalytics with
 * the offer's name, prices, placement and ids. Track builds these properties through
 * CreateEventContextProperties, which is public so that other events can carry them too. Showing
 * and clicking then run the offer's callback, if it has one; a purchase runs none.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Features.Analytics;

public sealed class OffersAnalyticsService(IAnalyticsService analytics, IIIAPConfig store) : IOffersAnalyticsService
{
    public void TrackOfferShown(OfferAnalyticsData offer)
    {
        Track("offer_show", offer);
        offer.OfferShownCallback?.Invoke();
    }

    public void TrackOfferClicked(OfferAnalyticsData offer)
    {
        Track("offer_click", offer);
        offer.OfferClickedCallback?.Invoke();
    }

    public void TrackOfferPurchased(OfferAnalyticsData offer) => Track("iap_purchase_success", offer);

    /// <summary>
    /// A null offer gives null, and the attribute tells the compiler that a real offer never does.
    /// </summary>
    [return: NotNullIfNotNull(nameof(offer))]
    public Dictionary<string, object>? CreateEventContextProperties(OfferAnalyticsData? offer) => offer == null ? null : new()
    {
        ["iap_name"] = offer.AnalyticsName,
        ["iap_price"] = offer.Price,
        ["iap_price_without_discount"] = offer.PriceWithoutDiscount,
        ["placement_type"] = offer.PlacementType.ToString(),
        ["funnel_id"] = offer.FunnelId,
        ["product_id"] = store.GetFullProductId(offer.ProductIdBody),
    };

    void Track(string eventName, OfferAnalyticsData offer) =>
        analytics.TrackCustomEvent(eventName, "custom", EAnalyticaProviderType.ZarnokAnalytics, CreateEventContextProperties(offer));
}
