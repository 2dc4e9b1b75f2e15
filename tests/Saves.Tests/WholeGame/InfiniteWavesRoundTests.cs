/*
 * Plays rounds of the infinite waves event with game clients against a real server, covering
 * prizes, failed claims, second devices and runs that were interrupted. Entered gives a player who
 * has joined the round; Finish then uses up the attempt without a battle, while Interrupt leaves a
 * saved run behind. Tests move the shared _clock to end a round and call Synced before they read
 * its state or claim. A score is 1000 plus the waves cleared, so 1000 alone means a player who has
 * joined and cleared none.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.GameFlow;
using Brimvale.Common.GameVersion;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Rewards;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Cheats;
using Brimvale.Features.Events.InfiniteWaves;
using Brimvale.GameServer;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>Whole games against the real server, whose clock the test sets.</summary>
public sealed class InfiniteWavesRoundTests : IAsyncDisposable
{
    static readonly DateTimeOffset Friday = new(2026, 3, 13, 12, 0, 0, TimeSpan.Zero);

    readonly TemporaryFolder _folder = new();
    readonly ServerClock _clock = new() { Now = Friday };
    readonly GameServerHost _server;

    public InfiniteWavesRoundTests() =>
        _server = GameServerHost.Start(new(_folder.Path, "key") { LiveFolder = ContentFolder.Locate().PathOf("live"), Time = _clock });

    [Fact]
    public void TwoPlayersSeeEachOtherArePaidByPlaceAndThePromotedOneMovesUp()
    {
        using var ann = Entered();
        using var bob = Entered();
        Finish(ann, waves: 25);
        Finish(bob, waves: 7);
        Assert.Equal([1025, 1007], Waves(bob).GetLocalLeaderboardPlayers().Select(player => player.GetPoints()));
        var before = Diamonds(bob);
        // Seven waves earn 20 diamonds on the road, and the second call must add nothing to them.
        Waves(bob).ClaimCollectedRewards();
        Waves(bob).ClaimCollectedRewards();
        Assert.Equal(20, Diamonds(bob) - before);

        // Ann has claimed nothing on the road, and both come back only in the next round.
        _clock.Now = Friday.AddDays(14);
        // Bob took his 20 for the road before the round ended, so these 40 are for second place
        // alone.
        Assert.Equal(40, Claim(Synced(bob.Start())));
        Assert.InRange(Claim(Synced(ann.Start())), 50 + 20, 99);     // her packs may hold a few more
        var captain = ann.Get<InfiniteWavesConfig>().AvatarRewardDefinition;
        // The avatar prize can no longer be had once it is owned, so this shows that Ann's claim
        // brought it along with the diamonds.
        Assert.False(ann.Get<IRewardsService>().CreateSpecificAvatarReward(captain).IsAvailable());
        Assert.Equal(0, Claim(Synced(ann.Start())));

        Assert.True(ann.Await(Waves(ann).JoinRound()));
        // The new round starts Ann one league up with a fresh attempt and no best score carried
        // over.
        Assert.Equal((InfiniteWavesLeague.Bronze1, PlayingState.NotStarted, 0L),
            (Waves(ann).GetCurrentLeague(), Waves(ann).PlayingState, Waves(ann).BestScore));
        Assert.True(bob.Await(Waves(bob).JoinRound()));
        // Bob sees only himself, at 1000 for no waves yet. Ann is missing from his list because
        // her promotion put her in another group.
        Assert.Equal(1000, Assert.Single(Waves(bob).GetLocalLeaderboardPlayers()).GetPoints());
        ann.Game.ThrowOnErrors();
    }

    /// <summary>
    /// The faults differ in where the claim is lost, and the flag tells whether the second try
    /// comes from the same session or after a restart.
    /// </summary>
    [Theory]
    [InlineData(ELine.LosesEndAnswers, false)]
    [InlineData(ELine.LosesEndAnswers, true)]
    [InlineData(ELine.Gone, true)]
    [InlineData(ELine.EmptyAnswers, false)]
    public void AClaimThatFailsIsPaidAtTheNextTry(ELine fault, bool restarts)
    {
        using var ann = Entered();
        Finish(ann, waves: 3);
        _clock.Now = Friday.AddDays(3);
        Synced(ann).Line.State = fault;
        Assert.Equal(0, Claim(ann));

        ann.Line.State = ELine.Sound;
        Synced(restarts ? ann.Start() : ann);
        // The failed claim must leave the round open for claiming. Had the game closed it at the
        // first try, the prize would be lost.
        Assert.Equal(LiveEventState.FinishedUnclaimed, Waves(ann).EventState);
        // The tuple is evaluated from left to right, so the first claim gets the 50 and the
        // repeated one gets nothing.
        Assert.Equal((50, 0), (Claim(ann), Claim(ann)));
        Assert.Equal(LiveEventState.Inactive, Waves(ann).EventState);
    }

    [Fact]
    public void ASecondDeviceGetsTheAttemptOfAJoinButNotThePrizeAgain()
    {
        using var desk = new Machine(_server).Start(chaptersWon: 40);
        desk.Sync();
        // The laptop starts before the desk joins, so it can learn of the round and its attempt
        // only from the sync that precedes Finish. It never calls JoinRound itself.
        using var laptop = desk.Sibling().Start();
        Assert.True(Synced(desk).Await(Waves(desk).JoinRound()));
        Finish(Synced(laptop), waves: 3);

        _clock.Now = Friday.AddDays(3);
        // The desk hears of the finished round before the laptop claims, so its own claim starts
        // from a state in which the prize was still open, and must bring 0 all the same.
        Synced(desk);
        Assert.Equal((50, 0), (Claim(Synced(laptop)), Claim(desk)));
    }

    [Fact]
    public void WavesClearedWithoutTheServerAreSentLater()
    {
        using var ann = Entered();
        // The line is cut before the attempt starts, so neither its start nor its end reaches the
        // server until the line is sound again. Four waves then show as 1004.
        ann.Line.State = ELine.Gone;
        Waves(ann).StartAttempt();
        Waves(ann).EndAttempt(4);
        ann.Line.State = ELine.Sound;
        Synced(ann).Until(() => Waves(ann).GetMyLocalPlayer()!.GetPoints() == 1004, stepSeconds: 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARunGoesOnAfterARestartAtItsWave(bool hasServer)
    {
        using var ann = Entered();
        ann.Get<PlannedGrowth>().SetSaveToPlanBefore(70);
        Waves(ann).StartAttempt();
        ann.Get<IGameFlowService>().GoToInfiniteWavesScenePreloader();
        ann.Game.ArriveAt(ScenesNames.INFINITE_WAVES);
        using (var player = new AutoPlayer(ann.Game)) player.PlayUntil<ThrowBallsState>(wave: 2);
        // The save must be on disk before it is read, or the comparison after the restart would
        // start from an older state.
        ann.WaitForFiles();
        var before = ann.Read(nameof(InfiniteWavesLevelData));

        ann.Line.State = hasServer ? ELine.Sound : ELine.Gone;
        ann.Start().Game.Player.PressWhenReady("resume");
        ann.Game.ArriveAt(ScenesNames.INFINITE_WAVES);
        using (var player = new AutoPlayer(ann.Game)) player.PlayUntil<ThrowBallsState>();
        ann.WaitForFiles();
        // Resuming must leave the saved level data exactly as it was, with or without a server. A
        // run that began its wave anew with other contents would differ here.
        Assert.Equal(before, ann.Read(nameof(InfiniteWavesLevelData)));

        foreach (var button in new[] { "pause", "leave", "confirm" }) ann.Game.Player.PressWhenReady(button);
        ann.Game.ArriveAt(ScenesNames.MAIN_MENU);
        Assert.Equal((PlayingState.Claimed, 2), (Waves(ann).PlayingState, Waves(ann).ReachedWave));
        // Leaving ends the run for good, so neither the chapter battle nor the infinite waves
        // battle may be offered again.
        Assert.False(ann.Battle.HasBattleToResume() || ann.Get<IInfiniteWavesBattleService>().HasBattleToResume());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARunThatWasLeftOpenGoesOnUnlessItHasEndedOnTheOtherDevice(bool hasEnded)
    {
        using var desk = Entered();
        desk.Get<PlannedGrowth>().SetSaveToPlanBefore(70);
        Waves(desk).StartAttempt();
        desk.Get<IGameFlowService>().GoToInfiniteWavesScenePreloader();
        desk.Game.ArriveAt(ScenesNames.INFINITE_WAVES);
        using var player = new AutoPlayer(desk.Game);
        player.PlayUntil<ThrowBallsState>(wave: 2);
        using var laptop = desk.GoToAnother();
        // Giving up on the laptop fixes the result at wave 2. The desk can still play on to wave 3
        // in its open scene, but that must not raise the reached wave; without the laptop's
        // ending, 3 counts.
        if (hasEnded) GiveUp(laptop);
        desk.ComeBackFrom(laptop);

        player.PlayUntil<ThrowBallsState>(wave: 3);
        desk.Get<ILevelBehaviour>().GotoLoseStateImmediate();
        player.GoHome();
        Assert.Equal((PlayingState.Claimed, hasEnded ? 2 : 3), (Waves(desk).PlayingState, Waves(desk).ReachedWave));
        desk.Game.ThrowOnErrors();
    }

    [Fact]
    public void AnUpdateGivesABegunAttemptBackAndALaterStartDoesNot()
    {
        using var ann = Entered();
        Interrupt(ann, waves: 2);
        // An old version number is written and synced before the restart, so the next start takes
        // itself for an update and gives the attempt back.
        ann.Get<IGameVersionMigrationTarget>().SetGameVersion(new(0, 0, 1));
        ann.Sync();
        Assert.Equal(PlayingState.NotStarted, Waves(ann.Start()).PlayingState);
        Assert.False(ann.Game.Player.CanPress("resume"));

        Interrupt(ann, waves: 1);
        // This restart has no change of version, so the attempt stays used and the saved run can
        // be given up at wave 1.
        GiveUp(ann.Start());
        Assert.Equal((PlayingState.Claimed, 1), (Waves(ann).PlayingState, Waves(ann).ReachedWave));
    }

    [Fact]
    public void ARunThatItsRoundOutlivesIsNotOfferedButPaid()
    {
        using var ann = Entered();
        Interrupt(ann, waves: 6);
        _clock.Now = Friday.AddDays(3);

        Assert.False(Synced(ann.Start()).Game.Player.CanPress("resume"));
        // Six waves bring the 20 of the road on top of the 50 for first place, though the run was
        // never ended. Three waves, as in the test of failed claims, bring only the 50.
        Assert.Equal((50 + 20, 0), (Claim(ann), Claim(ann)));
    }

    [Fact]
    public void ARoundThatAWrongClockLeftAndFindsAgainHasHadItsAttempt()
    {
        using var ann = Entered();
        Finish(ann, waves: 7);
        Waves(ann).ClaimCollectedRewards();
        var round = Waves(ann).AttemptRoundId;

        // Going back six weeks lands the player in another round, which replaces the one that the
        // game remembers.
        _clock.Now = Friday.AddDays(-42);
        Assert.True(Synced(ann.Start()).Await(Waves(ann).JoinRound()));
        Assert.NotEqual(round, Waves(ann).AttemptRoundId);

        _clock.Now = Friday;
        // With the clock right again the wrong round has to be claimed before the real one can be
        // joined. The real one must come back with its attempt spent at wave 7, or a wrong clock
        // would give a second attempt.
        Claim(Synced(ann.Start()));
        Synced(ann).Await(Waves(ann).JoinRound());
        Assert.Equal((round, PlayingState.Claimed, 7), (Waves(ann).AttemptRoundId, Waves(ann).PlayingState, Waves(ann).ReachedWave));
    }

    public async ValueTask DisposeAsync()
    {
        // The server works in the folder, so it stops before the folder is removed.
        await _server.DisposeAsync();
        _folder.Dispose();
    }

    // With two games on one thread, a call must resume in its own.
    static IInfiniteWavesService Waves(Machine machine)
    {
        machine.Game.World.MakeCurrent();
        return machine.Get<IInfiniteWavesService>();
    }

    static long Diamonds(Machine machine) => machine.Get<IDiamondsService>().GetAmount();

    static Machine Synced(Machine machine)
    {
        // The first try after a jump of the clock meets a token that has run out.
        machine.Until(() => machine.Await(Waves(machine).SyncWithBackend()), stepSeconds: 0.05f);
        return machine;
    }

    /// <summary>
    /// Needs a joined round, as GetMyLocalPlayer would otherwise have no entry to read. It returns
    /// once the player's row shows exactly 1000 plus the waves, such as 1025 for 25.
    /// </summary>
    static void Finish(Machine machine, int waves)
    {
        Waves(machine).StartAttempt();
        Waves(machine).EndAttempt(waves);
        machine.Until(() => Waves(machine).GetMyLocalPlayer()!.GetPoints() == 1000 + waves, stepSeconds: 0);
    }

    /// <summary>Leaves a saved run that has cleared so many waves.</summary>
    static void Interrupt(Machine machine, int waves)
    {
        Waves(Synced(machine)).StartAttempt();
        var battle = machine.Get<IInfiniteWavesBattleService>();
        battle.InitializeBattle(isChapterLevelInProgress: false);
        battle.SetWaveIndex(waves);
        battle.Save();
        // At least, not exactly: an earlier attempt in the same round may have left a higher
        // score. After a run of 2 waves the row can stand at 1002 while a run of 1 asks for only
        // 1001.
        machine.Until(() => Waves(machine).GetMyLocalPlayer()!.GetPoints() >= 1000 + waves, stepSeconds: 0);
        Assert.True(battle.HasBattleToResume());
    }

    /// <returns>The diamonds that it brought.</returns>
    static void GiveUp(Machine machine)
    {
        // Needs a main menu that offers a saved run. The second press answers the question whether
        // to end it.
        machine.Game.Player.PressWhenReady("giveUp");
        machine.Game.Player.PressWhenReady("confirm");
    }

    /// <summary>
    /// Measures the change in the balance, so diamonds from opened packs count as well, and a claim
    /// that fails gives 0.
    /// </summary>
    static int Claim(Machine machine)
    {
        var before = Diamonds(machine);
        machine.Await(Waves(machine).ClaimLeaderboardRewards());
        return (int)(Diamonds(machine) - before);
    }

    /// <summary>
    /// Joining must succeed here, since Finish and Interrupt both build on a player who is in the
    /// round.
    /// </summary>
    Machine Entered()
    {
        var machine = Synced(new Machine(_server).Start(chaptersWon: 40));
        Assert.True(machine.Await(Waves(machine).JoinRound()));
        return machine;
    }
}
