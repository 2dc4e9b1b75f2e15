namespace Zarnok.IAP;

public sealed record LocalizedPriceInfo(double price, string isoCurrencyCode);

/// <summary>A product as the configuration and the store know it; in a completed purchase also its receipt.</summary>
public sealed record ProductReceivedInfo(string ProductId)
{
    public LocalizedPriceInfo LocalizedPriceInfo { get; init; } = new(0, "");
    public string ProductName { get; init; } = "";
    public ProductType ProductType { get; init; }
    public string Token { get; init; } = "";

    /// <summary>The id of the receipt.</summary>
    public string TransactionID { get; init; } = "";

    public bool IsAvailable { get; init; }
    public string ProductFamily { get; init; } = "";
    public float UsdPrice { get; init; }
    public IReadOnlyList<string> Rewards { get; init; } = [];
    public string AdditionalData { get; init; } = "";

    /// <summary>The delegate that began the purchase, if one said so.</summary>
    public IPurchaseDelegateWithInfo? PurchaseDelegate { get; init; }

    public override string ToString() => $"Product: {ProductId}, Rewards: '{(Rewards.Count == 0 ? "Empty" : string.Join(',', Rewards))}'";
}
