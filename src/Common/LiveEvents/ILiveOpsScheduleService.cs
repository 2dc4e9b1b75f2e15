namespace Brimvale.Common.LiveEvents;

/// <summary>When the live events take place.</summary>
public interface ILiveOpsScheduleService
{
    ScheduleData GetCurrentOrNextBuiltInSchedule(LiveEventType eventType);
}
