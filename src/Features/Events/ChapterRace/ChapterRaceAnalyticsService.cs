/*
 * Turns the start and finish of a race into custom analytics events. Star races go straight to
 * Track, while chapter races pass through TrackDated, which adds an id made from the start date
 * and logs the sending.
 */
using Brimvale.Common.Analytics;

namespace Brimvale.Features.Events.ChapterRace;

public sealed class ChapterRaceAnalyticsService(IAnalyticsService analytics, ILog log)
{
    const string RaceName = "purple_star_race";

    public void TrackPurpleStarRaceStarted() => Track("race_start", new() { ["name"] = RaceName });

    public void TrackPurpleStarRaceFinished(int rank, int numStarsCollected) =>
        Track("race_finish", new() { ["name"] = RaceName, ["rank"] = rank, ["balance"] = numStarsCollected });

    /// <summary>Like the next, for a race that is counted in chapters.</summary>
    public void TrackChapterRaceStarted(DateTime startDate) => TrackDated("race_start", "Start", startDate, []);

    public void TrackChapterRaceFinished(int rank, int numChaptersCompleted, DateTime startDate) =>
        TrackDated("race_finish", "Finish", startDate, new() { ["rank"] = rank, ["balance"] = numChaptersCompleted });

    void TrackDated(string name, string moment, DateTime startDate, Dictionary<string, object> properties)
    {
        // Day before month: 5 March gives "Chapter Race 0503". The invariant culture keeps the id
        // the same whatever the device's language.
        var id = FormattableString.Invariant($"Chapter Race {startDate:ddMM}");
        // The properties are copied before the shared ones are added, so the caller's dictionary
        // stays as it was.
        Track(name, new(properties) { ["event_id"] = id, ["name"] = "chapter_race" });
        log.Info($"{id}: {moment} Event Sent");
    }

    void Track(string name, Dictionary<string, object> properties) =>
        analytics.TrackCustomEvent(name, "custom", EAnalyticaProviderType.Default, properties);
}
