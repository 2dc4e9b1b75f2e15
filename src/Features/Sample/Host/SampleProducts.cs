using Brimvale.Engine.Definitions;
using Zarnok.IAP;

namespace Zarnok.Live.Sample;

/// <summary>What the store sells while the sample runs.</summary>
public sealed class SampleProducts : Definition, IProductCatalog
{
    /// <summary>By their ids.</summary>
    public Dictionary<string, Entry> products = [];

    public ConfiguredProduct? Find(string productId) => products.GetValueOrDefault(productId) is { } found
        ? new ConfiguredProduct(productId, found.name, found.kind, found.price)
        : null;

    public sealed class Entry
    {
        public string name = "";
        public ProductType kind;

        /// <summary>In dollars.</summary>
        public float price;
    }
}
