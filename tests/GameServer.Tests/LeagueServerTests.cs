/*
 * Checks the league seasons and what players may read of each other, through the same HTTP client
 * a game uses. A test sets the shared _clock, calls Sync to report a league and score or End to
 * leave an old season, and compares the returned boards as text made by Rows. Both helpers sign in
 * afresh under a player name, so whatever carries over between calls is held by the server. The
 * host keeps a reference to _clock, which is why a test can move time after the host has started.
 */
using BackendHttp;

namespace Brimvale.GameServer.Tests;

public sealed class LeagueServerTests : IAsyncDisposable
{
    static readonly DateTimeOffset FirstStart = new(2026, 12, 21, 0, 0, 0, TimeSpan.Zero);

    readonly TemporaryFolder _folder = new();
    /// <summary>
    /// One day into the first season, so tests that leave the clock alone play in season 1.
    /// </summary>
    readonly Clock _clock = new() { Now = FirstStart.AddDays(1) };
    readonly GameServerHost _host;

    public LeagueServerTests() => _host = TestStore.Start(new(_folder.Path, "key") { Time = _clock, AllowsDebugCalls = true });

    /// <summary>
    /// Seasons last 14 days and count from 1: day 400 is 28 whole seasons (392 days) and 8 days on,
    /// hence season 29 with its start on day 392. Day 14 already belongs to season 2, and the day
    /// before the first start shows season 1 as a preview.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, State.PREVIEW, 0)]
    [InlineData(0, 1, State.ONGOING, 0)]
    [InlineData(13, 1, State.ONGOING, 0)]
    [InlineData(14, 2, State.ONGOING, 14)]
    [InlineData(400, 29, State.ONGOING, 392)]
    public async Task SeasonsFollowEachOtherEveryFortnight(int day, int season, State state, int startDay)
    {
        _clock.Now = FirstStart.AddDays(day);
        var data = await Sync("ann", 1, 0);
        Assert.Equal((season, state), (data.CurrentSeasonId, data.State));
        Assert.Equal(FirstStart.AddDays(startDay).ToUnixTimeSeconds(), data.TimingData!.StartDeltaSeconds);
        Assert.Equal(FirstStart.AddDays(startDay + 14).ToUnixTimeSeconds(), data.TimingData.EndDeltaSeconds);
    }

    [Fact]
    public async Task BoardsGoByScoreThenByWhoHadItFirst()
    {
        // Bob reports 300 first and repeats it last. If the repeat renewed the time of his score,
        // ann would move ahead of him.
        foreach (var (name, league, score) in new[] { ("bob", 2, 300), ("ann", 2, 300), ("cid", 4, 700), ("dot", 2, 0), ("bob", 2, 300) })
        {
            // A second between the reports gives equal scores different times, which decide who
            // stands first.
            _clock.Now += TimeSpan.FromSeconds(1);
            await Sync(name, league, score);
        }

        var seen = await Sync("ann", 2, 300);
        // Dot, with 0 points, is missing from the top list although it has room for 50.
        Assert.Equal("1 cid 700, 2 bob 300, 3 ann 300", Rows(seen.SeasonLeaderboardData!.TopPlayers!));
        Assert.Equal("1 bob 300, 2 ann 300", Rows(seen.SeasonLeagueLeaderboardData!.TopPlayers!));
        Assert.Equal("2 ann 300", Rows([seen.SeasonLeagueLeaderboardData.Player!]));
        Assert.Equal("1 bob 300", Rows(seen.SeasonLeagueLeaderboardData.AheadPlayers!));
        // A player without points still learns a place of their own: fourth, behind the three who
        // have scored.
        Assert.Equal("4 dot 0", Rows([(await Sync("dot", 2, 0)).SeasonLeaderboardData!.Player!]));
    }

    [Fact]
    public async Task TheFirstAnswerOfANewSeasonHoldsThePlaceInTheOldOneUntilTheGameHasMovedOn()
    {
        await Sync("bob", 3, 500);
        await Sync("ann", 3, 450);
        // Day 15 lies in season 2, while both scores were reported in season 1.
        _clock.Now = FirstStart.AddDays(15);

        // Asked twice, because the closing answer has to stay the same until End is called, for
        // instance when the game never received the first one.
        for (var time = 0; time < 2; time++)
        {
            var closing = await Sync("ann", 3, 450);
            // CurrentSeasonId is already 2, but the player's data still belongs to season 1 and
            // shows the final place there.
            Assert.Equal((State.FINISHED, 2, 1), (closing.State, closing.CurrentSeasonId, closing.PlayerData!.SeasonId));
            Assert.Equal("2 ann 450", Rows([closing.SeasonLeagueLeaderboardData!.Player!]));
        }

        // End is repeated as well: a second call must neither fail nor move ann on to another
        // season.
        for (var time = 0; time < 2; time++)
        {
            var begun = await End("ann", 2, 200);
            Assert.Equal((State.ONGOING, 2), (begun.State, begun.PlayerData!.SeasonId));
            Assert.Equal("1 ann 200", Rows(begun.SeasonLeaderboardData!.TopPlayers!));
        }

        // His end of the season got lost on the way.
        await Sync("bob", 3, 500);
        // Bob never calls End. His first Sync after the change got the closing answer, and his
        // next one, with the new score of 200, starts him in season 2 all the same.
        Assert.Equal((State.ONGOING, 200), ((await Sync("bob", 2, 200)).State, (await Sync("bob", 2, 200)).PlayerData!.Score));

        // The finished season can still be read by its number, with the scores it closed on.
        using var ann = await SignIn("ann");
        var past = await ann.PantheonGetSeasonLeaderboardAsync(new() { SeasonId = 1, SeasonLeaderboardNumScores = Wanted });
        Assert.Equal("1 bob 500, 2 ann 450", Rows(past.SeasonLeaderboardData!.TopPlayers!));
    }

    [Fact]
    public async Task APlayerAloneFindsNobodyAndNoError()
    {
        await Sync("ann", 1, 100);
        using var ann = await SignIn("ann");
        // Season 40 is far in the future. The answer is an empty list, not an error and not null.
        var past = await ann.PantheonGetSeasonLeaderboardAsync(new() { SeasonId = 40, SeasonLeaderboardNumScores = Wanted });
        Assert.Empty(past.SeasonLeaderboardData!.TopPlayers!);
        var equals = await ann.ListLeaderboardRecordsByScoreAsync(
            new() { LeaderboardId = "blue_stars_global", MaxScore = 9000, Limit = 5 });
        Assert.Empty(equals.Records!);
    }

    /// <summary>
    /// Leagues 0 and 20 and scores of -1 and 1,000,001 fall outside the accepted ranges. The server
    /// answers 400 and does not trim them to the nearest limit.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(20, 100)]
    [InlineData(1, -1)]
    [InlineData(1, 1_000_001)]
    public async Task WhatNoGameSendsIsRefused(int league, long score) =>
        Assert.Equal(400, (await Assert.ThrowsAsync<ApiResponseException>(() => Sync("ann", league, score))).StatusCode);

    [Fact]
    public async Task ATesterMovesTheSeasonsOfEverybody()
    {
        using var ann = await SignIn("ann");
        // Ten days at two days a season make five whole seasons, so the sixth is running. Ann sets
        // this and bob sees it, so the setting holds for the whole server.
        await ann.PantheonDebugSetConfigAsync(
            new() { FirstSeasonStartUnix = _clock.Now.AddDays(-10).ToUnixTimeSeconds(), SeasonLengthDays = 2 });
        Assert.Equal(6, (await Sync("bob", 1, 0)).CurrentSeasonId);
    }

    /// <summary>
    /// The words before the status steer the test: "json" also asks through the JSON call, "Other/"
    /// asks in another collection, and "own/" leaves out the user id. One forbidden name refuses
    /// the whole request, and names must match in upper and lower case.
    /// </summary>
    [Theory]
    [InlineData("HeroesData GearData PetsData PetsBuildData BlueStarsData PantheonHeroSelectedCardsData PantheonUnitsData", 200)]
    [InlineData("PantheonSeasonData", 403)]
    [InlineData("HeroesData PantheonSeasonData", 403)]
    [InlineData("heroesdata", 403)]
    [InlineData("Other/HeroesData", 403)]
    [InlineData("json HeroesData", 403)]
    [InlineData("HeroesData own/HeroesData", 400)]
    public async Task OnlyWhatOpponentsAreMadeOfIsShownToOthers(string documents, int status)
    {
        using var bob = await SignIn("bob");
        using var ann = await SignIn("ann");
        var names = documents.Split(' ').Except(["json"]).Select(name => name.Split('/')).ToList();
        // Bob owns a document under the name in PlayerData, so a refusal can't come from a missing
        // one.
        foreach (var name in names)
            await bob.WriteStorageObjectsAsync(new() { Objects = [new() { Collection = "PlayerData", Key = name[^1], Value = "{}" }] });
        ReadStorageObjectsRequest request = new()
        {
            ObjectIds = names.ConvertAll(name => new ReadStorageObjectId
            {
                Collection = name[0] == "Other" ? "Other" : "PlayerData",
                Key = name[^1],
                UserId = name[0] == "own" ? null : bob.Session!.UserId,
            }),
        };

        try
        {
            if (documents.StartsWith("json", StringComparison.Ordinal)) await ann.ReadStorageObjectsJsonAsync(request);
            var read = await ann.ReadStorageObjectsAsync(request);
            // Comparing status with 200 here makes a request fail the test if it succeeds where a
            // refusal was expected.
            Assert.Equal((names.Count, 200), (read.Objects!.Count, status));
        }
        catch (ApiResponseException refusal)
        {
            Assert.Equal(status, refusal.StatusCode);
        }
    }

    [Fact]
    public async Task OfAnotherPlayersGearOnlyThePiecesAndTheFormatAreShown()
    {
        using var bob = await SignIn("bob");
        using var ann = await SignIn("ann");
        const string gear = """{"$format":2,"GearItems":[],"Seen":1}""";
        await bob.WriteStorageObjectsAsync(new() { Objects = [new() { Collection = "PlayerData", Key = "GearData", Value = gear }] });
        var read = await ann.ReadStorageObjectsAsync(
            new() { ObjectIds = [new() { Collection = "PlayerData", Key = "GearData", UserId = bob.Session!.UserId }] });
        // "Seen" is dropped, while "$format" and "GearItems" keep their text and order.
        Assert.Equal("""{"$format":2,"GearItems":[]}""", Assert.Single(read.Objects!).Value);
    }

    [Fact]
    public async Task AnotherPlayersHugeDocumentIsLeftOut()
    {
        using var bob = await SignIn("bob");
        using var ann = await SignIn("ann");
        var huge = $$"""{"a":"{{new string('x', 300_000)}}"}""";
        await bob.WriteStorageObjectsAsync(new() { Objects = [new() { Collection = "PlayerData", Key = "PetsData", Value = huge }] });
        var read = await ann.ReadStorageObjectsAsync(
            new() { ObjectIds = [new() { Collection = "PlayerData", Key = "PetsData", UserId = bob.Session!.UserId }] });
        // The read succeeds without the 300,000-character document, so one oversized save doesn't
        // turn the request into an error.
        Assert.Empty(read.Objects!);
    }

    public async ValueTask DisposeAsync()
    {
        // The host goes first, since it was given this folder to work in.
        await _host.DisposeAsync();
        _folder.Dispose();
    }

    static LeaderboardNumScores Wanted => new() { MaxTopScores = 50, MaxAheadScores = 5 };

    static string Rows(IEnumerable<PlayerData> rows) =>
        string.Join(", ", rows.Select(row => $"{row.PositionInRanking} {row.DisplayName} {row.Points}"));

    /// <summary>
    /// The device id is made from the name, so signing in twice as "bob" reaches the same account.
    /// The caller disposes the client.
    /// </summary>
    async Task<BackendHttpClient> SignIn(string name)
    {
        var client = _host.NewClient();
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = $"the-device-of-{name}" } });
        await client.UpdatePlayerProfileAsync(new() { DisplayName = name });
        return client;
    }

    async Task<PantheonEventData> Sync(string name, int league, long score)
    {
        using var client = await SignIn(name);
        return (await client.PantheonSyncAsync(new()
        {
            LeagueId = league,
            Score = score,
            SeasonLeaderboardNumScores = Wanted,
            SeasonLeagueLeaderboardNumScores = Wanted,
        })).EventData!;
    }

    async Task<PantheonEventData> End(string name, int league, long score)
    {
        using var client = await SignIn(name);
        return (await client.PantheonEndSeasonAsync(
            new() { NewLeagueId = league, Score = score, SeasonLeaderboardNumScores = Wanted })).EventData!;
    }
}
