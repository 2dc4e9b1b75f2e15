namespace Brimvale.Common.Analytics;

/// <summary>Reports how far the player goes with an offer.</summary>
public interface IOffersAnalyticsService
{
    void TrackOfferShown(OfferAnalyticsData offer);
    void TrackOfferClicked(OfferAnalyticsData offer);
    void TrackOfferPurchased(OfferAnalyticsData offer);
    Dictionary<string, object> CreateEventContextProperties(OfferAnalyticsData? offer);
}
