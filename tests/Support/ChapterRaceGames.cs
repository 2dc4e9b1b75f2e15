using Brimvale.Common.LiveEvents;
using Brimvale.Common.PurpleStars;

namespace Brimvale.Testing;

public static class ChapterRaceGames
{
    /// <summary>Opens the events. A test's clock starts at noon on the first day of a chapter race.</summary>
    public static IChapterRaceService JoinChapterRace(this TestGame game)
    {
        var race = game.Get<IChapterRaceService>();
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(race.UnlockingChapter);
        game.RunUntil(() => race.EventState == LiveEventState.ActiveJoined);
        return race;
    }

    public static void GatherStars(this TestGame game, int stars) => game.Get<IPurpleStarsWalletService>().Add(stars, RefreshMode.Instant);
}
