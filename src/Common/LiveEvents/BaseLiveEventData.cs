using Brimvale.Common.Data;

namespace Brimvale.Common.LiveEvents;

/// <summary>What every live event saves; each adds its own progress.</summary>
public abstract class BaseLiveEventData : BaseData
{
    public DateTime StartTime;
    public DateTime EndTime;
    public LiveEventState EventState;

    public override void MergeWith(BaseData data)
    {
        if (data is BaseLiveEventData other) (StartTime, EndTime, EventState) = (other.StartTime, other.EndTime, other.EventState);
    }
}
