using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.Time;

public sealed class TrackingActiveDaysData : BaseData
{
    /// <summary>The day that was counted last.</summary>
    [SavedDate(EClock.Server)] public DateTime LastCheckDate;

    public int AmountOfActiveDays;

    // The larger count stays: a new device has the later date but only its own one day.
    public override void MergeWith(BaseData data)
    {
        var other = (TrackingActiveDaysData)data;
        AmountOfActiveDays = Math.Max(AmountOfActiveDays, other.AmountOfActiveDays);
        if (other.LastCheckDate > LastCheckDate) LastCheckDate = other.LastCheckDate;
    }
}
