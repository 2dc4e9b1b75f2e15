using Zarnok.Analytics;

namespace Zarnok.Privacy;

/// <summary>Knows the player's consent, and tells the SDK's modules when it changes.</summary>
public sealed class PrivacyManager(IConsentPlatform platform, AnalyticsManager analytics)
{
    /// <summary>Raised for every consent after the first.</summary>
    public event Action<GdprConsent>? OnConsentChanged;

    /// <summary>None until it is known.</summary>
    public GdprConsent? Consent { get; private set; }

    /// <summary>Unless this is so, a request says nothing about the player.</summary>
    public bool MayDescribePlayer => Consent?.IsPlayerDescribed == true;

    public bool HasAdsConsent => Consent?.ExplicitConsentGivenForAds == true;
    public string AdvertisingId => HasAdsConsent ? platform.AdvertisingId : "";
    public string VendorId => platform.VendorId;

    /// <summary>The callback runs once, when the consent is first known, which may be at once.</summary>
    public void Initialize(Action<GdprConsent> onConsent) => platform.RequestConsent(consent =>
    {
        var before = Consent;
        Consent = consent;
        if (before == null) onConsent(consent);
        else if (before != consent)
        {
            analytics.TrackConsentChange(consent);
            OnConsentChanged?.Invoke(consent);
        }
    });

    public void ShowSettings(Action? onClosed) => platform.ShowSettings(onClosed);
}
