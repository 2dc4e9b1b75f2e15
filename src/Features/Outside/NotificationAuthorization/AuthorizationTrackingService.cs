using Brimvale.Common.Analytics;

namespace Brimvale.Features.NotificationAuthorization;

/// <summary>Reports the player's answer to the question about notices, and what the device made of it.</summary>
public sealed class AuthorizationTrackingService(IAnalyticsService analytics)
{
    public void AuthorizedPopup(bool isAuthorized, string source) =>
        Track("AuthorizationChoice", new() { ["isAuthorized"] = isAuthorized, ["fromParameter"] = source });

    public void AuthorizedByDevice(bool isAuthorized) => Track("AuthorizedByDevice", new() { ["AuthorizedByDevice"] = isAuthorized });

    void Track(string eventName, Dictionary<string, object> context) =>
        analytics.TrackCustomEvent(eventName, "custom", EAnalyticaProviderType.ZarnokAnalytics, context);
}
