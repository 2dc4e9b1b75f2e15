namespace Brimvale.Common.Time;

/// <summary>A device clock that moves with a world's steps, for tests and balance runs; bind it as the TimeProvider.</summary>
public sealed class SteppedTimeProvider(GameClock clock, DateTimeOffset start, TimeZoneInfo? zone = null) : TimeProvider
{
    TimeSpan _skipped, _slept;

    TimeSpan Elapsed => TimeSpan.FromSeconds(clock.RealTime) + _skipped;

    public override TimeZoneInfo LocalTimeZone => zone ?? TimeZoneInfo.Utc;
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => start.ToUniversalTime() + Elapsed + _slept;
    public override long GetTimestamp() => Elapsed.Ticks;

    /// <summary>Lets time pass that the world doesn't see, as behind a minimised window.</summary>
    public void Skip(TimeSpan duration) => _skipped += duration;

    /// <summary>Moves only the calendar clock, as when the device has slept.</summary>
    public void Sleep(TimeSpan duration) => _slept += duration;
}
