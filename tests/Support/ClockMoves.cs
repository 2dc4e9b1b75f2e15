using Brimvale.Common.Time;

namespace Brimvale.Testing;

/// <summary>Sets the game's calendar clock forward or back, and lets the game notice.</summary>
public static class ClockMoves
{
    public static void MoveClock(this TestGame game, float days)
    {
        game.Get<IDateTimeService>().AddHours(24 * days);
        game.World.Run(1.1f);
    }

    public static void MoveClockTo(this TestGame game, DateTime time) =>
        game.MoveClock((float)(time - game.Get<IDateTimeService>().Now).TotalDays);
}
