using Zarnok.IAP;

namespace Zarnok;

public sealed partial class Pemberkit
{
    IAPMediator _purchases;
    ZarnokPremium _premium;

    void Construct(IAPMediator purchases, ZarnokPremium premium) => (_purchases, _premium) = (purchases, premium);

    /// <summary>Calls back at once with the present status, and again at every change.</summary>
    public void SubscribeToOnIAPStatusUpdate(Action<IAPStatus> callback) => _purchases.SubscribeToStatus(callback);

    public void UnsubscribeToOnIAPStatusUpdate(Action<IAPStatus> callback) => _purchases.UnsubscribeFromStatus(callback);

    /// <summary>A delegate hears of every purchase, whoever began it, and at once of those that are paid and still undelivered.</summary>
    public void RegisterPurchaseDelegate(IPurchaseDelegateWithInfo purchaseDelegate) => _purchases.Register(purchaseDelegate);

    public void UnregisterPurchaseDelegate(IPurchaseDelegateWithInfo purchaseDelegate) => _purchases.Unregister(purchaseDelegate);

    /// <summary>Nothing is delivered while there is no journal, that is, while the goods could not be saved.</summary>
    public void SetPurchaseJournal(IPurchaseJournal? journal) => _purchases.SetJournal(journal);

    /// <summary>The outcome goes to the registered delegates; a failure may do so before this returns.</summary>
    public void Purchase(string productId, Dictionary<string, object>? eventContextProperties = null) =>
        _purchases.Purchase(productId, eventContextProperties);

    /// <summary>Hands what was bought for good to the delegates again, marked as restorations.</summary>
    public void RestorePurchases(Action<RestorePurchasesResult>? callback) => _purchases.RestorePurchases(callback);

    /// <summary>Null unless the product is configured and the store knows it.</summary>
    public ProductReceivedInfo? GetProduct(string productId) => _purchases.GetProduct(productId);

    public string GetLocalizedProductPrice(string productId) => _purchases.GetLocalizedProductPrice(productId);

    public void EnablePremium() => _premium.EnablePremium();
    public void DisablePremium() => _premium.DisablePremium();
    public bool IsPremium() => _premium.IsPremium();
}
