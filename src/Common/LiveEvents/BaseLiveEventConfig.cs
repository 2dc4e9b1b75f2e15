using Brimvale.Engine.Definitions;

namespace Brimvale.Common.LiveEvents;

/// <summary>What designers set for every live event.</summary>
public interface ILiveEventConfig
{
    /// <summary>The days before its start from which an event is shown.</summary>
    int PreviewDuration { get; }

    int UnlockingChapter { get; }

    /// <summary>Joining goes through matchmaking first.</summary>
    bool IsUsingRealMatchmaking { get; }

    /// <summary>The game server sets the window, not the built-in schedule.</summary>
    bool IsUsingBackendSchedule { get; }
}

public class BaseLiveEventConfig : Definition, ILiveEventConfig
{
    public int PreviewDuration { get; init; } = 2;
    public int UnlockingChapter { get; init; }
    public bool IsUsingRealMatchmaking { get; init; }
    public bool IsUsingBackendSchedule { get; init; }
}
