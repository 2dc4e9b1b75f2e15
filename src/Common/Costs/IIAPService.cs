namespace Brimvale.Common.Costs;

/// <summary>Buys products from the store.</summary>
public interface IIAPService
{
    float GetLocalizedPrice(IIAPProductDefinition productDefinition);
    string GetLocalizedPriceText(IIAPProductDefinition productDefinition);
    string GetCurrencySymbol(IIAPProductDefinition productDefinition, ref bool startsWithCurrencySymbol);
    void RegisterPurchaseResultHandler(IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate);
    void UnregisterPurchaseResultHandler(IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate);

    /// <summary>The outcome arrives later, through the delegate.</summary>
    void StartPurchase(IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate,
        Dictionary<string, object> eventContextProperties);
}
