/*
 * Follows offers that can be had once: those of the one-time service, and the limited ones such as
 * the first forging and the guest heroes. Several tests start a game more than once from the
 * shared folder, closing each before the next, to show that purchases and end dates outlive a
 * restart. The others work in a single game, with a repository, a clock or hero definitions
 * prepared for the case.
 */
using System.Reflection;
using Brimvale.Common.Ads;
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Utilities;
using Brimvale.Engine;
using Brimvale.Features.OneTimeOffers;

namespace Brimvale.Shop.Tests;

public sealed class OneTimeOfferTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void ABoughtOfferNeverReturnsAndACancelledOneGivesNothing()
    {
        using (var game = OfferGame.Start(_folder.Path))
        {
            var (starter, before) = (game.Once()[0], game.Diamonds());
            Assert.Equal(["starter", "settling_in", "fools_luggage"], game.Once().Names());
            // A cancelled purchase must also leave the offer usable, as the next one of the same
            // offer has to succeed.
            game.Buy(starter, "cancel");
            Assert.Equal(before, game.Diamonds());

            Assert.True(game.Buy(starter).HasSucceeded);
            // The object is still in hand after the purchase, so a second press is possible. It
            // must fail, and the 400 diamonds below must have come only once.
            Assert.Equal(EPurchaseResult.Failure, game.Buy(starter).Result);
            Assert.Equal(before + 400, game.Diamonds());
        }

        using (var game = OfferGame.Start(_folder.Path))
        {
            Assert.Equal(["fools_luggage", "settling_in"], game.Once().Names());
            foreach (var offer in game.Once()) Assert.True(game.Buy(offer).HasSucceeded);
            game.ThrowOnErrors();
        }

        using var last = OfferGame.Start(_folder.Path);
        Assert.Empty(last.Once());
        // The offers must stay away after a refresh too, not only after loading.
        last.Get<IOneTimeOffersService>().RefreshOffers();
        Assert.Empty(last.Once());
    }

    [Fact]
    public void QuietIsSoldOnlyWhileThereAreBreaks()
    {
        using var game = OfferGame.Start();
        // Changing the setting alone isn't relied upon; the refresh lets the service look at it
        // again. Further down, buying out the breaks has to remove the offer without one.
        game.Get<GameConfig>().AdsConditionConfig.ShowInterstitials = true;
        game.Get<IOneTimeOffersService>().RefreshOffers();
        Assert.Contains("quiet", game.Once().Names());

        game.Get<IAdsService>().SetPremium(true);
        Assert.DoesNotContain("quiet", game.Once().Names());
    }

    [Fact]
    public void OffersWithRareKeysAreClearedOnlyOnce()
    {
        using var game = new TestGame().SavesLoaded();
        var repository = new OneTimeOffersRepository(InMemoryDataHandler.Create(), new());
        // The numbers are the offers left after each round: the first clearing removes the offer,
        // the second leaves an equal one alone because the repository has already cleared once.
        foreach (var left in (int[])[0, 1])
        {
            repository.CreateOffer(EOfferType.MixedOffer, [game.Get<IRewardsService>().CreateRareChestKeysReward(1)]);
            repository.TryRemoveOldOffersRevamp();
            Assert.Equal(left, repository.GetOffers().Count);
        }
    }

    [Fact]
    public void TheFirstForgingLastsTwoWeeksFromItsFirstDayAndStandsInForTheAnvils()
    {
        DateTime end;
        using (var first = OfferGame.Start(_folder.Path))
        {
            first.Get<ILimitedOneTimeOffersService>().RecreateOffers();
            // The end date is kept from the first game, so that the next one can be shown to
            // continue the same offer instead of starting its time again.
            end = Assert.Single(first.Get<ILimitedOneTimeOffersService>().GetOffers()).GetExpirationDate();
        }

        using var game = OfferGame.Start(_folder.Path);
        var (service, changes) = (game.Get<ILimitedOneTimeOffersService>(), 0);
        service.OnOffersChanged += () => changes++;
        // For 13 days the offer must keep its end date, while no anvil offer appears among the
        // daily ones.
        for (var day = 1; day < 14; day++)
        {
            game.Skip(24);
            Assert.Equal(end, Assert.Single(service.GetOffers()).GetExpirationDate());
            Assert.DoesNotContain(game.Daily().Names(), name => name.StartsWith("anvil"));
        }

        // The 13 days and these 25 hours make 337 hours, one more than two weeks. The single
        // change counted since the restart is the offer's end, and recreating the offers must not
        // bring it back.
        game.Skip(25);
        Assert.Equal(1, changes);
        service.RecreateOffers();
        Assert.Empty(service.GetOffers());
    }

    [Fact]
    public void TheFirstForgingLastsAsLongFarFromTheServersClock()
    {
        // Ten hours behind UTC, the game's noon is 02:00, so an end reckoned from the wrong clock
        // would be hours off.
        var west = TimeZoneInfo.CreateCustomTimeZone("west", TimeSpan.FromHours(-10), null, null);
        using var game = OfferGame.Start(bind: services => services.Rebind<TimeProvider>()
            .FromInstance(new SteppedTimeProvider(services.Resolve<GameClock>(), new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero), west)));
        game.Get<ILimitedOneTimeOffersService>().RecreateOffers();

        var end = Assert.Single(game.Get<ILimitedOneTimeOffersService>().GetOffers()).GetExpirationDate();
        // The tolerance of 0.01 days is about 14 minutes, enough for the time that starting takes
        // but far less than the ten hours between the clocks.
        Assert.Equal(14, (end - game.Get<IDateTimeService>().Now).TotalDays, tolerance: 0.01);
    }

    [Fact]
    public void OfTwoGuestsTheOneWhoWasPaidForComes()
    {
        using var game = OfferGame.Start();
        var service = game.Get<ILimitedOneTimeOffersService>();
        string[] guests = ["Eiva", "Felorc"];
        // The definitions have to be changed before the offers are recreated, since the service
        // picks its guests then.
        foreach (var guest in guests) SellForMoney(game.Hero(guest).GetDefinition());
        service.RecreateOffers();

        Assert.True(game.Buy(service.GetOfferWithHero("Eiva")!).HasSucceeded);

        Assert.Equal([true, false], guests.Select(guest => game.Hero(guest).IsUnlocked()));
        Assert.Equal(8, game.Hero("Eiva").GetLevel());
        Assert.Null(service.GetOfferWithHero("Eiva"));
        // The sale of one guest must not use up the offer of the other, who is still locked.
        Assert.NotNull(service.GetOfferWithHero("Felorc"));
    }

    // No hero of the game is sold so.
    static void SellForMoney(IHeroDefinition hero)
    {
        Set("_hasPurchaseInDollarsExpirationDate", true);
        Set("_purchaseInDollarsExpirationDate", new UDateTime(new DateTime(2026, 4, 1)));

        // Sets private fields by name, so renaming one in HeroDefinition still compiles, but
        // GetField then returns null and the test throws here.
        void Set(string name, object value) =>
            typeof(HeroDefinition).GetField(name, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(hero, value);
    }
}
