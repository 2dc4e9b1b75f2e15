using Brimvale.Common.Data;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.BulkSale;

public sealed class RevampBulkSaleData : BaseData
{
    public List<BulkSaleItemData> BulkSaleItemDatas = [];

    /// <summary>When this roll ends; it also tells one roll from another.</summary>
    public DateTime SaleResetTime;

    /// <summary>The later roll holds, and within a roll whatever either device bought is sold.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (RevampBulkSaleData)data;
        if (other.SaleResetTime > SaleResetTime) (SaleResetTime, BulkSaleItemDatas) = (other.SaleResetTime, other.BulkSaleItemDatas);
        if (other.SaleResetTime != SaleResetTime) return;

        foreach (var item in BulkSaleItemDatas)
            item.IsPurchased |= other.BulkSaleItemDatas.Exists(theirs => theirs.ItemIndex == item.ItemIndex && theirs.IsPurchased);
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
