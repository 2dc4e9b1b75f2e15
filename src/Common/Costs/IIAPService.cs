using Brimvale.Common.Purchases;

namespace Brimvale.Common.Costs;

/// <summary>The only road to the store.</summary>
public interface IIAPService
{
    /// <summary>Raised just before a request goes to the store.</summary>
    event Action? OnPurchaseInitiated;

    /// <summary>Raised when a purchase has succeeded or failed, and when it is found to be deferred.</summary>
    event Action<PurchaseResult>? OnPurchaseCompleted;

    /// <summary>Runs the callback when the store is ready and the saves are loaded; at once if they are.</summary>
    void WhenInitialized(Action callback);

    /// <summary>What a seller buys through. The receiver hears from the store until the cost is disposed.</summary>
    IAPCost CreateCost(IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate);

    float GetLocalizedPrice(IIAPProductDefinition productDefinition);
    string GetLocalizedPriceText(IIAPProductDefinition productDefinition);
    string GetCurrencySymbol(IIAPProductDefinition productDefinition);
    string GetCurrencySymbol(IIAPProductDefinition productDefinition, ref bool startsWithCurrencySymbol);

    void RestorePurchases(Action<RestorePurchasesResult> callback);

    bool IsPurchased(IIAPProductDefinition productDefinition);
    bool IsPurchased(string productIdBody);
    bool IsAnyProductPurchased();

    /// <summary>Records a purchase of a configured product without any store.</summary>
    void ForceSetProductIDPurchased(string productIdBody);

    /// <summary>The same, by the id that the store knows.</summary>
    void AddPurchasedProduct(string fullProductId);

    void RegisterPurchaseResultHandler(IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate);
    void UnregisterPurchaseResultHandler(IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate);

    /// <summary>The outcome arrives through the delegate.</summary>
    void StartPurchase(IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate,
        Dictionary<string, object> eventContextProperties);

    /// <summary>Whether a purchase with this id was begun in this run and has not ended; a deferred one has not.</summary>
    bool IsPurchaseInFlight(string? purchaseId);
}
