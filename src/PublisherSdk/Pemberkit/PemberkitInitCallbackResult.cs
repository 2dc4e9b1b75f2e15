namespace Zarnok;

/// <summary>What the player has agreed to, as it was when the SDK finished starting.</summary>
public sealed record PemberkitInitCallbackResult(
    bool AdsConsentGranted, bool AnalyticsConsentGranted, bool IsEmbargoCountry, bool IsAnalyticsEnforcementEnabled, string? CountryCode);
