namespace Brimvale.Common.Costs;

/// <summary>Hears from the store how the purchases of one product end.</summary>
public interface IPurchaseResultDelegate
{
    void HandlePurchaseSuccess();
    void HandlePurchaseFailure(string errorMessage);
    void HandlePurchaseDeferred();
    void HandlePurchaseAlreadyInProgress();
    string GetPurchaseId();

    /// <summary>Tells the buyer who waits for an earlier seller of the same thing, from now on in that seller's place.</summary>
    void TakeOver(IPurchaseResultDelegate earlier);
}
