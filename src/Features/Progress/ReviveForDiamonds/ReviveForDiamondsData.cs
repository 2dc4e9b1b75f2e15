/*
 * Stores a count of revives with the time of the last one, which decides the day the count belongs
 * to. Merging therefore takes both values from the copy with the later time, never one alone.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.ReviveForDiamonds;

public sealed class ReviveForDiamondsData : BaseData
{
    /// <summary>How many revives were bought on the day of the last one.</summary>
    public int DiamondsRevivesCountUsedToday;

    public DateTime DiamondsReviveLastUsedDate;

    public override void MergeWith(BaseData data)
    {
        var other = (ReviveForDiamondsData)data;
        if (other.DiamondsReviveLastUsedDate <= DiamondsReviveLastUsedDate) return;
        DiamondsRevivesCountUsedToday = other.DiamondsRevivesCountUsedToday;
        DiamondsReviveLastUsedDate = other.DiamondsReviveLastUsedDate;
    }
}

public sealed class ReviveForDiamondsRepository(IDataHandler dataHandler, ReviveForDiamondsData data)
    : DataRepository<ReviveForDiamondsData>(dataHandler, data)
{
    public int CountOnDayOf(DateTime now) => now.Date > _data.DiamondsReviveLastUsedDate.Date ? 0 : _data.DiamondsRevivesCountUsedToday;

    public void CountRevive(DateTime now)
    {
        // Counted before the date is overwritten: after 3 revives yesterday this gives 1, while
        // the other order would give 4.
        _data.DiamondsRevivesCountUsedToday = CountOnDayOf(now) + 1;
        _data.DiamondsReviveLastUsedDate = now;
        Save();
    }
}
