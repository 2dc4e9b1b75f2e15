/*
 * Holds the product list, the id prefix and the deferral timeout that the store service and the
 * catalog read. Loading fails when two products share a body, because bodies serve as keys for
 * prices, purchases and sellers.
 */
using Brimvale.Common.Costs;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.IAP;

public sealed class IAPConfig : Definition, IIIAPConfig
{
    string _productIdPrefix = "";
    List<IAPProductDefinition> _productDefinitions = [];
    float _deferredPurchaseTimeoutInSeconds = 5;
    List<IIAPProductDefinition>? _productDefinitionsInterface;

    public string GetProductIdPrefix() => _productIdPrefix;
    /// <summary>
    /// Converted on the first call; later calls return the same list.
    /// </summary>
    public List<IIAPProductDefinition> GetProductDefinitions() => _productDefinitionsInterface ??= [.. _productDefinitions];
    public float GetDeferralTimeoutInSeconds() => _deferredPurchaseTimeoutInSeconds;

    protected override void OnLoaded()
    {
        if (_productDefinitions.GroupBy(product => product.GetProductIdBody()).FirstOrDefault(same => same.Count() > 1) is { } twice)
            throw new InvalidOperationException($"two products have the body '{twice.Key}'");
    }
}
