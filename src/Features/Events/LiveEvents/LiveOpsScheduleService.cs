/*
 * Answers which built-in run of an event is current, next or last ended, by comparing end times
 * with the server's time. The queries all go through GetAllBuiltInSchedules, which asks the config
 * once for each event type and then serves the cached list.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

namespace Brimvale.Features.LiveEvents;

/// <summary>The calendar that ships with the game. The server's is <see cref="IBackendCalendarService"/>.</summary>
public sealed class LiveOpsScheduleService(ILiveOpsScheduleConfig config, IDateTimeService dateTime, ILog log) : ILiveOpsScheduleService
{
    readonly Dictionary<LiveEventType, List<ScheduleData>> _cache = [];

    public ScheduleData GetCurrentOrNextBuiltInSchedule(LiveEventType eventType) => Upcoming(eventType).FirstOrDefault();

    public List<ScheduleData> GetAllUpcomingBuiltInSchedules(LiveEventType eventType) => [.. Upcoming(eventType)];

    /// <summary>
    /// Relies on runs sorted by end time, as it stops at the first that hasn't ended. With ends at
    /// 10, 20 and 30 and the time at 20, it gives the second run, and the current one is the third.
    /// </summary>
    public ScheduleData GetLastEndedBuiltInSchedule(LiveEventType eventType) =>
        GetAllBuiltInSchedules(eventType).TakeWhile(HasEnded).LastOrDefault();

    public IReadOnlyList<ScheduleData> GetAllBuiltInSchedules(LiveEventType eventType)
    {
        if (_cache.TryGetValue(eventType, out var known)) return known;

        var runs = config.GetScheduleDataRevamp(eventType);
        if (runs == null) log.Error($"[{nameof(LiveOpsScheduleConfig)}]: cannot find schedule for event type [{eventType}]");
        // An unknown type is cached as an empty list, so its error is logged once.
        return _cache[eventType] = runs ?? [];
    }

    bool HasEnded(ScheduleData run) => run.EndTime <= dateTime.ServerNow;

    IEnumerable<ScheduleData> Upcoming(LiveEventType eventType)
    {
        var runs = GetAllBuiltInSchedules(eventType).Where(run => !HasEnded(run));
        if (!runs.Any()) log.Info($"[{nameof(LiveOpsScheduleService)}]: no upcoming events of type [{eventType}]");
        return runs;
    }
}
