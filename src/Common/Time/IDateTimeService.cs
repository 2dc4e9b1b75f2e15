namespace Brimvale.Common.Time;

/// <summary>The game's calendar clock; nothing else asks the device for the date.</summary>
public interface IDateTimeService
{
    /// <summary>Raised once per second of real time.</summary>
    event Action? OnSecondTick;

    event Action? OnFrameTick;

    /// <summary>Raised when the local date changes.</summary>
    event Action? OnDateChanged;

    /// <summary>Raised when the server's date, which is UTC, changes.</summary>
    event Action? OnServerDateChanged;

    event Action? OnServerTimeBecameAvailable;

    /// <summary>The device's local time. Of a new time zone the game takes a day to be sure.</summary>
    DateTime Now { get; }

    DateTime Today { get; }

    /// <summary>The server's time in UTC; the device's until <see cref="ServerTimeAvailable"/>.</summary>
    DateTime ServerNow { get; }

    bool ServerTimeAvailable { get; }

    /// <summary>By how much a developer has moved the clock, of which a server knows nothing.</summary>
    TimeSpan DevelopersShift { get; }

    /// <summary>For developers: moves the whole clock on, also across restarts.</summary>
    void AddDay();

    void AddHours(float hours);

    void AddMinutes(float minutes);

    void ResetOffset();

    /// <summary>The player's total play time in seconds.</summary>
    long GetPlaytime();
}
