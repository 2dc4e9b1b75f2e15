/*
 * Plays whole rounds of the high score event with one or two game clients against a real server,
 * which xUnit starts afresh for each test. Players come in through Entered, which joins them and
 * tells the server their record; then a test moves the shared _clock past the end of the round and
 * checks the diamonds that Claim brings. Synced comes between a restart or a jump of the clock and
 * the next claim, so that the game has heard the server's view of the round first.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Features.Events.HighScore;
using Brimvale.GameServer;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>Whole games against the real server, whose clock the test sets.</summary>
public sealed class HighScoreRoundTests : IAsyncDisposable
{
    static readonly DateTimeOffset Monday = new(2026, 3, 9, 12, 0, 0, TimeSpan.Zero);

    readonly TemporaryFolder _folder = new();
    readonly ServerClock _clock = new() { Now = Monday };
    readonly GameServerHost _server;

    public HighScoreRoundTests() =>
        _server = GameServerHost.Start(new(_folder.Path, "key") { LiveFolder = ContentFolder.Locate().PathOf("live"), Time = _clock });

    [Fact]
    public void TwoPlayersSeeEachOtherArePaidByPlaceOnceAndBeginTheNextRoundAtNothing()
    {
        using var ann = Entered(record: 300);
        using var bob = Entered(record: 500);
        // Ann entered before Bob existed, so she restarts and syncs to see him. The order is by
        // points, not by arrival: 500, then 300.
        Assert.Equal([500, 300], Contest(Synced(ann.Start())).GetLocalLeaderboardPlayers().Select(player => player.GetPoints()));
        Assert.Equal(300, Contest(ann).GetLocalScore());

        _clock.Now = Monday.AddDays(14);
        // First place brings 80 and second place 50. Bob repeats his claim in the same session and
        // Ann hers after a restart, so a payment has to be remembered in both cases.
        Assert.Equal([80, 0], [Claim(Synced(bob.Start())), Claim(bob)]);
        Assert.Equal([50, 0], [Claim(Synced(ann.Start())), Claim(Synced(ann.Start()))]);

        // Nobody has pressed a button to enter it.
        ann.Until(() => Contest(ann).EventState == LiveEventState.ActiveJoined, stepSeconds: 0.05f);
        Assert.Equal((0, 0), (Contest(Synced(ann)).GetLocalScore(), Contest(ann).GetGlobalLeaderboardPlayers().Count));
        ann.Game.ThrowOnErrors();
    }

    [Theory]
    [InlineData(ELine.LosesEndAnswers)]
    [InlineData(ELine.Gone)]
    public void AClaimThatFailsIsPaidAfterARestartAsItsPlaceWas(ELine fault)
    {
        using var ann = Entered(record: 300);
        using var bob = Entered(record: 200);
        _clock.Now = Monday.AddDays(3);
        // The sync comes while the line is still sound, so the fault strikes the claim and not the
        // news that the round has ended.
        Synced(ann).Line.State = fault;
        Assert.Equal(0, Claim(ann));

        ann.Line.State = ELine.Sound;
        Assert.Equal([80, 0], [Claim(Synced(ann.Start())), Claim(ann)]);
    }

    [Fact]
    public void ARecordWithoutTheServerIsSentLaterButNotAfterTheEnd()
    {
        using var ann = Entered(record: 10);
        SetOffline(400);
        Synced(ann.Start());
        using var bob = Entered(record: 450);
        // Bob's 450 stands first, so row 1 is Ann's. It turns from 10 to 400 once the record she
        // made offline has arrived.
        bob.Until(() => Contest(Synced(bob)).GetLocalLeaderboardPlayers()[1].GetPoints() == 400, stepSeconds: 0);

        SetOffline(900);
        _clock.Now = Monday.AddDays(3);
        // A counted 900 would have beaten Bob's 450 and brought 80. The 50 of second place shows
        // that it came too late.
        Assert.Equal(50, Claim(Synced(ann.Start())));

        // Waiting for the files before closing puts the record on disk. The line becomes sound
        // only after the game has closed, so the record can reach the server only from a later
        // start.
        void SetOffline(long record)
        {
            ann.Game.World.MakeCurrent();
            ann.Line.State = ELine.Gone;
            Contest(ann).SetLocalScore(record, syncServer: false);
            ann.WaitForFiles();
            ann.Close();
            ann.Line.State = ELine.Sound;
        }
    }

    [Theory]
    [InlineData(300, 30)]
    [InlineData(0, 0)]
    public void AloneThereIsTheLastPrizeButNotForNothing(long record, long prize)
    {
        using var ann = Entered(record);
        _clock.Now = Monday.AddDays(3);

        Assert.Equal(prize, Claim(Synced(ann)));
    }

    public async ValueTask DisposeAsync()
    {
        await _server.DisposeAsync();
        _folder.Dispose();
    }

    static ITolvatHighScoreService Contest(Machine machine) => machine.Get<ITolvatHighScoreService>();

    // The first try after a jump of the clock meets a token that has run out.
    static Machine Synced(Machine machine)
    {
        machine.Until(() => machine.Await(Contest(machine).SyncWithBackend()), stepSeconds: 0.05f);
        return machine;
    }

    /// <returns>The diamonds that it brought, without those that were in its packs.</returns>
    static long Claim(Machine machine)
    {
        machine.Game.World.MakeCurrent();
        var before = machine.Get<IDiamondsService>().GetAmount();
        // A claim that failed may give no answer at all, which counts as no packs, so the result
        // is then just the change in the balance.
        var inPacks = (machine.Await(Contest(machine).ClaimLeaderboardRewards())?.Packs ?? []).SelectMany(pack => pack.Content)
            .OfType<IAmountRewardInfo>().Where(prize => prize.GetRewardType() == ERewardType.Diamonds)
                .Sum(prize => (long)prize.GetAmount());
        return machine.Get<IDiamondsService>().GetAmount() - before - inPacks;
    }

    /// <summary>
    /// The round's id is built from Monday, so call this only while the clock still stands there.
    /// The record is set locally without a sync and then sent by an awaited call, so the server
    /// knows it when this returns.
    /// </summary>
    Machine Entered(long record)
    {
        var machine = Synced(new Machine(_server).Start(chaptersWon: 12));
        machine.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(24);
        Assert.True(machine.Await(Contest(machine).JoinRound()));
        Contest(machine).SetLocalScore(record, syncServer: false);
        machine.Await(machine.Get<ITolvatHighScoreBackendService>().TolvatHighscoreSync($"high-score-{Monday:yyyy-MM-dd}", record));
        return machine;
    }
}
