/*
 * Checks that the store's purchase config finds an entry for each product definition in the
 * library, looked up by its product id body.
 */
using Brimvale.Common.Costs;
using Brimvale.Engine.Definitions;

namespace Brimvale.Shop.Tests.Purchases;

public sealed class ProductListTests
{
    [Fact]
    public void TheStoreSellsEveryProductThatIsDefined()
    {
        using var game = new TestGame().SavesLoaded();
        var config = game.Get<IIIAPConfig>();

        Assert.All(game.Get<DefinitionLibrary>().All<IAPProductDefinition>(),
            product => Assert.NotNull(config.FindProduct(product.GetProductIdBody())));
    }
}
