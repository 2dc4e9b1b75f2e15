/*
 * Brings a test to a live event's running or finished state by moving the clock past its start or
 * end, then stepping until the event itself reports that state.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;

namespace Brimvale.Testing;

public static class RaceGames
{
    /// <summary>Moves the clock to noon of the next ball race.</summary>
    public static ITolvatRaceService JoinBallRace(this TestGame game)
    {
        var race = game.Get<ITolvatRaceService>();
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(race.UnlockingChapter);
        // With the start 2 days ahead of the server's time, the clock moves 2.5 days.
        game.MoveClock((float)(race.StartTime - game.Get<IDateTimeService>().ServerNow).TotalDays + 0.5f);
        game.RunUntil(() => race.EventState == LiveEventState.ActiveJoined);
        return race;
    }

    public static void End(this TestGame game, ILiveEvent race)
    {
        game.MoveClock((float)(race.EndTime - game.Get<IDateTimeService>().ServerNow).TotalDays + 0.1f);
        game.RunUntil(() => race.EventState == LiveEventState.FinishedUnclaimed);
    }
}
