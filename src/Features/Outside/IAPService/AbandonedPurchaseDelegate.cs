using Zarnok.IAP;

namespace Brimvale.Features.IAP;

/// <summary>Hears the failures that no seller is left to hear, which would otherwise block their product for the rest of the run.</summary>
sealed class AbandonedPurchaseDelegate(ZarnokIAPService service) : PurchaseDelegateBase
{
    public override void OnPurchaseFailure(ZarnokPurchaseFailureReason reason, ProductReceivedInfo? productReceivedInfo, string description)
    {
        if (productReceivedInfo != null) service.EndIfAbandoned(productReceivedInfo.ProductId, description);
    }
}
