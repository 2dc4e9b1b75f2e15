/*
 * Translates the configured products into the SDK's own product type and finds them by full
 * product id, prefix included.
 */
using Brimvale.Common.Costs;
using Brimvale.Engine.Definitions;
using Zarnok.IAP;

namespace Brimvale.Features.IAP;

/// <summary>The game's products, as the SDK and the store want to know them.</summary>
public sealed class IAPProductCatalog(DefinitionLibrary definitions) : IProductCatalog
{
    /// <summary>
    /// Built on first use, so the config is not fetched when the catalog is constructed.
    /// </summary>
    Dictionary<string, ConfiguredProduct> Products => field ??= List(definitions.Get<IAPConfig>());

    public ConfiguredProduct? Find(string productId) => Products.GetValueOrDefault(productId);

    /// <summary>
    /// The cast needs both product type enums to agree in their numbers.
    /// </summary>
    static Dictionary<string, ConfiguredProduct> List(IIIAPConfig config) => config.GetProductDefinitions()
        .Select(product => new ConfiguredProduct(
            config.GetFullProductId(product), product.GetName().Key, (ProductType)product.GetProductType(), product.GetFallbackPrice()))
        .ToDictionary(product => product.ProductId);
}
