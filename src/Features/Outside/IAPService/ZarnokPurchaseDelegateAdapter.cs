/*
 * Stands between the SDK, which reports to every registered delegate, and one seller of one
 * product. Each callback is checked for the product id and for the seller's claim to the purchase;
 * what passes goes to the service's OnPurchaseFinished, which clears the records and then calls
 * the seller back. Deferrals come from the service instead, as the SDK does not report them here.
 */
using Brimvale.Common.Costs;
using Zarnok.IAP;

namespace Brimvale.Features.IAP;

/// <summary>Picks, from all that the store reports, what belongs to one seller of one product.</summary>
public sealed class ZarnokPurchaseDelegateAdapter(
    IIAPProductDefinition productDefinition, IPurchaseResultDelegate receiver, ZarnokIAPService service, IIIAPConfig config)
    : PurchaseDelegateBase
{
    const string Tag = "ZarnokProductPurchaseDelegate";

    readonly string _fullProductId = config.GetFullProductId(productDefinition);

    public IPurchaseResultDelegate PurchaseResultDelegate => receiver;
    public IIAPProductDefinition ProductDefinition => productDefinition;

    internal string Body => productDefinition.GetProductIdBody();
    /// <summary>
    /// Read from the seller each time. An empty id makes Replaces match nothing, so such sellers
    /// never displace each other.
    /// </summary>
    internal string PurchaseId => receiver.GetPurchaseId();
    internal bool IsKnownToSdk { get; set; }

    /// <summary>Whether the older one is of an earlier life of this seller. A seller may well have two products at a time.</summary>
    internal bool Replaces(ZarnokPurchaseDelegateAdapter older) => PurchaseId != "" && older.PurchaseId == PurchaseId
        && (older.Body == Body || !ReferenceEquals(older.PurchaseResultDelegate, receiver));

    public override bool OnPurchaseComplete(ProductReceivedInfo productReceivedInfo, PurchaseValidation purchaseValidation)
    {
        // A success needs only a pending id, which may come from an earlier run. False leaves the
        // purchase unclaimed, for instance when another seller has asked for this product in this
        // run.
        if (!IsOwn(productReceivedInfo) || !purchaseValidation.IsPayable || !service.IsPurchasePending(this)) return false;
        service.Note($"{Tag}.OnPurchaseComplete: {Describe(productReceivedInfo)}");
        var result = new PurchaseResult(EPurchaseResult.Success) { PurchaseId = PurchaseId };
        service.OnPurchaseFinished(result, productDefinition, receiver.HandlePurchaseSuccess);
        return true;
    }

    public override void OnPurchaseFailure(ZarnokPurchaseFailureReason reason, ProductReceivedInfo? productReceivedInfo, string description)
    {
        // A failure needs a purchase started in this run by this seller, so other sellers of the
        // product stay silent.
        if (!IsOwn(productReceivedInfo) || !service.WasStartedBy(this)) return;
        service.Note($"{Tag}.OnPurchaseFailure: {Describe(productReceivedInfo!)}; description: {description}");
        var result = new PurchaseResult(EPurchaseResult.Failure, description) { PurchaseId = PurchaseId };
        service.OnPurchaseFinished(result, null, () => receiver.HandlePurchaseFailure(description));
    }

    public void OnPurchaseDeferred()
    {
        service.Note($"{Tag}.OnPurchaseDeferred: GetPurchaseId: {PurchaseId}; _fullProductId: {_fullProductId}");
        receiver.HandlePurchaseDeferred();
    }

    /// <summary>
    /// Null info compares unequal to the id and is refused, which is why OnPurchaseFailure can use
    /// the info afterwards.
    /// </summary>
    bool IsOwn(ProductReceivedInfo? info) => IsKnownToSdk && info?.ProductId == _fullProductId;

    string Describe(ProductReceivedInfo info) =>
        $"ProductId: {info.ProductId}; _fullProductId: {_fullProductId}; GetPurchaseId: {PurchaseId}";
}
