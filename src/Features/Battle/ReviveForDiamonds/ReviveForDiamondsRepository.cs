using Brimvale.Common.Data;

namespace Brimvale.Features.ReviveForDiamonds;

public sealed class ReviveForDiamondsRepository(IDataHandler dataHandler, ReviveForDiamondsData data)
    : DataRepository<ReviveForDiamondsData>(dataHandler, data)
{
    /// <summary>A later day wipes the count, and leaves the date of the last use.</summary>
    public int CountOnDayOf(DateTime now)
    {
        if (now.Date > _data.DiamondsReviveLastUsedDate.Date) Change(ref _data.DiamondsRevivesCountUsedToday, 0);
        return _data.DiamondsRevivesCountUsedToday;
    }

    public void CountRevive(DateTime now)
    {
        _data.DiamondsRevivesCountUsedToday = CountOnDayOf(now) + 1;
        _data.DiamondsReviveLastUsedDate = now;
        Save();
    }
}
