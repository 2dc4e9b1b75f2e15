/*
 * Holds one section of the shop's document; SetupProducts builds its products anew from
 * purchasable, numbered from 0 in document order.
 */
using Newtonsoft.Json;

namespace Zarnok.Live.Shop;

public sealed class ShopSections
{
    public string id = "";
    public string name = "";
    public ProductDTO[] purchasable = [];
    public int sectionIndex;
    [JsonIgnore] public List<Product> products = [];

    public void SetupProducts(LiveContext context) =>
        products = [.. purchasable.Select((entry, index) => entry.ToValidProduct(context, index))];
}
