/*
 * Checks the two offers that the game itself makes each day: which types appear, when they end,
 * and what replaces them after a purchase, a restart, a clock change or a new level. Most tests
 * start through OfferGame, read the list with Daily and move time with Skip or MoveClock. Others
 * cover live offers that share those places, heroes already owned, and the merge of two devices'
 * saved lists, which works on plain data without a game.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Features.LimitedTimeOffers;

namespace Brimvale.Shop.Tests;

public sealed class DailyOfferTests
{
    [Fact]
    public void EachDayHasTwoOffersOfItsWeekdayThatEndAtMidnight()
    {
        using var game = OfferGame.Start();
        var time = game.Get<IDateTimeService>();
        HashSet<EOfferType> seen = [];
        // The skip is part of the loop's step, so 28 passes cover every weekday four times, each
        // at the same hour.
        for (var day = 0; day < 28; day++, game.Skip(24))
        {
            var offers = game.Daily();
            var types = offers.ConvertAll(offer => offer.GetOfferInfo().GetOfferType());
            Assert.Equal(2, types.Distinct().Count());
            Assert.All(offers, offer =>
            {
                Assert.Equal(time.Today.AddDays(1), offer.GetExpirationDateTime());
                Assert.Contains(time.ServerNow.DayOfWeek, ((LimitedTimeOfferConfig)offer.GetOfferConfig()).GetLaunchDays());
            });
            Assert.InRange(types.Count(type => $"{type}".EndsWith("GearSet")), 0, 1);
            // A day has at most one hero offer, except Monday, which may have two.
            Assert.InRange(types.Count(type => $"{type}".Contains("HeroUnlock")), 0, time.Now.DayOfWeek == DayOfWeek.Monday ? 2 : 1);
            seen.UnionWith(types);
        }

        // Level 21 is one short of the best hero, and the player wears nothing epic.
        Assert.DoesNotContain(EOfferType.RandomDefinedHeroUnlockLevel11, seen);
        Assert.DoesNotContain(EOfferType.LegendaryGearSet, seen);
        // Guards against a draw that keeps to a few types; on failure the message lists those
        // seen.
        Assert.True(seen.Count >= 9, string.Join(' ', seen));
        game.ThrowOnErrors();
    }

    [Fact]
    public void ABoughtOfferIsNotReplacedByARestartOrAClockSetBackButByANewLevel()
    {
        using var folder = new TemporaryFolder();
        string[] left;
        using (var first = OfferGame.Start(folder.Path))
        {
            Assert.Equal(EPurchaseResult.Failure, first.Buy(first.Daily()[0], "cancel").Result);
            Assert.True(first.Buy(first.Daily()[0]).HasSucceeded);
            // The cancelled attempt used nothing up, so after the real purchase one of the two
            // offers is left.
            Assert.Single(left = first.Daily().Names());
        }

        using var game = new TestGame(seed: 7, folder.Path).Loaded();
        Assert.Equal(left, game.Daily().Where(offer => offer is LimitedTimeOfferServiceItem).Names());
        // Going back a day and forward again must create nothing: the lifetime count stays at the
        // 2 of the first day.
        game.MoveClock(-1);
        game.MoveClock(1);
        Assert.Equal(2, game.Get<ILimitedTimeOffersService>().GetLifetimeOffersCreatedCount());

        // After two days a new pair is there. One is bought, and the new level fills the list up
        // to two again.
        game.Skip(48);
        game.Buy(game.Daily()[0]);
        game.Get<IPlayerLevelService>().SetPlayerLevel(21);
        Assert.Equal(2, game.Daily().Count);
        game.ThrowOnErrors();
    }

    /// <summary>
    /// The purchase starts at noon and the store's sheet stays open past midnight, when the same
    /// offer is added anew. The payment must still reach the first buyer's callback, and it uses up
    /// the new offer too.
    /// </summary>
    [Fact]
    public void AnOfferThatIsBackTheNextDayStillAnswersYesterdaysBuyer()
    {
        using var game = OfferGame.Start();
        RewardPurchaseResult? result = null;
        game.AddDaily("offer-rare-set").TryPurchase(
            outcome => result = outcome, new("", EAnalyticsPlacementType.auto_resolve, 0, 0, "", null, null, null));
        game.Skip(12);
        var back = game.AddDaily("offer-rare-set");

        game.Player.PressWhenReady("pay");
        game.World.Run(1);

        Assert.NotEmpty(result!.Rewards);
        Assert.DoesNotContain(back, game.Daily());
        game.ThrowOnErrors();
    }

    [Fact]
    public void LiveOffersFollowTheOwnAndTakeTheirPlaces()
    {
        using var game = LiveGame.Start("""
            { "items": [{ "id": "diamonds", "name": "Diamond" }], "campaigns": [{ "id": "core", "name": "Core", "offerIds": ["fair"] }],
              "offers": [{ "id": "fair", "name": "fair", "type": "1PO", "campaign": "Core", "triggers": ["Shop"],
                "price": { "type": "IAP", "productId": "brimvale.live_market_day" }, "tags": ["OfferType:Diamonds5K"],
                "reward": { "items": [{ "itemId": "diamonds", "quantity": 5 }] },
                "offerConditions": { "startDate": "2026-03-01T00:00:00Z", "endDate": "2026-03-09T00:00:00Z" } }] }
            """, chaptersWon: 12);

        // The list has two places: the game's own offer comes first and the live one takes the
        // second.
        Assert.True(game.Daily() is [LimitedTimeOfferServiceItem, not LimitedTimeOfferServiceItem], string.Join(' ', game.Daily().Names()));
    }

    [Fact]
    public void APlayerWhoHasEveryHeroIsOfferedNone()
    {
        using var game = OfferGame.Start();
        var heroes = game.Get<IHeroesService>();
        var offer = game.AddDaily("offer-hero-5");
        var hero = ((ISpecificHeroRewardInfo)offer.GetOfferInfo().GetRewards()[0].GetPreview()).GetHeroId();
        // The hero is drawn by the game, so the expected id is built from the reward's preview.
        Assert.Equal($"Limited_Time_Offer_hero_5_{hero}_4.99", offer.GetPendingPurchaseId());
        Assert.True(game.Get<ILimitedTimeOffersService>().TryGetHeroUnlockLimitedOffer(hero, out _));

        foreach (var locked in heroes.GetHeroServiceItems().Where(item => !item.IsUnlocked())) heroes.UnlockHero(locked.GetDefinitionId());
        // The offer goes as soon as its hero is unlocked, without waiting for the next day.
        Assert.DoesNotContain(offer, game.Daily());
        game.Skip(24 * 7);

        Assert.NotEmpty(game.Daily());
        Assert.DoesNotContain(game.Daily(), other => $"{other.GetOfferInfo().GetOfferType()}".Contains("HeroUnlock"));
    }

    /// <summary>
    /// Follows one list through three merges; a later day replaces the list, except for offers
    /// whose purchase is still in progress.
    /// </summary>
    [Fact]
    public void AMergeTakesTheLaterDayAndKeepsWhatTheStoreStillOwes()
    {
        var monday = new DateTime(2026, 3, 2);
        var ours = Day(monday, "plain", "owed");
        ours.Offers[1].IsPurchaseInProgress = true;

        ours.MergeWith(Day(monday, "same day"));
        ours.MergeWith(Day(monday.AddDays(1), "later"));
        // The merge from the same day changes nothing. The later day drops the plain offer, keeps
        // the owed one in front and adds its own.
        Assert.Equal(["owed", "later"], ours.Offers.Select(offer => offer.AnalyticsOfferName));

        // The other device has taken over our list, and sends it back the day after.
        var theirs = Day(monday, "owed");
        (theirs.LastOfferCreationDate, theirs.Offers[0].IsPurchaseInProgress) = (monday.AddDays(2), true);
        ours.MergeWith(theirs);
        // The incoming list already holds the owed offer, so it isn't added a second time, and the
        // offer named later goes because nothing is owed on it.
        Assert.Equal("owed", Assert.Single(ours.Offers).AnalyticsOfferName);

        static LimitedTimeOffersData Day(DateTime date, params string[] names) => new()
        {
            LastOfferCreationDate = date,
            Offers = [.. names.Select(name => new LimitedTimeOfferInfo(EOfferType.MixedOffer, [], date.AddDays(1), 1, name))],
        };
    }
}
