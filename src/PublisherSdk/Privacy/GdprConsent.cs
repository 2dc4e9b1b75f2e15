namespace Zarnok.Privacy;

/// <summary>What the player has agreed to, and what the law of their country demands.</summary>
public sealed record GdprConsent(bool IsGdprApplicable, bool ExplicitConsentGivenForAds, bool ExplicitConsentGivenForAnalytics,
    bool IsEmbargoedCountry = false, bool IsAdsEnforcement = false, bool IsAdjustEnforcement = false, string CountryCode = "");
