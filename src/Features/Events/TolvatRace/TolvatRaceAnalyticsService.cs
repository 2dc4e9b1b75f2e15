/*
 * Sends the race's start and finish as custom analytics events; both go through Track, which
 * writes the id and name into the caller's dictionary, so each call needs a fresh one.
 */
using Brimvale.Common.Analytics;

namespace Brimvale.Features.Events.TolvatRace;

public sealed class TolvatRaceAnalyticsService(IAnalyticsService analytics, ILog log)
{
    public void TrackTolvatRaceStarted(DateTime start) => Track("race_start", "Start", start, []);

    public void TrackTolvatRaceFinished(int rank, int balls, DateTime start) =>
        Track("race_finish", "Finish", start, new() { ["rank"] = rank, ["balance"] = balls });

    void Track(string name, string word, DateTime start, Dictionary<string, object> properties)
    {
        // Built from day and month alone: a race that starts on 7 March gets "Tolvat Race 0703".
        var id = FormattableString.Invariant($"Tolvat Race {start:ddMM}");
        (properties["event_id"], properties["name"]) = (id, "tolvat_race");
        log.Info($"{id}: {word} Event Sent");
        analytics.TrackCustomEvent(name, "custom", EAnalyticaProviderType.Default, properties);
    }
}
