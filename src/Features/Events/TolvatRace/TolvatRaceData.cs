using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;
using Newtonsoft.Json;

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
    [SavedDate(EClock.Server, Days = SavedDateAttribute.Any)] public DateTime EventEndDatetime;

    /// <summary>The end of the last race that was paid, on any of the player's devices.</summary>
    [SavedDate(EClock.Server, Days = BaseLiveEventData.LongestWait)] public DateTime LastPaidEnd;

    public Dictionary<string, long> CachedPlayerScores = [];
    [SavedDate(EClock.Server)] public DateTime LastBotsUpdateTime = new(2020, 1, 1);
    public int RandomSeed;
    public bool HasOpenedOnce;

    /// <summary>The account's id as the player's record last had it.</summary>
    public string? playerID;

    /// <summary>Those of races that a changed clock has led away from.</summary>
    public List<LeftTolvatRoom> LeftRooms = [];

    public LeftTolvatRoom GetRoom() => new()
    {
        Players = Players,
        EventEndDatetime = EventEndDatetime,
        CachedPlayerScores = CachedPlayerScores,
        LastBotsUpdateTime = LastBotsUpdateTime,
        RandomSeed = RandomSeed,
        playerID = playerID,
    };

    public void SetRoom(LeftTolvatRoom room)
    {
        (Players, EventEndDatetime, RandomSeed, playerID) = (room.Players, room.EventEndDatetime, room.RandomSeed, room.playerID);
        (CachedPlayerScores, LastBotsUpdateTime) = (room.CachedPlayerScores, room.LastBotsUpdateTime);
    }

    public override bool GoBack(IDateTimeService time)
    {
        _isAhead = EventEndDatetime > time.ServerNow.AddDays(DaysOfARace);
        return false;
    }

    /// <summary>
    /// If both devices have played in one room, everybody keeps the higher count. Else the later race's room holds, and the other one
    /// waits, if the player has balls there.
    /// </summary>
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
        else
        {
            var waiting = other.GetRoom();
            if (Weigh(other).CompareTo(Weigh(this)) > 0)
            {
                waiting = GetRoom();
                SetRoom(other.GetRoom());
            }
            if (waiting.Balls > 0) LeftRooms.Add(waiting);
        }

        MergeLeftRooms(other.LeftRooms);
        if (EventEndDatetime == LastPaidEnd) EventEndDatetime = default;
    }

    static (DateTime RaceEnd, int Balls) Weigh(TolvatRaceLocalRoomData room) =>
        (room._isAhead ? default : room.EventEndDatetime, room.GetRoom().Balls);

    void MergeLeftRooms(List<LeftTolvatRoom> others)
    {
        var rooms = LeftRooms.Concat(others).Where(room => room.EventEndDatetime != default && room.EventEndDatetime != LastPaidEnd)
            .GroupBy(room => room.EventEndDatetime, (_, copies) => copies.MaxBy(room => room.Balls)!)
            .OrderBy(room => room.EventEndDatetime).ToList();
        LeftRooms = [];
        foreach (var room in rooms)
        {
            if (room.EventEndDatetime != EventEndDatetime) LeftRooms.Leave(room);
            else if (room.Balls > GetRoom().Balls) SetRoom(room);
        }
    }
}

/// <summary>A race's room that waits until the clock is right again: see <see cref="TolvatRaceLocalRoomData"/>.</summary>
public sealed class LeftTolvatRoom
{
    public List<TolvatRacePlayerData> Players = [];
    [SavedDate(EClock.Server, Days = SavedDateAttribute.Any)] public DateTime EventEndDatetime;
    public Dictionary<string, long> CachedPlayerScores = [];
    [SavedDate(EClock.Server)] public DateTime LastBotsUpdateTime;
    public int RandomSeed;
    public string? playerID;

    /// <summary>The player's own.</summary>
    [JsonIgnore] public int Balls => Players.FirstOrDefault()?.BallsCollected ?? 0;
}

public sealed class TolvatRaceLocalRoomRepository(IDataHandler handler, TolvatRaceLocalRoomData data)
    : DataRepository<TolvatRaceLocalRoomData>(handler, data)
{
    /// <summary>Replaced by each load; whoever changes it saves.</summary>
    public TolvatRaceLocalRoomData Data => _data;
}
