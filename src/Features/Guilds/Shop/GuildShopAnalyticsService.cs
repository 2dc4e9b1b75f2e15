using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildShopAnalyticsService(IAnalyticsService analytics, IMainChapterService chapters, IGuildService guilds)
    : IGuildShopAnalyticsService
{
    public void TrackShopShow() => Track("guild_shop_show", []);

    public void TrackShopPurchase(string itemId, string itemName, int itemPriceGuildCoins, bool isPurchaseLimitReached) =>
        Track("guild_shop_purchase", new()
        {
            ["item_id"] = itemId,
            ["item_name"] = itemName,
            ["item_price_guild_coins"] = itemPriceGuildCoins,
            ["is_purchase_limit_reached"] = isPurchaseLimitReached,
        });

    void Track(string name, Dictionary<string, object> properties)
    {
        properties["guild_id"] = guilds.HasGuild() ? guilds.GetUserGuildInfo().GetID() : "";
        analytics.AddZKASessionContextParameter("max_chapter_completed", chapters.GetTopCompletedChapter().ToString());
        analytics.TrackCustomEvent(name, "custom", EAnalyticaProviderType.ZarnokAnalytics, properties);
    }
}
