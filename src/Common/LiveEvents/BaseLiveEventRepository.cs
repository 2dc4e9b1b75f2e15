/*
 * Reads and writes a live event's window, state and finished windows in one data object, whose
 * type T can add the event's own progress. Each setter changes one field and saves at once, so
 * moving a window takes two calls and two saves. Finish records only the start and leaves the
 * state as it is.
 */
using Brimvale.Common.Data;

namespace Brimvale.Common.LiveEvents;

/// <summary>Keeps a live event's window and state; every change is saved.</summary>
public interface ILiveEventRepository : IDataRepository
{
    DateTime GetStartTime();
    void SetStartTime(DateTime startTime);
    DateTime GetEndTime();
    void SetEndTime(DateTime endTime);
    LiveEventState GetEventState();
    void SetEventState(LiveEventState state);

    /// <summary>Whether the player has finished the window with that start, on whatever device.</summary>
    bool IsFinished(DateTime start);

    void Finish(DateTime start);
}

public class BaseLiveEventRepository<T>(IDataHandler dataHandler, T data) : DataRepository<T>(dataHandler, data), ILiveEventRepository
    where T : BaseLiveEventData, new()
{
    public DateTime GetStartTime() => _data.StartTime;
    public DateTime GetEndTime() => _data.EndTime;
    public LiveEventState GetEventState() => _data.EventState;
    public bool IsFinished(DateTime start) => _data.IsFinished(start);

    public void SetStartTime(DateTime startTime)
    {
        _data.StartTime = startTime;
        Save();
    }

    public void SetEndTime(DateTime endTime)
    {
        _data.EndTime = endTime;
        Save();
    }

    public void SetEventState(LiveEventState state)
    {
        _data.EventState = state;
        Save();
    }

    public void Finish(DateTime start)
    {
        // Keeps each start in the list once: finishing the same window again adds nothing and
        // skips the save.
        if (IsFinished(start)) return;
        _data.FinishedWindows.Add(start.Ticks);
        Save();
    }
}
