using System.Diagnostics.CodeAnalysis;

namespace Brimvale.Common.Analytics;

/// <summary>Reports how far the player goes with an offer.</summary>
public interface IOffersAnalyticsService
{
    void TrackOfferShown(OfferAnalyticsData offer);
    void TrackOfferClicked(OfferAnalyticsData offer);
    void TrackOfferPurchased(OfferAnalyticsData offer);

    /// <summary>What also travels with the store's purchase; none without an offer.</summary>
    [return: NotNullIfNotNull(nameof(offer))]
    Dictionary<string, object>? CreateEventContextProperties(OfferAnalyticsData? offer);
}
