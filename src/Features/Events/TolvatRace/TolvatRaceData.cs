using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.TolvatRace;

public sealed class TolvatRaceData : BaseLiveEventData
{
    /// <summary>There is a race to run or to claim.</summary>
    public bool IsOpen() => EventState is LiveEventState.ActiveJoined or LiveEventState.FinishedUnclaimed;

    /// <summary>The copy with an open race holds, then the later one. Whether the race was paid, its room knows.</summary>
    protected override void MergeProgressWith(BaseLiveEventData data)
    {
        var other = (TolvatRaceData)data;
        if (Weigh(other).CompareTo(Weigh(this)) > 0) TakeWindowOf(other);
    }

    (bool IsOpen, DateTime Start, LiveEventState State) Weigh(TolvatRaceData copy) =>
        (copy.IsOpen() && !copy.IsAhead && !IsFinished(copy.StartTime), copy.StartTime, copy.EventState);
}

public sealed class TolvatRaceRepository(IDataHandler handler, TolvatRaceData data)
    : BaseLiveEventRepository<TolvatRaceData>(handler, data)
{
    public bool HasOpenRace => _data.IsOpen();
}

public sealed class TolvatRacePlayerData
{
    public string PlayerId = "";
    public int BallsCollected;
}

public sealed class TolvatRaceLocalRoomData : BaseData
{
    const int DaysOfARace = 1;

    /// <summary>It was made for a race that has not begun, by a wrong clock.</summary>
    bool _isAhead;

    /// <summary>The player first.</summary>
    public List<TolvatRacePlayerData> Players = [];

    /// <summary>The end of the race that the room was made for; cleared when its prizes are paid.</summary>
    [SavedDate(EClock.Server, Days = BaseLiveEventData.LongestWait)] public DateTime EventEndDatetime;

    /// <summary>The end of the last race that was paid, on any of the player's devices.</summary>
    [SavedDate(EClock.Server, Days = BaseLiveEventData.LongestWait)] public DateTime LastPaidEnd;

    public Dictionary<string, long> CachedPlayerScores = [];
    [SavedDate(EClock.Server)] public DateTime LastBotsUpdateTime = new(2020, 1, 1);
    public int RandomSeed;
    public bool HasOpenedOnce;

    /// <summary>The account's id as the player's record last had it.</summary>
    public string? playerID;

    public override bool GoBack(IDateTimeService time)
    {
        _isAhead = EventEndDatetime > time.ServerNow.AddDays(DaysOfARace);
        return false;
    }

    /// <summary>If both devices have played in one room, everybody keeps the higher count. Else the later race's room holds.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (TolvatRaceLocalRoomData)data;
        if (other.LastPaidEnd > LastPaidEnd) LastPaidEnd = other.LastPaidEnd;
        HasOpenedOnce |= other.HasOpenedOnce;
        if (other.RandomSeed == RandomSeed)
        {
            foreach (var (player, theirs) in Players.Zip(other.Players))
                player.BallsCollected = Math.Max(player.BallsCollected, theirs.BallsCollected);
            if (other.LastBotsUpdateTime > LastBotsUpdateTime) LastBotsUpdateTime = other.LastBotsUpdateTime;
        }
        else if (Weigh(other).CompareTo(Weigh(this)) > 0)
        {
            (Players, EventEndDatetime, RandomSeed, playerID) = (other.Players, other.EventEndDatetime, other.RandomSeed, other.playerID);
            (CachedPlayerScores, LastBotsUpdateTime) = (other.CachedPlayerScores, other.LastBotsUpdateTime);
        }

        if (EventEndDatetime == LastPaidEnd) EventEndDatetime = default;
    }

    static (DateTime RaceEnd, int Balls) Weigh(TolvatRaceLocalRoomData room) =>
        (room._isAhead ? default : room.EventEndDatetime, room.Players.FirstOrDefault()?.BallsCollected ?? 0);
}

public sealed class TolvatRaceLocalRoomRepository(IDataHandler handler, TolvatRaceLocalRoomData data)
    : DataRepository<TolvatRaceLocalRoomData>(handler, data)
{
    /// <summary>Replaced by each load; whoever changes it saves.</summary>
    public TolvatRaceLocalRoomData Data => _data;
}
