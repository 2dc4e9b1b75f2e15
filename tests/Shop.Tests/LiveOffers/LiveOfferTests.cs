/*
 * Runs the whole game with live offers, either those it ships or a few written here, and checks
 * which are shown, what a purchase grants, and how limits, clocks, restarts and merges change
 * that. Offer writes one offer as loose JSON, and Document wraps such offers with an item list and
 * two campaigns for LiveGame.Start to load. Tests mostly buy through the store's sheet with Buy
 * and move time with Skip, which starts from a Monday noon. Grants are read as differences in
 * diamonds or as joker counts, so a balance must be read before the purchase.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Common.Jokers;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.KestrovaOffers;
using Zarnok.Live;
using Zarnok.Live.Offers;
using Zarnok.Live.Sample;

namespace Brimvale.Shop.Tests;

public sealed class LiveOfferTests
{
    /// <summary>
    /// Offer inserts this text unchanged, which lets the theory on broken offers find it and swap
    /// it for Tokens.
    /// </summary>
    const string Store = "price:{type:'IAP',productId:'brimvale.live_market_day'}";
    const string Tokens = "price:{type:'VIRTUAL_CURRENCY',currencyType:'GuildToken',amount:600}";
    /// <summary>
    /// The clocks start in March 2026, well inside these dates, so they don't end an offer in tests
    /// that move days or weeks.
    /// </summary>
    const string Always = "offerConditions:{startDate:'2026-01-01',endDate:'2099-01-01'}";

    [Fact]
    public void EveryShippedOfferCanBeSoldAndHasItsTextsAndLooks()
    {
        using var game = LiveGame.Start();
        var (client, texts) = (game.Get<Kestrova>().FeatureClient, game.Get<ILocalizationService>());
        Assert.Empty(client.GetInvalidFeatures());
        // The number is fixed, so a change to how many shipped offers are active here must change
        // it too.
        Assert.Equal(9, client.GetActiveFeatures().Count);

        foreach (var offer in client.GetActiveFeatures().Cast<Offer>())
        {
            var config = game.Get<KestrovaFactory>().CreateKestrovaOfferConfig(offer)!;
            StringWithTranslation[] words = [config.GetOfferName(), config.GetOfferDescription()];
            // A translation equal to its key is taken as a missing text.
            Assert.All(words, text => Assert.NotEqual(text.Key, texts.GetTranslation(text)));
            Assert.NotEqual("", ((OfferColorSchemeConfig)config.GetOfferColorScheme()).Id);
            // Comparing two truths checks both ways: guild offers must have no value definition,
            // and all others must have one.
            Assert.Equal(offer.campaign == "Guilds", config.GetOfferValueDefinition().Id == "");
        }
        game.ThrowOnErrors();
    }

    /// <summary>
    /// At 4 and 5 chapters the offer is not valid, nothing is bought and the count stays 0. At 28
    /// one purchase gives 46, and at 29 it gives three times that, 138.
    /// </summary>
    [Theory]
    [InlineData(4, 0)]
    [InlineData(5, 0)]
    [InlineData(28, 46)]
    [InlineData(29, 3 * 46)]
    public void JokersAreOfferedOnceTheyAreOfUseAndMultipliedLater(int chaptersWon, int jokers)
    {
        using var game = LiveGame.Start(chaptersWon: chaptersWon);
        var offer = game.Endless("fools-hero");

        Assert.Equal(jokers > 0, offer.IsValid());
        if (offer.IsValid()) game.Buy(offer);
        Assert.Equal(jokers, game.Get<IJokersService>().GetAmount(JokerType.Hero));
    }

    [Fact]
    public void ACancelledPurchaseGrantsNothingAndLeavesTheOfferFree()
    {
        using var game = LiveGame.Start();
        var (offer, before) = (game.Endless("standing-order"), Diamonds(game));

        Assert.Equal(EPurchaseResult.Failure, game.Buy(offer, "cancel").Result);
        // The offer must not stay marked as in progress, and the diamonds must be as they were
        // before the attempt.
        Assert.Equal((false, before), (offer.IsPurchaseInProgress(), Diamonds(game)));
    }

    [Fact]
    public void WhenAPublishersPopupGoesWithItsSceneTheNextInTheQueueOpensInTheNewOne()
    {
        using var game = LiveGame.Start();
        var client = game.Get<Kestrova>().FeatureClient;
        client.Trigger("Shop");
        // The scene is replaced right after the trigger, so the first popup goes with it without
        // having been answered.
        game.Get<IGameFlowService>().ReloadMainMenu();
        game.World.Run(5);

        // The first offer counts as closed, the second has taken its turn in the new scene, and
        // the third still waits.
        Assert.Equal(["Closed", "Shown", "InQueue"], client.GetActiveFeatures().Take(3).Select(offer => offer.Status));
        Assert.NotNull(game.World.Find<FeaturePopup>());
        game.ThrowOnErrors();
    }

    [Fact]
    public void AnOrderThatATesterLeftInThePublishersPopupDoesNotSwallowTheGamesOwnPurchase()
    {
        using var game = LiveGame.Start();
        // This starts an order through the publisher's client and leaves it unpaid; the game then
        // buys the same offer by its own way.
        game.Get<Kestrova>().FeatureClient.GetFeatureById("fools-rare")!.Purchase();

        Assert.True(game.Buy(game.Endless("fools-rare")).HasSucceeded);

        // One delivery is 65 jokers; if both orders were delivered there would be 130.
        Assert.Equal(65, game.Get<IJokersService>().GetAmount(JokerType.Rare));
        game.ThrowOnErrors();
    }

    [Fact]
    public void APurchasePaidAfterTheWindowClosedIsDeliveredAtTheNextStart()
    {
        using var folder = new TemporaryFolder();
        long before;
        // The block ends the first game before the second opens the same folder, which carries the
        // unfinished purchase over.
        using (var game = LiveGame.Start(Document(Offer("fair", "Core", more: Always)), folder.Path))
        {
            before = Diamonds(game);
            Assert.Equal(EPurchaseResult.Deferred, game.Buy(game.Offers().GetLimitedTimeOffers().Single(), "later").Result);
        }

        // The offer keeps its id but has lost its dates. Nothing is bought in this run, so the ten
        // diamonds can come only from the deferred payment.
        using var next = LiveGame.Start(Document(Offer("fair", "Core")), folder.Path);
        next.World.Run(2);
        Assert.Equal(before + 10, Diamonds(next));
    }

    [Fact]
    public void ALimitedOfferPaysEachTimeUpToItsDailyLimitAndComesBackTheNextDay()
    {
        using var game = LiveGame.Start(Document(Offer("fair", "Core", "'DailyPurchaseLimit:2'", more: Always)));
        var (before, changes) = (Diamonds(game), 0);
        var offer = game.Offers().GetLimitedTimeOffers().Single();
        game.Offers().OnOffersChanged += () => changes++;

        game.Buy(offer);
        // The offer is fetched anew for the second purchase, which shows that it is still listed
        // after the first.
        game.Buy(game.Offers().GetLimitedTimeOffers().Single());
        Assert.Empty(game.Offers().GetLimitedTimeOffers());
        // Two purchases of ten diamonds give 20, yet the list is reported as changed only once
        // over both.
        Assert.Equal((before + 20, 1), (Diamonds(game), changes));

        // Twelve hours from noon reach midnight, when the daily count starts afresh and the offer
        // returns with an end one day later.
        game.Skip(hours: 12);
        Assert.Equal(offer.GetExpirationDateTime().AddDays(1), game.Offers().GetLimitedTimeOffers().Single().GetExpirationDateTime());
        game.ThrowOnErrors();
    }

    /// <summary>
    /// The purchase is made with the clock 40 days ahead. Once the clock is back, a single day must
    /// be enough to bring the offer round again, rather than a wait until the date of that purchase
    /// has passed.
    /// </summary>
    [Fact]
    public void AClockThatRanAheadAndIsSetRightHoldsNoOfferBack()
    {
        using var game = LiveGame.Start(Document(Offer("fair", "Core", more: Always)));
        var end = game.Offers().GetLimitedTimeOffers().Single().GetExpirationDateTime();

        MoveClock(days: 40);
        Assert.True(game.Buy(game.Offers().GetLimitedTimeOffers().Single()).HasSucceeded);
        Assert.Empty(game.Offers().GetLimitedTimeOffers());
        MoveClock(days: -40);
        MoveClock(days: 1);

        Assert.Equal(end.AddDays(1), game.Offers().GetLimitedTimeOffers().Single().GetExpirationDateTime());

        // Takes negative days too. The 1.1 seconds of play afterwards let the game notice the new
        // time.
        void MoveClock(int days)
        {
            ((SteppedTimeProvider)game.Get<TimeProvider>()).Sleep(TimeSpan.FromDays(days));
            game.World.Run(1.1f);
        }
    }

    /// <summary>
    /// The hour runs from the shown callback: 0.9 hours later, at 54 minutes, the offer is still
    /// there, and 0.2 hours more make 66 minutes and end it. Noon on the server is 02:00 or 21:00
    /// for the player, so neither case comes near the 23:59 limit.
    /// </summary>
    [Theory]
    [InlineData(-10)]
    [InlineData(9)]
    public void AnHourFromTheFirstShowingIsAnHourInEveryTimeZone(int hoursFromServer)
    {
        const string hour = "offerConditions:{startDate:'2026-01-01',endDate:'2099-01-01',activeTime:{type:1,duration:60,to:'23:59'}}";
        var zone = TimeZoneInfo.CreateCustomTimeZone("away", TimeSpan.FromHours(hoursFromServer), null, null);
        // Only the player's zone differs between the cases; the moment itself stays noon in UTC.
        using var game = LiveGame.Start(Document(Offer("flash", "Core", more: hour)), bind: services => services.Rebind<TimeProvider>()
            .FromInstance(new SteppedTimeProvider(services.Resolve<GameClock>(), new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero), zone)));

        game.Offers().GetLimitedTimeOffers().Single().OfferShownCallback();

        game.Skip(hours: 0.9);
        Assert.Single(game.Offers().GetLimitedTimeOffers());
        game.Skip(hours: 0.2);
        Assert.Empty(game.Offers().GetLimitedTimeOffers());
    }

    /// <summary>
    /// From noon, twelve hours reach midnight, either before the click or while the store's sheet
    /// is open. In both cases the offer object taken the day before must still pay out, and the
    /// purchase must use up the new day's offer as well.
    /// </summary>
    [Theory]
    [InlineData(12, 0)]
    [InlineData(0, 12)]
    public void AnOfferOnTheScreenAtMidnightIsBoughtAsAnyOther(double hoursBeforeTheClick, double hoursInTheStore)
    {
        using var game = LiveGame.Start(Document(Offer("fair", "Core", more: Always)));
        var (before, offer) = (Diamonds(game), game.Offers().GetLimitedTimeOffers().Single());
        RewardPurchaseResult? result = null;
        game.World.Run(0.2f);

        Wait(hoursBeforeTheClick);
        offer.TryPurchase(outcome => result = outcome, new("", EAnalyticsPlacementType.auto_resolve, 0, 0, "", null, null, null));
        Wait(hoursInTheStore);
        game.Player.PressWhenReady("pay");
        game.World.Run(1);

        Assert.Single(result!.Rewards);
        Assert.Equal(before + 10, Diamonds(game));
        Assert.Empty(game.Offers().GetLimitedTimeOffers());

        // Even zero hours run the game for a moment, and the offer must still be listed after each
        // wait.
        void Wait(double hours)
        {
            game.Skip(hours);
            Assert.Single(game.Offers().GetLimitedTimeOffers());
        }
    }

    /// <summary>
    /// The daily limit of 9 is out of reach, so only the shared limit of 2 can remove the offers.
    /// One purchase of each fills it, and 48 hours later it must still hold, unlike a daily count.
    /// </summary>
    [Fact]
    public void AGroupsLimitHoldsForAllItsOffersAndForGood()
    {
        const string tags = "'PurchaseGroupId:pair','PurchaseGroupLimit:2','DailyPurchaseLimit:9'";
        using var game = LiveGame.Start(Document(Offer("left", "", tags), Offer("right", "", tags)));

        // The list is copied first because purchases change what the service offers.
        foreach (var offer in game.Offers().GetOneTimeOffers().ToList()) Assert.True(game.Buy(offer).HasSucceeded);
        game.Skip(hours: 48);

        Assert.Empty(game.Offers().GetOneTimeOffers());
    }

    [Fact]
    public void ARandomGroupShowsOneOfferAndKeepsToItUntilItsWindowEnds()
    {
        using var folder = new TemporaryFolder();
        var members = Enumerable.Range(0, 9).Select(n => Offer($"stall-{n}", "Guilds", "'RandomGroupId:counter'", Tokens, Always));
        string chosen;
        using (var game = LiveGame.Start(Document([.. members]), folder.Path))
            chosen = game.Offers().GetKestrovaGuildOffers().Names().Single();

        // The members come in reverse order, so the choice is kept only if it was saved by the
        // offer's id and not by its position.
        using var next = LiveGame.Start(Document([.. members.Reverse()]), folder.Path);
        Assert.Equal([chosen], next.Offers().GetKestrovaGuildOffers().Names());
        // The query is lazy: each element it yields moves the clock on by a day. It must be
        // enumerated once only, as Distinct does below, or another week would pass.
        var week = Enumerable.Range(0, 7).Select(_ =>
        {
            next.Skip(hours: 24);
            return next.Offers().GetKestrovaGuildOffers().Names().Single();
        });
        Assert.True(week.Distinct().Count() > 1);
    }

    [Fact]
    public void AGuildOfferIsPaidInTokensOrNotAtAll()
    {
        using var game = LiveGame.Start(Document(Offer("keys", "Guilds", price: Tokens, more: Always)));
        var (offer, before) = (game.Offers().GetKestrovaGuildOffers().Single(), Diamonds(game));
        // An offer paid in tokens gives the currency in place of a store product and has no
        // pending purchase to resume.
        Assert.Equal((600, "GuildToken", null), (offer.GetFallbackPrice(), offer.GetProductIdBody(), offer.GetPendingPurchaseId()));
        Assert.Equal(("Not enough guildTokens!", before), (game.Buy(offer).Message, Diamonds(game)));

        // The same item over a purse that can pay.
        var coins = game.Get<ICoinsService>();
        coins.SetAmount(700);
        // Answers any call with a cost in coins for the first argument, so the 700 coins stand for
        // tokens and 100 remain after the price of 600.
        var purse = Answering.As<IGuildTokensService>((_, arguments) => coins.CreateCost((long)arguments![0]!));
        var feature = (Offer)game.Get<Kestrova>().FeatureClient.GetFeatureById("keys")!;
        var payable = game.Get<IInstantiator>().Create<KestrovaGuildOfferServiceItem>(
            new LiveOffer(feature, (KestrovaOfferConfig)offer.GetOfferConfig()), feature.price, DateTime.MaxValue, () => { }, purse);

        Assert.Single(game.Buy(payable).Rewards);
        Assert.Equal((100, before + 10), ((int)coins.GetAmount(), Diamonds(game)));
    }

    /// <summary>
    /// Each row breaks one part of the second offer and gives a piece of the message expected in
    /// the log. The moon is listed in Document's items but unknown to the game, while the sun is
    /// missing from the document itself, so the two fail with different messages. If a replaced
    /// text were no longer found, the offer would stay sound and the test would fail.
    /// </summary>
    [Theory]
    [InlineData("'itemId':'gems'", "'itemId':'moon'", "the game has no item 'Moon'")]
    [InlineData("'itemId':'gems'", "'itemId':'sun'", "Item sun not found")]
    [InlineData("[{'itemId':'gems',quantity:10}]", "''", "lacks a trigger, a valid price or a reward")]
    [InlineData("quantity:10", "quantity:-10", "it has -10 of 'gems'")]
    [InlineData("Diamonds5K", "999", "no known offer type")]
    [InlineData("Diamonds5K", "RareGearSet,EpicGearSet", "no known offer type")]
    [InlineData("live_market_day", "crown_0.01", "'crown_0.01' was not found in IAPConfig")]
    [InlineData("id:'bad'", "id:'good'", "Duplicate feature id 'good'")]
    [InlineData("id:'bad'", "id:''", "null/empty id")]
    [InlineData(Store, Tokens, "'bad' is left out: the campaign '' is not paid with VirtualCurrencyPrice")]
    public void AnOfferThatCannotBeSoldAsWrittenIsLoggedOnceAndLeftOut(string right, string wrong, string complaint)
    {
        using var game = LiveGame.Start(Document(Offer("good", ""), Offer("bad", "").Replace(right, wrong)));
        // Reading the list again on each change gives a repeated complaint the chance to show up;
        // the check below allows one.
        game.Offers().OnOffersChanged += () => game.Offers().GetOneTimeOffers();

        Assert.Equal(["good"], game.Offers().GetOneTimeOffers().Names());
        Assert.Single(game.Log.Messages, message => message.Contains(complaint));
    }

    /// <summary>
    /// Each tag is malformed in its own way, and the offer must still be listed.
    /// </summary>
    [Fact]
    public void TagsFallBackToTheirDefaultsAndTitlesCarryNoMarkup()
    {
        const string tags = "'DailyPurchaseLimit: 3 ','DailyPurchaseLimit:5','OfferFullPrice:1,000','ShopPriority:1:2','OfferValue:none'";
        using var game = LiveGame.Start(Document(Offer("odd", "", tags, more: "title:'<size=900>Big'")));
        var config = (IKestrovaOfferConfig)game.Offers().GetOneTimeOffers().Single().GetOfferConfig();

        // The first limit wins, with its spaces ignored. The full price with a comma falls back to
        // 0, and the priority with a second colon to 100.
        Assert.Equal((3, 0, 100), (config.GetDailyPurchaseLimit(), config.GetNoDiscountPrice(), config.GetShopPopupPriority()));
        Assert.Equal(Text.Escape("<size=900>Big"), game.Get<ILocalizationService>().GetTranslation(config.GetOfferName()));
        // Of these tags only the repeated limit is logged as an error.
        Assert.Contains("Failed to process tag: DailyPurchaseLimit:5", Assert.Single(game.Log.Errors));
    }

    [Fact]
    public void AfterARebootTheOffersStillSellOnce()
    {
        using var game = LiveGame.Start();
        var before = game.Endless("fools-rare");
        game.Get<IGameFlowService>().RebootGame();
        // The old menu must be seen to go first, or the next wait would be met at once by the
        // scene from before the reboot.
        game.RunUntil(() => game.Scene != ScenesNames.MAIN_MENU);
        game.World.RunUntil(game.World.Scheduler.Until(() => game.Scene == ScenesNames.MAIN_MENU));
        game.World.Run(2);

        // The reboot builds new offer objects, so the one fetched before it must not be used for
        // the purchase.
        Assert.NotSame(before, game.Endless("fools-rare"));
        game.Buy(game.Endless("fools-rare"));
        Assert.Equal(65, game.Get<IJokersService>().GetAmount(JokerType.Rare));
        game.ThrowOnErrors();
    }

    /// <summary>
    /// The other data is from the day before, so its 5 daily purchases are ignored and the 1 stays.
    /// Counts per group take the larger, 3 over 2, and the random choice that runs until Tuesday
    /// replaces the one that ends on Monday.
    /// </summary>
    [Fact]
    public void AMergeKeepsTheNewerDayTheLargerCountsAndTheLongerChoice()
    {
        var (monday, tuesday) = (new DateTime(2026, 3, 2), new DateTime(2026, 3, 3));
        var own = Data(tuesday, daily: 1, group: 2, "short", monday);

        own.MergeWith(Data(monday, daily: 5, group: 3, "long", tuesday));

        Assert.Equal((1, 3), (own.DailyPurchaseCountByOfferId["offer"], own.GlobalPurchaseCountByPurchaseGroup["group"]));
        Assert.Equal("long", own.SelectedOfferByRandomGroupId["group"].SelectedOfferId);

        // A device that began the day later hasn't heard of that purchase.
        own.MergeWith(Data(tuesday.AddHours(9), daily: 0, group: 0, "", monday));
        // Nine hours later is still the same date, so the merge doesn't take it for a newer day
        // and reset the count to 0.
        Assert.Equal(1, own.DailyPurchaseCountByOfferId["offer"]);

        static KestrovaOffersData Data(DateTime day, int daily, int group, string choice, DateTime until) => new()
        {
            LastDailyResetDateTime = day,
            DailyPurchaseCountByOfferId = { ["offer"] = daily },
            GlobalPurchaseCountByPurchaseGroup = { ["group"] = group },
            SelectedOfferByRandomGroupId = { ["group"] = RandomGroupSelection.Of(choice, until) },
        };
    }

    static long Diamonds(TestGame game) => game.Get<IDiamondsService>().GetAmount();

    // Ten diamonds.
    static string Offer(string id, string campaign, string tags = "''", string price = Store, string more = "") =>
        $"{{id:'{id}',name:'{id}',type:'1PO',campaign:'{campaign}',triggers:['Shop'],{price},tags:['OfferType:Diamonds5K',{tags}]," +
        $"reward:{{items:[{{'itemId':'gems',quantity:10}}]}},{more}}}";

    /// <summary>
    /// Lists every offer under both campaigns, whichever one the offer names itself.
    /// </summary>
    static string Document(params string[] offers)
    {
        // The id is the text between the first two single quotes, so Offer must go on writing the
        // id first.
        var ids = string.Join(',', offers.Select(offer => $"'{offer.Split('\'')[1]}'"));
        return $"{{items:[{{id:'gems',name:'Diamond'}},{{id:'moon',name:'Moon'}}],offers:[{string.Join(',', offers)}]," +
            $"campaigns:[{{name:'Core',offerIds:[{ids}]}},{{name:'Guilds',offerIds:[{ids}]}}]}}";
    }
}
