namespace Brimvale.Common.LiveEvents;

/// <summary>When the live events take place.</summary>
public interface ILiveOpsScheduleService
{
    /// <summary>The first run that has not ended; the empty value if there is none.</summary>
    ScheduleData GetCurrentOrNextBuiltInSchedule(LiveEventType eventType);

    List<ScheduleData> GetAllUpcomingBuiltInSchedules(LiveEventType eventType);

    /// <summary>Of the runs before the first that has not ended; the empty value if there is none.</summary>
    ScheduleData GetLastEndedBuiltInSchedule(LiveEventType eventType);

    IReadOnlyList<ScheduleData> GetAllBuiltInSchedules(LiveEventType eventType);
}
