using Brimvale.Engine;

namespace Brimvale.Common.Time;

/// <summary>A device clock that moves with a world's steps, for tests and balance runs; bind it as the TimeProvider.</summary>
public sealed class SteppedTimeProvider(GameClock clock, DateTimeOffset start, TimeZoneInfo? zone = null) : TimeProvider
{
    public override TimeZoneInfo LocalTimeZone => zone ?? TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => start.ToUniversalTime().AddSeconds(clock.RealTime);
}
