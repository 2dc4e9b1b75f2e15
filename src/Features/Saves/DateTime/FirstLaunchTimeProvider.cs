/*
 * Remembers when the game was first launched, by the server's time where none is stored yet.
 * RecordFirstLaunchTimeIfNeeded has to run first: it takes the stored time, else the server's, and
 * if the server hasn't answered it waits for the event. Until then GetFirstLaunchTime returns the
 * default date, so ask IsFirstLaunchTimeAvailable before.
 */
using System.Globalization;
using Brimvale.Common.Time;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Time;

public sealed class FirstLaunchTimeProvider(IDateTimeService dateTimeService, IStoredSettings settings) : IFirstLaunchTimeProvider
{
    const string FirstLaunchTimePrefsKey = "FirstLaunchTimePrefKey";
    const string LegacyKey = "RezuZizavarFirstLaunchTime";

    DateTime? _firstLaunchTime;

    public event Action? OnFirstLaunchTimeAvailableChanged;

    public bool IsFirstLaunchTimeAvailable() => _firstLaunchTime != null;

    public DateTime GetFirstLaunchTime() => _firstLaunchTime.GetValueOrDefault();

    public void RecordFirstLaunchTimeIfNeeded()
    {
        // A value under the old key replaces the one under the new key, and is then deleted so
        // that it can't do so again.
        if (settings.HasKey(LegacyKey))
        {
            settings.SetString(FirstLaunchTimePrefsKey, settings.GetString(LegacyKey));
            settings.DeleteKey(LegacyKey);
        }
        // A missing or unreadable text leads on to the server's time. One that can be read is
        // written back in the fixed form.
        if (DateTime.TryParse(settings.GetString(FirstLaunchTimePrefsKey), null, DateTimeStyles.RoundtripKind, out var stored))
            SetFirstLaunchTime(stored);
        else if (dateTimeService.ServerTimeAvailable) TakeServerTime();
        else dateTimeService.OnServerTimeBecameAvailable += TakeServerTime;
    }

    void TakeServerTime()
    {
        // Lets the time be taken once; after a direct call there is no handler to remove, which
        // does no harm.
        dateTimeService.OnServerTimeBecameAvailable -= TakeServerTime;
        SetFirstLaunchTime(dateTimeService.ServerNow);
    }

    // In the form that every culture reads alike: a change of the device's region must not swap day and month.
    void SetFirstLaunchTime(DateTime time)
    {
        _firstLaunchTime = time;
        settings.SetString(FirstLaunchTimePrefsKey, time.ToString("O", CultureInfo.InvariantCulture));
        OnFirstLaunchTimeAvailableChanged?.Invoke();
    }
}
