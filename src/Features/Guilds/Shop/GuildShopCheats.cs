/*
 * Offers a text cheat that sets the shop's card override; the id is stored before RefreshNow, so
 * that the refresh can already use it.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildShopCheats(IGuildShopService shop) : ICheatPage
{
    public string Title => "Guild";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatText("The card in every slot that sells cards; empty for none", shop.CheatCardOverrideId, id =>
        {
            shop.CheatCardOverrideId = id;
            shop.RefreshNow();
        }),
    ];
}
