/*
 * Saves the last effort whose reward the player took, and lets two copies of the save be merged
 * without losing a later claim.
 */
namespace Brimvale.Features.Guilds;

public sealed class TolvatGuildEffortData : BaseData
{
    /// <summary>The last jar whose reward was taken; -1 for none. Jars count up.</summary>
    public int LastEffortClaimedID = -1;

    public override void MergeWith(BaseData other)
    {
        // Ids count up, so the higher one is the later claim: merging -1 with 7 gives 7. Data of
        // another type is ignored.
        if (other is TolvatGuildEffortData data) LastEffortClaimedID = Math.Max(LastEffortClaimedID, data.LastEffortClaimedID);
    }
}

public interface IGuildEffortRepository : IDataRepository
{
    int GetLastEffortClaimedID();
    void SetLastEffortClaimedID(int id);
}

public sealed class GuildEffortRepository(IDataHandler dataHandler, TolvatGuildEffortData data)
    : DataRepository<TolvatGuildEffortData>(dataHandler, data), IGuildEffortRepository
{
    public int GetLastEffortClaimedID() => _data.LastEffortClaimedID;
    public void SetLastEffortClaimedID(int id) => Change(ref _data.LastEffortClaimedID, id);
}
