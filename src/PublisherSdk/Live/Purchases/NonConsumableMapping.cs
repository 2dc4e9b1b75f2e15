namespace Zarnok.Live.Core;

/// <summary>Which store products give which items for good, both ways round, by the items' names.</summary>
public sealed class NonConsumableMapping
{
    public readonly Dictionary<string, string[]> skuToItems;
    public readonly Dictionary<string, List<string>> itemToSkus;

    public NonConsumableMapping(Dictionary<string, string[]> itemsOfProducts)
    {
        skuToItems = itemsOfProducts;
        itemToSkus = skuToItems.SelectMany(product => product.Value, (product, item) => (Sku: product.Key, Item: item))
            .GroupBy(pair => pair.Item, pair => pair.Sku).ToDictionary(skus => skus.Key, skus => skus.ToList());
    }
}
