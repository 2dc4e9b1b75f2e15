using Brimvale.Common.GameFlow;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Testing;

public static class LeagueGames
{
    /// <summary>Enters a match of the league from the main menu.</summary>
    public static PantheonBattleLevelBehaviour InLeagueMatch(this TestGame game)
    {
        game.Get<IGameFlowService>().GoToPantheonBattleSceneLoader();
        game.RunUntil(() => game.Scene == ScenesNames.PANTHEON && game.GetMatch().CurrentState != null);
        return game.GetMatch();
    }

    public static PantheonBattleLevelBehaviour GetMatch(this TestGame game) =>
        (PantheonBattleLevelBehaviour)game.Get<IPantheonBattleLevelBehaviour>();
}
