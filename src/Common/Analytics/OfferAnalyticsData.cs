namespace Brimvale.Common.Analytics;

/// <summary>One display of an offer. Its shown, clicked and purchased events share the <see cref="FunnelId"/>.</summary>
public sealed record OfferAnalyticsData(string AnalyticsName, EAnalyticsPlacementType PlacementType, float Price,
    float PriceWithoutDiscount, string ProductIdBody, Action? OfferShownCallback, Action? OfferClickedCallback, Action? OfferClosedCallback)
{
    public string FunnelId { get; } = Guid.NewGuid().ToString();
}
