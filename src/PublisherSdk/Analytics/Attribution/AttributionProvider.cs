using Brimvale.Engine.Storage;
using Zarnok.Privacy;

namespace Zarnok.Analytics;

/// <summary>Asks where the player came from, once they agree to analytics, and hands the answer to the hub.</summary>
public sealed class AttributionProvider(IAttribution attribution, IStoredSettings settings) : IAnalyticsProvider
{
    const string LastAnswerKey = "Pemberkit_Attribution";

    AnalyticsManager _hub;
    bool _isStarted;

    public AttributionData? GetAttributionData() => _isStarted ? attribution.Data : null;

    public void Instantiate(AnalyticsManager hub, string mediation) => _hub = hub;

    public void Initialize(GdprConsent consent)
    {
        if (_isStarted || !consent.ExplicitConsentGivenForAnalytics) return;
        _isStarted = true;
        attribution.Start(OnAnswer);
    }

    // Only a change is reported, also over a restart; what is known rides with later requests all the same.
    void OnAnswer(AttributionAnalyticsInfo info)
    {
        if (settings.GetString(LastAnswerKey) == info.ToString()) _hub.Attribution = info;
        else
        {
            settings.SetString(LastAnswerKey, info.ToString());
            _hub.TrackAttributionChanged(info);
        }
    }
}
