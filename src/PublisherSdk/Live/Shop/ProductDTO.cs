using Zarnok.Live.Offers;

namespace Zarnok.Live.Shop;

/// <summary>A product as the shop's document writes it.</summary>
public sealed class ProductDTO
{
    public string id = "";
    public string technicalName = "";
    public string name = "";
    public string type = "";
    public Reward reward = new();
    public Price price = new();
    public string[] tags = [];
    public Conditions? conditions;

    public Product ToValidProduct(LiveContext context, int index)
    {
        var product = new Product(context) { id = id, name = name, reward = reward, price = price, tags = [.. tags], productIndex = index };
        product.SetSize();
        conditions?.ToConditions(product, EntityType.ShopEntry);
        return product;
    }
}

public sealed class Reward
{
    public string id = "";
    public string name = "";
    public RewardItem[] items = [];
}

public sealed class RewardItem(string? id, string? name, int quantity)
{
    const string RemoteItemPrefix = "DWI.";

    public string id { get; } = id ?? "";

    /// <summary>An item of the remote configuration, such as "DWI.Gems.Pack", goes by its second word: "gems".</summary>
    public string name { get; } =
        name?.StartsWith(RemoteItemPrefix, StringComparison.Ordinal) == true ? name.Split('.')[1].ToLowerInvariant() : name ?? "";

    public int quantity { get; } = quantity;
}

public sealed class Price
{
    /// <summary>For the shop's screen to interpret, such as "iap".</summary>
    public string type = "";

    public string appleProductId = "";
    public string androidProductId = "";

    public string GetProductIAPId() => PlatformUtils.IsIOS ? appleProductId : androidProductId;
}
