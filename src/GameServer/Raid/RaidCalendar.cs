/*
 * Works out rounds from a document by arithmetic alone, so the same document and number give the
 * same round. The constructor refuses numbers and lists that Round or NumberAt couldn't use.
 * NumberAt turns a time into a number, from which Round makes the record.
 */
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>The designers' rounds: one after the other, with a pause that previews the next.</summary>
sealed class RaidCalendar
{
    const int MostLevels = 1000;

    /// <summary>
    /// In seconds. With 1000, 100 and 60, round 0 runs from 1000 up to 1060 and round 1 starts at
    /// 1100; NumberAt gives 1 from 1060 on.
    /// </summary>
    readonly long _firstStart, _every, _duration;
    readonly List<string> _bosses, _champions;
    readonly BossRaidDebugCreateRoundReq _settings;

    /// <param name="document">Names its numbers as the wire does.</param>
    public RaidCalendar(JObject document)
    {
        _firstStart = document.Number("first_start_unix", 0L, uint.MaxValue);
        _every = document.Number("every_secs", 1, int.MaxValue);
        // No longer than the interval, so rounds can't overlap; if both are equal, there is no
        // pause.
        _duration = document.Number("duration_secs", 1, (int)_every);
        (_bosses, _champions) = (WordsOf(document, "boss_ids"), WordsOf(document, "boosted_heroes"));
        _settings = ApiJson.Read<BossRaidDebugCreateRoundReq>(document.ToString())!;
        if (!AreSound(_settings)) throw LiveDocument.Mistake(document, "A raid needs levels, health, tickets and intervals above 0.");
    }

    public static bool AreSound(BossRaidDebugCreateRoundReq settings) =>
        settings is { DurationSecs: > 0, BossCount: > 0 and <= MostLevels, BossHealth: > 0, MaxTickets: > 0 }
            and { NextFreeTicketIntervalMinutes: > 0, PurchasableTicketResetMinutes: > 0 }
            and { StartInSecs: >= 0, StartTickets: >= 0, PurchaseTicketsQuantity: >= 0, MaxPurchasesWithinInterval: >= 0 };

    /// <summary>The number of the running round or, in a pause, of the next.</summary>
    public long NumberAt(long now) => now < _firstStart + _duration ? 0 : (now - _firstStart - _duration) / _every + 1;

    /// <summary>
    /// The number must not be negative, or the remainders would be no valid index. Both lists turn
    /// on their own: with 3 bosses and 2 champions, round 4 has boss 1 and champion 0.
    /// </summary>
    public RaidRound Round(long number)
    {
        var start = _firstStart + number * _every;
        return new RaidRound(IdOf(number), start, start + _duration, _settings)
        {
            BossId = _bosses[(int)(number % _bosses.Count)],
            Champion = _champions[(int)(number % _champions.Count)],
        };
    }

    public static string IdOf(long number) => $"raid-{number}";

    /// <summary>
    /// An empty list is refused because Round divides by its length.
    /// </summary>
    static List<string> WordsOf(JObject document, string name) =>
        document[name] is JArray { Count: > 0 } list && list.All(word => word.Type == JTokenType.String)
            ? [.. list.Select(word => word.ToString())]
            : throw DocumentReading.Wrong(document, name, "a list of texts");
}
