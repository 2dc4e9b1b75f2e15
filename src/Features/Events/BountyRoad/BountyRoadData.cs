using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;

namespace Brimvale.Features.BountyRoad;

public sealed record BountyRoadStep([property: Range(0, 1_000_000)] int Road, [property: Range(0, 1_000_000)] int Step);

public sealed class BountyRoadData : BaseData
{
    /// <summary>The least date until a road is scheduled.</summary>
    public DateTime StartTime;

    [Range(0, 1_000_000)] public int CurrentBountyRoadIndex;

    /// <summary>The number of steps taken.</summary>
    [Range(0, 1_000_000)] public int CurrentRewardIndex;

    /// <summary>Tolls that the store has not answered. They are delivered even when their road has gone.</summary>
    public List<BountyRoadStep> OpenTolls = [];

    // The later road wins, and on one road the further step.
    public override void MergeWith(BaseData data)
    {
        var other = (BountyRoadData)data;
        OpenTolls = [.. OpenTolls.Union(other.OpenTolls)];
        if ((other.StartTime, other.CurrentRewardIndex).CompareTo((StartTime, CurrentRewardIndex)) > 0)
            (StartTime, CurrentBountyRoadIndex, CurrentRewardIndex) =
                (other.StartTime, other.CurrentBountyRoadIndex, other.CurrentRewardIndex);
    }
}

public sealed class BountyRoadRepository(IDataHandler handler, BountyRoadData data) : DataRepository<BountyRoadData>(handler, data)
{
    public DateTime StartTime { get => _data.StartTime; set => Change(ref _data.StartTime, value); }
    public IReadOnlyList<BountyRoadStep> OpenTolls => _data.OpenTolls;

    /// <summary>The step that can be taken.</summary>
    public BountyRoadStep Position
    {
        get => new(_data.CurrentBountyRoadIndex, _data.CurrentRewardIndex);
        set
        {
            (_data.CurrentBountyRoadIndex, _data.CurrentRewardIndex) = value;
            Save();
        }
    }

    public void SetTollOpen(BountyRoadStep toll, bool isOpen)
    {
        _data.OpenTolls.Remove(toll);
        if (isOpen) _data.OpenTolls.Add(toll);
        Save();
    }
}
