using Newtonsoft.Json;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Core;

/// <summary>What is being bought, at which price.</summary>
public sealed class TransactionReceipt
{
    public string purchaseId = "";
    public IPrice? price;
    public ItemToQuantity[]? rewards;
    public string uuid = Guid.NewGuid().ToString();

    /// <summary>The price has been collected, but the rewards could not be granted.</summary>
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)] public bool isOwed;

    public string GetAnalyticsName() => string.Join<ItemToQuantity>('_', rewards ?? []);

    public string GetRewardSha256Hash() => rewards is null or [] ? "" : CacheSystem.GetChecksum(JsonConvert.SerializeObject(rewards));

    public override string ToString()
    {
        var lines = rewards is null or [] ? "No rewards" : string.Concat(rewards.Select(line => $"{line.item?.name} x{line.quantity}, "));
        return $"PurchaseId: {purchaseId}, Price: {price}, UUID: {uuid}, Rewards: {lines}";
    }
}
