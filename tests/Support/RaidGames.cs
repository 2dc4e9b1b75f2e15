using Brimvale.Common.Cheats;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Testing;

public static class RaidGames
{
    /// <summary>Enters a fight against a fresh boss from the main menu, without a guild.</summary>
    /// <param name="boss">0 for the Baron, 1 for the Dowager, 2 for the Warden.</param>
    /// <param name="hero">His name or identifier; otherwise the equipped one goes.</param>
    public static TestGame InRaid(this TestGame game, int level = 1, int boss = 0, string? hero = null)
    {
        var cheats = game.Get<IGuildBossRaidCheatsService>();
        cheats.SetDebugBossIndex(boss);
        cheats.SetDebugDifficultyLevel(level);
        if (hero != null)
        {
            var wanted = game.Get<IHeroesService>().GetHeroDefinitions()
                .First(each => each.GetName() == hero || each.GetDefinitionId() == hero);
            game.Get<IGuildBossRaidTransitionService>().SetSelectedHeroID(wanted.GetDefinitionId());
        }

        game.Get<IGameFlowService>().GoToGuildBossRaidBattleSceneLoader();
        game.RunUntil(() =>
            game.Scene == ScenesNames.GUILD_BOSS_RAID && game.Get<ILevelBehaviour>() is ALevelBehaviour { CurrentState: not null });
        return game;
    }

    /// <summary>Calls back at the start of each turn of the hero who fights.</summary>
    public static void CountHeroTurns(this TestGame game, Action onTurn)
    {
        var units = game.Get<UnitsContainer>();
        game.RunUntil(() => units.PlayerUnits.Count > 0);
        units.PlayerUnits[0].OnTurnStarted += onTurn;
    }
}
