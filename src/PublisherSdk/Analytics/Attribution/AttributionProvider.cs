using Zarnok.Privacy;

namespace Zarnok.Analytics;

/// <summary>Asks where the player came from, once they agree to analytics, and hands the answer to the hub.</summary>
public sealed class AttributionProvider(IAttribution attribution) : IAnalyticsProvider
{
    AnalyticsManager _hub;
    bool _isStarted;

    public AttributionData? GetAttributionData() => _isStarted ? attribution.Data : null;

    public void Instantiate(AnalyticsManager hub, string mediation) => _hub = hub;

    public void Initialize(GdprConsent consent)
    {
        if (_isStarted || !consent.ExplicitConsentGivenForAnalytics) return;
        _isStarted = true;
        attribution.Start(_hub.TrackAttributionChanged);
    }
}
