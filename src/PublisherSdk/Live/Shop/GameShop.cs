using Newtonsoft.Json;

namespace Zarnok.Live.Shop;

/// <summary>The document of the live shop.</summary>
public sealed class GameShop
{
    public string id = "";
    public string name = "";
    public bool isdefaultstore;
    public ShopSections[] sections = [];

    /// <summary>From where the shop was last opened.</summary>
    public string? sourceId;

    public string? sourceName;

    /// <summary>Of all sections, in order.</summary>
    [JsonIgnore] public List<Product> ShopProducts = [];

    public void SetSource(string? sourceId, string? sourceName) => (this.sourceId, this.sourceName) = (sourceId, sourceName);

    public void SetupSections(LiveContext context)
    {
        foreach (var (index, section) in sections.Index())
        {
            section.sectionIndex = index;
            section.SetupProducts(context);
        }
        ShopProducts = [.. sections.SelectMany(section => section.products)];
    }

    public ShopSections? GetSectionByProductId(string productId) =>
        Array.Find(sections, section => section.products.Exists(product => product.id == productId));
}

/// <summary>From where a shop is opened.</summary>
public sealed record ShopSource(string id, string name);
