/*
 * Drives the offer popups of a running test game the way a player would, by button names and
 * visible texts, and checks what they show, what they charge and when they close. Each test has
 * its own game, because xUnit creates a new instance of the class per test, and Dispose ends it. A
 * test opens a popup through the Show helpers or a shortcut, acts on it, lets the world run so
 * that panels can open or close, and then asserts on the screen and the services. An assertion
 * made without that run could still see the state before the press.
 */
using System.Numerics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Interface;
using Brimvale.Features.LimitedTimeOffers;
using Brimvale.UI.FightPanel.Shortcuts;
using Brimvale.UI.Offers;

namespace Brimvale.Screens.Tests.Offers;

public sealed class OfferPopupTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(OfferScenes.ChaptersWon).WithOffers();

    InterfaceDriver Player => _game.Player;

    public void Dispose()
    {
        // Errors collected by the game fail the test here, even when its own assertions passed.
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void EveryOfferHasAPopupThatNamesItsPriceAndThatEscapeCloses()
    {
        var daily = _game.Get<DefinitionLibrary>().All<LimitedTimeOfferConfig>().Select(config => _game.Daily(config.Id));
        var (heroes, lessons) = (_game.Get<IHeroesService>().GetHeroServiceItems(), _game.Get<IHeroUpgradeOffersService>());
        // Offers from different services share IOfferServiceItem, so one loop can hold them all to
        // the same rules. The last two are generated on the spot for the first and the last hero.
        IOfferServiceItem[] offers =
        [
            .. daily, .. _game.Get<IOneTimeOffersService>().GetOffers(), .. _game.Get<ILimitedOneTimeOffersService>().GetOffers(),
            .. _game.Get<IKestrovaOffersService>().GetKestrovaEndlessOffers(), _game.Comfort(),
            lessons.GenerateOffer(heroes[0].GetDefinition().GetDefinitionId(), 3, 500, 0)!,
            lessons.GenerateHeroUnlockOffer(heroes[^1].GetDefinition().GetDefinitionId())!,
        ];

        foreach (var offer in offers)
        {
            // Starts at zero for each offer, so the check for 1 below fails both when the popup
            // stays silent and when it reports its closing twice.
            var closings = 0;
            _game.Show(offer, () => closings++);
            _game.World.Snap($"offers/popup-{OfferContents.Of(offer).Config.GetAnalyticsOfferName()}");
            Assert.Contains(offer.GetCostInfo().GetCostTextWithIcon(), Player.VisibleTexts);
            // Compares both ways: an offer with an expiry must show the timer, and one without
            // must not.
            Assert.Equal(OfferContents.Of(offer).Expiry != null, Player.Sees("window/timer"));
            Assert.Empty(Player.OverflowingTexts);

            Player.Back();
            // Gives the popup time to close before the next offer opens its own.
            _game.World.Run(0.5f);
            Assert.Equal(1, closings);
        }
    }

    [Fact]
    public void TheStarterIsBoughtFromItsShortcutWhichThenGoes()
    {
        var diamonds = _game.Get<IDiamondsService>();
        var before = diamonds.GetAmount();
        Press("starterOffer");
        Assert.Contains("$11.99", Player.VisibleTexts);

        // Cancelling at the payment step must leave the diamonds as they were, and the popup open,
        // since buy is pressed again next.
        Press("buy", "cancel");
        Assert.Equal(before, diamonds.GetAmount());

        Press("buy", "pay");
        _game.World.Run(2);
        // A lower bound, so diamonds that arrive from elsewhere in the meantime do not fail the
        // test.
        Assert.True(diamonds.GetAmount() >= before + 400);
        Assert.False(_game.Get<IPanelService>().IsOpen<IOfferDescriptionPanelStarterPackRevamp>());
        Assert.Null(_game.World.Find<UIOneTimeOfferShortcut>());
    }

    [Fact]
    public void ThePopupOfAnOfferThatHasGoneClosesAndAsksForNoMoney()
    {
        var (starter, closed) = (_game.Starter(), 0);
        _game.Show(starter, onClosed: () => closed++);
        // The product becomes purchased while its popup is already on screen, so buy is pressed on
        // an offer that can no longer be sold.
        _game.Get<IIAPService>().ForceSetProductIDPurchased(starter.GetProductIdBody());

        Press("buy");

        Assert.Equal(1, closed);
        Assert.False(Player.Sees("pay") || Player.Sees("buy"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AClickBesideClosesAHerosOfferButNotTheComfort(bool isComfort)
    {
        _game.Show(isComfort ? _game.Comfort() : _game.Daily("offer-hero-5"));

        // The point lies near the left edge, beside the popup. The hero's offer must close on it;
        // the comfort must stay open and still have its decline button to press.
        Player.Tap(new Vector2(20, 960));
        _game.World.Run(0.5f);

        Assert.Equal(isComfort, _game.Get<IPanelService>().IsOpen<IHeroOfferDescriptionPanel>());
        Assert.Equal(isComfort, Player.CanPress("offer.decline"));
    }

    [Fact]
    public void ADelayedCloseButtonWorksOnlyWhenItHasFadedIn()
    {
        // Show itself runs 0.5 seconds, so the 1.7 below bring the popup to about 2.2 seconds,
        // just past the delay of 2, when the button is still fading in. Another 0.5 seconds
        // complete the fade.
        _game.Show("offer-quiet", [], closeDelay: 2);
        Player.Back();
        _game.World.Run(1.7f);
        // Seeing buy also proves that the early Back was ignored.
        Assert.True(Player.Sees("buy") && !Player.CanPress("close"));

        _game.World.Run(0.5f);
        Assert.True(Player.CanPress("close"));
    }

    [Fact]
    public void TheListOfGoodsDescribesEachAndLeadsToAPiecesDescription()
    {
        _game.Show("offer-epic-set", _game.OddRewards());
        _game.World.Snap("offers/rows");
        Assert.Contains("Random Epic Boots", Player.VisibleTexts);
        Assert.Contains("They raise the level of your ring.", Player.VisibleTexts);
        Assert.Contains("Lv. 7", Player.VisibleTexts);

        Player.Scroll("list", 30);
        _game.World.Run(1);
        _game.World.Snap("offers/rows-end");
        Press("gearInfo");
        _game.World.Snap("offers/rows-info");
        Assert.True(_game.Get<IPanelService>().IsOpen<IGearDescriptionPanel>());
        // The goods include a piece of S grade gear. Showing the list and opening a description
        // must not hand it to the player.
        Assert.Empty(_game.Get<IGearService>().SGradeItems);
    }

    /// <summary>
    /// Amounts that do not divide evenly put the remainder into the first stacks: 1000 in 3 gives
    /// 334, 333 and 333. With 2 in 3 the last stack stays and shows 0, and a count of 0 gives one
    /// stack with the whole amount.
    /// </summary>
    [Theory]
    [InlineData(1000, 3, "334 333 333")]
    [InlineData(2, 3, "1 1 0")]
    [InlineData(10, 0, "10")]
    public void StacksAddUpWithTheLargerOnesFirst(int amount, int stacks, string shown)
    {
        var split = OfferRewardVisualStackSplitter.BuildDisplayRewards(_game.Get<IRewardsService>().CreateDiamondsReward(amount),
            [new() { RewardType = ERewardType.Diamonds, StacksCount = stacks }], "test", _game.Log);

        Assert.Equal(shown, string.Join(' ', split.Cast<IAmountRewardInfo>().Select(stack => stack.GetAmount())));
    }

    /// <summary>
    /// Runs one second after each press, so that a panel opened by one name can show the button of
    /// the next. The names must therefore be in the order in which the buttons appear.
    /// </summary>
    void Press(params string[] names)
    {
        foreach (var name in names)
        {
            Player.PressWhenReady(name);
            _game.World.Run(1);
        }
    }
}
