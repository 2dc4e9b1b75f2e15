/*
 * Leads a purchase from its start through the store's payment to the delegates, the journal and
 * the finished receipt. Initialize connects, and OnConnected then listens to the store, tells the
 * delegates and delivers what is still open. Deliver is the common path for new and left-over
 * receipts: it checks with the store, lets Grant offer the goods, and finishes the receipt once
 * the journal is written. It needs both a ready store and a journal, so SetJournal and OnConnected
 * each start a delivery and the later one succeeds.
 */
namespace Zarnok.IAP;

/// <summary>
/// Takes a purchase from the store to the delegates. A receipt is granted once, wherever the program dies: the journal notes it in the
/// same frame as the goods, and the store keeps it open until both are on the disk.
/// </summary>
public sealed class PurchasingManager(ZarnokPurchasing purchasing, PurchaseDelegateList delegates, PurchaseReports reports, ZarnokLog log)
{
    const string Tag = nameof(PurchasingManager);

    /// <summary>
    /// Ids of the receipts being offered to delegates right now, which keeps a nested call from
    /// offering them again.
    /// </summary>
    readonly HashSet<string> _beingDelivered = [];
    IPurchaseJournal? _journal;

    public void Initialize()
    {
        // A second call, a disabled module and a failed connection all stop here. This also keeps
        // OnConnected from subscribing to the store twice.
        if (purchasing.State != IAPInitializationState.NotInitialized) return;
        reports.Connecting();
        purchasing.Connect(OnConnected);
    }

    public void SetJournal(IPurchaseJournal? journal)
    {
        _journal = journal;
        DeliverOpenReceipts();
    }

    public void DeliverOpenReceipts(IPurchaseDelegateWithInfo? only = null)
    {
        foreach (var receipt in purchasing.Store?.GetOpenReceipts() ?? []) Deliver(receipt, only);
    }

    public void Purchase(string productId, Dictionary<string, object>? context)
    {
        // Reported before the store is checked, so that a failure below finds its attempt and
        // context.
        reports.Started(purchasing.Describe(productId), context);
        if (StoreFor($"purchase the product with id '{productId}'", ".") is not { } store)
        {
            Fail(productId, ZarnokPurchaseFailureReason.NotInitialized, $"StoreListener initialization state: {purchasing.State}");
            return;
        }

        // What was paid for and never delivered is delivered now, and not paid for again.
        var undelivered = store.GetOpenReceipts().FirstOrDefault(receipt =>
            receipt.ProductId == productId && !_beingDelivered.Contains(receipt.Id) && _journal?.IsGranted(receipt.Id) != true);
        // An undelivered receipt goes straight to Deliver, without a payment or a Paid event. One
        // that is granted but not yet finished was passed over above, so a consumable can be
        // bought again while its last receipt awaits the disk.
        if (undelivered != null) Deliver(undelivered);
        else store.Purchase(productId);
    }

    public RestorePurchasesResult RestorePurchases()
    {
        if (StoreFor("restore the purchases", "") is not { } store) return RestorePurchasesResult.FailStoreNotInitialized;
        // Null means that the store couldn't be asked. An empty list is a success with nobody to
        // tell.
        if (store.GetOwned() is not { } owned) return RestorePurchasesResult.FailRestorationProcess;
        // These receipts are finished already, so they skip the journal, the reward report and
        // Finish. The restoration mark makes them not payable.
        foreach (var receipt in owned)
            delegates.OnPurchaseComplete(purchasing.Describe(receipt.ProductId, receipt.Id), new(isRestorationPurchase: true));
        return RestorePurchasesResult.SuccessRestorationProcess;
    }

    /// <summary>
    /// Before the store is ready this logs an error and gives null. A product unknown to the
    /// catalog or the store gives null without a log entry.
    /// </summary>
    public ProductReceivedInfo? GetProduct(string productId) =>
        StoreFor($"get the product with id {productId}", ".") != null && purchasing.Describe(productId) is { IsAvailable: true } info
            ? info
            : null;

    public string GetLocalizedProductPrice(string productId)
    {
        var attempt = $"get the localized product price for the product with ID '{productId}'";
        if (StoreFor(attempt, ". Returning an empty string.") is not { } store) return "";
        if (store.GetPrice(productId) is { } price) return price.Text;
        log.LogError(Module.IAP, Tag, $"Store IAP Product '{productId}' not found!");
        return "";
    }

    void OnConnected()
    {
        // After a failed connection Store is null, so there is nothing to listen to, but the
        // delegates below still hear the reason.
        if (purchasing.Store is { } store)
        {
            store.Paid += OnPaid;
            store.Failed += Fail;
        }
        reports.Connected(purchasing.Status);
        delegates.OnInitialized(purchasing.Status.initializationFailureReason);
        DeliverOpenReceipts();
    }

    void OnPaid(StoreReceipt receipt)
    {
        // Reported before the delivery, since a grant closes the attempt that this event belongs
        // to.
        reports.Paid(purchasing.Describe(receipt.ProductId, receipt.Id), purchasing.Store!.Confirms(receipt));
        Deliver(receipt);
    }

    IStore? StoreFor(string attempt, string ending)
    {
        if (purchasing.Store is { } store) return store;
        log.LogError(Module.IAP, Tag,
            $"Attempt to {attempt} failed because the IAP module is not initialized. State:{purchasing.State}{ending}");
        return null;
    }

    void Deliver(StoreReceipt receipt, IPurchaseDelegateWithInfo? only = null)
    {
        // Without a journal nothing is granted. The receipt stays open at the store until
        // SetJournal tries again.
        if (_journal is not { } journal || purchasing.Store is not { } store) return;
        if (!store.Confirms(receipt))
        {
            log.LogWarning(Module.IAP, Tag, $"The store does not confirm the receipt {receipt.Id} for {receipt.ProductId}.");
            return;
        }

        // A receipt that the journal knows was granted before a crash or restart and only needs
        // finishing. Finish waits for the disk: done earlier, a crash could lose the goods and the
        // receipt together. If no delegate grants it, it stays open for a later one.
        if (journal.IsGranted(receipt.Id) || Grant(receipt, journal, only)) journal.WhenWritten(() => store.Finish(receipt));
    }

    bool Grant(StoreReceipt receipt, IPurchaseJournal journal, IPurchaseDelegateWithInfo? only)
    {
        // Granting may register a new seller, who would be offered this very receipt.
        if (!_beingDelivered.Add(receipt.Id)) return false;
        var info = purchasing.Describe(receipt.ProductId, receipt.Id);
        var isGranted = delegates.OnPurchaseComplete(info, new PurchaseValidation(isRestorationPurchase: false), only);
        // Reached even when a delegate throws, because the list catches that. An id left behind
        // would block its receipt for as long as this manager lives.
        _beingDelivered.Remove(receipt.Id);
        if (!isGranted) return false;

        // Follows the grant without any wait, which keeps the note in the same frame as the goods.
        journal.AddGranted(receipt.Id);
        reports.Rewarded(info);
        return true;
    }

    void Fail(string productId, ZarnokPurchaseFailureReason reason, string description)
    {
        var info = purchasing.Describe(productId);
        // Reported first: a delegate that buys again on hearing of the failure opens a new attempt
        // for the same product, which this report would otherwise close.
        reports.Failed(info, reason, description);
        delegates.OnPurchaseFailure(reason, info, description);
    }
}
