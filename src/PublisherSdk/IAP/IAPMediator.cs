/*
 * Passes calls on to the connection, the manager and the delegate list, and lets latecomers catch
 * up. A status subscriber gets the current status during the call. A delegate that registers after
 * the connection has ended hears the result and is then offered the open receipts, both without
 * the others hearing them again.
 */
namespace Zarnok.IAP;

/// <summary>The purchase module as the facade sees it. Whoever comes late is told at once what the others have heard.</summary>
public sealed class IAPMediator(ZarnokPurchasing purchasing, PurchasingManager manager, PurchaseDelegateList delegates)
{
    public void Initialize() => manager.Initialize();

    public void SubscribeToStatus(Action<IAPStatus> callback)
    {
        purchasing.OnStatusUpdate += callback;
        callback(purchasing.Status);
    }

    public void UnsubscribeFromStatus(Action<IAPStatus> callback) => purchasing.OnStatusUpdate -= callback;

    public void Register(IPurchaseDelegateWithInfo purchaseDelegate)
    {
        delegates.Add(purchaseDelegate);
        // Before the connection has ended, adding is enough, as the manager will tell the whole
        // list. Going on would report a success too early, since a missing failure reason counts
        // as one.
        if (purchasing.State is not (IAPInitializationState.Initialized or IAPInitializationState.InitializationFailed)) return;
        delegates.OnInitialized(purchasing.Status.initializationFailureReason, only: purchaseDelegate);
        manager.DeliverOpenReceipts(only: purchaseDelegate);
    }

    public void Unregister(IPurchaseDelegateWithInfo purchaseDelegate) => delegates.Remove(purchaseDelegate);

    public void SetJournal(IPurchaseJournal? journal) => manager.SetJournal(journal);

    public void Purchase(string productId, Dictionary<string, object>? context) => manager.Purchase(productId, context);

    public void RestorePurchases(Action<RestorePurchasesResult>? callback)
    {
        var result = manager.RestorePurchases();
        callback?.Invoke(result);
    }

    public ProductReceivedInfo? GetProduct(string productId) => manager.GetProduct(productId);

    public string GetLocalizedProductPrice(string productId) => manager.GetLocalizedProductPrice(productId);
}
