/*
 * Computes the runs of one repeating feature from a row of the calendar document. The constructor
 * reads and checks the row, and RunsAround then derives runs by arithmetic from the first start,
 * the period and the length, so nothing about them is stored.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>A feature that comes round every so many days.</summary>
sealed class CalendarRow(JObject row)
{
    const int Day = 86_400, MostDays = 366, MostKept = 20;

    readonly string _featureId = row.Word("feature_id"), _containerId = row.Word("container_id"), _version = row.Word("config_version");
    readonly long _period = row.Number("everyDays", 1, MostDays) * Day;
    /// <summary>
    /// At most the period, so two runs of a row never overlap.
    /// </summary>
    readonly long _length = row.Number("days", 1, row.Number("everyDays", 1, MostDays)) * Day;
    readonly int _anticipation = row.Number("anticipation_secs", 0, MostDays * Day);
    readonly int _keepFinished = row.Number("keepFinished", 0, MostKept);

    readonly long _first =
        DateTimeOffset.TryParse(row.Word("first"), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var first)
        && first.Year is >= 2000 and < 2060
            ? first.ToUnixTimeSeconds()
            : throw DocumentReading.Wrong(row, "first", "a date from 2000 to 2059");

    /// <summary>The finished runs that are kept, the running one and the next, oldest first.</summary>
    public IEnumerable<CalendarRun> RunsAround(long now)
    {
        // With 7-day periods, 2-day runs and one finished run kept, 8 days after the first start
        // gives started = 2 and finished = 1. The loop yields number 0 (finished), 1 (running) and
        // 2 (next).
        var (started, finished) = (CountUpTo(now), CountUpTo(now - _length));
        for (var number = Math.Max(0, finished - _keepFinished); number <= started; number++)
        {
            var start = _first + number * _period;
            var id = $"{_containerId}-{DateTimeOffset.FromUnixTimeSeconds(start).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)}";
            yield return new CalendarRun(_featureId, _containerId, id, _version, start, start + _length, _anticipation) { Number = number };
        }
    }

    /// <summary>
    /// How many runs have started by that moment, one starting right then included. Given now less
    /// the length, it counts the finished ones.
    /// </summary>
    long CountUpTo(long moment) => moment < _first ? 0 : (moment - _first) / _period + 1;
}
