/*
 * Tests the high score contest, first as saved data that two devices merge and then as a service
 * in a running game. The game tests bind HighScoreRound as the backend, and Server casts the
 * resolved service back to it so that a test can set rivals, reachability and status. Join has to
 * run before a score or a claim, as it unlocks the contest, waits for the round and enters it.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PurpleStars;
using Brimvale.Features.Events.HighScore;

namespace Brimvale.Events.Tests;

public sealed class HighScoreTests
{
    /// <summary>
    /// Within one round the higher score stays. A later round wins even with 20 against 300, and an
    /// earlier one loses even with 900.
    /// </summary>
    [Theory]
    [InlineData(0, 200, 300)]
    [InlineData(0, 400, 400)]
    [InlineData(14, 20, 20)]
    [InlineData(-14, 900, 300)]
    public void TwoDevicesKeepTheLaterRoundAndItsHigherRecord(int otherIsLaterBy, long theirs, long kept)
    {
        var own = InRound(0, score: 300);

        own.MergeWith(InRound(otherIsLaterBy, theirs));

        Assert.Equal((kept, $"round-{Math.Max(0, otherIsLaterBy)}"), (own.Score, own.RoundId));

        static TolvatHighScoreData InRound(int day, long score) =>
            new() { RoundId = $"round-{day}", RoundStart = new DateTime(2026, 3, 9).AddDays(day), Score = score };
    }

    [Theory]
    [InlineData(10, 0)]
    [InlineData(11, 50)]
    [InlineData(30, 3)]
    public void ARecordEntersAFullBoardBeforeTheServerHasHeardOfIt(long record, int place)
    {
        using var game = new TestGame(bind: HighScoreRound.Bind).AtHome(chaptersWon: 10);
        // 3 + 46 + 1 rivals fill the 50 places, with 10 as the score to beat.
        Server(game).Rivals = [50, 40, 30, .. Enumerable.Repeat(20L, 46), 10];
        var contest = Join(game);

        contest.SetLocalScore(record, syncServer: false);

        // Equalling the last score of 10 earns no place, which reads as 0, and 11 takes place 50.
        // A record of 30 is ranked third, ahead of the rival with the same score.
        Assert.Equal(place, contest.GetMyGlobalPlayer()?.GetRank() ?? 0);
        // The board still has 50 entries with ranks free of gaps or repeats, so entering pushes
        // the last rival out.
        Assert.Equal(Enumerable.Range(1, 50), contest.GetGlobalLeaderboardPlayers().Select(player => player.GetRank()));
    }

    [Fact]
    public void ARecordThatWasSetWithoutTheServerReachesItSoonAfterItIsBack()
    {
        using var game = new TestGame(bind: HighScoreRound.Bind).AtHome(chaptersWon: 10);
        var contest = Join(game);
        Server(game).IsReachable = false;
        contest.SetLocalScore(600, syncServer: true);
        Assert.Equal(0, Server(game).Score);

        Server(game).IsReachable = true;
        // The score is not set again; 35 seconds of running must be enough for the service to send
        // it by itself.
        game.World.Run(35);

        Assert.Equal(600, Server(game).Score);
    }

    [Fact]
    public void ADeviceThatClaimsSecondGetsNothing()
    {
        using var game = new TestGame(bind: HighScoreRound.Bind).AtHome(chaptersWon: 10);
        var contest = Join(game);
        (Server(game).Status, Server(game).IsCollectedElsewhere) = (LiveEventState.FinishedUnclaimed, true);

        var claim = contest.ClaimLeaderboardRewards();
        game.World.RunUntil(claim);

        // The claim completes normally with an empty result, and the round is closed on this
        // device too.
        Assert.True(claim is { Result.IsEmpty: true });
        Assert.Equal(LiveEventState.Inactive, contest.EventState);
    }

    static HighScoreRound Server(TestGame game) => (HighScoreRound)game.Get<ITolvatHighScoreBackendService>();

    static ITolvatHighScoreService Join(TestGame game)
    {
        var contest = game.Get<ITolvatHighScoreService>();
        // The order counts: the round becomes ongoing only after the unlocking chapter is reached,
        // and joining needs an ongoing round.
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(contest.UnlockingChapter);
        game.RunUntil(() => contest.IsOngoing);
        game.World.RunUntil(contest.JoinRound());
        return contest;
    }
}
