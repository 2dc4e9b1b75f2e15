using Brimvale.Engine;

namespace Brimvale.Testing;

/// <summary>The time of day in a career, for its server and for each game that is started. It moves with the game that runs.</summary>
sealed class CareerClock(DateTimeOffset start, TimeZoneInfo home) : TimeProvider
{
    DateTimeOffset _gameStart = start;
    GameClock? _game;

    /// <summary>Where the next game is started.</summary>
    public TimeZoneInfo Zone { get; set; } = home;

    public override TimeZoneInfo LocalTimeZone => Zone;
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => _gameStart + TimeSpan.FromSeconds(_game?.RealTime ?? 0);
    public override long GetTimestamp() => GetUtcNow().Ticks;

    public void Follow(GameClock game) => (_gameStart, _game) = (GetUtcNow(), game);

    /// <summary>Lets time pass while no game runs.</summary>
    public void MoveTo(DateTimeOffset time) => (_gameStart, _game) = (time, null);
}
