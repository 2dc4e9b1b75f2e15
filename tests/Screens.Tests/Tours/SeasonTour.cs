/*
 * Walks the season pass from its first points to the season after. The clock drives the second
 * half, so its stops must keep their order.
 */
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;

namespace Brimvale.Screens.Tests.Tours;

public sealed class SeasonTour : Tour
{
    public override Stop[] Stops =>
    [
        new("season", "season", game => Join(game, points: 40)),
        new("season-odds", "odds"),
        new("season-purchase", "Escape get"),
        new("season-end-chest", "close", FinishInTheLastDays),
        new("season-over", Before: game => game.MoveClock(days: 3), Seconds: 3),
        new("season-next", "continue"),
    ];

    /// <summary>
    /// Marks the lesson as completed before it sets the points, which replace those the pass had.
    /// </summary>
    public static void Join(TestGame game, int points)
    {
        game.Get<ITutorialService>().SetIsSeasonPassCompleted(true);
        game.Get<ISeasonPassService>().SetXP(points);
    }

    /// <summary>
    /// Moves to one day before the end; the next stop adds three, which lands two days past it.
    /// Points and premium are set before the list is moved, while the purchase panel is still open.
    /// </summary>
    static void FinishInTheLastDays(TestGame game)
    {
        var pass = game.Get<ISeasonPassService>();
        game.MoveClockTo(pass.GetSeasonEndTime().AddDays(-1));
        pass.SetXP(540);
        pass.ActivatePremium();
        game.World.Find<RecycledList>()!.Fraction = 1;
    }
}
