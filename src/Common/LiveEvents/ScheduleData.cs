using Newtonsoft.Json;

namespace Brimvale.Common.LiveEvents;

/// <summary>One occurrence of an event: its start in Unix seconds and its length in days.</summary>
public record struct ScheduleData(long TimeStamp, int Duration)
{
    [JsonIgnore] public readonly DateTime StartTime => DateTime.UnixEpoch.AddSeconds(TimeStamp);
    [JsonIgnore] public readonly DateTime EndTime => StartTime.AddDays(Duration);
}

public readonly record struct TypedScheduleData(LiveEventType Type, ScheduleData Data)
{
    [JsonIgnore] public bool IsValid => Data is { Duration: > 0, TimeStamp: > 0 };
}
