/*
 * Fights the battles outside the campaign, one per call of FightNext, which tries waves, rush,
 * raid boss and league in that order. A method with nothing due returns null and ?? goes on to the
 * next; the first that fights returns its seconds. All but the league go through Fight, which
 * counts the battle, waits for its scene and lets an AutoPlayer play it.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Testing;

/// <summary>All battles but the campaign's: what the events, the guild and the league call for.</summary>
sealed class Contests(Career career, Ledger ledger)
{
    const int LeagueMatchesADay = 2, RushTriesADay = 5;

    DateTime _today;
    int _leagueMatches, _rushTries;

    /// <summary>The battles so far, by what they were for.</summary>
    public Dictionary<string, int> Fought { get; } = new() { ["rush"] = 0, ["waves"] = 0, ["raid"] = 0, ["league"] = 0 };

    TestGame Game => career.Game;
    IGameFlowService Flow => Game.Get<IGameFlowService>();

    /// <summary>Fights the next that is due today, from home.</summary>
    /// <returns>The seconds it took; null if nothing is due.</returns>
    public double? FightNext()
    {
        // Both counts start again with a new day. _today begins at the default date, so the first
        // call sets it.
        if (Game.Get<IDateTimeService>().Today is var today && today != _today) (_today, _leagueMatches, _rushTries) = (today, 0, 0);
        return FightWaves() ?? ClimbRush() ?? FightBoss() ?? PlayLeague();
    }

    double? FightWaves()
    {
        var waves = Game.Get<IInfiniteWavesService>();
        if (waves is not ({ EventState: LiveEventState.ActiveJoined, HasPlayedOnce: false } or { IsInProgress: true })) return null;
        waves.StartAttempt();
        return Fight("waves", Flow.GoToInfiniteWavesScenePreloader, ScenesNames.INFINITE_WAVES);
    }

    double? ClimbRush()
    {
        var rush = Game.Get<IBattleRushService>();
        // The count comes last in the condition, so calls while the rush is shut use up no try.
        // The fifth try of a day passes and the sixth gives null.
        if (!rush.IsUnlocked || !rush.IsOngoing || rush.IsCompleted() || ++_rushTries > RushTriesADay) return null;
        return Fight("rush", Flow.GoToBattleRushScenePreloader, ScenesNames.BATTLE_RUSH);
    }

    // Weak heroes first, the best last.
    double? FightBoss()
    {
        var (service, raid) = (Game.Get<IGuildBossRaidService>(), Game.Get<IGuildBossRaidService>().GetBossRaidData());
        if (raid.State != EGuildBossRaidState.OnGoing || raid.TicketsData.AvailableTickets == 0 || service.IsFightUnreported()) return null;

        // The boosted hero goes first if not yet used on this server day. Otherwise champion is
        // null, no id matches it, and the lowest hero that is neither boosted nor locked goes.
        var champion = service.GetBoostedHeroLastUseTime().Date < Game.Get<IDateTimeService>().ServerNow.Date ? raid.BoostedHeroID : null;
        var heroes = Game.Get<IHeroesService>().GetHeroServiceItems().Where(hero => hero.IsUnlocked()).ToList();
        var next = heroes.Find(hero => hero.GetDefinitionId() == champion)
            ?? heroes.Where(hero => hero.GetDefinitionId() != raid.BoostedHeroID && !raid.LockedHeroIds.Contains(hero.GetDefinitionId()))
                .MinBy(hero => hero.GetLevel());
        if (next == null) return null;

        var transition = Game.Get<IGuildBossRaidTransitionService>();
        transition.SetSelectedHeroID(next.GetDefinitionId());
        transition.SetShouldOpenOnMainMenu(true);
        var seconds = 0.0;
        // The wait for the report is weighed too, so that what arrives with it is counted as the
        // fight's.
        ledger.Weigh("raid fights", () =>
        {
            seconds = Fight("raid", Flow.GoToGuildBossRaidBattleSceneLoader, ScenesNames.GUILD_BOSS_RAID);
            Game.RunUntil(() => !service.IsFightUnreported());
        });
        return seconds;
    }

    double? PlayLeague()
    {
        if (!Game.Get<ITutorialService>().GetPantheonIntroCompleted() || ++_leagueMatches > LeagueMatchesADay) return null;
        // Counted here, since the league doesn't pass through Fight.
        Fought["league"]++;
        Game.Get<IPantheonService>().SetCurrentGameMode(EPantheonGameModeType.Main);
        Game.Get<IPantheonHeroSelectionService>().SetOpponentHeroDefinition(null, EPantheonGameModeType.Main);
        Flow.GoToPantheonBattleSceneLoader();
        Game.RunUntil(() => Game.Scene == ScenesNames.PANTHEON && Game.GetMatch().CurrentState != null);
        return new LeaguePlayer(Game).PlayMatch().Seconds;
    }

    double Fight(string name, Action go, string scene)
    {
        // The name must already have an entry in Fought, or this throws.
        Fought[name]++;
        go();
        Game.RunUntil(() => Game.Scene == scene && Game.Get<ILevelBehaviour>() is ALevelBehaviour { CurrentState: not null });
        // The total over all kinds, this battle included, so the number differs from battle to
        // battle: after 2 rushes and 1 league match, the next fight gets 4.
        using var player = new AutoPlayer(Game, Fought.Values.Sum());
        return player.PlayChapter().Seconds;
    }
}
