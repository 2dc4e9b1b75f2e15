/*
 * Keeps the purchase record in the player's save: products bought, ids of purchases begun, and
 * receipts already granted, the last serving the SDK as its journal. Methods that change the data
 * call Save themselves, and the pending-id methods skip it when nothing changed.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Zarnok.IAP;

namespace Brimvale.Features.Monetization;

/// <summary>What the player has bought, and what they have begun to buy.</summary>
public interface IIAPRepository : IDataRepository, IPurchaseJournal
{
    IEnumerable<string> GetPurchasedItemsIds();

    /// <summary>A product that is bought for good is recorded once.</summary>
    void AddPurchasedItem(IIAPProductDefinition productDefinition);

    IReadOnlyList<string> GetPendingPurchaseIds();
    void AddPendingPurchaseId(string purchaseId);
    void RemovePendingPurchaseId(string purchaseId);
}

public sealed class IAPRepository(IDataHandler dataHandler, IAPData data) : DataRepository<IAPData>(dataHandler, data), IIAPRepository
{
    public IEnumerable<string> GetPurchasedItemsIds() => _data.PurchasedItems.Select(item => item.ProductId);

    public void AddPurchasedItem(IIAPProductDefinition productDefinition)
    {
        var (body, price) = (productDefinition.GetProductIdBody(), productDefinition.GetFallbackPrice());
        // Only consumables may appear more than once; a repeated restore of any other product adds
        // neither an entry nor to the total.
        if (productDefinition.GetProductType() != EIAPProductType.Consumable && GetPurchasedItemsIds().Contains(body)) return;
        _data.PurchasedItems.Add(new() { ProductId = body, Name = productDefinition.GetName().DefaultValue, Price = price });
        // Counts the fallback price, not what the store charged in local currency.
        _data.TotalSpent += price;
        Save();
    }

    public IReadOnlyList<string> GetPendingPurchaseIds() => _data.PendingPurchaseIds;

    public void AddPendingPurchaseId(string purchaseId)
    {
        if (_data.PendingPurchaseIds.Contains(purchaseId)) return;
        _data.PendingPurchaseIds.Add(purchaseId);
        Save();
    }

    public void RemovePendingPurchaseId(string purchaseId)
    {
        // RemoveAll returns the number removed, so an unknown id causes no save.
        if (_data.PendingPurchaseIds.RemoveAll(id => id == purchaseId) > 0) Save();
    }

    public bool IsGranted(string receiptId) => _data.GrantedReceipts.Contains(receiptId);

    public void AddGranted(string receiptId)
    {
        // Keeps the newest 199 and adds this one, so at the limit of 200 the oldest receipt drops
        // out.
        _data.GrantedReceipts = [.. _data.GrantedReceipts.TakeLast(IAPData.ReceiptsKept - 1), receiptId];
        Save();
    }

    public void WhenWritten(Action callback) => _dataHandler.WhenSavedLocally(callback);
}
