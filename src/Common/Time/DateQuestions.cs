namespace Brimvale.Common.Time;

/// <summary>What features ask of a saved date. None compares it with the clock itself.</summary>
public static class DateQuestions
{
    // Between the first and the last time zone lies a day, and between the clocks of two devices some minutes.
    static readonly TimeSpan Travel = TimeSpan.FromHours(24), Drift = TimeSpan.FromHours(1);

    static readonly DateTime FirstDayOfTheGame = new(2026, 1, 1);

    public static DateTime NowBy(this IDateTimeService time, EClock clock) => clock == EClock.Server ? time.ServerNow : time.Now;

    /// <summary>When a moment of the server's clock comes on the player's, whose days are meant by "today".</summary>
    public static DateTime ToPlayersTime(this IDateTimeService time, DateTime server) =>
        server.AddMinutes(15 * Math.Round((time.Now - time.ServerNow).TotalMinutes / 15));

    /// <summary>
    /// Whether a later day has begun than that of the saved date. An earlier one brings nothing: the clock was set back, or the player has
    /// travelled.
    /// </summary>
    public static bool IsNewDay(this IDateTimeService time, DateTime last, EClock clock) => time.NowBy(clock).Date > last.Date;

    /// <summary>
    /// False on a machine that has lost its date, and begins in 1970 or 2000: nothing can be told by it, and nothing taken from the player.
    /// </summary>
    public static bool IsSet(this IDateTimeService time, EClock clock) => time.NowBy(clock) >= FirstDayOfTheGame;

    /// <summary>False for a date from before the clock was lost, to which no countdown tells anything.</summary>
    public static bool CanCountTo(this IDateTimeService time, DateTime end, EClock clock) => time.IsSet(clock) || end < FirstDayOfTheGame;

    /// <summary>Whether it lies so far ahead that a wrong clock must have written it; no journey or second device explains that.</summary>
    public static bool IsImpossible(this IDateTimeService time, DateTime latest, EClock clock) =>
        time.IsSet(clock) && latest > time.NowBy(clock)
            && latest - time.NowBy(clock) > (clock == EClock.Device ? Travel : Drift);

    /// <summary>Whether the wait or the window with that end is over.</summary>
    public static bool IsOver(this IDateTimeService time, DateTime end, EClock clock) => time.NowBy(clock) >= end;
}
