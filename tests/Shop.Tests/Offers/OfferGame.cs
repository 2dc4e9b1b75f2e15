/*
 * Starts a game for the offer tests and gives them short ways to read and change its state. Start
 * has to come first, as the other methods work on a running game whose services are loaded. Each
 * helper asks the game for its service on every call, so it gives the state of that moment.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.LimitedTimeOffers;

namespace Brimvale.Shop.Tests;

/// <summary>The whole game without live offers, on Monday, 2 March 2026, at noon.</summary>
static class OfferGame
{
    const string NoLiveOffers = """{ "items": [], "campaigns": [], "offers": [] }""";

    public static TestGame Start(string? folder = null, int chaptersWon = 12, Action<Container>? bind = null)
    {
        var game = LiveGame.Start(NoLiveOffers, folder, chaptersWon, bind);
        // Marks the current player level as seen before the world first runs, so the level that
        // comes with the chapters won isn't new to the player.
        game.Get<IPlayerLevelService>().SetLastLevelSeen(game.Get<IPlayerLevelService>().GetPlayerLevel());
        game.World.Run(1.1f);
        return game;
    }

    public static List<ILimitedTimeOfferServiceItem> Daily(this TestGame game) => [.. game.Get<ILimitedTimeOffersService>().GetOffers()];

    public static List<IOneTimeOfferServiceItem> Once(this TestGame game) => game.Get<IOneTimeOffersService>().GetOffers();

    /// <summary>
    /// Without an id, this is the hero equipped at the moment of the call.
    /// </summary>
    public static IHeroServiceItem Hero(this TestGame game, string? id = null) =>
        game.Get<IHeroesService>().GetHeroServiceItem(id ?? game.Get<IMainChapterService>().GetEquippedHeroId())!;

    public static long Diamonds(this TestGame game) => game.Get<IDiamondsService>().GetAmount();

    /// <summary>Puts one of the daily offers up until midnight, whatever the weekday.</summary>
    public static ILimitedTimeOfferServiceItem AddDaily(this TestGame game, string id)
    {
        var config = game.Get<DefinitionLibrary>().Get<LimitedTimeOfferConfig>(id);
        Assert.True(game.Get<ILimitedTimeOffersService>().TryAddOffer(config, game.Get<IDateTimeService>().Today.AddDays(1)));
        // The offer just added is taken to be the last in the service's list.
        return game.Daily()[^1];
    }

    public static void Lose(this TestGame game, int times = 1)
    {
        for (var lost = 0; lost < times; lost++) game.Get<IPlayerStatisticService>().RegisterLose(13);
    }

    /// <summary>
    /// A reward without an amount counts as 1, so a hero comes out as one, whatever his level.
    /// </summary>
    public static IEnumerable<(ERewardType, long)> Amounts(this IEnumerable<IReward> rewards) => rewards.Select(reward =>
        (reward.GetPreview().GetRewardType(), (long)((reward.GetPreview() as IAmountRewardInfo)?.GetAmount() ?? 1)));
}
