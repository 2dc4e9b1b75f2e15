using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Events.TolvatRace;

public sealed class TolvatRaceData : BaseLiveEventData;

public sealed class TolvatRaceRepository(IDataHandler handler, TolvatRaceData data)
    : BaseLiveEventRepository<TolvatRaceData>(handler, data);

public sealed class TolvatRacePlayerData
{
    public string PlayerId = "";
    public int BallsCollected;
}

public sealed class TolvatRaceLocalRoomData : BaseData
{
    /// <summary>The player first.</summary>
    public List<TolvatRacePlayerData> Players = [];

    /// <summary>The end of the race that the room was made for; cleared when its prizes are paid.</summary>
    public DateTime EventEndDatetime;

    public Dictionary<string, long> CachedPlayerScores = [];
    public DateTime LastBotsUpdateTime = new(2020, 1, 1);
    public int RandomSeed;
    public bool HasOpenedOnce;

    /// <summary>The account's id as the player's record last had it.</summary>
    public string? playerID;

    /// <summary>Each device has its own room.</summary>
    public override void MergeWith(BaseData data) { }
}

public sealed class TolvatRaceLocalRoomRepository(IDataHandler handler, TolvatRaceLocalRoomData data)
    : DataRepository<TolvatRaceLocalRoomData>(handler, data)
{
    /// <summary>Replaced by each load; whoever changes it saves.</summary>
    public TolvatRaceLocalRoomData Data => _data;
}
