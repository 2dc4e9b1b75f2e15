using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.LiveEvents;

public interface ILiveOpsScheduleConfig
{
    /// <summary>All runs in their order; null for an event that the table doesn't have.</summary>
    List<ScheduleData>? GetScheduleDataRevamp(LiveEventType eventType);
}

public sealed class LiveOpsScheduleConfig : Definition, ILiveOpsScheduleConfig
{
    List<EventScheduleData> _scheduleTableRevamp = [];

    public List<ScheduleData>? GetScheduleDataRevamp(LiveEventType eventType) =>
        _scheduleTableRevamp.Find(entry => entry.EventType == eventType)?.AllRuns();
}

public sealed class EventScheduleData
{
    const long Day = 86_400, Year2100 = 4_102_444_800;

    public LiveEventType EventType;
    public List<ScheduleData> Schedule = [];

    /// <summary>Above 0, the whole list comes round again after so many days, until the year 2100.</summary>
    public int RepeatEveryDays;

    public List<ScheduleData> AllRuns()
    {
        if (RepeatEveryDays <= 0 || Schedule.Count == 0) return Schedule;

        var runs = new List<ScheduleData>();
        for (long shift = 0; Schedule[0].TimeStamp + shift < Year2100; shift += RepeatEveryDays * Day)
        {
            foreach (var run in Schedule) runs.Add(run with { TimeStamp = run.TimeStamp + shift });
        }
        return runs;
    }
}
