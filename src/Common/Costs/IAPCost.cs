/*
 * Ties one store product to one result delegate: the constructor registers the pair with the store
 * service, StartPurchase sends the same pair, and Dispose unregisters it. The outcome of a
 * purchase therefore goes to the delegate and not to the caller of StartPurchase. Prices and
 * currency symbols are asked of the service on each call; nothing is cached here.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.Costs;

/// <summary>The cost of a store product. The store reports to its delegate until the cost is disposed.</summary>
public sealed class IAPCost : ICostInfoWithAmount, ICostWithCurrencySymbol, IDisposable
{
    readonly IIAPProductDefinition _productDefinition;
    readonly IIAPService _iapService;
    readonly IOffersAnalyticsService _offerAnalyticsService;
    readonly IPurchaseResultDelegate _purchaseResultDelegate;

    public IAPCost(IIAPProductDefinition productDefinition, IIAPService iapService, IOffersAnalyticsService offerAnalyticsService,
        IPurchaseResultDelegate purchaseResultDelegate)
    {
        _productDefinition = productDefinition;
        _iapService = iapService;
        _offerAnalyticsService = offerAnalyticsService;
        _purchaseResultDelegate = purchaseResultDelegate;
        iapService.RegisterPurchaseResultHandler(productDefinition, purchaseResultDelegate);
    }

    /// <summary>Never raised: whether the player can pay is the store's business.</summary>
    public event Action? OnAffordableChanged { add { } remove { } }

    public bool IsAffordable() => true;
    /// <summary>
    /// With 0 available against 1 required, comparing the amounts would say the player can't pay;
    /// ask IsAffordable instead.
    /// </summary>
    public BigInteger GetAvailableAmount() => 0;
    public BigInteger GetRequiredAmount() => 1;
    public string GetIconTag() => "";
    public float GetAmount() => _iapService.GetLocalizedPrice(_productDefinition);
    /// <summary>
    /// The bare number in the current culture's format, without a currency: 4.99 becomes "4,99"
    /// under a German culture.
    /// </summary>
    public string GetCostText() => GetAmount().ToString();
    public string GetCostTextWithIcon() => _iapService.GetLocalizedPriceText(_productDefinition);
    public IIAPProductDefinition GetProductDefinition() => _productDefinition;

    public string GetCurrencySymbol(IIAPProductDefinition productDefinition, ref bool startsWithCurrencySymbol) =>
        _iapService.GetCurrencySymbol(productDefinition, ref startsWithCurrencySymbol);

    /// <summary>
    /// Null offer data is still passed to the analytics service; if that yields null, an empty
    /// dictionary goes to the store.
    /// </summary>
    public void StartPurchase(OfferAnalyticsData? offerAnalyticsData = null) => _iapService.StartPurchase(
        _productDefinition, _purchaseResultDelegate, _offerAnalyticsService.CreateEventContextProperties(offerAnalyticsData) ?? []);

    /// <summary>One display of the product, named after it.</summary>
    public OfferAnalyticsData CreateOfferData(EAnalyticsPlacementType placement) => new(_productDefinition.GetProductIdBody(), placement,
        GetAmount(), _productDefinition.GetFallbackPrice(), _productDefinition.GetProductIdBody(), null, null, null);

    /// <summary>
    /// Must name the same product and delegate that the constructor registered, hence the readonly
    /// fields.
    /// </summary>
    public void Dispose() => _iapService.UnregisterPurchaseResultHandler(_productDefinition, _purchaseResultDelegate);

    public sealed class Factory : Factory<IIAPProductDefinition, IPurchaseResultDelegate, IAPCost>;
}
