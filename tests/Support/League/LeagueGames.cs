using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Pantheon.Opponents;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Testing;

public static class LeagueGames
{
    /// <summary>About as many as a player has when the league opens. Without any, no opponent could be weaker.</summary>
    const int BlueStars = 350;

    /// <summary>
    /// Finds an opponent as the search does for a player with as much glory as blue stars: equally strong, but for the two heroes'
    /// handicaps. For games with <see cref="NobodyElse"/>.
    /// </summary>
    public static TestGame WithEqualOpponent(this TestGame game, string opponent)
    {
        game.Get<IBlueStarsService>().SetAmount(BlueStars);
        game.Get<IPantheonSeasonService>().SetScore(BlueStars);
        var own = game.Get<IPantheonService>().GetPlayerHeroDefinition()?.GetDefinitionId();
        var other = game.Get<IHeroesService>().GetHeroDefinitions().First(hero => hero.GetName() == opponent).GetDefinitionId();
        var stars = game.Get<IPantheonMatchmakingTargetScoreService>().CalculateOpponentTargetScore(own, other);
        ((NobodyElse)game.Get<IPantheonBotSnapshotService>()).CurrentSnapshot =
            game.Get<PantheonBotSnapshotBuilder>().BuildSnapshotInstance(other, stars, "", "", null, null);
        return game;
    }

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

    /// <summary>
    /// Sends seven soldiers and a boss into each lane, from now on and in every later wave, against heroes who never fall.
    /// </summary>
    public static void FillBothLanes(this PantheonBattleLevelBehaviour match)
    {
        foreach (var lane in (IPantheonLaneLevelBehaviour[])[match.PlayerLaneLevelBehaviour, match.OpponentLaneLevelBehaviour])
        {
            lane.PlayerBehavior.SetStat(SA.Health, 1e9f);
            lane.PlayerBehavior.SetStat(SA.CurrentHealth, 1e9f);
            lane.PlayerBehavior.SetStat(SA.PantheonStats.MeleeEnemiesToSpawn, 3);
            lane.PlayerBehavior.SetStat(SA.PantheonStats.RangeEnemiesToSpawn, 2);
            lane.PlayerBehavior.SetStat(SA.PantheonStats.MeleeEliteEnemiesToSpawn, 1);
            lane.PlayerBehavior.SetStat(SA.PantheonStats.RangeEliteEnemiesToSpawn, 1);
            lane.PlayerBehavior.SetStat(SA.PantheonStats.BossEnemiesToSpawn, 1);
        }
    }

    public static PantheonBattleLevelBehaviour GetMatch(this TestGame game) =>
        (PantheonBattleLevelBehaviour)game.Get<IPantheonBattleLevelBehaviour>();
}
