using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.GearChests;

public sealed class GearChestsData : BaseData
{
    public GearChestItemData EpicChestData = new(), RareChestData = new();
    public GearSGradeChestItemData SGradeChestData = new();

    public override void MergeWith(BaseData data)
    {
        var other = (GearChestsData)data;
        EpicChestData.MergeWith(other.EpicChestData);
        RareChestData.MergeWith(other.RareChestData);
        if (other.SGradeChestData.IsAheadOf(SGradeChestData)) SGradeChestData = other.SGradeChestData;
    }
}

public sealed class GearChestItemData
{
    [Range(0, int.MaxValue)] public int OpenedChestsCount;

    /// <summary>By the device's clock: from then on the chest is free.</summary>
    [SavedDate(EClock.Device, Days = 2)] public DateTime RewardedVideoResetTime = DateTime.UnixEpoch;

    public void MergeWith(GearChestItemData other)
    {
        OpenedChestsCount = Math.Max(OpenedChestsCount, other.OpenedChestsCount);
        if (other.RewardedVideoResetTime < RewardedVideoResetTime) RewardedVideoResetTime = other.RewardedVideoResetTime;
    }
}

public sealed class GearSGradeChestItemData
{
    [Range(0, int.MaxValue)] public int TotalOpenedCount, PoolProgress, PoolRewardsAvailableCount;
    public List<string> PoolDefinitionIds = [];

    /// <summary>By the server's clock; the epoch until the first pool is drawn.</summary>
    [SavedDate(EClock.Server, Days = 1)] public DateTime PoolRefreshTime = DateTime.UnixEpoch;

    /// <summary>After as many chests, the copy with fewer picks left has taken one, which must not come back.</summary>
    public bool IsAheadOf(GearSGradeChestItemData other) => TotalOpenedCount == other.TotalOpenedCount
        ? PoolRewardsAvailableCount < other.PoolRewardsAvailableCount
        : TotalOpenedCount > other.TotalOpenedCount;
}
