/*
 * Buys from the shop and from the season pass through the buttons a player would press, then reads
 * the play log. Each test brings the game to its offer and passes the buttons to Buy, which pays
 * and checks that showing, clicking and starting the purchase share one funnel id.
 */
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Outside.Tests.Analytics;

namespace Brimvale.Outside.Tests.Purchases;

/// <summary>What the play log tells of things that are bought where they are shown.</summary>
public sealed class ShownPurchaseTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(ShopVisits.ChaptersToTheShop);

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Theory]
    [InlineData("diamonds5")]
    [InlineData("diamondPass")]
    public void APackOfTheShopIsShownClickedAndBoughtInOneFunnel(string shelf)
    {
        _game.WithLevelOf(FeatureEnum.Gear).Player.PressWhenReady("shopTab");
        _game.World.Run(1);
        _game.ScrollShopTo(shelf);
        Buy($"{shelf}/buy");
    }

    [Fact]
    public void TheSeasonsPaidTrackIsShownClickedAndBoughtInOneFunnel()
    {
        _game.Get<ITutorialService>().SetIsSeasonPassCompleted(true);
        Buy("season", "get", "buy");
    }

    void Buy(params string[] presses)
    {
        foreach (var button in presses) _game.Player.PressWhenReady(button);
        _game.Player.PressWhenReady("pay");
        _game.World.Run(1);

        // The only click gives the funnel id that picks the other lines. Further steps may follow
        // the start of the purchase, so just the first three are compared, in logged order.
        var funnel = Assert.Single(_game.Logged("offer_click")).At("context.funnel_id");
        var steps = _game.Logged().FindAll(line => line.At("context.funnel_id") == funnel).Each("name");
        Assert.Equal(["offer_show", "offer_click", "iap_started"], steps.Take(3));
    }
}
