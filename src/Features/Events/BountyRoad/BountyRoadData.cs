using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.BountyRoad;

public sealed record BountyRoadStep([property: Range(0, 1_000_000)] int Road, [property: Range(0, 1_000_000)] int Step);

/// <summary>How far the player has come on a road that is not the current one.</summary>
public sealed class LeftRoad
{
    [SavedDate(EClock.Device, Days = SavedDateAttribute.Any)] public DateTime StartTime;
    [Range(0, 1_000_000)] public int Road, Step;
}

public sealed class BountyRoadData : BaseData
{
    /// <summary>The least date until a road is scheduled. Whatever clock has named it, the service turns to the road of today.</summary>
    [SavedDate(EClock.Device, Days = SavedDateAttribute.Any)] public DateTime StartTime;

    [Range(0, 1_000_000)] public int CurrentBountyRoadIndex;

    /// <summary>The number of steps taken.</summary>
    [Range(0, 1_000_000)] public int CurrentRewardIndex;

    /// <summary>Tolls that the store has not answered. They are delivered even when their road has gone.</summary>
    public List<BountyRoadStep> OpenTolls = [];

    public List<LeftRoad> LeftRoads = [];

    // The later road wins, and on one road the further step. The earlier one is kept: the later may come from a clock that was ahead.
    public override void MergeWith(BaseData data)
    {
        var other = (BountyRoadData)data;
        OpenTolls = [.. OpenTolls.Union(other.OpenTolls)];
        other.LeftRoads.ForEach(Keep);
        if (other.StartTime != StartTime) Keep((other.StartTime < StartTime ? other : this).Copy());

        if ((other.StartTime, other.CurrentRewardIndex).CompareTo((StartTime, CurrentRewardIndex)) > 0)
            (StartTime, CurrentBountyRoadIndex, CurrentRewardIndex) =
                (other.StartTime, other.CurrentBountyRoadIndex, other.CurrentRewardIndex);
        ResumeLeftRoad();
    }

    /// <summary>A road on which the player has been before goes on where it was left.</summary>
    public void Enter(DateTime start, int road)
    {
        // A later road without a step has nothing to keep but its number, which it gets again from the one before, if there is one.
        if (CurrentRewardIndex > 0 || start > StartTime || LeftRoads.Count == 0) Keep(Copy());
        (StartTime, CurrentBountyRoadIndex, CurrentRewardIndex) = (start, road, 0);
        ResumeLeftRoad();
    }

    LeftRoad Copy() => new() { StartTime = StartTime, Road = CurrentBountyRoadIndex, Step = CurrentRewardIndex };

    void Keep(LeftRoad road)
    {
        if (road.StartTime == default) return;
        if (LeftRoads.Find(left => left.StartTime == road.StartTime) is not { } known) LeftRoads.Leave(road);
        else if (road.Step > known.Step) (known.Road, known.Step) = (road.Road, road.Step);
    }

    void ResumeLeftRoad()
    {
        if (LeftRoads.TakeBack(left => left.StartTime == StartTime) is { } found)
            (CurrentBountyRoadIndex, CurrentRewardIndex) = (found.Road, Math.Max(CurrentRewardIndex, found.Step));
    }
}

public sealed class BountyRoadRepository(IDataHandler handler, BountyRoadData data) : DataRepository<BountyRoadData>(handler, data)
{
    public DateTime StartTime => _data.StartTime;
    public IReadOnlyList<BountyRoadStep> OpenTolls => _data.OpenTolls;
    public IReadOnlyList<LeftRoad> LeftRoads => _data.LeftRoads;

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

    public void Enter(DateTime start, int road)
    {
        _data.Enter(start, road);
        Save();
    }

    public void Reset()
    {
        (_data.StartTime, _data.LeftRoads) = (default, []);
        Position = new(0, 0);
    }

    public void SetTollOpen(BountyRoadStep toll, bool isOpen)
    {
        _data.OpenTolls.Remove(toll);
        if (isOpen) _data.OpenTolls.Add(toll);
        Save();
    }
}
