/*
 * Walks one chapter race from joining to its end, with stars gathered on the way and a win. Each
 * stop names a screen, the presses that lead to it and a step that prepares the game.
 */
using Brimvale.Common.LiveEvents;

namespace Brimvale.Screens.Tests.Tours;

public sealed class ChapterRaceTour : Tour
{
    public override Stop[] Stops =>
    [
        new("lava-start", "ChapterRace", JoinForTheToken, Seconds: 2),
        new("lava-rules", "rules"),
        new("lava-places", "close places"),
        new("lava-hops", "race back ChapterRace", game => game.GatherStars(17), Seconds: 4),
        new("lava-over", "places", Win),
    ];

    protected override int ChaptersWon => 24;

    static void JoinForTheToken(TestGame game)
    {
        var (race, weekly) = (game.Get<IChapterRaceService>(), game.Get<IWeeklyTopTokenService>());
        // Skips ahead 14 days at a time, at most three times (42 days), and stops early once this
        // race gives the week's token. Joining follows in either case.
        for (var races = 0; races < 3 && !weekly.IsGivingSGearTokenThisWeek(race); races++) game.MoveClock(days: 14);
        game.JoinChapterRace();
    }

    static void Win(TestGame game)
    {
        game.GatherStars(80);
        game.MoveClock(days: 3);
    }
}
