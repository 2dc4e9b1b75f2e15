/*
 * Adds to the shop's values where the shop was opened from, taken either from the shop itself or
 * from a bare source. In the second case there is no shop, so its id and name go out empty.
 */
using Zarnok.Live.Shop;

namespace Zarnok.Live.Analytics;

public interface IShopSourcePayload
{
    string? ShopOpenSourceId { get; }
    string? ShopOpenSourceName { get; }
}

public sealed class ShopSourcePayload : ShopPayload, IShopSourcePayload
{
    public ShopSourcePayload(GameShop gameShop) : base(gameShop) =>
        (ShopOpenSourceId, ShopOpenSourceName) = (gameShop.sourceId, gameShop.sourceName);

    public ShopSourcePayload(ShopSource? source) : base(null) => (ShopOpenSourceId, ShopOpenSourceName) = (source?.id, source?.name);

    public string? ShopOpenSourceId { get; }
    public string? ShopOpenSourceName { get; }

    /// <summary>
    /// Empty texts become null so that With omits the keys.
    /// </summary>
    public override Dictionary<string, object> GetParameters() => base.GetParameters().With(
        ("shop_open_source_id", ShopOpenSourceId is "" ? null : ShopOpenSourceId),
        ("shop_open_source_name", ShopOpenSourceName is "" ? null : ShopOpenSourceName));
}
