/*
 * Gives the service access to the saved video count and the time at which it expires.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.DiamondsShop;

public sealed class DiamondsShopRepository(IDataHandler dataHandler, DiamondsShopData data)
    : DataRepository<DiamondsShopData>(dataHandler, data)
{
    /// <summary>
    /// Counts for the day that ends at ResetTime; the service sets it back to 0, not this class.
    /// </summary>
    public int VideosToday
    {
        get => _data.RewardsReceivedFromRewardedAdsCount;
        set => Change(ref _data.RewardsReceivedFromRewardedAdsCount, value);
    }

    public DateTime ResetTime
    {
        get => _data.FreeDimondsResetTime;
        set => Change(ref _data.FreeDimondsResetTime, value);
    }
}
