/*
 * Holds the count and the date of bought revives as saved data, and settles two copies of it by
 * date. The two values belong together, so a merge takes both or neither.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.ReviveForDiamonds;

public sealed class ReviveForDiamondsData : BaseData
{
    /// <summary>How many revives were bought on the day of the last one.</summary>
    public int DiamondsRevivesCountUsedToday;

    [SavedDate(EClock.Server)] public DateTime DiamondsReviveLastUsedDate;

    public override void MergeWith(BaseData data)
    {
        var other = (ReviveForDiamondsData)data;
        // On equal dates this copy keeps its own count, even if the other's is higher.
        if (other.DiamondsReviveLastUsedDate <= DiamondsReviveLastUsedDate) return;
        DiamondsRevivesCountUsedToday = other.DiamondsRevivesCountUsedToday;
        DiamondsReviveLastUsedDate = other.DiamondsReviveLastUsedDate;
    }
}
