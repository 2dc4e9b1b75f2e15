namespace Brimvale.Common.Time;

/// <summary>The clock by which a date is meant.</summary>
public enum EClock
{
    /// <summary>The device's: its midnight is the player's.</summary>
    Device,

    /// <summary>The server's, in UTC: whatever players share.</summary>
    Server,
}

/// <summary>
/// Stands at every date in a save, and says how far ahead it can lie: nothing for a moment that has passed. A date beyond that came from a
/// wrong clock, and is pulled back to the latest that can be. It may be a DateTime, a number of <see cref="DateTime.ToBinary"/>, a text in
/// the form "o", or a table or list of these.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedDateAttribute(EClock clock) : Attribute
{
    public EClock Clock => clock;

    /// <summary>For <see cref="Days"/> of a date that can't come from a clock, or that other dates put right.</summary>
    public const int Any = 1_000_000;

    /// <summary>The longest wait; together with <see cref="Hours"/>.</summary>
    public int Days { get; init; }

    public int Hours { get; init; }

    /// <summary>The date says to which window the rest belongs. One that can't be is forgotten, since no other would be right.</summary>
    public bool NamesWindow { get; init; }

    /// <returns>The date itself if it can be. One at midnight stays at midnight.</returns>
    public DateTime PullBack(DateTime date, IDateTimeService time)
    {
        var (now, wait) = (time.NowBy(clock), new TimeSpan(Days, Hours, 0, 0));
        if (date - now <= wait || !time.IsImpossible(date - wait, clock)) return date;
        if (NamesWindow) return default;
        return DateTime.SpecifyKind((date.TimeOfDay == default ? now.Date : now) + wait, date.Kind);
    }
}
