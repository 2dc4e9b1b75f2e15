using Brimvale.Common.Data;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Features.BulkSale;

public sealed class RevampBulkSaleData : BaseData
{
    public static readonly TimeSpan LengthOfASale = TimeSpan.FromHours(8);

    public List<BulkSaleItemData> BulkSaleItemDatas = [];

    /// <summary>When this roll ends; it also tells one roll from another.</summary>
    [SavedDate(EClock.Device, Hours = 8)] public DateTime SaleResetTime;

    /// <summary>This roll took the place of one that was still running, as it does when that is sold out.</summary>
    public bool CameEarly;

    /// <summary>
    /// The later roll holds, and within a roll whatever either device bought is sold. Two devices that each rolled for the same hours
    /// have one free item between them.
    /// </summary>
    public override void MergeWith(BaseData data)
    {
        var other = (RevampBulkSaleData)data;
        var (earlier, later) = other.SaleResetTime > SaleResetTime ? (this, other) : (other, this);
        var isOneRoll = later.SaleResetTime == earlier.SaleResetTime;
        var areRivals = !later.CameEarly && later.SaleResetTime - earlier.SaleResetTime < LengthOfASale;
        foreach (var item in later.BulkSaleItemDatas.Where(item => isOneRoll || (areRivals && item.InitialPrice == 0)))
            item.IsPurchased |= earlier.BulkSaleItemDatas.Exists(twin => twin.ItemIndex == item.ItemIndex && twin.IsPurchased);

        (BulkSaleItemDatas, SaleResetTime, CameEarly) = (later.BulkSaleItemDatas, later.SaleResetTime, later.CameEarly);
    }
}

public sealed class BulkSaleItemData
{
    /// <summary>Null if its kind is gone.</summary>
    public IReward? Reward;

    public long InitialPrice;
    public bool IsPurchased;
    public EBulkSaleProviderType ProviderType;

    /// <summary>The place of its slot, which says in what it is paid.</summary>
    public int ItemIndex;
}
