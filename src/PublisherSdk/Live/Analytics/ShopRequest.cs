/*
 * Separates a shop event's name from its values: ShopRequest carries the name and asks its payload
 * for the parameters, so one payload class can serve several events.
 */
using Zarnok.Live.Shop;

namespace Zarnok.Live.Analytics;

/// <summary>An event of the live shop, whose values are its payload's.</summary>
public sealed class ShopRequest(string eventName, IShopPayload payload) : BaseEvent(eventName)
{
    public IShopPayload Payload => payload;

    public override Dictionary<string, object> GetParameters() => payload.GetParameters();
}

public interface IShopPayload
{
    string ShopId { get; }
    string ShopName { get; }

    Dictionary<string, object> GetParameters();
}

/// <summary>
/// The id and name are read at construction, and a null shop gives empty texts.
/// </summary>
public class ShopPayload(GameShop? gameShop) : IShopPayload
{
    public string ShopId { get; } = gameShop?.id ?? "";
    public string ShopName { get; } = gameShop?.name ?? "";

    public virtual Dictionary<string, object> GetParameters() => EventParameters.Of(("shop_id", ShopId), ("shop_name", ShopName));
}
