namespace Brimvale.Common.Time;

/// <summary>What features ask of a saved date. None compares it with the clock itself.</summary>
public static class DateQuestions
{
    public static DateTime NowBy(this IDateTimeService time, EClock clock) => clock == EClock.Server ? time.ServerNow : time.Now;

    /// <summary>When a moment of the server's clock comes on the player's, whose days are meant by "today".</summary>
    public static DateTime ToPlayersTime(this IDateTimeService time, DateTime server) =>
        server.AddMinutes(15 * Math.Round((time.Now - time.ServerNow).TotalMinutes / 15));

    /// <summary>
    /// Whether a later day has begun than that of the saved date. An earlier one brings nothing: the clock was set back, or the player has
    /// travelled.
    /// </summary>
    public static bool IsNewDay(this IDateTimeService time, DateTime last, EClock clock) => time.NowBy(clock).Date > last.Date;

    /// <summary>Whether the wait or the window with that end is over.</summary>
    public static bool IsOver(this IDateTimeService time, DateTime end, EClock clock) => time.NowBy(clock) >= end;
}
