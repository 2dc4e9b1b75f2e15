namespace Zarnok.Live.Offers;

/// <summary>What a feature gives.</summary>
public sealed class Reward
{
    /// <summary>Its id in reports.</summary>
    public string? hashId { get; set; }

    public ItemToQuantity[] items { get; set; } = [];

    public static Reward Empty => new();

    public void SetupItems(Item[] fullItems)
    {
        foreach (var line in items) line.item = Array.Find(fullItems, item => item.id == line.itemId);
    }

    /// <summary>As "gems-100_keys-2".</summary>
    public override string ToString() => string.Join<ItemToQuantity>('_', items);
}

public sealed class ItemToQuantity
{
    public string itemId { get; set; } = "";
    public int quantity { get; set; }

    /// <summary>Looked up by the id once the configuration has been read.</summary>
    public Item? item { get; set; }

    public override string ToString() => (item?.name ?? itemId) + (quantity > 0 ? $"-{quantity}" : "");
}
