/*
 * Holds the saved campaign, install date and spending, which the repository reads and changes.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.Segmentation;

public sealed class UACampaignSegmentationData : BaseData
{
    public string? Network;
    public string? Campaign;
    public bool IsCaptured;

    /// <summary>UTC ticks; 0 until it is known.</summary>
    [SavedDate(EClock.Server)] public long InstallDate;

    /// <summary>Dollars spent within the grace period.</summary>
    public float IAPSpent;

    /// <summary>
    /// Takes over the other's values whole: spending is not added up, and an empty value replaces a
    /// filled one. Data of another type throws.
    /// </summary>
    public override void MergeWith(BaseData data)
    {
        if (data is not UACampaignSegmentationData other) throw new ArgumentException($"Cannot merge {data.GetType()} with {GetType()}");
        (Network, Campaign, IsCaptured) = (other.Network, other.Campaign, other.IsCaptured);
        (InstallDate, IAPSpent) = (other.InstallDate, other.IAPSpent);
    }
}
