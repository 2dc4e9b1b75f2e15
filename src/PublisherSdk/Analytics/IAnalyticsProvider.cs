using Zarnok.Privacy;

namespace Zarnok.Analytics;

/// <summary>The back ends that an event can be meant for.</summary>
public enum AnalyticsProvider { ZarnokAnalytics, GameAnalytics, FirebaseAnalytics, Adjust }

/// <summary>Takes the hub's events on to one or several back ends.</summary>
public interface IAnalyticsProvider
{
    /// <summary>One that isn't is dropped at the start.</summary>
    bool IsEnabled => true;

    /// <summary>The moment to subscribe; nothing may be kept or sent before <see cref="Initialize"/> allows it.</summary>
    void Instantiate(AnalyticsManager hub, string mediation);

    /// <summary>Called when the player's consent is known, and again whenever it changes.</summary>
    void Initialize(GdprConsent consent);

    AttributionData? GetAttributionData() => null;
}
