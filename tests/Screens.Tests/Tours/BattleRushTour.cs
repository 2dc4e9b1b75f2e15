/*
 * Climbs the battle rush from joining to the completed ladder, with most stages ended through the
 * service and the last win made in a real battle.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Screens.Tests.Tours;

public sealed class BattleRushTour : Tour
{
    public override Stop[] Stops =>
    [
        new("rush-ladder", "BattleRush", game => game.JoinRush()),
        new("rush-rules", "rules"),
        new("rush-lock-flies", "close back BattleRush", game => Win(game, stages: 4), Seconds: 0.7f),
        new("rush-prize", "stage2/prize", Seconds: 2),
        new("rush-claimed", "Escape"),
        new("rush-won", Before: WinInBattle, Seconds: 3),
        new("rush-completed", "continue", Seconds: 5),
    ];

    protected override int ChaptersWon => 24;

    static void Win(TestGame game, int stages)
    {
        for (var won = 0; won < stages; won++) game.Get<IBattleRushService>().EndStage(win: true);
    }

    static void WinInBattle(TestGame game)
    {
        // Four stages were won at an earlier stop, so these two make six before the battle is
        // entered and won.
        Win(game, stages: 2);
        game.Player.PressWhenReady("play");
        game.ArriveAt(ScenesNames.BATTLE_RUSH);
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
    }
}
