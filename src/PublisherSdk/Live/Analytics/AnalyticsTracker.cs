/*
 * Wraps live operations' events in request objects and sends them to the publisher's analytics.
 * The Track methods for offers, shops and configurations choose an event name and a payload, then
 * hand the request to Track, which lets it send itself through the shared Pemberkit. SetContext
 * takes another way: it sends nothing and sets a value for later events.
 */
using Zarnok.Analytics;
using Zarnok.Live.Core;
using Zarnok.Live.Shop;

namespace Zarnok.Live.Analytics;

/// <summary>Sends the reports of live operations to the publisher's analytics.</summary>
public sealed class AnalyticsTracker(Pemberkit pemberkit, AnalyticsManager analytics)
{
    internal AnalyticsManager Analytics => analytics;

    /// <summary>
    /// The request decides how it is sent, so a new kind of event needs a new IAnalyticsRequest and
    /// no change here.
    /// </summary>
    public void Track(IAnalyticsRequest request) => request.Track(pemberkit);

    /// <summary>Lets a value ride with every later event, until it is set again.</summary>
    public void SetContext(string key, object? value) => pemberkit.AddZKASessionContextParameter(key, value ?? "");

    public void TrackOfferConfigStatus(ConfigResponse? config, string version) => Track(new OfferConfigStatus(config, version));

    public void TrackShopConfigStatus(ConfigResponse? config, string shopList) => Track(new ShopConfigStatus(config, shopList));

    public void TrackOfferBadgeShown(string offerId, string offerName) => Track(new OfferEvent("offer_badge_shown", offerId, offerName));

    public void TrackOfferBadgeClicked(string offerId, string offerName) =>
        Track(new OfferEvent("offer_badge_clicked", offerId, offerName));

    public void TrackShopOpened(GameShop gameShop) => Track(new ShopRequest("shop_opened", new ShopSourcePayload(gameShop)));

    public void TrackShopClosed(GameShop gameShop) => Track(new ShopRequest("shop_closed", new ShopSourcePayload(gameShop)));

    /// <summary>
    /// Takes the source, which may be null, because there is no opened shop to describe.
    /// </summary>
    public void TrackShopOpenFailed(ShopSource? source) => Track(new ShopRequest("shop_open_failed", new ShopSourcePayload(source)));

    public void TrackShopProductShown(GameShop gameShop, Product product) =>
        Track(new ShopRequest("shop_product_shown", new ShopProductPayload(gameShop, product)));

    public void TrackShopProductClicked(GameShop gameShop, Product product)
    {
        var payload = new ShopProductPayload(gameShop, product);
        Track(new ShopRequest("shop_product_clicked", payload));
        // Runs after the click was handed over, so what it sets through this tracker is meant for
        // the events that follow.
        payload.SetHeaders(this);
    }

    /// <summary>
    /// Uses the same SetHeaders as a click, with neither shop nor product, so a key added there is
    /// covered by both calls.
    /// </summary>
    public void RemoveIAPContextParameters() => new ShopProductPayload(null, null).SetHeaders(this);
}
