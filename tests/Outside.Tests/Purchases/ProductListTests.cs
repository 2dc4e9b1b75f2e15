/*
 * Checks the store's configuration against the definition library: the config must find each
 * defined product by its id body, and the ids it doesn't find are joined into the failure message.
 */
using Brimvale.Common.Costs;
using Brimvale.Engine.Definitions;

namespace Brimvale.Outside.Tests.Purchases;

public sealed class ProductListTests
{
    [Fact]
    public void TheStoreSellsEveryProductThatIsDefined()
    {
        using var game = new TestGame().SavesLoaded();
        var config = game.Get<IIIAPConfig>();

        var missing = game.Get<DefinitionLibrary>().All<IAPProductDefinition>()
            .Where(product => config.FindProduct(product.GetProductIdBody()) == null).Select(product => product.Id);
        Assert.True(!missing.Any(), $"Add to the _productDefinitions of 'store' in store-products.json: {string.Join(' ', missing)}");
    }
}
