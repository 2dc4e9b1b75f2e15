using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.Pets;

public sealed class PetsSummonData : BaseData
{
    /// <summary>Every copy ever summoned; the summon level follows from it.</summary>
    public long TotalSummonedCopiesCount;

    [Range(0, int.MaxValue)] public int DailyRvSummonsAvailable = 3;

    /// <summary>The day on which the free summons were last refilled.</summary>
    [SavedDate(EClock.Device)] public DateTime LastDailyRvSummonsAvailableUpdated;

    public bool SkipSummonAnimation;

    public override void MergeWith(BaseData data)
    {
        var other = (PetsSummonData)data;
        TotalSummonedCopiesCount = Math.Max(TotalSummonedCopiesCount, other.TotalSummonedCopiesCount);
        if (other.LastDailyRvSummonsAvailableUpdated <= LastDailyRvSummonsAvailableUpdated) return;
        DailyRvSummonsAvailable = other.DailyRvSummonsAvailable;
        LastDailyRvSummonsAvailableUpdated = other.LastDailyRvSummonsAvailableUpdated;
    }
}
