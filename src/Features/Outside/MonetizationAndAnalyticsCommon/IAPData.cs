using Brimvale.Common.Data;

namespace Brimvale.Features.Monetization;

public sealed class PurchasedItemData
{
    /// <summary>The product's body, without the store's prefix.</summary>
    public string ProductId = "";
    public string Name = "";
    public float Price;
}

public sealed class IAPData : BaseData
{
    public const int ReceiptsKept = 200;

    /// <summary>In fallback prices.</summary>
    public float TotalSpent;

    public List<PurchasedItemData> PurchasedItems = [];

    /// <summary>The sellers' ids of purchases that were begun on this device and have not ended.</summary>
    public List<string> PendingPurchaseIds = [];

    /// <summary>The latest receipts whose goods this save holds.</summary>
    public List<string> GrantedReceipts = [];

    // Entries have no identity, so of each product the larger count stays: merging twice adds nothing.
    public override void MergeWith(BaseData data)
    {
        if (data is not IAPData other) throw new InvalidOperationException($"Cannot merge {data.GetType()} with {GetType()}");
        var own = PurchasedItems.ToLookup(item => item.ProductId);
        PurchasedItems.AddRange(other.PurchasedItems.GroupBy(item => item.ProductId).SelectMany(same => same.Skip(own[same.Key].Count())));
        TotalSpent = Math.Max(PurchasedItems.Sum(item => item.Price), Math.Max(TotalSpent, other.TotalSpent));
        GrantedReceipts = [.. other.GrantedReceipts.Except(GrantedReceipts).Concat(GrantedReceipts).TakeLast(ReceiptsKept)];
    }
}
