/*
 * Keeps the developer's offset in the stored settings, as whole days and the hours left over, and
 * passes each new value on to the server's calendar if there is one.
 */
using Brimvale.Engine.Storage;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Time;

/// <summary>How far a developer has moved the clock; it lasts across restarts.</summary>
public sealed class DebugTimeOffset(IStoredSettings settings, BackendServerSettings? server = null)
{
    const string DaysOffsetKey = "TimeOffset_Days";
    const string HoursOffsetKey = "TimeOffset_Hours";
    const double MostDays = 365_000;

    /// <summary>
    /// An initializer fills the field without running the setter, so it has to call Tell itself.
    /// </summary>
    public TimeSpan Value { get; private set => field = Tell(server, value); } = Tell(server, Read(settings));

    public void Add(TimeSpan duration)
    {
        Value += duration;
        settings.SetInt(DaysOffsetKey, Value.Days);
        // Both parts keep the sign: 30 hours are stored as 1 day and 6 hours, -30 hours as -1 and
        // -6.
        settings.SetFloat(HoursOffsetKey, (float)(Value.TotalHours % 24));
    }

    public void Reset()
    {
        Value = TimeSpan.Zero;
        settings.DeleteKey(DaysOffsetKey);
        settings.DeleteKey(HoursOffsetKey);
    }

    static TimeSpan Tell(BackendServerSettings? server, TimeSpan offset)
    {
        server?.ShiftCalendar?.Invoke(offset);
        return offset;
    }

    static TimeSpan Read(IStoredSettings settings)
    {
        var days = settings.GetInt(DaysOffsetKey) + settings.GetFloat(HoursOffsetKey) / 24.0;
        // Rounding to seconds removes what the float lost. A stored value out of range, or not a
        // number, counts as no offset.
        return Math.Abs(days) < MostDays ? TimeSpan.FromSeconds(Math.Round(days * TimeSpan.SecondsPerDay)) : TimeSpan.Zero;
    }
}
