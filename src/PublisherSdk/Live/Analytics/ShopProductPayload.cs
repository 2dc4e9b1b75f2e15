/*
 * Describes a shop product together with the section it stands in, for use in shop events or in
 * the tracker's shared context. ShopProductPayload tolerates a missing shop, product or section
 * and reports neutral values instead. ShopNonCashTransaction keeps that layout, but takes the
 * reward from the receipt and adds the payment.
 */
using Zarnok.Live.Core;
using Zarnok.Live.Shop;

namespace Zarnok.Live.Analytics;

public interface IShopProductPayload : IShopPayload
{
    string SectionId { get; }
    string SectionName { get; }
    int SectionPosition { get; }
    string ShopProductId { get; }
    string ShopProductName { get; }
    int ProductPosition { get; }
    string RewardName { get; }
    string RewardId { get; }
    string ProductId { get; }
}

public class ShopProductPayload(GameShop? gameShop, Product? product) : ShopPayload(gameShop), IShopProductPayload
{
    /// <summary>
    /// Looked up once, at construction. It stays null without a product or a shop, and then the
    /// section's id and name are empty and its position is -1.
    /// </summary>
    readonly ShopSections? _section = product is null ? null : gameShop?.GetSectionByProductId(product.id);

    public string SectionId => _section?.id ?? "";
    public string SectionName => _section?.name ?? "";
    public int SectionPosition => _section?.sectionIndex ?? -1;
    public string ShopProductId => product?.id ?? "";
    public string ShopProductName => product?.name ?? "";
    public int ProductPosition => product?.productIndex ?? -1;
    /// <summary>
    /// Virtual because GetParameters reads it: an override changes reward_name without a second
    /// entry for the key. RewardId works the same way.
    /// </summary>
    public virtual string RewardName => product?.reward.name ?? "";
    public virtual string RewardId => product?.reward.id ?? "";
    public string ProductId => product?.price.GetProductIAPId() ?? "";

    public override Dictionary<string, object> GetParameters() => base.GetParameters().With(
        ("section_id", SectionId), ("section_name", SectionName), ("section_position", SectionPosition),
        ("shop_product_id", ShopProductId), ("shop_product_name", ShopProductName), ("product_position", ProductPosition),
        ("reward_id", RewardId), ("reward_name", RewardName), ("product_id", ProductId));

    /// <summary>Lets its values ride with the events that follow, such as the store's own.</summary>
    public void SetHeaders(AnalyticsTracker tracker)
    {
        // Values already in the context under the same keys are replaced, and nothing here takes
        // them out again afterwards.
        foreach (var (key, value) in GetParameters()) tracker.SetContext(key, value);
    }
}

/// <summary>For a host whose shop sells for currencies or videos.</summary>
public sealed class ShopNonCashTransaction(GameShop? gameShop, Product? product, TransactionReceipt receipt)
    : ShopProductPayload(gameShop, product)
{
    public override string RewardName => receipt.GetAnalyticsName();
    public override string RewardId => receipt.GetRewardSha256Hash();

    /// <summary>
    /// A cost of 0 is sent as "0", whereas NonCashTransactionEvent leaves it out.
    /// </summary>
    public override Dictionary<string, object> GetParameters() => base.GetParameters().With(
        ("payment_type", receipt.price?.type ?? ""), ("currency_cost", receipt.price.CurrencyCost().AsText()),
        ("non_cash_transaction_uuid", receipt.uuid));
}
