/*
 * Shows offers at home, as popups and on the shelves of the shop. The popups are raised one after
 * another by `Popup`, and the shop stops scroll to a shelf where no press is needed.
 */
using Brimvale.Common.Offers;
using Brimvale.Screens.Tests.Offers;

namespace Brimvale.Screens.Tests.Tours;

public sealed class OffersTour : Tour
{
    public override Stop[] Stops =>
    [
        new("offers-home", Before: game => game.WithOffers()),
        new("offer-starter", "starterOffer"),
        Popup("jokers", game => game.Daily("offer-full-house")),
        Popup("gear", game => game.Daily("offer-epic-set")),
        Popup("diamonds", game => game.Daily("offer-cartload")),
        Popup("mixed", game => game.Daily("offer-pedlar")),
        Popup("hero", game => game.Daily("offer-hero-5")),
        Popup("comfort", game => game.Comfort()),
        new("offers-shop", "Escape shopTab"),
        new("offers-season", Before: game => game.ScrollShopTo("seasonPassOffer")),
        new("offers-daily", Before: game => game.ScrollShopTo("dailyCard")),
    ];

    protected override int ChaptersWon => OfferScenes.ChaptersWon;

    /// <summary>
    /// Goes back from the popup before, gives it half a second to close, and only then shows the
    /// next. The offer comes from a function because it needs the running game, which doesn't exist
    /// yet when `Stops` is built. "gear" becomes the screen "offer-gear".
    /// </summary>
    static Stop Popup(string name, Func<TestGame, IOfferServiceItem> offer) => new($"offer-{name}", Before: game =>
    {
        game.Player.Back();
        game.World.Run(0.5f);
        game.Show(offer(game));
    });
}
