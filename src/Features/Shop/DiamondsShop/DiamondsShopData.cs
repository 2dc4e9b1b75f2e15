using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.DiamondsShop;

public sealed class DiamondsShopData : BaseData
{
    public int RewardsReceivedFromRewardedAdsCount;
    [SavedDate(EClock.Device, Days = 1)] public DateTime FreeDimondsResetTime;

    /// <summary>The later day holds, and within a day the larger count: no video can be watched twice.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (DiamondsShopData)data;
        if (other.FreeDimondsResetTime < FreeDimondsResetTime) return;

        var ownCount = other.FreeDimondsResetTime == FreeDimondsResetTime ? RewardsReceivedFromRewardedAdsCount : 0;
        RewardsReceivedFromRewardedAdsCount = Math.Max(ownCount, other.RewardsReceivedFromRewardedAdsCount);
        FreeDimondsResetTime = other.FreeDimondsResetTime;
    }
}
