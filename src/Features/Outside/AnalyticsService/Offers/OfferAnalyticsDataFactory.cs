/*
 * Copies an offer's name, prices, product id and callbacks into its analytics data; if the full
 * price is not above 0, the fallback price takes its place.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Offers;

namespace Brimvale.Features.Analytics;

public sealed class OfferAnalyticsDataFactory : IOfferAnalyticsDataFactory
{
    public OfferAnalyticsData Create(IOfferServiceItem item, EAnalyticsPlacementType placementType) => new(
        item.GetAnalyticsOfferName(), placementType, item.GetFallbackPrice(),
        item.GetFullPrice() > 0 ? item.GetFullPrice() : item.GetFallbackPrice(), item.GetProductIdBody(),
        item.OfferShownCallback, item.OfferClickedCallback, item.OfferClosedCallback);
}
