/*
 * Checks whom the league finds as an opponent, using saves that other game clients have left on a
 * real server. EnterLeague brings a player to a given glory, TellStrength makes the server hear
 * how strong they are, and Search then runs the same services as the search screen and returns the
 * opponent's hero with the snapshot of their data. HasRemoteData on a snapshot's hero or troops
 * tells whether that part came from another player. The constructor only creates _machine; each
 * test starts it through EnterLeague.
 */
using BackendHttp;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Common.Units;
using Brimvale.Core.Constants;
using Brimvale.Engine.Definitions;
using Brimvale.GameServer;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>The league's search for an opponent, among real saves on a real server.</summary>
public sealed class LeagueOpponentTests : IAsyncDisposable
{
    readonly TemporaryFolder _folder = new();
    readonly GameServerHost _host;
    readonly Machine _machine;

    public LeagueOpponentTests()
    {
        _host = GameServerHost.Start(new GameServerSettings(_folder.Path, GameServerSettings.NewKey()));
        // Blocks until the server is up, since the tests connect to it at once.
        _host.Started.Wait();
        _machine = new Machine(_host);
    }

    public async ValueTask DisposeAsync()
    {
        // The game goes first, then the server it talks to, then the folder that the server writes
        // in.
        _machine.Dispose();
        await _host.DisposeAsync();
        _folder.Dispose();
    }

    [Fact]
    public void ALonePlayerMeetsSomebodyNewEveryTimeAndNeverTheirOwnHero()
    {
        EnterLeague(_machine, glory: 1000);
        var names = new HashSet<string>();
        for (var match = 0; match < 10; match++)
        {
            var (opponent, _) = Search(_machine);
            // Nobody else is on this server, so the game has to make up each opponent itself.
            Assert.NotEqual(_machine.Get<IPantheonService>().GetPlayerHeroDefinition(), opponent);
            var build = _machine.Get<IPantheonBotHeroBuildFactory>().CreateBuildContext(opponent.GetDefinitionId(), isBotLane: true);
            Assert.Equal((3, 5), (build.PreselectedSkillCards.Count, build.BotLaneUnitRuntimeData.Count));
            var info = _machine.Get<IPantheonMatchmakingCustomizationService>().GetBotCustomizationInfo();
            // An invented opponent's score stays within 100 of the player's 1000.
            Assert.InRange(info.RankingScore, 900, 1100);
            names.Add(info.Name);
        }
        // Ten searches may repeat one name at most, which leaves room for chance in how names are
        // drawn.
        Assert.True(names.Count >= 9, string.Join(", ", names));
        _machine.Game.ThrowOnErrors();
    }

    [Fact]
    public void OfSeveralPlayersTheOneWithTheRarerTroopsIsMet()
    {
        // The others stand where the search will look, whatever handicap the two heroes have.
        EnterLeague(_machine, glory: 1010);
        // Takes the score that a search for Rexx will aim at, with Yasuhiro as the player's hero.
        // Both others get exactly this glory, so distance cannot decide between them.
        var glory = _machine.Get<IPantheonMatchmakingTargetScoreService>().CalculateOpponentTargetScore("Yasuhiro", "Rexx");
        var troopId = "";
        // The player with the new troop comes second, and the first one keeps the troops of a new
        // save. Each game is closed after telling its strength, so the search works from what the
        // server has kept.
        foreach (var hasRareTroop in new[] { false, true })
        {
            using var other = new Machine(_host);
            EnterLeague(other, glory);
            if (hasRareTroop) troopId = EquipNewTroop(other);
            TellStrength(other);
        }

        _machine.Start();
        _machine.Sync();
        var (opponent, snapshot) = Search(_machine, "Rexx");
        var build = _machine.Get<IPantheonBotHeroBuildFactory>().CreateBuildContext(opponent.GetDefinitionId(), isBotLane: true);

        Assert.True(snapshot is { Hero.HasRemoteData: true, PantheonUnits.HasRemoteData: true });
        Assert.Contains(build.BotLaneUnitRuntimeData, unit => unit.PantheonUnitDefinitionId == troopId);
        // The opponent is shown with the very score that was aimed at, not with one drawn around
        // it.
        Assert.Equal(glory, _machine.Get<IPantheonMatchmakingCustomizationService>().GetBotCustomizationInfo().RankingScore);
        _machine.Game.ThrowOnErrors();
    }

    /// <summary>
    /// The cases are a player far below the searcher's 1000, one far above, and one at 2000 with 60
    /// others who score higher still.
    /// </summary>
    [Theory]
    [InlineData(40, 0)]
    [InlineData(9000, 0)]
    [InlineData(2000, 60)]
    public async Task SomebodyIsMetHoweverFarTheyAreAndHoweverManyAreBetter(long theirGlory, int better)
    {
        for (var number = 0; number < better; number++)
        {
            // These players sign in and send a score from 100000 upwards, but no game runs for
            // them and no save is sent. They fill the ranking without offering a hero or troops,
            // so the search has to get past them.
            using var client = new BackendHttpClient(_host.Address, _host.ServerKey, new HttpAdapter(_host.Address));
            await client.AuthenticateDeviceAsync(new() { Account = new() { Id = $"the-device-of-player-{number}" } });
            await client.PantheonSyncAsync(new() { LeagueId = 19, Score = 100_000 + number });
        }
        EnterLeague(_machine, glory: 1000);
        using (var other = new Machine(_host))
        {
            EnterLeague(other, theirGlory);
            TellStrength(other);
        }

        // Both parts must be remote, which only the player with a real game can supply.
        Assert.True(Search(_machine).Snapshot is { Hero.HasRemoteData: true, PantheonUnits.HasRemoteData: true });
        _machine.Game.ThrowOnErrors();
    }

    [Fact]
    public void AFriendWhoIsHopelesslyStrongerSendsOnlyTheirTroops()
    {
        EnterLeague(_machine, glory: 1000);
        using (var other = new Machine(_host))
        {
            EnterLeague(other, glory: 12_000);
            var gear = other.Get<IGearService>();
            gear.Wear("heron+6:mythic");
            // Every slot is raised to level 60, so the hero is far too strong as well as the glory
            // of 12000 being far from 1000.
            foreach (var slot in Enum.GetValues<GearSlotType>()) gear.SetSlotLevel(slot, 60);
            TellStrength(other);
        }

        // The hero falls back to one that the game builds itself, while the friend's troops are
        // still used.
        Assert.True(Search(_machine).Snapshot is { Hero.HasRemoteData: false, PantheonUnits.HasRemoteData: true });
        _machine.Game.ThrowOnErrors();
    }

    [Theory]
    [InlineData(ELine.Gone)]
    [InlineData(ELine.Slow)]
    [InlineData(ELine.Garbage)]
    public void WithoutAnAnswerThePlayerComesBackWithAllTheirGlory(ELine fault)
    {
        EnterLeague(_machine, glory: 1000);
        // The fault begins only after EnterLeague has synced, so the player is known to the server
        // and only the search fails.
        _machine.Line.State = fault;
        // Goes through the real scene loader instead of Search, because the way back to the menu
        // is what is tested here.
        _machine.Get<IGameFlowService>().GoToPantheonBattleSceneLoader();
        _machine.Until(() => _machine.Game.Player.Sees("league.lost.title"), stepSeconds: 0.05f);

        Assert.Equal((ScenesNames.MAIN_MENU, 1000L), (_machine.Game.Scene, _machine.Get<IPantheonSeasonService>().Score));
    }

    /// <summary>
    /// The tutorial steps are marked as done so that they do not stand in the way of the league.
    /// Blue stars and season score are set to the same glory, and the closing sync puts both on the
    /// server.
    /// </summary>
    static void EnterLeague(Machine machine, long glory)
    {
        machine.Start(chaptersWon: 24);
        var tutorial = machine.Get<ITutorialService>();
        tutorial.SetPantheonIntroCompleted(true);
        tutorial.SetPantheonEnterGameplayCompleted(true);
        tutorial.SetPantheonGameplayCompleted(true);
        machine.Get<IBlueStarsService>().SetAmount(glory);
        machine.Get<IPantheonSeasonService>().SetScore(glory);
        machine.Sync();
    }

    /// <summary>Blue stars are told at the start.</summary>
    static void TellStrength(Machine machine)
    {
        machine.Sync();
        // Remembers how many calls were made before the restart, so that an older leaderboard call
        // cannot end the wait too early.
        var told = machine.Line.Calls.Count;
        machine.Start().Until(() => machine.Line.Calls.Skip(told).Any(call => call.Contains("leaderboard")), stepSeconds: 0.1f);
        machine.Game.World.Run(1);
        machine.Sync();
    }

    /// <summary>
    /// Takes the first Normal troop that is still locked, so the save differs from a new one, and
    /// puts it in the slot for its grade and attack type. Fails if no such troop is left.
    /// </summary>
    static string EquipNewTroop(Machine machine)
    {
        var troops = machine.Get<IPantheonUnitsService>();
        var troop = troops.AllUnits.First(unit => unit is { IsUnlocked: false, GradeType: UnitGradeType.Normal });
        troop.TryUnlock();
        troops.GetSlotServiceItem(troop.GradeType, troop.AttackType)!.EquipPantheonUnit(troop);
        return troop.DefinitionId;
    }

    /// <summary>What the search screen does, without its pictures.</summary>
    static (IHeroDefinition Opponent, IPantheonBotSnapshot Snapshot) Search(Machine machine, string? heroId = null)
    {
        machine.Game.World.MakeCurrent();
        var (heroes, snapshots) = (machine.Get<IPantheonHeroSelectionService>(), machine.Get<IPantheonBotSnapshotService>());
        // Without a hero id the earlier choice is cleared, and the service picks an opponent
        // itself in the next call. That is how repeated searches can meet different heroes.
        heroes.SetOpponentHeroDefinition(
            heroId == null ? null : machine.Get<DefinitionLibrary>().Get<HeroDefinition>(heroId), EPantheonGameModeType.Main);
        var opponent = heroes.GetOpponentHeroDefinition(EPantheonGameModeType.Main)!;
        var player = machine.Get<IPantheonService>().GetPlayerHeroDefinition()!;
        var names = machine.Get<IPantheonMatchmakingCustomizationService>();
        names.ResetSessionCustomization();
        var target = machine.Get<IPantheonMatchmakingTargetScoreService>()
            .CalculateOpponentTargetScore(player.GetDefinitionId(), opponent.GetDefinitionId());
        EPantheonBotSnapshotFetchResult? result = null;
        // The answer comes through a callback while the game runs, so the loop below steps the
        // game until it is there. Anything but Success fails the test.
        snapshots.FetchSnapshotForOpponentHero(opponent.GetDefinitionId(), target, useNetPower: true, answer => result = answer);
        machine.Until(() => result != null, stepSeconds: 0.02f);
        Assert.Equal(EPantheonBotSnapshotFetchResult.Success, result);
        // Only now is the opponent's name and score made, from the same target as the search. The
        // reset above keeps an earlier opponent from showing through.
        names.CreateBotCustomizationInfo(target);
        return (opponent, snapshots.CurrentSnapshot!);
    }
}
