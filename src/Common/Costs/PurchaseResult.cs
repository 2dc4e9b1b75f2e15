namespace Brimvale.Common.Costs;

public enum EPurchaseResult
{
    Success,
    Failure,

    /// <summary>The store took the order, but the payment is still pending.</summary>
    Deferred,

    PurchaseAlreadyInProgress,
}

/// <summary>How paying a cost ended.</summary>
public class PurchaseResult(EPurchaseResult result, string message = "")
{
    public EPurchaseResult Result { get; } = result;
    public string Message { get; } = message;

    /// <summary>The identifier of the store purchase, if it was one.</summary>
    public string? PurchaseId { get; set; }

    public bool HasSucceeded => Result == EPurchaseResult.Success;

    internal static PurchaseResult FromStore(EPurchaseResult result, string purchaseId, string errorMessage)
    {
        var message = result switch
        {
            EPurchaseResult.Success => "Purchase successful",
            EPurchaseResult.Deferred => "Purchase deferred",
            EPurchaseResult.PurchaseAlreadyInProgress => "A purchase for this product is already in progress.",
            _ => errorMessage,
        };
        return new(result, message) { PurchaseId = purchaseId };
    }
}
