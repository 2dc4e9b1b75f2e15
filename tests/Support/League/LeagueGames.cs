using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Testing;

public static class LeagueGames
{
    /// <summary>Enters a match of the league from the main menu.</summary>
    /// <param name="opponent">The name of the hero to meet; anyone without it.</param>
    /// <param name="isFirst">With its lessons, and not ranked.</param>
    public static PantheonBattleLevelBehaviour InLeagueMatch(this TestGame game, string? opponent = null, bool isFirst = false)
    {
        if (opponent != null)
        {
            var hero = game.Get<IHeroesService>().GetHeroDefinitions().First(hero => hero.GetName() == opponent);
            game.Get<IPantheonHeroSelectionService>().SetOpponentHeroDefinition(hero, EPantheonGameModeType.Main);
        }

        // A player's first opponent is not searched for, so no server is needed.
        var lessons = game.Get<ITutorialService>();
        lessons.SetPantheonGameplayCompleted(false);
        game.Get<IGameFlowService>().GoToPantheonBattleSceneLoader();
        game.RunUntil(() => game.Scene == ScenesNames.PANTHEON);
        lessons.SetPantheonGameplayCompleted(!isFirst);
        game.RunUntil(() => game.GetMatch().CurrentState != null);
        return game.GetMatch();
    }

    public static PantheonBattleLevelBehaviour GetMatch(this TestGame game) =>
        (PantheonBattleLevelBehaviour)game.Get<IPantheonBattleLevelBehaviour>();
}
