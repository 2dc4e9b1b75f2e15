/*
 * Joins one saved record to its currency and to the sale's discount, which is read anew at each
 * call, and hands purchases to the service together with itself.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;

namespace Brimvale.Features.BulkSale;

sealed class BulkSaleServiceItem(BulkSaleService sale, BulkSaleItemData record, GenericBulkSaleCurrencyType currency)
    : IBulkSaleServiceItem
{
    public BulkSaleItemData Record => record;

    public bool IsFree() => currency == GenericBulkSaleCurrencyType.Free;
    public bool IsPurchased() => record.IsPurchased;
    /// <summary>
    /// The record's reward is null once its kind is gone, so ask only items whose reward still
    /// exists.
    /// </summary>
    public IReward GetReward() => record.Reward!;
    public GenericBulkSaleCurrencyType GetCurrencyType() => currency;
    public long GetInitialPrice() => record.InitialPrice;

    // The wallets know no price below 1.
    public long GetDiscountedPrice() => IsFree() ? 0 : Math.Max(1, record.InitialPrice * (100 - sale.GetBulkSaleDiscountPercent()) / 100);

    public void TryPurchase(Action<PurchaseResult, List<IRewardInfo>>? onPurchase) => sale.Sell(this, onPurchase);
}
