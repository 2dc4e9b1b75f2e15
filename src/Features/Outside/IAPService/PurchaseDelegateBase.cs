/*
 * Gives purchase delegates empty answers to the SDK's callbacks, so that a subclass overrides only
 * completion or failure.
 */
using Zarnok.IAP;

namespace Brimvale.Features.IAP;

/// <summary>A purchase delegate that hears only what it overrides.</summary>
public abstract class PurchaseDelegateBase : IPurchaseDelegateWithInfo
{
    /// <summary>
    /// False is also what the subclasses return for a purchase they do not take.
    /// </summary>
    public virtual bool OnPurchaseComplete(ProductReceivedInfo productReceivedInfo, PurchaseValidation purchaseValidation) => false;

    public virtual void OnPurchaseFailure(ZarnokPurchaseFailureReason reason, ProductReceivedInfo? productReceivedInfo, string description)
    {
    }

    public void OnInitializeSuccess() { }
    public void OnInitializeFailure(ZarnokInitializationFailureReason reason) { }
}
