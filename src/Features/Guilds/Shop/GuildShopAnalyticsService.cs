/*
 * Turns the showing of the guild shop and a purchase in it into analytics events, sent through the
 * base's Track with the player's guild id.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildShopAnalyticsService(IAnalyticsService analytics, IMainChapterService chapters, IGuildService guilds)
    : GuildPlayLog(analytics, chapters), IGuildShopAnalyticsService
{
    /// <summary>
    /// Read anew for each event, so the id follows a change of guild.
    /// </summary>
    string GuildID => guilds.GetUserGuildInfo().GetID();

    public void TrackShopShow() => Track("guild_shop_show", new() { ["guild_id"] = GuildID });

    /// <summary>
    /// Price and limit flag are sent just as the caller gives them; nothing is looked up in the
    /// shop here.
    /// </summary>
    public void TrackShopPurchase(string itemId, string itemName, int itemPriceGuildCoins, bool isPurchaseLimitReached) =>
        Track("guild_shop_purchase", new()
        {
            ["guild_id"] = GuildID,
            ["item_id"] = itemId,
            ["item_name"] = itemName,
            ["item_price_guild_coins"] = itemPriceGuildCoins,
            ["is_purchase_limit_reached"] = isPurchaseLimitReached,
        });
}
