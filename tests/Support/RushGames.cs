using Brimvale.Common.BattleRush;
using Brimvale.Common.GameFlow;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Testing;

public static class RushGames
{
    /// <summary>Opens the events, and moves the clock into the next season of the rush.</summary>
    public static IBattleRushService JoinRush(this TestGame game)
    {
        var rush = game.Get<IBattleRushService>();
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(rush.UnlockingChapter);
        game.MoveClock((float)(rush.StartTime - game.Get<IDateTimeService>().ServerNow).TotalDays + 0.5f);
        game.RunUntil(() => rush.EventState == LiveEventState.ActiveJoined);
        return rush;
    }

    /// <summary>Enters a stage from the main menu.</summary>
    /// <param name="stage">Counted from 1 through the ladders, as a new player meets them: 8 is the first of the next season.</param>
    public static TestGame InRush(this TestGame game, int stage = 1)
    {
        var rush = game.JoinRush();
        for (var won = 1; won < stage; won++)
        {
            rush.EndStage(win: true);
            if (!rush.IsCompleted()) continue;
            rush.ResetEvent();
            game.RunUntil(() => rush.IsOngoing);
        }

        game.Get<IGameFlowService>().GoToBattleRushScenePreloader();
        game.RunUntil(() =>
            game.Scene == ScenesNames.BATTLE_RUSH && game.Get<ILevelBehaviour>() is ALevelBehaviour { CurrentState: not null });
        return game;
    }
}
