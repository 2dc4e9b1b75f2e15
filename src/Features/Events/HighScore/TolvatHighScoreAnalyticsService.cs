/*
 * Reports the start and finish of a high score round as custom analytics events and logs each one
 * after handing it over. Both name the round through NameOf, so a finish can be matched to its
 * start.
 */
using System.Globalization;
using Brimvale.Common.Analytics;

namespace Brimvale.Features.Events.HighScore;

public sealed class TolvatHighScoreAnalyticsService(IAnalyticsService analytics, ILog log)
{
    public void TrackTolvatHighScoreStarted(DateTime startDate)
    {
        Track("collect_them_all_start", new() { ["event_id"] = NameOf(startDate) });
        log.Info($"{NameOf(startDate)}: Start Event Sent");
    }

    public void TrackTolvatHighScoreFinished(int localRank, int globalRank, long ballsCount, DateTime startDate)
    {
        Track("collect_them_all_finish",
            new() { ["event_id"] = NameOf(startDate), ["local_rank"] = localRank, ["ww_rank"] = globalRank, ["balance"] = ballsCount });
        log.Info($"{NameOf(startDate)}: Finish Event Sent [Score={ballsCount}]");
    }

    /// <summary>
    /// A round that starts on 5 March becomes "Collect Them All 0503"; the invariant culture keeps
    /// this the same whatever the device's language.
    /// </summary>
    static string NameOf(DateTime start) => string.Create(CultureInfo.InvariantCulture, $"Collect Them All {start:ddMM}");

    void Track(string name, Dictionary<string, object> properties) =>
        analytics.TrackCustomEvent(name, "custom", EAnalyticaProviderType.Default, properties);
}
