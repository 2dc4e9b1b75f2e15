using Zarnok.IAP;

namespace Zarnok.Live.Core;

/// <summary>Brings the store's answers to the transactions that wait for them. One serves the whole run.</summary>
public sealed class KestrovaPurchaseManager : IPurchaseDelegateWithInfo
{
    readonly LiveContext _context;

    public KestrovaPurchaseManager(LiveContext context)
    {
        _context = context;
        context.Pemberkit.RegisterPurchaseDelegate(this);
    }

    public bool OnPurchaseComplete(ProductReceivedInfo productReceivedInfo, PurchaseValidation purchaseValidation)
    {
        // An old purchase never pays for a new one.
        if (purchaseValidation.isRestorationPurchase == true) return _context.NonConsumables.TryRestore(productReceivedInfo.ProductId);
        if (!purchaseValidation.IsPayable) return false;
        if (_context.Transactions.GetTransactionBySKU(productReceivedInfo.ProductId) is not { } transaction) return false;
        transaction.ValidatePayment();
        return transaction.IsSuccess;
    }

    public void OnPurchaseFailure(ZarnokPurchaseFailureReason reason, ProductReceivedInfo? productReceivedInfo, string description) =>
        _context.Transactions.GetTransactionBySKU(productReceivedInfo?.ProductId)?.Fail();

    public void OnInitializeSuccess() { }

    public void OnInitializeFailure(ZarnokInitializationFailureReason reason) { }

    public void OnIAPProductsListChanged(List<string> updatedProductIDs) { }
}
