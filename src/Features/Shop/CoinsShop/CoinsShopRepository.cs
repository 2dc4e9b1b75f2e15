/*
 * Reads and writes the saved claim state of a pack by its id.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.CoinsShop;

public sealed class CoinsShopRepository(IDataHandler dataHandler, CoinsShopData data) : DataRepository<CoinsShopData>(dataHandler, data)
{
    /// <summary>
    /// Without an entry this returns a new object that isn't stored, so changes must go through
    /// Set.
    /// </summary>
    public CoinsShopItemData Get(string packId) => _data.CoinsShopItemDatas.GetValueOrDefault(packId) ?? new();

    public void Set(string packId, DateTime resetTime, bool gotVideo)
    {
        _data.CoinsShopItemDatas[packId] = new CoinsShopItemData { FreeCoinsResetTime = resetTime, GotRewardForRewardedVideo = gotVideo };
        Save();
    }
}
