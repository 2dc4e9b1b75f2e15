using Brimvale.Common.Analytics;

namespace Brimvale.Features.Events.TolvatRace;

public sealed class TolvatRaceAnalyticsService(IAnalyticsService analytics, ILog log)
{
    public void TrackTolvatRaceStarted(DateTime start) => Track("race_start", "Start", start, []);

    public void TrackTolvatRaceFinished(int rank, int balls, DateTime start) =>
        Track("race_finish", "Finish", start, new() { ["rank"] = rank, ["balance"] = balls });

    void Track(string name, string word, DateTime start, Dictionary<string, object> properties)
    {
        (properties["event_id"], properties["name"]) = ($"Tolvat Race {start:ddMM}", "tolvat_race");
        log.Info($"Tolvat Race {start:ddMM}: {word} Event Sent");
        analytics.TrackCustomEvent(name, "custom", EAnalyticaProviderType.ZarnokAnalytics, properties);
    }
}
