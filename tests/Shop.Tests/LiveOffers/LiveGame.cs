using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Core.SplashScreen;
using Brimvale.Engine.Injection;
using Zarnok.Live;

namespace Brimvale.Shop.Tests;

/// <summary>The whole game for a player who is far enough for every live offer.</summary>
static class LiveGame
{
    /// <param name="document">In place of the game's own offers.</param>
    public static TestGame Start(string? document = null, string? folder = null, int chaptersWon = 6, Action<Container>? bind = null)
    {
        var game = new TestGame(dataFolder: folder, bind: services =>
        {
            bind?.Invoke(services);
            if (document != null) services.Resolve<KestrovaSettings>().OffersConfig.CacheOffersData(document);
        });

        // The start may wait for a server, on the wall clock; errors in the log are for each test to judge.
        Await(game, () => game.Scene == ScenesNames.BOOTSTRAP);
        var (chapters, levels) = (game.Get<IMainChapterService>(), game.Get<IPlayerLevelService>());
        game.Get<IDataHandler>().WhenAllDataLoaded(() =>
        {
            chapters.SetTopCompletedChapter(chaptersWon);
            chapters.SetTopCompletedWave(1);
            levels.SetPlayerLevel(20);
        });
        var splash = game.Get<SplashScreenDisplay>();
        Await(game, () => !splash.IsShown);
        return game;
    }

    static void Await(TestGame game, Func<bool> condition)
    {
        try
        {
            game.World.RunUntil(game.World.Scheduler.Until(condition));
        }
        catch (TimeoutException)
        {
            game.ThrowOnErrors();
            throw;
        }
    }

    public static IKestrovaOffersService Offers(this TestGame game) => game.Get<IKestrovaOffersService>();

    public static IKestrovaEndlessOfferServiceItem Endless(this TestGame game, string name) =>
        game.Offers().GetKestrovaEndlessOffers().Single(offer => offer.GetAnalyticsOfferName() == name);

    public static string[] Names(this IEnumerable<IOfferServiceItem> offers) => [.. offers.Select(offer => offer.GetAnalyticsOfferName())];

    /// <summary>Through the store's sheet, if the offer opens one.</summary>
    public static RewardPurchaseResult Buy(this TestGame game, IOfferServiceItem offer, string button = "pay")
    {
        RewardPurchaseResult? result = null;
        game.World.Run(0.2f);
        offer.TryPurchase(outcome => result = outcome, new("", EAnalyticsPlacementType.auto_resolve, 0, 0, "", null, null, null));
        if (result is null) game.Player.PressWhenReady(button);
        game.World.RunUntil(() => result != null);
        game.World.Run(1);
        return result!;
    }

    /// <summary>The clocks begin on Monday, 2 March 2026, at noon.</summary>
    public static void Skip(this TestGame game, double hours)
    {
        ((SteppedTimeProvider)game.Get<TimeProvider>()).Skip(TimeSpan.FromHours(hours));
        game.World.Run(1.1f);
    }
}
