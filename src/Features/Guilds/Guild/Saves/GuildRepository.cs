/*
 * Stores what the player has seen of the guilds and when they joined one. Dates go in through
 * ToBinary and come out through StoredDate.Unpack, with 0 standing for never.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

public interface IGuildRepository : IDataRepository
{
    bool GetOnboardingSeen();
    void SetOnboardingSeen(bool seen);
    /// <summary>
    /// The data marks these dates as device time but the join date as server time, so pass each
    /// setter a time from the matching clock.
    /// </summary>
    void SetLastView(GuildLastViewEnum type, DateTime time);

    /// <summary>The smallest date if never.</summary>
    DateTime GetLastView(GuildLastViewEnum type);

    void SetJoinTimestamp(DateTime timestamp);

    /// <summary>The smallest date if never.</summary>
    DateTime GetJoinTimestamp();
}

public sealed class GuildRepository(IDataHandler dataHandler, TolvatGuildData data)
    : DataRepository<TolvatGuildData>(dataHandler, data), IGuildRepository
{
    public bool GetOnboardingSeen() => _data.OnboardingSeen;
    public void SetOnboardingSeen(bool seen) => Change(ref _data.OnboardingSeen, seen);
    /// <summary>
    /// A view that was never stored yields 0, which unpacks to the smallest date.
    /// </summary>
    public DateTime GetLastView(GuildLastViewEnum type) => StoredDate.Unpack(_data.LastViewDic.GetValueOrDefault(type));
    public void SetJoinTimestamp(DateTime timestamp) => Change(ref _data.JoinTimestampBinary, timestamp.ToBinary());
    public DateTime GetJoinTimestamp() => StoredDate.Unpack(_data.JoinTimestampBinary);

    public void SetLastView(GuildLastViewEnum type, DateTime time)
    {
        // The dictionary is changed in place, so Save has to be called here; the other setters go
        // through Change.
        _data.LastViewDic[type] = time.ToBinary();
        Save();
    }
}
