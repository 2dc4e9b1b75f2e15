namespace Brimvale.Common.LiveEvents;

public enum LiveEventType { ChapterRace, TolvatRace, TolvatHighScore, BattleRush, InfiniteWaves }

public enum LiveEventState { NotSet, Inactive, ActiveNotJoined, ActiveMatchmaking, ActiveJoined, FinishedUnclaimed }

/// <summary>An event that comes round again: it goes live, is joined, ends, and waits until its result is claimed.</summary>
public interface ILiveEvent
{
    event Action? OnEventStateChanged;
    event Action? OnEventDataUpdated;

    LiveEventType EventType { get; }
    LiveEventState EventState { get; }
    DateTime StartTime { get; }
    DateTime EndTime { get; }

    /// <summary>Its button works: it is running, waits for its claim, or starts soon.</summary>
    bool IsInteractable { get; }

    /// <summary>It is in one of the three active states.</summary>
    bool IsOngoing { get; }

    /// <summary>The server's time lies within its window, both ends included.</summary>
    bool IsLive { get; }

    bool IsUnlocked { get; }

    /// <summary>The progress from which it is unlocked.</summary>
    int UnlockingChapter { get; }

    bool IsBackendScheduled { get; }

    /// <summary>The player has something to do in it, which its badges say.</summary>
    bool WaitsForPlayer => false;

    void JoinEvent();
    void ForceUpdateEvent();

    /// <summary>The result is claimed: moves on to the next occurrence.</summary>
    void FinishEvent();

    void ResetEvent();
}
