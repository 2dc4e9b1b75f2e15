/*
 * Joins a chapter race, then lets three days pass without gathering a single star.
 */
namespace Brimvale.Screens.Tests.Tours;

public sealed class ChapterRaceWatcherTour : Tour
{
    public override Stop[] Stops =>
    [
        new("lava-watched", "ChapterRace", game => game.JoinChapterRace()),
        new("lava-no-prize", Before: game => game.MoveClock(days: 3)),
    ];
}
