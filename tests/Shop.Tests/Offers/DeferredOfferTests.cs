using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;
using Brimvale.UI.Offers;

namespace Brimvale.Shop.Tests;

public sealed class DeferredOfferTests
{
    [Theory]
    [InlineData("once")]
    [InlineData("daily")]
    [InlineData("yesterday's, from a popup that is still open")]
    [InlineData("forging")]
    [InlineData("lessons")]
    [InlineData("arrival")]
    [InlineData("comfort")]
    public void APurchaseThatIsPaidAfterARestartAndAfterTheOffersEndArrivesOnce(string family)
    {
        using var folder = new TemporaryFolder();
        using (var first = OfferGame.Start(folder.Path))
            Assert.Equal(EPurchaseResult.Deferred, first.Buy(OfferOf(family, first), "later").Result);

        foreach (var due in (int[])[1, 0])
        {
            using var game = new TestGame(dataFolder: folder.Path);
            ((SteppedTimeProvider)game.Get<TimeProvider>()).Skip(TimeSpan.FromDays(20));
            var (pending, paid) = (game.SavesLoaded().Get<IPendingRewardsService>(), 0);
            game.Get<IIAPService>().OnPurchaseCompleted += result =>
                paid += result.HasSucceeded && pending.GetPendingRewards() is [_, ..] ? 1 : 0;
            game.Loaded().World.Run(3);

            Assert.Equal(due, paid);
            game.ThrowOnErrors();
        }
    }

    // The spinner holds the player only until the store answers anything, were it another purchase.
    [Fact]
    public void AnAnswerThatComesWhenItsSceneHasGoneOpensNothingAndTheGoodsAreShownAtHome()
    {
        using var game = OfferGame.Start();
        var (hub, rewards) = (game.Get<IPanelService>(), game.Get<IRewardsService>());
        game.Get<OfferSale>().BuyDirectly(game.Once()[0], EAnalyticsPlacementType.auto_resolve);
        game.Player.PressWhenReady("later");
        game.Get<IGameFlowService>().GoToBattleSceneLoader();
        game.ArriveAt(ScenesNames.BATTLE);
        game.World.Run(8);
        Assert.True(hub.HasGone && !game.Get<IPanelService>().IsOpen<IDeferredPurchasePanel>());

        rewards.ShowRewards(rewards.GrantRewards([rewards.CreateDiamondsReward(7)], EAnalyticsPlacementType.auto_resolve), asker: hub);
        hub.Open<IRewardPanel>(new UIRewardPanelData(rewards.CreateHeroTokensReward(3).GetPreview()));
        var waiting = game.Get<IPendingRewardsService>();
        Assert.Equal(2, waiting.GetPendingRewards().Count);
        game.RunUntil(() => waiting.GetPendingRewards().Count > 2, withinSeconds: 120);
        game.Get<ILevelBehaviour>().LeaveBattle();
        game.ArriveAt(ScenesNames.MAIN_MENU);
        game.RunUntil(game.Get<IPanelService>().IsOpen<IRewardPanel>);
    }

    [Fact]
    public void AnOfferThatWasPressedWhileAnotherOfTheSameProductIsPaidIsNotKeptForThat()
    {
        using var game = OfferGame.Start();
        var (paid, pressed) = (game.AddDaily("offer-hero-5"), game.AddDaily("offer-hero-5"));
        game.Buy(paid, "later");

        Assert.Equal(EPurchaseResult.PurchaseAlreadyInProgress, game.Buy(pressed).Result);
        Assert.Equal((true, false), (paid.IsPurchaseInProgress(), pressed.IsPurchaseInProgress()));
    }

    static ILimitedTimeOfferServiceItem Ended(ILimitedTimeOfferServiceItem offer, TestGame game)
    {
        game.Skip(24);
        Assert.DoesNotContain(offer, game.Daily());
        return offer;
    }

    static IOfferServiceItem OfferOf(string family, TestGame game)
    {
        game.Get<ILimitedOneTimeOffersService>().RecreateOffers();
        game.Lose(4);
        return family switch
        {
            "once" => game.Once()[0],
            "daily" => game.AddDaily("offer-rare-set"),
            "yesterday's, from a popup that is still open" => Ended(game.AddDaily("offer-rare-set"), game),
            "forging" => game.Get<ILimitedOneTimeOffersService>().GetOffers()[0],
            "lessons" => game.Get<IHeroUpgradeOffersService>().GenerateOffer(game.Hero().GetDefinitionId(), 1, 500, 0)!,
            "arrival" => game.Get<IHeroUpgradeOffersService>().GenerateHeroUnlockOffer("Eiva")!,
            _ => game.Get<IFomoOffersService>().GetFomoOffer()!,
        };
    }
}
