namespace Zarnok.Ombra.Internal;

public static class OmbraSignalsConstants
{
    /// <summary>The most entries in a list of advertisements or purchases.</summary>
    public const int SESSION_CAPACITY = 20;

    public const int MILLIS_PER_SECOND = 1000;

    // The two placements.
    public const string Fs = "fs", Rv = "rv";

    // Stored settings.
    public const string SessionStartDateKey = "session_start_date_key", AttributionDataKey = "attribution_data_key";
    public const string FirstAdsKey = "first_ad_sessions_key", PreviousAdsKey = "prev_ad_session_key";
    public const string RevenueKey = "total_ads_revenue_key", FsClicksKey = "fs_click_count_key", RvClicksKey = "rv_click_count_key";

    public static IReadOnlyList<string> StoredKeys { get; } =
        [SessionStartDateKey, AttributionDataKey, FirstAdsKey, PreviousAdsKey, RevenueKey, FsClicksKey, RvClicksKey];
}
