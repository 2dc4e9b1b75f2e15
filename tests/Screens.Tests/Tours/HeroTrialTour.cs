/*
 * Tries out a hero in the demo battle, once lost and once won. The first trial pauses in the
 * fight, returns to it and is then forced to lose; the second starts from home and is forced to
 * win.
 */
using Brimvale.Common.PlayerLevel;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Screens.Tests.Tours;

public sealed class HeroTrialTour : Tour
{
    public override Stop[] Stops =>
    [
        new("trial-offered", "heroesTab previousHero", game => game.Get<IPlayerLevelService>().SetPlayerLevel(3)),
        new("trial-cards", "tryHero", Seconds: 6),
        new("trial-leave", "pause leave", game => Arrive(game).PlayUntil<FightState>()),
        new("trial-lost", "stay resume", Seconds: 1),
        new("trial-result", Before: game => game.Get<ILevelBehaviour>().GotoLoseStateImmediate(), Seconds: 3),
        new("trial-won", Before: WinTheNext, Seconds: 3),
    ];

    protected override int ChaptersWon => 4;

    static void WinTheNext(TestGame game)
    {
        using var player = new AutoPlayer(game);
        player.GoHome();
        // Repeats the way to the trial by hand, because this step runs inside the preparation of a
        // stop.
        GoTo(new Stop("", "heroesTab previousHero tryHero"), game);
        game.ArriveAt(ScenesNames.DEMO_BATTLE);
        // The win is forced only after the fight state is reached, when the level is running.
        player.PlayUntil<FightState>();
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
    }

    /// <summary>
    /// Waits for the demo battle scene before giving control to an auto player.
    /// </summary>
    static AutoPlayer Arrive(TestGame game)
    {
        game.ArriveAt(ScenesNames.DEMO_BATTLE);
        return new AutoPlayer(game);
    }
}
