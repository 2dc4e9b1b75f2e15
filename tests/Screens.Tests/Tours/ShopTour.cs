/*
 * Scrolls through the shop shelf by shelf, and takes the free stall on the way to show it sold.
 */
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Screens.Tests.Tours;

public sealed class ShopTour : Tour
{
    public override Stop[] Stops =>
    [
        new("top", "shopTab", game => game.WithLevelOf(FeatureEnum.Gear)),
        At("cardPacks"),
        At("stalls"),
        new("stall-sold", "stalls/free Escape", Seconds: 2),
        At("sChest"),
        At("diamondPass"),
        At("diamonds5"),
        At("sTokens1"),
        At("smallCoins"),
    ];

    protected override int ChaptersWon => ShopVisits.ChaptersToTheShop;

    /// <summary>
    /// The shelf's name serves both as the screen's name and as the place to scroll to, so it must
    /// be one that `ScrollShopTo` knows.
    /// </summary>
    static Stop At(string shelf) => new(shelf, Before: game => game.ScrollShopTo(shelf));
}
