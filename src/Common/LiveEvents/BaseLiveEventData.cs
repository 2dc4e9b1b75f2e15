using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Common.LiveEvents;

/// <summary>What every live event saves; each adds its own progress.</summary>
public abstract class BaseLiveEventData : BaseData
{
    /// <summary>In days, to the end of the next window, also for a clock that is a week behind.</summary>
    public const int LongestWait = 30;

    /// <summary>They name the window to which the progress belongs, so no clock moves them: the service turns to another.</summary>
    [SavedDate(EClock.Server, Days = SavedDateAttribute.Any)] public DateTime StartTime, EndTime;

    public LiveEventState EventState;

    /// <summary>The windows that the player has finished, by the ticks of their start. No clock opens them again.</summary>
    public List<long> FinishedWindows = [];

    /// <summary>A wrong clock has led into the window. It is known when two copies are merged.</summary>
    protected bool IsAhead { get; private set; }

    public bool IsFinished(DateTime start) => FinishedWindows.Contains(start.Ticks);

    public override bool GoBack(IDateTimeService time)
    {
        IsAhead = StartTime > time.ServerNow;
        return false;
    }

    public sealed override void MergeWith(BaseData data)
    {
        var other = (BaseLiveEventData)data;
        FinishedWindows = [.. FinishedWindows.Union(other.FinishedWindows)];
        MergeProgressWith(other);
    }

    /// <summary>The windows that either copy has finished are in this one already.</summary>
    protected virtual void MergeProgressWith(BaseLiveEventData data) => TakeWindowOf(data);

    protected void TakeWindowOf(BaseLiveEventData other) =>
        (StartTime, EndTime, EventState) = (other.StartTime, other.EndTime, other.EventState);
}
