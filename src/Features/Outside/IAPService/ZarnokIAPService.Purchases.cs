/*
 * Keeps two lists: the adapters through which sellers hear the SDK, and the purchases started in
 * this run. A seller registers first and its adapter reaches the SDK a little later; StartPurchase
 * then records the purchase, announces it and asks the store. The outcome comes back through the
 * adapter, or through the abandoned-purchase delegate if the seller is gone, and ends in
 * OnPurchaseFinished. Meanwhile CheckDeferredPurchases announces purchases that take too long,
 * without ending them.
 */
using Brimvale.Common.Costs;

namespace Brimvale.Features.IAP;

// The sellers, and the life of a purchase.
public sealed partial class ZarnokIAPService
{
    const string NotInitialized = "Purchase Service is not initialized";

    /// <summary>A seller is offered paid receipts as soon as the SDK knows it, so it gets this long to finish being made.</summary>
    const float RegistrationSeconds = 0.1f;

    /// <summary>
    /// Holds adapters from registration on, including those the SDK does not know yet.
    /// </summary>
    readonly List<ZarnokPurchaseDelegateAdapter> _zarnokProductPurchaseDelegates = [];
    /// <summary>
    /// Holds at most one entry for each body, which StartPurchase checks. An entry stays until its
    /// purchase finishes, even after a deferral.
    /// </summary>
    readonly List<StartedPurchase> _started = [];

    public event Action? OnPurchaseInitiated;
    public event Action<PurchaseResult>? OnPurchaseCompleted;

    public void RegisterPurchaseResultHandler(IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate)
    {
        var adapter = new ZarnokPurchaseDelegateAdapter(productDefinition, resultDelegate, this, _iapConfig);
        Note($"RegisterPurchaseResultHandler: GetProductIdBody: {adapter.Body}; GetPurchaseId: {adapter.PurchaseId}");
        // FindAll returns a new list, so Remove can change the original inside the loop.
        foreach (var stale in _zarnokProductPurchaseDelegates.FindAll(adapter.Replaces))
        {
            Note($"RegisterPurchaseResultHandler: replacing stale adapter for purchaseId={stale.PurchaseId}");
            // Only a seller of the same product is taken over; a stale adapter for another body is
            // just removed.
            if (stale.Body == adapter.Body) resultDelegate.TakeOver(stale.PurchaseResultDelegate);
            Remove(stale);
        }
        _zarnokProductPurchaseDelegates.Add(adapter);
        RegisterWhenDue(adapter).LogFailure();
    }

    public void UnregisterPurchaseResultHandler(IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate)
    {
        Note($"UnregisterPurchaseResultHandler: GetProductIdBody: {productDefinition.GetProductIdBody()}; "
            + $"GetPurchaseId: {resultDelegate.GetPurchaseId()}");
        if (AdapterOf(resultDelegate, productDefinition.GetProductIdBody()) is { } adapter) Remove(adapter);
    }

    public void StartPurchase(
        IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate, Dictionary<string, object> eventContextProperties)
    {
        var (body, purchaseId) = (productDefinition.GetProductIdBody(), resultDelegate.GetPurchaseId());
        if (!_isInitialized)
        {
            resultDelegate.HandlePurchaseFailure(NotInitialized);
            return;
        }

        Note($"StartPurchase GetProductIdBody: {body}; GetPurchaseId: {purchaseId}");
        // The check goes by product, not by seller, so a second seller of the same product is
        // turned away too.
        if (_started.Exists(purchase => purchase.Body == body))
        {
            _world.Log.Info($"There is already pending purchase for product {body}");
            resultDelegate.HandlePurchaseAlreadyInProgress();
            return;
        }

        _world.Log.Info($"Start purchase in ZarnokIAPService for product {body}");
        // Does not wait for the registration delay, since the outcome needs an adapter that the
        // SDK knows.
        if (SellerFor(resultDelegate, body) is { } adapter) RegisterWithSdk(adapter);
        Note($"AddPendingPurchase: GetPurchaseId: {purchaseId}");
        // The pending id is saved with the player's data while _started lives in memory, so a
        // payment that arrives in a later run can still be matched to its seller.
        _iapRepository.AddPendingPurchaseId(purchaseId);
        _started.Add(new StartedPurchase(purchaseId, body, _world.Clock.Time));

        // Before the request, whose outcome may come at once.
        _world.Log.Guard(OnPurchaseInitiated);
        _sdk.Purchase(_iapConfig.GetFullProductId(body), eventContextProperties);
    }

    public bool IsPurchaseInFlight(string? purchaseId) =>
        !string.IsNullOrEmpty(purchaseId) && _started.Exists(purchase => purchase.PurchaseId == purchaseId);

    /// <summary>Whether a payment for the adapter's product is owed to its seller. One who asked in this run goes first.</summary>
    internal bool IsPurchasePending(ZarnokPurchaseDelegateAdapter adapter) =>
        _iapRepository.GetPendingPurchaseIds().Contains(adapter.PurchaseId)
        && !_started.Exists(purchase => purchase.Body == adapter.Body && purchase.PurchaseId != adapter.PurchaseId);

    /// <summary>
    /// Unlike IsPurchasePending, this ignores saved ids: one left from an earlier run entitles a
    /// seller to a payment, but not to a failure.
    /// </summary>
    internal bool WasStartedBy(ZarnokPurchaseDelegateAdapter adapter) =>
        _started.Exists(purchase => purchase.Body == adapter.Body && purchase.PurchaseId == adapter.PurchaseId);

    /// <summary>Ends the purchase before its seller is told, who may well begin the next.</summary>
    internal void OnPurchaseFinished(PurchaseResult result, IIAPProductDefinition? bought, Action? tellSeller)
    {
        Note($"OnPurchaseFinished: GetPurchaseId: {result.PurchaseId}; purchaseResult.Success: {result.HasSucceeded}");
        Note($"RemovePendingPurchase: GetPurchaseId: {result.PurchaseId}");
        // Both records go before the seller is told. Otherwise a seller that retries at once would
        // be refused as already in progress, or have its new entry removed here.
        _iapRepository.RemovePendingPurchaseId(result.PurchaseId!);
        _started.RemoveAll(purchase => purchase.PurchaseId == result.PurchaseId);
        _world.Log.Guard(tellSeller);
        // Recorded after the seller's handler, so during that handler IsPurchased does not count
        // this purchase yet.
        if (bought != null) _iapRepository.AddPurchasedItem(bought);
        _world.Log.Guard(() => OnPurchaseCompleted?.Invoke(result));
    }

    /// <summary>Frees a product whose seller has gone while the store was deciding.</summary>
    internal void EndIfAbandoned(string fullProductId, string description)
    {
        var failed = _started.Find(purchase => _iapConfig.GetFullProductId(purchase.Body) == fullProductId);
        // A seller whose adapter the SDK knows handles the failure itself. If it has already done
        // so, the entry is gone and nothing is found, so the order in which the two delegates are
        // called does not matter.
        if (failed == null || AdapterOf(failed) is { IsKnownToSdk: true }) return;
        OnPurchaseFinished(new PurchaseResult(EPurchaseResult.Failure, description) { PurchaseId = failed.PurchaseId }, null, null);
    }

    /// <summary>
    /// Runs on the second tick of the date service, so a deferral is noticed at the first tick past
    /// the timeout. With a timeout of 5, a purchase started at time 10 is not deferred at 15 but is
    /// at 16.
    /// </summary>
    void CheckDeferredPurchases()
    {
        if (_started.Count == 0) return;
        // Works on a copy, newest first, because the handlers called below may start or finish
        // purchases.
        foreach (var purchase in Enumerable.Reverse(_started).ToList())
        {
            if (purchase.IsDeferred || _world.Clock.Time - purchase.StartTime <= _iapConfig.GetDeferralTimeoutInSeconds()) continue;
            // Set before the handlers run, so each purchase is announced as deferred once. It
            // remains in _started, so its product stays blocked and a late outcome still reaches
            // the seller.
            purchase.IsDeferred = true;
            Note($"CheckDeferredPurchases: GetProductIdBody: {purchase.Body}");
            _world.Log.Guard(() => AdapterOf(purchase)?.OnPurchaseDeferred());
            OnPurchaseCompleted?.Invoke(new(EPurchaseResult.Deferred, "Purchase deferred.") { PurchaseId = purchase.PurchaseId });
        }
    }

    async Task RegisterWhenDue(ZarnokPurchaseDelegateAdapter adapter)
    {
        // Once the service is initialized, only the short delay applies. Before that the wait
        // lasts until initialization, or ends early when the adapter is removed, which
        // RegisterWithSdk then notices.
        if (_isInitialized) await _world.Scheduler.RealDelay(RegistrationSeconds);
        else await _world.Scheduler.Until(() => _isInitialized || !_zarnokProductPurchaseDelegates.Contains(adapter));
        RegisterWithSdk(adapter);
    }

    void RegisterWithSdk(ZarnokPurchaseDelegateAdapter adapter)
    {
        // StartPurchase and the delayed registration may both get here for one adapter; the second
        // call does nothing.
        if (adapter.IsKnownToSdk || !_zarnokProductPurchaseDelegates.Contains(adapter)) return;
        // Set before the SDK call, because receipts may be offered during it and the adapter
        // refuses them while this is false.
        adapter.IsKnownToSdk = true;
        _sdk.RegisterPurchaseDelegate(adapter);
    }

    void Remove(ZarnokPurchaseDelegateAdapter adapter)
    {
        _zarnokProductPurchaseDelegates.Remove(adapter);
        // From here on the adapter disowns whatever the SDK still reports to it.
        adapter.IsKnownToSdk = false;
        _sdk.UnregisterPurchaseDelegate(adapter);
    }

    /// <summary>
    /// Matches the seller object itself, whereas the overload with a purchase id also finds a newer
    /// object of the same seller.
    /// </summary>
    ZarnokPurchaseDelegateAdapter? AdapterOf(IPurchaseResultDelegate receiver, string body) =>
        _zarnokProductPurchaseDelegates.Find(adapter => ReferenceEquals(adapter.PurchaseResultDelegate, receiver) && adapter.Body == body);

    ZarnokPurchaseDelegateAdapter? AdapterOf(StartedPurchase purchase) => AdapterOf(purchase.PurchaseId, purchase.Body);

    ZarnokPurchaseDelegateAdapter? AdapterOf(string purchaseId, string body) =>
        _zarnokProductPurchaseDelegates.Find(adapter => adapter.PurchaseId == purchaseId && adapter.Body == body);

    /// <summary>A popup may still sell for one that a newer seller has replaced, as happens at midnight. The newer one delivers.</summary>
    ZarnokPurchaseDelegateAdapter? SellerFor(IPurchaseResultDelegate receiver, string body)
    {
        // The seller's own adapter comes first. Failing that, the one with the same purchase id
        // and body takes over from the receiver; with neither, the result is null and the purchase
        // starts without an adapter.
        if (AdapterOf(receiver, body) is { } own) return own;
        var newer = AdapterOf(receiver.GetPurchaseId(), body);
        newer?.PurchaseResultDelegate.TakeOver(receiver);
        return newer;
    }

    /// <param name="StartTime">In game time, which stands still behind the store's sheet.</param>
    sealed record StartedPurchase(string PurchaseId, string Body, double StartTime)
    {
        public bool IsDeferred { get; set; }
    }
}
