namespace Zarnok.IAP;

public interface IPurchaseDelegateBase
{
    void OnInitializeSuccess();
    void OnInitializeFailure(ZarnokInitializationFailureReason reason);
}

/// <summary>Hears how every purchase ends, and knows its own by the product.</summary>
public interface IPurchaseDelegateWithInfo : IPurchaseDelegateBase
{
    /// <summary>True if this delegate has granted the goods. A seller does so only if the validation is payable.</summary>
    bool OnPurchaseComplete(ProductReceivedInfo productReceivedInfo, PurchaseValidation purchaseValidation);

    void OnPurchaseFailure(ZarnokPurchaseFailureReason reason, ProductReceivedInfo? productReceivedInfo, string description);
}

/// <summary>What the purchase module has found out about a receipt that the store confirmed.</summary>
/// <param name="isRestorationPurchase">True for an earlier purchase that is handed over again.</param>
/// <param name="IsAlreadyGranted">True once a delegate before this one has granted it.</param>
public sealed record PurchaseValidation(bool? isRestorationPurchase = null, bool IsAlreadyGranted = false)
{
    /// <summary>Whether the receipt may pay for a purchase that waits.</summary>
    public bool IsPayable => isRestorationPurchase != true && !IsAlreadyGranted;
}
