using Zarnok.Live.Offers;

namespace Zarnok.Live.Core;

/// <summary>Knows what the player owns for good, and gives it back when the store restores its product.</summary>
public sealed class NonConsumablesHelper(LiveContext context)
{
    readonly Queue<string> _pendingSKURestoration = [];
    Func<string, int, bool>? _hasItemFunc;

    public void Initialize(Func<string, int, bool>? hasItemFunc)
    {
        if (hasItemFunc is null) return;
        _hasItemFunc = hasItemFunc;
        while (_pendingSKURestoration.TryDequeue(out var sku)) TryRestore(sku);
    }

    /// <summary>Grants those of the product's items that are missing; true if the player has them all afterwards.</summary>
    public bool TryRestore(string sku)
    {
        if (_hasItemFunc is null)
        {
            _pendingSKURestoration.Enqueue(sku);
            return Refuse(ELogLevel.Warning, "NonConsumablesHelper is not initialized yet. SKU will be restored later.");
        }
        if (string.IsNullOrEmpty(sku)) return Refuse(ELogLevel.Error, "SKU is null or empty and can't, therefore, be restored.");
        if (context.FeatureClient is not { } client || client.GetNonConsumableItemNamesBySku(sku) is not { Length: > 0 } names)
            return Refuse(ELogLevel.Warning, $"No items found for SKU: {sku}");

        ItemToQuantity[] missing = [.. names.Where(name => !_hasItemFunc(name, 1)).Select(name => One(client.GetItemByName(name)))];
        if (missing.Length == 0) return true;

        var receipt = new TransactionReceipt { purchaseId = $"restore_{sku}", price = new FreePrice(), rewards = missing };
        context.Log.Info($"Restoring non consumable items: {receipt}");
        var transaction = new Transaction(context, receipt);
        context.Transactions.Restore(transaction);
        return transaction.IsSuccess;
    }

    /// <summary>Whether the player has any of them.</summary>
    public bool HasItemPurchased(IEnumerable<ItemToQuantity>? itemsToQuantities) => _hasItemFunc is null
        ? Refuse(ELogLevel.Warning, "NonConsumablesHelper is not initialized yet. Cannot check if item is purchased.")
        : itemsToQuantities?.Any(line => line.item is { } item && _hasItemFunc(item.name, 1)) ?? false;

    public bool IsItemNonConsumable(Item? item) => context.FeatureClient?.IsItemNonConsumable(item) ?? false;

    static ItemToQuantity One(Item? item) => new() { itemId = item?.id ?? "", item = item, quantity = 1 };

    bool Refuse(ELogLevel level, string reason)
    {
        context.Log.Write(level, reason);
        return false;
    }
}
