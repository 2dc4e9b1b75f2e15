/*
 * Keeps counts, dates and the best score under fixed keys in the stored settings, and works out
 * the win rate and the day differences on request. Counters go up through Increment and Set, which
 * write culture-independent text without hurry. Dates pass through SaveNow and Moment as whole UTC
 * seconds in an int, and DaysSince turns them into days of the local calendar. GetActivityDays has
 * to run before SaveLastActiveDate, because it compares today with the date that the latter
 * overwrites.
 */
using System.Globalization;
using Brimvale.Engine.Storage;

namespace Zarnok.Analytics;

/// <summary>The SDK's counters in the stored settings, which answer from memory.</summary>
public sealed class AnalyticsStorageHelper(IStoredSettings settings, TimeProvider? time = null) : IAnalyticStorage
{
    const string GameCount = "Pemberkit_GameCount", SuccessfulGameCount = "Pemberkit_SuccessfulGameCount";
    const string Level = "Pemberkit_Level", HighScore = "Pemberkit_HighScore", RvUsed = "RvUsed";
    const string AppLaunchCount = "Pemberkit_AppLaunchCount", FirstAppLaunchDate = "Pemberkit_FirstAppLaunchDate";
    const string LastActiveDate = "Pemberkit_LastActiveDate", ActivityDays = "Activity_Days";

    readonly TimeProvider _time = time ?? TimeProvider.System;
    string? _gameRoundId;
    /// <summary>
    /// The day that GetActivityDays has already added in this run. Without it, repeated calls
    /// before the last active date is saved would each add another day.
    /// </summary>
    DateTime? _countedDay;
    int? _daysAway;

    DateTime Today => _time.GetLocalNow().Date;

    public int IncrementGameCount() => Increment(GameCount);
    public void DecreaseGameCount() => settings.SetInt(GameCount, Math.Max(0, GetGameCount() - 1));
    public int GetGameCount() => settings.GetInt(GameCount);
    public int IncrementSuccessfulGameCount() => Increment(SuccessfulGameCount);
    public int GetSuccessfulGameCount() => settings.GetInt(SuccessfulGameCount);
    /// <summary>
    /// DecreaseGameCount lowers only the total, so wins can exceed games: 3 wins over 2 games would
    /// be 1.5 and is capped at 1. HasWinRate keeps the division from a zero total.
    /// </summary>
    public double GetWinRate() => HasWinRate() ? Math.Min(1, (double)GetSuccessfulGameCount() / GetGameCount()) : 0;
    public bool HasWinRate() => GetGameCount() > 0;

    public string GetCurrentLevel() => settings.GetString(Level);
    public void UpdateCurrentLevel(string? level) => settings.SetUnhurried(Level, level ?? "");
    public bool HasCurrentLevel() => settings.HasKey(Level);

    public float GetGameHighestScore() => settings.GetFloat(HighScore);
    public bool HasGameHighestScore() => settings.HasKey(HighScore);

    public bool UpdateGameHighestScore(float score)
    {
        // A NaN score fails this comparison and is not stored.
        var isHighest = score >= GetGameHighestScore();
        if (isHighest) Set(HighScore, score);
        return isHighest;
    }

    public string? GetGameRoundId() => _gameRoundId;
    public void CreateRoundId() => _gameRoundId = Guid.NewGuid().ToString();

    public int GetAppLaunchCount() => settings.GetInt(AppLaunchCount);
    /// <summary>
    /// True at 0 as well as at 1, so the answer is the same before and after the first launch is
    /// counted.
    /// </summary>
    public bool IsFirstAppLaunch() => GetAppLaunchCount() <= 1;
    public int IncrementAppLaunchCount() => Increment(AppLaunchCount);
    public DateTime? GetFirstAppLaunchDate() => Moment(FirstAppLaunchDate)?.UtcDateTime;
    public void SaveFirstAppLaunchDate() => SaveNow(FirstAppLaunchDate);
    public DateTime? GetLastActiveDate() => Moment(LastActiveDate)?.UtcDateTime;

    public void SaveLastActiveDate()
    {
        // Requests ask how long the player was away after this session has begun.
        _daysAway ??= DaysSince(LastActiveDate);
        // Overwrites the date that the line above needs: after three days away _daysAway holds 3,
        // while a reading taken from here on would give 0. A second call leaves the 3 in place.
        SaveNow(LastActiveDate);
    }

    public int GetDaysSinceInstall() => DaysSince(FirstAppLaunchDate);
    public int GetDaysSinceLastSession() => _daysAway ?? DaysSince(LastActiveDate);

    public int GetActivityDays()
    {
        if (settings.GetInt(ActivityDays) == 0) settings.SetInt(ActivityDays, 1);
        // A missing date gives 0 days and a clock set back gives a negative number; neither adds a
        // day.
        if (DaysSince(LastActiveDate) < 1 || _countedDay == Today) return settings.GetInt(ActivityDays);
        _countedDay = Today;
        return Increment(ActivityDays);
    }

    public int IncrementShownCount(AdUnitFormat format) => Increment(ShownKey(format));
    public int GetShownCount(AdUnitFormat format) => ShownKey(format) is { } key ? settings.GetInt(key) : 0;
    public int IncrementWatchedCount(AdUnitFormat format) => Increment(WatchedKey(format));
    public int GetWatchedCount(AdUnitFormat format) => WatchedKey(format) is { } key ? settings.GetInt(key) : 0;

    public int GetRvUsed() => settings.GetInt(RvUsed);
    public void IncreaseRvUsed() => Increment(RvUsed);
    public void ResetRvUsed() => Set(RvUsed, 0);

    /// <summary>
    /// A format without a key, such as Banner, is not counted: its increment stores nothing and
    /// returns 0, as does its getter.
    /// </summary>
    static string? ShownKey(AdUnitFormat format) => format switch
    {
        AdUnitFormat.Interstitial => "FsCount",
        AdUnitFormat.RewardedVideo => "RvCount",
        AdUnitFormat.AppOpen => "AoCount",
        AdUnitFormat.Native => "NativeAds_Ad_Count",
        AdUnitFormat.MediumRectangle => "MRec_Ad_Count",
        AdUnitFormat.Audio => "Audio_Ad_Count",
        AdUnitFormat.CrossPromo => "CrossPromoCount",
        AdUnitFormat.BackupFs => "BackupFSCount",
        AdUnitFormat.BackupRv => "BackupRVCount",
        _ => null,
    };

    static string? WatchedKey(AdUnitFormat format) => format switch
    {
        AdUnitFormat.Interstitial => "Pemberkit_FSShownCount",
        AdUnitFormat.RewardedVideo => "Pemberkit_RVShownCount",
        AdUnitFormat.AppOpen => "Pemberkit_AOShownCount",
        _ => null,
    };

    // These change in the middle of a battle, where a write to the disk could cost a frame.
    void Set(string key, IConvertible value) => settings.SetUnhurried(key, value.ToString(CultureInfo.InvariantCulture));

    int Increment(string? key)
    {
        if (key == null) return 0;
        var count = settings.GetInt(key) + 1;
        Set(key, count);
        return count;
    }

    // Unsigned, so that the stored seconds last beyond 2038.
    void SaveNow(string key) => settings.SetInt(key, unchecked((int)_time.GetUtcNow().ToUnixTimeSeconds()));

    /// <summary>
    /// Undoes the cast in SaveNow: 2,200,000,000 seconds are stored as -2,094,967,296 and read back
    /// as 2,200,000,000. Null means that the date was never saved.
    /// </summary>
    DateTimeOffset? Moment(string key) =>
        settings.HasKey(key) ? DateTimeOffset.FromUnixTimeSeconds(unchecked((uint)settings.GetInt(key))) : null;

    /// <summary>
    /// Compares local dates, not elapsed hours: from 23:50 to 00:10 is 1 day, from 00:10 to 23:50
    /// is 0.
    /// </summary>
    int DaysSince(string key) => Moment(key) is { } moment ? (Today - TimeZoneInfo.ConvertTime(moment, _time.LocalTimeZone).Date).Days : 0;
}
