/*
 * Checks the high score rounds: who may score, when a round can be collected, and what happens
 * when the clock jumps. The first test uses a host with an empty calendar and a stopped clock, so
 * its only round is the one it creates. The other two start a server of their own, because they
 * need scheduled rounds and a clock that moves both ways. Scores go in through the same sync call
 * that returns the leaderboards.
 */
using BackendHttp;

namespace Brimvale.GameServer.Tests;

public sealed class HighScoreServerTests : IAsyncDisposable
{
    readonly TemporaryFolder _folder = new();
    readonly GameServerHost _host;

    public HighScoreServerTests()
    {
        // The calendar must be on disk before the host starts, since the host is given this folder
        // as its live folder.
        Directory.CreateDirectory(_folder.Path);
        File.WriteAllText(Path.Combine(_folder.Path, "live-calendar.json"), "{}");
        var clock = new StoppedClock(new(2026, 1, 16, 0, 0, 0, TimeSpan.Zero));
        _host = TestStore.Start(new(_folder.Path, "key") { LiveFolder = _folder.Path, Time = clock, AllowsDebugCalls = true });
    }

    [Fact]
    public async Task OnlyTheRunningRoundTakesScoresAndOnlyTheEndedOneIsCollected()
    {
        using var ann = await Enter("ann");
        using var bob = await Enter("bob");
        var id = (await ann.TolvatHighscoreDebugCreateRoundAsync(new() { DurationSeconds = 600 })).EventId;
        await Task.WhenAll(ann.TolvatHighscoreJoinAsync(new()), bob.TolvatHighscoreJoinAsync(new()));

        await Sync(ann, id, 300);
        // The score for another round must not reach the running one: bob still sees ann at 300,
        // not 900.
        await Sync(ann, "an-old-round", 900);
        await Assert.ThrowsAsync<ApiResponseException>(() => Sync(ann, id, -1));
        var live = await Sync(bob, id, 0);
        Assert.Equal((300, 2), (Assert.Single(live.GroupLeaderboard!.AheadPlayers!).Points,
            live.GroupLeaderboard.Player!.PositionInRanking));
        // Bob has no points yet. His group ranks him second, but the global board lists only ann
        // and gives him place 0.
        Assert.Equal((1, 0), (live.GlobalLeaderboard!.TopPlayers!.Count, live.GlobalLeaderboard.Player!.PositionInRanking));
        // Writing straight to the leaderboard changes nothing; the answer carries the score the
        // server already had.
        var record = await ann.WriteLeaderboardRecordAsync(new() { LeaderboardId = $"tolvathighscore_global_{id}", Score = 999 });
        Assert.Equal(300, record.Score);
        Assert.False(await Collect(id));

        await ann.TolvatHighscoreDebugEndAsync(new() { EventId = id });
        // After the end, 500 no longer counts and the 300 stand.
        var ended = await Sync(ann, id, 500);
        Assert.Equal((TolvatHighscoreStatus.FINISHED, 300), (ended.Status, ended.GroupLeaderboard!.Player!.Points));
        // The calls are awaited from left to right, so the last is a second attempt at a round
        // that has just been collected.
        Assert.Equal((false, true, false), (await Collect("an-old-round"), await Collect(id), await Collect(id)));

        async Task<bool> Collect(string? round) => (await ann.TolvatHighscoreEndAsync(new() { EventId = round })).Success;
    }

    /// <summary>
    /// The clock goes to day 400 and back to day 0, where the uncollected round is found again with
    /// its 300 points. Once it is collected on day 7, going back to day 0 must not open it again.
    /// </summary>
    [Fact]
    public async Task ARoundThatHasPaidStaysClosedToAClockThatIsSetBack()
    {
        await using var server = new GuildServer();
        var first = await Visit(days: 0);
        await Visit(days: 400);
        Assert.Equal((first.EventId, 300), ((await Visit(days: -400)).EventId, (await Visit(days: 0)).GroupLeaderboard!.Player!.Points));

        await Visit(days: 7, collects: first.EventId);
        Assert.NotEqual(first.EventId, (await Visit(days: -7)).EventId);

        // Days are added to the current time, not counted from the start. Collecting comes before
        // joining, so the join already meets a player without that old round.
        async Task<TolvatHighscoreEventData> Visit(int days, string? collects = null)
        {
            server.Clock.Now += TimeSpan.FromDays(days);
            var ann = await server.SignIn("ann");
            if (collects != null) Assert.True((await ann.TolvatHighscoreEndAsync(new() { EventId = collects })).Success);
            var id = (await ann.TolvatHighscoreJoinAsync(new())).Data!.EventId;
            return await Sync(ann, id, 300);
        }
    }

    /// <summary>
    /// The player enters next week's round, then the clock falls back a week. The 300 sent before
    /// the start must not count: when the round begins, she is in it with 0 points.
    /// </summary>
    [Fact]
    public async Task ARoundThatAClockAheadHasEnteredWaitsForItsStart()
    {
        await using var server = new GuildServer();
        var first = (await (await server.SignIn("ann")).TolvatHighscoreJoinAsync(new())).Data!.EventId;
        var ahead = await SignInAfter(days: 7);
        Assert.True((await ahead.TolvatHighscoreEndAsync(new() { EventId = first })).Success);
        var next = (await ahead.TolvatHighscoreJoinAsync(new())).Data!.EventId;

        Assert.NotEqual(TolvatHighscoreStatus.JOINED, (await Sync(await SignInAfter(days: -7), next, 300)).Status);
        var begun = await Sync(await SignInAfter(days: 7), next, 0);
        Assert.Equal((TolvatHighscoreStatus.JOINED, 0), (begun.Status, begun.GroupLeaderboard!.Player!.Points));

        Task<BackendHttpClient> SignInAfter(int days)
        {
            server.Clock.Now += TimeSpan.FromDays(days);
            return server.SignIn("ann");
        }
    }

    public async ValueTask DisposeAsync()
    {
        // The host goes first, so that nothing is using the folder when it is removed.
        await _host.DisposeAsync();
        _folder.Dispose();
    }

    /// <summary>
    /// Sends a score and returns the round as the player then sees it; a score of 0 serves for just
    /// looking.
    /// </summary>
    static async Task<TolvatHighscoreEventData> Sync(BackendHttpClient client, string? round, long score) =>
        (await client.TolvatHighscoreSyncAsync(new()
        {
            EventId = round,
            Score = score,
            LeaderboardScoresConfig = new() { MaxTopScores = 50, MaxAheadScores = 3 },
        })).Data!;

    /// <summary>
    /// The account hangs on the device id, which is made from the name, so different names are
    /// different players.
    /// </summary>
    async Task<BackendHttpClient> Enter(string name)
    {
        var client = _host.NewClient();
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = $"the-device-of-{name}" } });
        return client;
    }
}
