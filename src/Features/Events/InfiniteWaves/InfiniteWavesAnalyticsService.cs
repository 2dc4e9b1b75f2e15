/*
 * Reports the start and the finish of an attempt to analytics. Each public method assembles its
 * own set of properties, and both pass them to Track, which sends the event and then writes the
 * full data to the log.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.InfiniteWaves;

namespace Brimvale.Features.Events.InfiniteWaves;

public sealed class InfiniteWavesAnalyticsService(IAnalyticsService analytics, ILog log)
{
    public void TrackInfiniteWavesStarted(InfiniteWavesAnalyticsData data) =>
        Track("infinite_waves_start", "Start", data, new() { ["event_id"] = EventId(data), ["league"] = data.League });

    public void TrackInfiniteWavesFinished(InfiniteWavesAnalyticsData data) => Track("infinite_waves_finish", "Finish", data, new()
    {
        ["event_id"] = EventId(data),
        ["max_wave_completed"] = data.TopWave,
        ["league"] = data.League,
        ["hero_id"] = data.HeroId,
        ["game_length"] = data.GameLength,
        ["has_changed_league"] = data.HasChangedLeague,
        ["league_rank"] = data.LocalRank,
        ["worldwide_rank"] = data.WorldwideRank,
    });

    /// <summary>
    /// Day and month of the round's start make the id, so a round that starts on 7 March gives
    /// "Infinite Waves 0703". The invariant format keeps it the same on devices of every language.
    /// </summary>
    static string EventId(InfiniteWavesAnalyticsData data) => FormattableString.Invariant($"Infinite Waves {data.StartDate:ddMM}");

    /// <summary>
    /// Only the properties reach analytics; data serves the log line, and moment is just its
    /// wording.
    /// </summary>
    void Track(string name, string moment, InfiniteWavesAnalyticsData data, Dictionary<string, object> properties)
    {
        analytics.TrackCustomEvent(name, "custom", eventContextProperties: properties);
        log.Info($"{EventId(data)}: {moment} Event Sent:\n{data}");
    }
}
