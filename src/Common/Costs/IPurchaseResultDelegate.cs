namespace Brimvale.Common.Costs;

/// <summary>Hears from the store how the purchases of one product end.</summary>
public interface IPurchaseResultDelegate
{
    void HandlePurchaseSuccess();
    void HandlePurchaseFailure(string errorMessage);
    void HandlePurchaseDeferred();
    void HandlePurchaseAlreadyInProgress();
    string GetPurchaseId();
}
