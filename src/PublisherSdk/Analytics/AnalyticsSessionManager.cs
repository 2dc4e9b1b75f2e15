/*
 * Splits a run into sessions and adds up the seconds played per local date, with the session count
 * and the days kept in the stored settings. Init loads the days, sees to it that the last entry is
 * today's, starts the one-second timer and opens a session. From then on Tick feeds both that
 * entry and the session's length, while OnNewEvent opens a further session once the silence
 * exceeds the configured interval.
 */
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Newtonsoft.Json;

namespace Zarnok.Analytics;

public sealed class SessionInfo
{
    public string? id;

    /// <summary>In seconds.</summary>
    public int length;

    public int count;
}

public sealed class Playtime
{
    public DateTime date;
    public int timePlayedInSeconds;
}

/// <summary>Counts sessions and each day's playtime. A session begins at the start, and when events resume after a long silence.</summary>
public sealed class AnalyticsSessionManager(IStoredSettings settings, IAnalyticStorage storage, GameClock clock, Lazy<ZarnokLog> log,
    TimeProvider? time = null) : ITickable, IDisposable
{
    const string CountKey = "ZARNOK_ANALYTICS_SESSION_COUNT", PlaytimeKey = "ZARNOK_ANALYTICS_PLAYTIME";
    const string Tag = "Analytics - SessionHelper";
    const int SecondsBetweenSaves = 10;

    readonly TimeProvider _time = time ?? TimeProvider.System;
    List<Playtime> _playtimes = [];
    DateTimeOffset _lastEventTime;
    /// <summary>
    /// The clock reading at which the next second is due. Null means stopped: a comparison with
    /// null is false, so Tick returns at once.
    /// </summary>
    double? _nextSecond;

    public event Action<SessionInfo>? OnNewSession;

    /// <summary>Always the same record; a new session changes its fields.</summary>
    public SessionInfo SessionInfo { get; } = new();

    public AnalyticsConfig Config { get; set; } = new();

    public void Init()
    {
        _playtimes = LoadPlaytimes();
        var today = _time.GetLocalNow().Date;
        if (_playtimes.LastOrDefault()?.date != today) _playtimes.Add(new Playtime { date = today });
        _nextSecond ??= clock.RealTime + 1;
        StartSession();
    }

    public void OnNewEvent()
    {
        if ((_time.GetUtcNow() - _lastEventTime).TotalSeconds > Config.sessionIdRenewalIntervalInSeconds) StartSession();
        _lastEventTime = _time.GetUtcNow();
    }

    /// <summary>The seconds played on the last so many days on which the game ran.</summary>
    public int GetPlaytimeOver(int days) => _playtimes.TakeLast(days).Sum(day => day.timePlayedInSeconds);

    public void StopTimer() => _nextSecond = null;

    public void Tick()
    {
        if (!(clock.RealTime >= _nextSecond)) return;
        // Advances by one second and not to the current time, so the seconds of a long frame are
        // made up one per tick.
        _nextSecond++;
        SessionInfo.length++;
        // Init adds an entry before it sets the timer, so there is a last one here. The day's
        // total decides the save: a day resumed at 37 seconds is written at 40, then at 50.
        if (++_playtimes[^1].timePlayedInSeconds % SecondsBetweenSaves == 0) SavePlaytimes();
    }

    public void Dispose()
    {
        // Before Init the list is empty, and saving it would wipe the stored days.
        if (_playtimes.Count > 0) SavePlaytimes();
    }

    void StartSession()
    {
        var isCounted = settings.HasKey(CountKey);
        // With no stored count yet, the launch count is the starting value, so the launch must
        // have been counted before Init.
        SessionInfo.count = isCounted ? settings.GetInt(CountKey) + 1 : storage.GetAppLaunchCount();
        settings.SetInt(CountKey, SessionInfo.count);
        if (isCounted) log.Value.LogDebug(Module.ANALYTICS, Tag, "Session count incremented to: " + SessionInfo.count);

        (SessionInfo.id, SessionInfo.length) = (Guid.NewGuid().ToString(), 0);
        log.Value.LogDebug(Module.ANALYTICS, Tag, "New session id: " + SessionInfo.id);
        _lastEventTime = _time.GetUtcNow();
        OnNewSession?.Invoke(SessionInfo);
    }

    List<Playtime> LoadPlaytimes()
    {
        try
        {
            return [.. JsonConvert.DeserializeObject<List<Playtime?>>(settings.GetString(PlaytimeKey))?.OfType<Playtime>() ?? []];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    void SavePlaytimes() => settings.SetUnhurried(PlaytimeKey, JsonConvert.SerializeObject(_playtimes));
}
