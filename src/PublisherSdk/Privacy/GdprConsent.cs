namespace Zarnok.Privacy;

/// <summary>What the player has agreed to, and what the law of their country demands.</summary>
public sealed record GdprConsent(bool IsGdprApplicable, bool ExplicitConsentGivenForAds, bool ExplicitConsentGivenForAnalytics,
    bool IsEmbargoedCountry = false, bool IsAdsEnforcement = false, bool IsAdjustEnforcement = false, string CountryCode = "")
{
    /// <summary>Requests may tell how the player plays. Where analytics stay on the device, that is a question of its own.</summary>
    public bool IsPlayerDescribed { get; init; } = ExplicitConsentGivenForAnalytics;
}
