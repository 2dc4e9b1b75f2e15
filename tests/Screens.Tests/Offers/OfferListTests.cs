/*
 * Checks limited-time offers in two places: as shortcut buttons at the edges of the home screen
 * and as cards in the shop. Most tests begin with Start, go to the shop by its tab and then
 * compare what the panels show with what the offer services hold. Purchases go through the real
 * buttons, where "pay" or "later" is the answer to the payment question. The last test swaps the
 * offer service for a fake one, so that it can list kinds that aren't on offer.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Shop;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.LimitedTimeOffers;
using Brimvale.UI.FightPanel.Shortcuts;
using Brimvale.UI.Offers;

namespace Brimvale.Screens.Tests.Offers;

/// <summary>The offers' buttons at home and their cards in the shop.</summary>
public sealed class OfferListTests
{
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void OffersComeHomeWithTheShop(int chaptersWon, bool areShown)
    {
        using var game = new TestGame().AtHome(chaptersWon).WithOffers();

        Assert.Equal(areShown, game.Player.Sees("starterOffer"));
        Assert.Equal(areShown, game.Player.Sees("dailyOffer"));
    }

    [Fact]
    public void DailyOffersTakeOnlyTheRoomThatOtherButtonsLeaveAndGoAtMidnight()
    {
        using var game = Start();
        // Starts every limited-time offer there is, more than the edges can hold. Going to the
        // shop and back then shows the home screen with all of them running.
        foreach (var config in game.Get<DefinitionLibrary>().All<LimitedTimeOfferConfig>()) game.Daily(config.Id);
        game.Player.PressWhenReady("shopTab");
        game.World.Run(1);
        game.Player.PressWhenReady("fightTab");
        game.World.Run(1);
        game.World.Snap("offers/home-full");
        var left = game.Player.Find("leftShortcuts");
        var crowd = Shortcuts();
        Assert.Equal([4, 4], [Count(left), Count(game.Player.Find("rightShortcuts"))]);

        left.Add<Box>("event");
        game.World.Run(0.1f);
        // Count takes in all active buttons of an edge, Shortcuts just those of limited-time
        // offers. The left edge therefore stays at four while one offer gives way to the event.
        Assert.Equal((4, crowd - 1), (Count(left), Shortcuts()));

        game.MoveClock(days: 1);
        game.World.Run(2);
        // A range, because the old offers must be gone but the new day may have brought others.
        Assert.InRange(Shortcuts(), 0, 2);
        game.ThrowOnErrors();

        int Count(Box edge) => edge.GetComponent<UIShortcutsContainerWithAlignment>()!.GetActiveShortcutsCount();
        int Shortcuts() => left.Object.Parent!.GetComponentsInChildren<UILimitedTimeOfferShortcut>().Count;
    }

    [Fact]
    public void TheShopListsByPriorityAndABoughtCardGoes()
    {
        using var game = Start();
        game.Player.PressWhenReady("shopTab");
        game.World.Run(1);
        game.World.Snap("offers/shop");
        Assert.Equal(["Traveller's Bundle", "First Forging", "Settling In", "The Fool's Luggage"], Names()[..4]);
        Assert.EndsWith("pass", Names()[^1]);

        game.Player.PressWhenReady("starterCard/buy");
        game.Player.PressWhenReady("pay");
        game.World.Run(2);
        Assert.True(game.Get<IPanelService>().IsOpen<ICardPackOpenPanel>(), "The bundle's card pack isn't opened.");
        game.Get<ISeasonPassService>().ActivatePremium();

        // No time is run after the premium pass is activated, so its card must leave the list at
        // once. The bought bundle is gone as well, which leaves three of the five.
        Assert.Equal(["First Forging", "Settling In", "The Fool's Luggage"], Names());
        game.ThrowOnErrors();

        string[] Names() => [.. game.World.Find<UIOneTimeOffersPanel>()!.GetComponentsInChildren<Text>()
            .Where(text => text.Object.Name == "offerName").Select(text => text.PlainText)];
    }

    [Fact]
    public void ADeferredPurchaseIsNotStartedTwiceAndTheLastOfferClosesItsSection()
    {
        using var game = Start();
        var (offers, panels) = (game.Get<ILimitedTimeOffersService>(), game.Get<IPanelService>());
        game.Player.PressWhenReady("shopTab");
        while (offers.GetOffers().Count() > 1) Buy("pay");

        Buy("later");
        game.ScrollShopTo("dailyCard");
        game.Player.PressWhenReady("dailyCard/buy");
        game.World.Run(1);
        // The second press has to lead back to the notice of the waiting purchase, without asking
        // for payment again.
        Assert.True(panels.IsOpen<IDeferredPurchasePanel>() && !game.Player.Sees("pay"));

        // Nothing is pressed from here on: the deferred purchase has to complete by itself, and
        // the section closes when its last offer is gone.
        game.RunUntil(() => !panels.IsOpen<ILimitedTimeOffersPanel>(), withinSeconds: 200);
        game.ThrowOnErrors();

        // Buys the daily card and clears away what follows. Results can come one after another, so
        // it goes back up to 40 times, half a second apart, until none of the three result panels
        // is open.
        void Buy(string answer)
        {
            game.World.Run(1);
            game.ScrollShopTo("dailyCard");
            game.Player.PressWhenReady("dailyCard/buy");
            game.Player.PressWhenReady(answer);
            game.RunUntil(ShowsResult);
            for (var tries = 0; tries < 40 && ShowsResult(); tries++)
            {
                game.Player.Back();
                game.World.Run(0.5f);
            }
        }

        bool ShowsResult() =>
            panels.IsOpen<ICardPackOpenPanel>() || panels.IsOpen<IRewardPanel>() || panels.IsOpen<IDeferredPurchasePanel>();
    }

    /// <summary>A live offer may be of any kind, so each has a card, also those that the game itself sells elsewhere.</summary>
    [Fact]
    public void EveryKindOfOfferHasACard()
    {
        using var game = Start();
        var (configs, hero) = (game.Get<DefinitionLibrary>().All<OfferConfigBase>(), game.OddRewards());
        var cards = game.Daily("offer-training").GetOfferInfo().GetRewards();
        // Starts the offers that can really run and keys them by config. The cast to IOfferConfig
        // lets the next step look up configs of any kind here.
        var own = configs.OfType<LimitedTimeOfferConfig>().ToDictionary(config => (IOfferConfig)config, config => game.Daily(config.Id));
        // Takes the first config of each offer type, with its running offer if it has one and a
        // made-up one if not.
        var shown = configs.DistinctBy(config => config.GetOfferType()).Select(config => own.GetValueOrDefault(config) ?? MadeUp(config));
        // Copied into a list before the service is replaced, because the query is lazy and would
        // otherwise build new made-up offers each time it is read.
        List<ILimitedTimeOfferServiceItem> offers = [.. shown];
        game.Get<Container>().Rebind<ILimitedTimeOffersService>()
            .FromInstance(Answering.As<ILimitedTimeOffersService>((call, _) => call == "GetOffers" ? offers : null));
        game.Player.PressWhenReady("shopTab");
        game.World.Run(1);

        var listed = game.World.Find<UILimitedTimeOffersPanel>()!.GetComponentsInChildren<UILimitedTimeOffer>();
        Assert.Equal(offers.Count, listed.Count);
        foreach (var (index, page) in listed.Chunk(3).Index())
        {
            // Scrolls to the middle card of each group of three, so that all of them are in the
            // picture. A last group of two uses its second card, a single card itself.
            game.Player.Find<ScrollView>("shelves").ScrollTo(page[page.Length / 2].GetComponent<Box>()!, glide: false);
            game.World.Run(0.3f);
            game.World.Snap($"offers/cards-{index}");
            Assert.Empty(game.Player.OverflowingTexts);
        }

        game.ThrowOnErrors();

        // Any call besides the two named ones gets an offer info with the odd rewards and the
        // cards. The expiry is borrowed from a running offer, so at least one must exist.
        ILimitedTimeOfferServiceItem MadeUp(IOfferConfig config) => Answering.As<ILimitedTimeOfferServiceItem>((call, _) => call switch
        {
            "GetOfferConfig" => config,
            "GetCostInfo" => game.Starter().GetCostInfo(),
            _ => new LimitedTimeOfferInfo(config.GetOfferType(), [.. hero, .. cards], own.Values.First().GetExpirationDateTime(), 1, ""),
        });
    }

    /// <summary>
    /// Has to stand at a chapter where offers are shown, which the first test puts at five chapters
    /// won and not at four.
    /// </summary>
    static TestGame Start() => new TestGame().AtHome(OfferScenes.ChaptersWon).WithOffers();
}
