using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.CoinsShop;

public sealed class CoinsShopData : BaseData
{
    /// <summary>By the pack's id; a pack that was never claimed for free has no entry.</summary>
    public Dictionary<string, CoinsShopItemData> CoinsShopItemDatas = [];

    /// <summary>The later cycle holds, and within a cycle a watched video: nothing free comes twice.</summary>
    public override void MergeWith(BaseData data)
    {
        foreach (var (id, other) in ((CoinsShopData)data).CoinsShopItemDatas)
        {
            if (!CoinsShopItemDatas.TryGetValue(id, out var own) || own.FreeCoinsResetTime < other.FreeCoinsResetTime)
                CoinsShopItemDatas[id] = other;
            else if (own.FreeCoinsResetTime == other.FreeCoinsResetTime) own.GotRewardForRewardedVideo |= other.GotRewardForRewardedVideo;
        }
    }
}

public sealed class CoinsShopItemData
{
    [SavedDate(EClock.Device, Hours = 8)] public DateTime FreeCoinsResetTime;
    public bool GotRewardForRewardedVideo;
}
