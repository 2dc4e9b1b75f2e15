/*
 * Starts the SDK connection and answers questions about prices, past purchases and restores. The
 * constructor registers the shared delegates and listens for the SDK's status; once that reports
 * success, the prices are read, and when the player's data is loaded too, FinishInitialization
 * opens the service. Until then purchases and restores are refused, and prices come from the
 * fallbacks unless the SDK's are already in. Dispose undoes the registrations and subscriptions.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.Time;
using Brimvale.Common.Utilities;
using Brimvale.Features.Monetization;
using Zarnok;
using Zarnok.IAP;
using RestorePurchasesResult = Brimvale.Common.Purchases.RestorePurchasesResult;

namespace Brimvale.Features.IAP;

/// <summary>The store through the publisher's SDK: its start, its prices, the record of purchases and the restore.</summary>
public sealed partial class ZarnokIAPService : IIAPService, IDisposable
{
    readonly IIAPRepository _iapRepository;
    readonly IAPCost.Factory _iapCostFactory;
    readonly IIIAPConfig _iapConfig;
    readonly IDateTimeService _dateTimeService;
    readonly IDataHandler _dataHandler;
    readonly Pemberkit _sdk;
    readonly CurrencyCodeMapper _currencies;
    readonly World _world;
    readonly FileLogger? _fileLog;
    readonly ZarnokRestorePurchaseDelegate _zarnokRestorePurchaseDelegate;
    readonly AbandonedPurchaseDelegate _abandonedPurchases;
    /// <summary>
    /// Keyed by product body and filled once, when the SDK reports that it is initialized. An entry
    /// may be null, which the price lookups treat like a missing one.
    /// </summary>
    readonly Dictionary<string, ProductReceivedInfo?> _products = [];
    Action? _onInitialized;
    bool _isInitialized;

    public ZarnokIAPService(IIAPRepository iapRepository, IAPCost.Factory iapCostFactory, IIIAPConfig iapConfig,
        IDateTimeService dateTimeService, IDataHandler dataHandler, Pemberkit sdk, CurrencyCodeMapper currencies, World world,
        FileLogger? fileLog = null)
    {
        (_iapRepository, _iapCostFactory, _iapConfig, _dateTimeService) = (iapRepository, iapCostFactory, iapConfig, dateTimeService);
        (_dataHandler, _sdk, _currencies, _world, _fileLog) = (dataHandler, sdk, currencies, world, fileLog);
        _zarnokRestorePurchaseDelegate = new ZarnokRestorePurchaseDelegate(iapConfig.GetProductIdPrefix(), world.Scheduler);
        _abandonedPurchases = new AbandonedPurchaseDelegate(this);

        sdk.RegisterPurchaseDelegate(_zarnokRestorePurchaseDelegate);
        sdk.RegisterPurchaseDelegate(_abandonedPurchases);
        sdk.SubscribeToOnIAPStatusUpdate(OnIAPStatusUpdate);
        iapRepository.WhenLoaded(() => Note("OnRepositoryLoaded"));
        // The only driver of the deferral check; Dispose must detach it.
        dateTimeService.OnSecondTick += CheckDeferredPurchases;
    }

    /// <summary>
    /// Runs the callback at once if the service is ready, otherwise once, when initialization
    /// finishes.
    /// </summary>
    public void WhenInitialized(Action callback)
    {
        if (_isInitialized) callback();
        else _onInitialized += callback;
    }

    public IAPCost CreateCost(IIAPProductDefinition productDefinition, IPurchaseResultDelegate resultDelegate) =>
        _iapCostFactory.Create(productDefinition, resultDelegate);

    /// <summary>
    /// Falls back to the configured price while the SDK has none for the product.
    /// </summary>
    public float GetLocalizedPrice(IIAPProductDefinition productDefinition) =>
        (float?)PriceOf(productDefinition)?.price ?? productDefinition.GetFallbackPrice();

    public string GetLocalizedPriceText(IIAPProductDefinition productDefinition)
    {
        var (symbol, price) = (GetCurrencySymbol(productDefinition), GetLocalizedPrice(productDefinition));
        // Symbol and number are joined without a space. With no store price the currency is USD,
        // so a fallback price of 5 reads "$5".
        return _currencies.StartsWithCurrencySymbol(IsoCodeOf(productDefinition)) ? $"{symbol}{price}" : $"{price}{symbol}";
    }

    public string GetCurrencySymbol(IIAPProductDefinition productDefinition) => _currencies.GetSymbol(IsoCodeOf(productDefinition));

    public string GetCurrencySymbol(IIAPProductDefinition productDefinition, ref bool startsWithCurrencySymbol)
    {
        startsWithCurrencySymbol = _currencies.StartsWithCurrencySymbol(IsoCodeOf(productDefinition));
        return GetCurrencySymbol(productDefinition);
    }

    public bool IsPurchased(IIAPProductDefinition productDefinition) => IsPurchased(productDefinition.GetProductIdBody());

    public bool IsPurchased(string productIdBody) => _iapRepository.GetPurchasedItemsIds().Contains(productIdBody);

    public bool IsAnyProductPurchased() => _iapRepository.GetPurchasedItemsIds().Any();

    public void ForceSetProductIDPurchased(string productIdBody)
    {
        // A body that is not in the config is ignored, so a product the store still knows but the
        // game has dropped leaves no record.
        if (_iapConfig.FindProduct(productIdBody) is { } product) _iapRepository.AddPurchasedItem(product);
    }

    /// <summary>
    /// Takes the store's full id and strips it to the body that the repository keeps.
    /// </summary>
    public void AddPurchasedProduct(string fullProductId) => ForceSetProductIDPurchased(_iapConfig.GetProductIdBody(fullProductId));

    public void RestorePurchases(Action<RestorePurchasesResult> callback)
    {
        if (!_isInitialized)
        {
            callback(new RestorePurchasesResult(false, NotInitialized, []));
            return;
        }

        // Must precede the SDK request, since it sets the callback and empties the list of the
        // previous attempt.
        _zarnokRestorePurchaseDelegate.AddRestorePurchaseAttempt(result =>
        {
            // Recorded before the caller is told, so its callback already finds these products
            // purchased.
            foreach (var body in result.RestoredProductIds) ForceSetProductIDPurchased(body);
            callback(result);
        });
        _sdk.RestorePurchases(_zarnokRestorePurchaseDelegate.OnRestorePurchasesCompleted);
    }

    public void Dispose()
    {
        _sdk.SetPurchaseJournal(null);
        _sdk.UnregisterPurchaseDelegate(_zarnokRestorePurchaseDelegate);
        _sdk.UnregisterPurchaseDelegate(_abandonedPurchases);
        // Remove changes the list, so the loop runs over a copy.
        foreach (var adapter in _zarnokProductPurchaseDelegates.ToList()) Remove(adapter);
        _sdk.UnsubscribeToOnIAPStatusUpdate(OnIAPStatusUpdate);
        _dateTimeService.OnSecondTick -= CheckDeferredPurchases;
        _zarnokRestorePurchaseDelegate.Dispose();
    }

    internal void Note(string line) => _fileLog?.Log($"[ZKIAP] {line}");

    void OnIAPStatusUpdate(IAPStatus status)
    {
        // Other states are passed over and the subscription stays, so a later success still gets
        // through.
        if (status.iapInitializationState != IAPInitializationState.Initialized) return;
        // Unsubscribing here makes the steps below run for one success only.
        _sdk.UnsubscribeToOnIAPStatusUpdate(OnIAPStatusUpdate);
        foreach (var product in _iapConfig.GetProductDefinitions())
            _products[product.GetProductIdBody()] = _sdk.GetProduct(_iapConfig.GetFullProductId(product));
        Note($"OnIAPStatusUpdate {_zarnokProductPurchaseDelegates.Count} product purchase delegates.");
        // The SDK may be ready before the save is; purchases need the pending ids and granted
        // receipts from it, so opening waits for both.
        _dataHandler.WhenAllDataLoaded(FinishInitialization);
    }

    void FinishInitialization()
    {
        // Set before the waiting callbacks, which may buy or restore at once. It also releases the
        // adapters waiting in RegisterWhenDue.
        _isInitialized = true;
        _sdk.SetPurchaseJournal(_iapRepository);
        // The field is cleared before the call so the callbacks are not kept; one that calls
        // WhenInitialized again is served immediately.
        var waiting = _onInitialized;
        _onInitialized = null;
        waiting?.Invoke();
    }

    LocalizedPriceInfo? PriceOf(IIAPProductDefinition? product) =>
        product == null ? null : _products.GetValueOrDefault(product.GetProductIdBody())?.LocalizedPriceInfo;

    /// <summary>
    /// USD matches the fallback price, which is used in the same case.
    /// </summary>
    string IsoCodeOf(IIAPProductDefinition? product) => PriceOf(product)?.isoCurrencyCode ?? "USD";
}
