/*
 * Follows a ball race from the home screen through its replay and a battle to the notice after its
 * end, in one game whose stops build on each other.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.LiveEvents;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Screens.Tests.Tours;

public sealed class BallRaceTour : Tour
{
    public override Stop[] Stops =>
    [
        new("race-home", Before: Run),
        new("race-replay", "raceLane", Seconds: 1.5f),
        new("race-lanes", Seconds: 6),
        new("race-rules", "rules"),
        new("race-places", "Escape places"),
        new("race-battle", "back back play", Seconds: 5),
        new("race-result", Before: Win, Seconds: 3),
        new("race-claim", Before: ComeHomeTooLate),
    ];

    protected override int ChaptersWon => 12;

    static void Run(TestGame game)
    {
        var race = game.JoinBallRace();
        race.MarkOpened();
        race.AddCollectedBalls(1400);
        race.ForceUpdateEvent();
        game.World.Run(1.1f);
    }

    static void Win(TestGame game)
    {
        // The balls are set before the win, so that the result has them to show.
        game.Get<IMainChaptersBattleService>().SetTolvatRaceBalls(512);
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
    }

    /// <summary>
    /// The race ends only once the player is home, so its outcome is met as a notice there.
    /// </summary>
    static void ComeHomeTooLate(TestGame game)
    {
        using var player = new AutoPlayer(game);
        player.GoHome();
        game.End(game.Get<ITolvatRaceService>());
        game.Player.PressWhenReady("raceNotice");
    }
}
