/*
 * Checks the infinite waves event on a host with a small calendar of its own and a clock that the
 * tests move. The helpers sign a player in by name for each action, so progress is carried by the
 * server and not by a client. Covered are the states of a round over time, the order of places,
 * groups filled at the same moment, scores that are refused, and a prize that is paid once.
 */
using BackendHttp;
using static BackendHttp.TolvatInfiniteWavesStatus;

namespace Brimvale.GameServer.Tests;

public sealed class InfiniteWavesServerTests : IAsyncDisposable
{
    /// <summary>
    /// Rounds start on 16 and 30 January, last three days and are announced 172,800 seconds, or two
    /// days, ahead.
    /// </summary>
    const string Calendar = """
        { "timed": [{ "feature_id": "tolvat_infinite_waves", "container_id": "w", "config_version": "1", "first": "2026-01-16T00:00:00Z",
                      "everyDays": 14, "days": 3, "anticipation_secs": 172800, "keepFinished": 1 }] }
        """;

    static readonly DateTimeOffset FirstStart = new(2026, 1, 16, 0, 0, 0, TimeSpan.Zero);

    readonly TemporaryFolder _folder = new();
    readonly Clock _clock = new() { Now = FirstStart };
    readonly GameServerHost _host;

    public InfiniteWavesServerTests()
    {
        Directory.CreateDirectory(_folder.Path);
        File.WriteAllText(Path.Combine(_folder.Path, "live-calendar.json"), Calendar);
        _host = TestStore.Start(new(_folder.Path, "key") { LiveFolder = _folder.Path, Time = _clock, AllowsDebugCalls = true });
    }

    /// <summary>
    /// Both borders are tested: day -2 is the first of the announcement, and on day 3 the round is
    /// already over. The answer then points to 30 January, 3 - 14 = -11 days from its start.
    /// </summary>
    [Theory]
    [InlineData(-3, NO_EVENT, "w-2026-01-16", -3)]
    [InlineData(-2, ANTICIPATION, "w-2026-01-16", -2)]
    [InlineData(1, NOT_JOINED, "w-2026-01-16", 1)]
    [InlineData(3, NO_EVENT, "w-2026-01-30", -11)]
    public async Task ANewcomerHearsOfTheRunningOrTheNextRound(int day, TolvatInfiniteWavesStatus status, string id, int daysSinceStart)
    {
        _clock.Now = FirstStart.AddDays(day);
        var data = await Sync("ann");
        Assert.Equal((status, id, daysSinceStart * 86_400), (data.Status, data.EventId, data.Timing!.StartDeltaSeconds));
    }

    [Fact]
    public async Task PlacesGoByLeagueThenWavesThenWhoCameFirst()
    {
        foreach (var (name, league, waves) in new[] { ("bob", 1, 9), ("ann", 1, 9), ("cid", 2, 5), ("dot", 1, 4), ("eve", 1, 0) })
        {
            // Bob and ann reach the same score, so they need different times for the earlier one
            // to come first.
            _clock.Now += TimeSpan.FromSeconds(1);
            await Play(name, league, waves);
        }
        // Ann is already in the round with league 1. Neither the new league nor the score of 7003
        // may change her 1009.
        await Play("ann", league: 7, waves: 3);

        var live = await Sync("ann");
        // The local board holds the group of league 1, so cid is missing. On the global board he
        // leads through his higher league despite fewer waves.
        Assert.Equal("1 bob 1009, 2 ann 1009, 3 dot 1004, 4 eve 1000", Rows(live.LocalLeaderboard!));
        Assert.Equal("1 cid 2005, 2 bob 1009, 3 ann 1009", Rows(live.GlobalLeaderboard!.TopPlayers!.Select(row => row.PlayerData!)));

        using var ann = await SignIn("ann");
        // The direct write of 1099 is answered with the 1009 she earned and her global place.
        var record = await ann.WriteLeaderboardRecordAsync(
            new() { LeaderboardId = "tolvat_infinite_waves_global_w-2026-01-16", Score = 1099 });
        Assert.Equal((1009, 3), (record.Score, record.Rank));

        // The round has just ended, so dot's 1030 comes too late. Eve, who beat no wave, is no
        // longer listed.
        _clock.Now = FirstStart.AddDays(3);
        await Play("dot", league: 1, waves: 30);
        Assert.Equal("1 bob 1009, 2 ann 1009, 3 dot 1004", Rows((await Sync("eve")).LocalLeaderboard!));
    }

    [Fact]
    public async Task APrizeWaitsPastTheNextStartAndIsCollectedOnce()
    {
        await Play("ann", league: 1, waves: 6);
        // Day 15 is one day into the second round, yet the unpaid first one is shown.
        _clock.Now = FirstStart.AddDays(15);
        var waiting = await Sync("ann");
        Assert.Equal((FINISHED, "w-2026-01-16"), (waiting.Status, waiting.EventId));

        using var ann = await SignIn("ann");
        // Four calls race for one prize. One gets it, and all four answers already show the next
        // round, which ann has not joined.
        var answers = await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => ann.TolvatInfiniteWavesEndAsync(new())));
        Assert.Single(answers, answer => answer.Success);
        Assert.All(answers, answer => Assert.Equal((NOT_JOINED, "w-2026-01-30"), (answer.Data!.Status, answer.Data.EventId)));
    }

    [Fact]
    public async Task JoinsAtOnceNeverOverfillAGroup()
    {
        var names = Enumerable.Range(0, 52).Select(number => $"p{number}").ToList();
        await Task.WhenAll(names.Select(name => Play(name, league: 3, waves: 1)));
        var sizes = (await Task.WhenAll(names.Select(Sync))).Select(data => data.LocalLeaderboard!.Count).ToList();
        // Each player reports the size of the group they see: fifty see 50 and the two left over
        // see 2. An overfilled group or a third one would change these counts.
        Assert.Equal((50, 2), (sizes.Count(size => size == 50), sizes.Count(size => size == 2)));
    }

    /// <summary>
    /// The first two rows have leagues that do not exist, the third more waves than are allowed,
    /// and the last a score of 1000 - 2000 = -1000.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(20, 1)]
    [InlineData(1, 101)]
    [InlineData(1, -2000)]
    public Task WhatNoGameSendsIsRefused(int league, int waves) =>
        Assert.ThrowsAsync<ApiResponseException>(() => Play("ann", league, waves));

    /// <summary>
    /// The scheduled round is running at this time too, so getting the tester's id back shows that
    /// it took its place. The debug call ends it without the clock being moved.
    /// </summary>
    [Fact]
    public async Task ATestersRoundStandsInAndCanBeEnded()
    {
        using var ann = await SignIn("ann");
        var id = (await ann.TolvatInfiniteWavesDebugCreateRoundAsync(new() { DurationSeconds = 600 })).EventId;
        await Play("ann", league: 1, waves: 2);
        var ended = (await ann.TolvatInfiniteWavesDebugEndAsync(new() { EventId = id })).Data!;
        Assert.Equal((FINISHED, id), (ended.Status, ended.EventId));
    }

    public async ValueTask DisposeAsync()
    {
        await _host.DisposeAsync();
        _folder.Dispose();
    }

    static string Rows(IEnumerable<PlayerData> rows) =>
        string.Join(", ", rows.Select(row => $"{row.PositionInRanking} {row.DisplayName} {row.Points}"));

    async Task<BackendHttpClient> SignIn(string name)
    {
        var client = _host.NewClient();
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = $"the-device-of-{name}" } });
        return client;
    }

    /// <summary>
    /// Plays a whole visit: sign in, take a name for the boards, join, submit. The score packs the
    /// league into the thousands, so league 2 with 5 waves gives 2005.
    /// </summary>
    async Task Play(string name, int league, int waves)
    {
        using var client = await SignIn(name);
        await client.UpdatePlayerProfileAsync(new() { DisplayName = name });
        await client.TolvatInfiniteWavesJoinAsync(new() { LeagueId = league });
        await client.TolvatInfiniteWavesScoreSubmitAsync(new() { Score = league * 1000 + waves });
    }

    async Task<TolvatInfiniteWavesEventData> Sync(string name)
    {
        using var client = await SignIn(name);
        return (await client.TolvatInfiniteWavesSyncAsync(new() { GlobalLeaderboardNumScores = new() { MaxTopScores = 50 } })).Data!;
    }

    /// <summary>
    /// Time stands still until a test sets it, which keeps the borders of rounds exact.
    /// </summary>
    sealed class Clock : TimeProvider
    {
        public DateTimeOffset Now { get; set; }

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
