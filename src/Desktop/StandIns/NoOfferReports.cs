/*
 * Drops reports of offers shown, clicked and purchased.
 */
using Brimvale.Common.Analytics;

namespace Brimvale.Desktop.StandIns;

sealed class NoOfferReports : IOffersAnalyticsService
{
    public void TrackOfferShown(OfferAnalyticsData offer) { }
    public void TrackOfferClicked(OfferAnalyticsData offer) { }
    public void TrackOfferPurchased(OfferAnalyticsData offer) { }
    /// <summary>
    /// A new empty dictionary for each call, so a caller can add entries without affecting others.
    /// </summary>
    public Dictionary<string, object> CreateEventContextProperties(OfferAnalyticsData? offer) => [];
}
