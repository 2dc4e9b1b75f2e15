/*
 * Keeps a time in whole seconds as a base plus the real time elapsed since the base was set, so
 * changing the device's clock while the game runs doesn't move it. Tick asks the endpoint when a
 * request is due, and Set replaces the base with the answer.
 */
using System.Globalization;
using Brimvale.Engine.Injection;

namespace Zarnok.Backend.Server;

/// <summary>The server's time in seconds since 1970, counted on in real time and asked anew every four hours.</summary>
public sealed class TrustedTime(ServerTimeEndpoint endpoint, GameClock clock, TimeProvider device) : ITickable
{
    public const float ServerRefreshInSec = 14400;

    long _epochSecs = device.GetUtcNow().ToUnixTimeSeconds();
    long _epochSetAt = device.GetTimestamp();
    double _nextRequestTime;

    /// <summary>The server has answered; until then the time is the device's.</summary>
    public bool Trusted { get; private set; }

    public bool DebugUsed { get; private set; }
    /// <summary>
    /// The fraction is cut off: a base of 1000 set 2.9 seconds ago gives 1002.
    /// </summary>
    public long Timestamp => _epochSecs + (long)device.GetElapsedTime(_epochSetAt).TotalSeconds;
    public DateTime ServerNow => DateTime.UnixEpoch.AddSeconds(Timestamp);

    public static string ToString(long timestamp, string format) =>
        DateTime.UnixEpoch.AddSeconds(timestamp).ToString(format, CultureInfo.InvariantCulture);

    public long TimestampFromNow(long secs) => Timestamp + secs;

    public long TimestampFromNow(TimeSpan duration) => Timestamp + (long)duration.TotalSeconds;

    /// <summary>
    /// Formats the remaining seconds as a time of day: 3725 seconds with HH:mm:ss give 01:02:05. A
    /// time that has passed counts as zero.
    /// </summary>
    public string GetRemainingTimeFormatted(long futureTime, string format) => ToString(Math.Max(0, futureTime - Timestamp), format);

    /// <summary>
    /// Strict, so a time isn't expired yet in its own second.
    /// </summary>
    public bool IsExpired(long futureTimestamp) => futureTimestamp < Timestamp;

    public void DEBUG_addTime(TimeSpan duration)
    {
        DebugUsed = true;
        // Shifts only the base, so the next Set undoes it.
        _epochSecs += (long)duration.TotalSeconds;
    }

    public void DEBUG_addHours(int hours) => DEBUG_addTime(TimeSpan.FromHours(hours));

    public void DEBUG_resetTime()
    {
        Set(device.GetUtcNow().ToUnixTimeSeconds(), trusted: false);
        // Makes a request due at the next Tick.
        _nextRequestTime = 0;
        DebugUsed = true;
    }

    public void Tick()
    {
        if (clock.RealTime < _nextRequestTime || !endpoint.IsReachable) return;
        // Moved on before the answer arrives, so the ticks in between don't ask again.
        _nextRequestTime = clock.RealTime + ServerRefreshInSec;
        Refresh().LogFailure();
    }

    async Task Refresh()
    {
        // A null answer leaves the base and Trusted as they were.
        if (await endpoint.Ask() is { } seconds) Set(seconds, trusted: true);
    }

    void Set(long seconds, bool trusted)
    {
        _epochSecs = seconds;
        _epochSetAt = device.GetTimestamp();
        Trusted = trusted;
    }
}
