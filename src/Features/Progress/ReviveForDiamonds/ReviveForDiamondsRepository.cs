/*
 * Counts revives per calendar day without a reset step: a stored count reads as 0 once the date is
 * later, and CountRevive builds on that reading.
 */
namespace Brimvale.Features.ReviveForDiamonds;

public sealed class ReviveForDiamondsRepository(IDataHandler dataHandler, ReviveForDiamondsData data)
    : DataRepository<ReviveForDiamondsData>(dataHandler, data)
{
    public int CountOnDayOf(DateTime now) => now.Date > _data.DiamondsReviveLastUsedDate.Date ? 0 : _data.DiamondsRevivesCountUsedToday;

    public void CountRevive(DateTime now)
    {
        _data.DiamondsRevivesCountUsedToday = CountOnDayOf(now) + 1;
        _data.DiamondsReviveLastUsedDate = now;
        Save();
    }
}
