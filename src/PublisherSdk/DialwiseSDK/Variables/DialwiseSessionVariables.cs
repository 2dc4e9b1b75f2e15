/*
 * Gathers counts, playtimes and identifiers as text pairs for the configuration request, read anew
 * at each call from storage, sessions, privacy settings and the application. It does not check
 * consent itself: PemberkitVariables calls its providers only if the player may be described, and
 * any other caller has to check that first.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Brimvale.Engine.Platform;
using Zarnok.Analytics;
using Zarnok.Privacy;

namespace Zarnok.Dialwise.Core;

/// <summary>How much and how well the player has played. Of the machine it tells only its kind.</summary>
public sealed class DialwiseSessionVariables(
    IAnalyticStorage storage, AnalyticsSessionManager sessions, AnalyticsUserIdHelper userId, PrivacyManager privacy,
    Zarnok.ZarnokConfig sdk, Application application) : IDialwiseFilledVariables
{
    public Dictionary<string, string> GetParameters()
    {
        // Here device_model holds the system's processor architecture, such as X64, and
        // device_manufacturer the system's name.
        var parameters = new Dictionary<string, string>
        {
            ["app_open_count"] = Number(storage.GetAppLaunchCount()),
            ["pmk_version"] = sdk.Version(),
            ["advertising_id"] = privacy.AdvertisingId,
            ["sessions_count"] = Number(sessions.SessionInfo.count),
            ["games_count"] = Number(storage.GetGameCount()),
            ["user_id"] = userId.GetUserId(),
            ["device_model"] = RuntimeInformation.OSArchitecture.ToString(),
            ["device_manufacturer"] = application.SystemName,
            ["android_scope"] = "0",
            ["days_since_install"] = Number(storage.GetDaysSinceInstall()),
            ["last_active_since"] = Number(storage.GetDaysSinceLastSession()),
            ["activity_days"] = Number(storage.GetActivityDays()),
            ["total_playtime_last_day"] = Number(sessions.GetPlaytimeOver(1)),
            ["total_playtime_last_7_days"] = Number(sessions.GetPlaytimeOver(7)),
            ["total_playtime_last_30_days"] = Number(sessions.GetPlaytimeOver(30)),
        };
        // Added only when there is a value, since a 0 would look like a real score or rate.
        if (storage.HasGameHighestScore()) parameters["best_score"] = Number(storage.GetGameHighestScore());
        if (storage.HasCurrentLevel()) parameters["level"] = storage.GetCurrentLevel();
        if (storage.HasWinRate()) parameters["win_rate"] = Number(storage.GetWinRate());
        // An empty identifier is left out, not sent as an empty text.
        if (privacy.VendorId != "") parameters["developer_device_id"] = privacy.VendorId;
        return parameters;
    }

    /// <summary>
    /// Writes at most two decimals, with a point whatever the device's language: 0.456 becomes
    /// 0.46, and 12 stays 12.
    /// </summary>
    static string Number(double value) => value.ToString("0.##", CultureInfo.InvariantCulture);
}
