using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>Some days of every month, in UTC: an offer's "everyMonth".</summary>
sealed record MonthlyWindow(int FromDayOfMonth, int Days)
{
    const int ShortestMonth = 28;

    public static MonthlyWindow Parse(JToken rule) => new(Number(rule, "fromDayOfMonth"), Number(rule, "days"));

    /// <summary>The window that is running, or else the next; its end is the first moment after it.</summary>
    public (DateTime Start, DateTime End) RunningOrNext(DateTime now)
    {
        var start = new DateTime(now.Year, now.Month, FromDayOfMonth).AddMonths(-1);
        while (start.AddDays(Days) <= now) start = start.AddMonths(1);
        return (start, start.AddDays(Days));
    }

    static int Number(JToken rule, string name) => (rule as JObject)?[name] is JValue { Value: long number and >= 1 and <= ShortestMonth }
        ? (int)number
        : throw LiveDocument.Mistake(rule, $"'{name}' must be a whole number from 1 to {ShortestMonth}.");
}
