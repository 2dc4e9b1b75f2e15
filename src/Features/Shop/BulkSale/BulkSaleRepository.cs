/*
 * Keeps the current sale in the save: its items, its end and what has been bought.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.BulkSale;

public sealed class BulkSaleRepository(IDataHandler dataHandler, RevampBulkSaleData data)
    : DataRepository<RevampBulkSaleData>(dataHandler, data)
{
    public IReadOnlyList<BulkSaleItemData> GetBulkSaleItems() => _data.BulkSaleItemDatas;
    public DateTime GetBulkSaleResetTime() => _data.SaleResetTime;

    public void SetSale(List<BulkSaleItemData> items, DateTime now)
    {
        // Must come before the next line, which replaces the old reset time. A sale replaced two
        // hours before its end sets CameEarly; one that ran out clears it.
        _data.CameEarly = now < _data.SaleResetTime;
        (_data.BulkSaleItemDatas, _data.SaleResetTime) = (items, now + RevampBulkSaleData.LengthOfASale);
        Save();
    }

    public void SetIsPurchased(BulkSaleItemData item) => Change(ref item.IsPurchased, true);

    // One item for each slot, the later of two.
    protected override void OnDataFound() => _data.BulkSaleItemDatas =
        [.. _data.BulkSaleItemDatas.GroupBy(item => item.ItemIndex).OrderBy(slot => slot.Key).Select(slot => slot.Last())];
}
