/*
 * Follows purchases that the store defers and pays for only later. The restart test buys an offer
 * from each family through OfferOf, closes that game and hands its folder to ArrivesOnce, which
 * starts twice from the same save and counts the paid purchases. The other two tests stay within
 * one game: one lets the answer come after a change of scene, the other presses a second offer of
 * a product that is already being paid for.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.PonctualOffers;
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
    [InlineData("the raid hero's cards")]
    public void APurchaseThatIsPaidAfterARestartAndAfterTheOffersEndArrivesOnceWhetherOrNotAnythingCanStillUseIt(string family)
    {
        foreach (var hasEverythingByThen in (bool[])[false, true])
        {
            // Each of the two runs has its own folder, so the purchase left open by one can't turn
            // up in the other.
            using var folder = new TemporaryFolder();
            // This game is disposed at the end of the block, before ArrivesOnce opens the same
            // folder.
            using (var first = OfferGame.Start(folder.Path))
            {
                Assert.Equal(EPurchaseResult.Deferred, first.Buy(OfferOf(family, first), "later").Result);
                if (hasEverythingByThen) first.GiveEverything();
            }
            ArrivesOnce(folder.Path);
        }
    }

    // The spinner holds the player only until the store answers anything, were it another purchase.
    [Fact]
    public void AnAnswerThatComesWhenItsSceneHasGoneOpensNothingAndTheGoodsAreShownAtHome()
    {
        using var game = OfferGame.Start();
        // The panel service of the first scene is kept on purpose: once the scene has changed,
        // asking the game again gives the one that is current by then.
        var (hub, rewards) = (game.Get<IPanelService>(), game.Get<IRewardsService>());
        game.Get<OfferSale>().BuyDirectly(game.Once()[0], EAnalyticsPlacementType.auto_resolve);
        game.Player.PressWhenReady("later");
        game.Get<IGameFlowService>().GoToBattleSceneLoader();
        game.ArriveAt(ScenesNames.BATTLE);
        game.World.Run(8);
        // The old panel service must be gone by now, and the new scene must not have been given
        // the panel for deferred purchases either.
        Assert.True(hub.HasGone && !game.Get<IPanelService>().IsOpen<IDeferredPurchasePanel>());

        // Rewards shown on behalf of a panel service that has gone, and a reward panel opened on
        // it directly, are each kept as pending: that makes the two counted below.
        rewards.ShowRewards(rewards.GrantRewards([rewards.CreateDiamondsReward(7)], EAnalyticsPlacementType.auto_resolve), asker: hub);
        hub.Open<IRewardPanel>(new UIRewardPanelData(rewards.CreateHeroTokensReward(3).GetPreview()));
        var waiting = game.Get<IPendingRewardsService>();
        Assert.Equal(2, waiting.GetPendingRewards().Count);
        // Two rewards wait already, so a third can only be the paid goods. They have to join the
        // queue while the battle is still on.
        game.RunUntil(() => waiting.GetPendingRewards().Count > 2, withinSeconds: 120);
        game.Get<ILevelBehaviour>().LeaveBattle();
        game.ArriveAt(ScenesNames.MAIN_MENU);
        game.RunUntil(game.Get<IPanelService>().IsOpen<IRewardPanel>);
    }

    [Fact]
    public void AnOfferThatWasPressedWhileAnotherOfTheSameProductIsPaidIsNotKeptForThat()
    {
        using var game = OfferGame.Start();
        // Both are made from the same definition, so they share a product while being two separate
        // offers.
        var (paid, pressed) = (game.AddDaily("offer-hero-5"), game.AddDaily("offer-hero-5"));
        game.Buy(paid, "later");

        Assert.Equal(EPurchaseResult.PurchaseAlreadyInProgress, game.Buy(pressed).Result);
        // Progress belongs to the offer that started the purchase, not to the product, or the
        // second offer would look as if it were being paid for too.
        Assert.Equal((true, false), (paid.IsPurchaseInProgress(), pressed.IsPurchaseInProgress()));
    }

    static void ArrivesOnce(string folder)
    {
        // The first start has to deliver the purchase once; the second, from the same save, has to
        // find nothing left to deliver.
        foreach (var due in (int[])[1, 0])
        {
            using var game = new TestGame(dataFolder: folder);
            ((SteppedTimeProvider)game.Get<TimeProvider>()).Skip(TimeSpan.FromDays(20));
            // Only the saves are loaded at this point. The handler is attached before the rest of
            // the loading, so a purchase that completes during it is still counted.
            var (pending, paid) = (game.SavesLoaded().Get<IPendingRewardsService>(), 0);
            // A success counts only if a pending reward exists when the event is raised, so a
            // payment that is reported before its goods are there leaves the count at 0.
            game.Get<IIAPService>().OnPurchaseCompleted += result =>
                paid += result.HasSucceeded && pending.GetPendingRewards() is [_, ..] ? 1 : 0;
            game.Loaded().World.Run(3);

            Assert.Equal(due, paid);
            game.ThrowOnErrors();
        }
    }

    /// <summary>
    /// Goes a day forward, past the midnight at which a daily offer ends, and returns the object
    /// the caller still holds although the service no longer lists it.
    /// </summary>
    static ILimitedTimeOfferServiceItem Ended(ILimitedTimeOfferServiceItem offer, TestGame game)
    {
        game.Skip(24);
        Assert.DoesNotContain(offer, game.Daily());
        return offer;
    }

    static IOfferServiceItem OfferOf(string family, TestGame game)
    {
        // Both steps run for every family, though only some need them: "forging" reads the
        // recreated offers, and "comfort", the default case, has no offer before the fourth loss
        // in a row.
        game.Get<ILimitedOneTimeOffersService>().RecreateOffers();
        game.Lose(4);
        return family switch
        {
            "once" => game.Once()[0],
            "daily" => game.AddDaily("offer-rare-set"),
            "yesterday's, from a popup that is still open" => Ended(game.AddDaily("offer-rare-set"), game),
            "forging" => game.Get<ILimitedOneTimeOffersService>().GetOffers()[0],
            "lessons" => game.Get<IHeroUpgradeOffersService>().GenerateOffer(game.Hero().GetDefinitionId(), 1, 500, 0)!,
            "the raid hero's cards" => RaidHeroCards(game),
            "arrival" => game.Get<IHeroUpgradeOffersService>().GenerateHeroUnlockOffer("Eiva")!,
            _ => game.Get<IFomoOffersService>().GetFomoOffer()!,
        };
    }

    static IPonctualOfferServiceItem RaidHeroCards(TestGame game)
    {
        var hero = game.Hero().GetDefinitionId();
        // The stub answers one call with the hero's id and any other with the state, so a further
        // member of another type would need an answer of its own here.
        var data = Answering.As<IGuildBossRaidData>((call, _) => call == "get_BoostedHeroID" ? hero : EGuildBossRaidState.OnGoing);
        var raid = Answering.As<IGuildBossRaidService>((_, _) => data);
        var repository = new PonctualOffersRepository(InMemoryDataHandler.Create(), new());
        var config = game.Get<DefinitionLibrary>().Get<PonctualOffersConfig>();
        var service = game.Get<IInstantiator>().Create<PonctualOffersService>(repository, config, raid);
        // The order counts: the service is initialized first, then the repository is told that it
        // found no save, and only then is the offer asked for.
        service.Initialize();
        repository.OnDataNotFoundWhenLoading();
        return service.GetCardsOfferWithHero(hero)!;
    }
}
