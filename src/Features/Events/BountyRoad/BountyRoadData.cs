using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.BountyRoad;

public sealed record BountyRoadStep([property: Range(0, 1_000_000)] int Road, [property: Range(0, 1_000_000)] int Step);

/// <summary>How far the player has come on a road that is over, or that a wrong clock has ended.</summary>
public sealed class LeftRoad
{
    [SavedDate(EClock.Device, Days = SavedDateAttribute.Any)] public DateTime StartTime, EndTime;
    [Range(0, 1_000_000)] public int Road, Step;
}

public sealed class BountyRoadData : BaseData
{
    /// <summary>A road starts on some day of each week.</summary>
    const int LongestWaitDays = 7;

    /// <summary>The least date until a road is scheduled.</summary>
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
        if (other.StartTime != StartTime) Keep((other.StartTime < StartTime ? other : this).Copy(end: default));

        if ((other.StartTime, other.CurrentRewardIndex).CompareTo((StartTime, CurrentRewardIndex)) > 0)
            (StartTime, CurrentBountyRoadIndex, CurrentRewardIndex) =
                (other.StartTime, other.CurrentBountyRoadIndex, other.CurrentRewardIndex);
        ResumeLeftRoad();
    }

    public override bool GoBack(IDateTimeService time)
    {
        if (StartTime <= time.Now) return false;
        var latest = time.Now.AddDays(LongestWaitDays);
        var road = LeftRoads.Where(left => left.EndTime > time.Now && left.StartTime < StartTime && left.StartTime < latest)
            .MinBy(left => left.StartTime)
            ?? LeftRoads.Where(left => left.StartTime <= time.Now).MaxBy(left => left.StartTime);
        var canBe = !time.IsImpossible(StartTime.AddDays(-LongestWaitDays), EClock.Device);
        if (canBe && !(road?.EndTime > time.Now)) return false;
        Enter(road?.StartTime ?? default, road?.Road ?? CurrentBountyRoadIndex, end: default);
        return true;
    }

    /// <summary>A road on which the player has been before goes on where it was left.</summary>
    /// <param name="end">That of the road which is left; the smallest date if it has not ended.</param>
    public void Enter(DateTime start, int road, DateTime end)
    {
        // Without a step it has nothing to keep but its number, which it gets again from the road before.
        var isUntouched = CurrentRewardIndex == 0 && start != default && start < StartTime;
        if (!isUntouched) Keep(Copy(end));
        (StartTime, CurrentBountyRoadIndex, CurrentRewardIndex) = (start, road, 0);
        ResumeLeftRoad();
    }

    LeftRoad Copy(DateTime end) =>
        new() { StartTime = StartTime, EndTime = end, Road = CurrentBountyRoadIndex, Step = CurrentRewardIndex };

    void Keep(LeftRoad road)
    {
        if (road.StartTime == default) return;
        if (LeftRoads.Find(left => left.StartTime == road.StartTime) is not { } known)
        {
            LeftRoads.Leave(road);
            return;
        }

        if (road.EndTime > known.EndTime) known.EndTime = road.EndTime;
        if (road.Step > known.Step) (known.Road, known.Step) = (road.Road, road.Step);
    }

    void ResumeLeftRoad()
    {
        if (LeftRoads.TakeBack(left => left.StartTime == StartTime) is { } found)
            (CurrentBountyRoadIndex, CurrentRewardIndex) = (found.Road, Math.Max(CurrentRewardIndex, found.Step));
    }
}

public sealed class BountyRoadRepository(IDataHandler handler, BountyRoadData data) : DataRepository<BountyRoadData>(handler, data)
{
    public DateTime StartTime { get => _data.StartTime; set => Change(ref _data.StartTime, value); }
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

    public void Enter(DateTime start, int road, DateTime end)
    {
        _data.Enter(start, road, end);
        Save();
    }

    public void SetTollOpen(BountyRoadStep toll, bool isOpen)
    {
        _data.OpenTolls.Remove(toll);
        if (isOpen) _data.OpenTolls.Add(toll);
        Save();
    }
}
