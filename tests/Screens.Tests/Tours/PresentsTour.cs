using Brimvale.Common.PurpleStars;
using Brimvale.Common.Tutorial;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>The two events that ask for no battle, and the calendar of the others.</summary>
public sealed class PresentsTour : Tour
{
    /// <summary>A Thursday on which both run.</summary>
    static readonly DateTime Day = new DateTime(2026, 1, 15, 12, 0, 0).AddDays(28 * 30);

    public override Stop[] Stops =>
    [
        new("home-events", Before: Arrive),
        new("bounty-road", "road"),
        new("bounty-reward", "step0", Seconds: 2),
        new("bounty-road-on", "Escape", Seconds: 2),
        new("special-days", "back days"),
        new("calendar", "back events"),
    ];

    protected override int ChaptersWon => 12;

    static void Arrive(TestGame game)
    {
        game.MoveClockTo(Day);
        game.Get<ITutorialService>().SetIsGearCompleted(true);
        game.Get<ITutorialService>().SetIsBountyRoadCompleted(true);

        // Joined on the Thursday, seen on the Saturday: three presents wait, and no race ends meanwhile.
        game.World.Run(1.1f);
        game.MoveClock(days: 2);
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(24);
        game.World.Run(1.1f);
    }
}
