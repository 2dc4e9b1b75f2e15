using Brimvale.Common.Offers;

namespace Brimvale.Common.Analytics;

/// <summary>Makes the record that follows one display of an offer from being shown to being bought.</summary>
public interface IOfferAnalyticsDataFactory
{
    OfferAnalyticsData Create(IOfferServiceItem offerServiceItem, EAnalyticsPlacementType placementType);
}
