/*
 * Checks gifts and the leaderboard against a server with three standing gifts, due 0, 7 and 30
 * days after an account begins. Send runs the gift command on the same store while the server is
 * up, and SignIn and Pending show what a player then finds. All of them go by _clock, which the
 * tests move to let days pass.
 */
using BackendHttp;

namespace Brimvale.GameServer.Tests;

public sealed class GiftAndScoreTests : IAsyncDisposable
{
    const string Board = "blue_stars_global";

    readonly TemporaryFolder _folder = new();
    readonly Clock _clock = new();
    readonly List<BackendHttpClient> _clients = [];
    GameServerHost _host;

    public GiftAndScoreTests()
    {
        // The gifts must lie in the live folder before the host starts.
        Directory.CreateDirectory(_folder.Path);
        File.WriteAllText(Path.Combine(_folder.Path, "live-gifts.json"), """
            { "gifts": [
                { "id": "standing-welcome", "afterDays": 0, "message": "Hello", "items": { "1": 20 } },
                { "id": "standing-week", "afterDays": 7, "message": "Hello again", "items": { "1": 30 } },
                { "id": "standing-month", "afterDays": 30, "message": "Still here?", "items": { "1": 50 } } ] }
            """);
        _host = Start(allowsDebugCalls: false);
    }

    public async ValueTask DisposeAsync()
    {
        _clients.ForEach(client => client.Dispose());
        await _host.DisposeAsync();
        _folder.Dispose();
    }

    [Fact]
    public async Task AGiftIsGivenToOneSessionHoweverOftenThatAsks()
    {
        // The first two are separate sessions of one account.
        var (ann, annAgain, bob) = (await SignIn("ann"), await SignIn("ann"), await SignIn("bob"));
        Send(ann.Session!.UserId, id: "sorry");
        // An id that was used before is not sent again, even though the recipients differ this
        // time.
        Assert.Contains("nothing has changed", Send("all", id: "sorry"));

        // The claims run from left to right. Bob was sent nothing; Ann's first session gets the
        // gift and is told so again when it repeats the claim, while her second session comes too
        // late.
        Assert.Equal((false, true, true, false), (await Claim(bob), await Claim(ann), await Claim(ann), await Claim(annAgain)));
        Assert.Equal("standing-welcome", await Pending(ann));

        static async Task<bool> Claim(BackendHttpClient client) =>
            (await client.ClaimGiftsAsync(new() { GiftIds = ["sorry", "unknown"] })).ClaimedGifts!["sorry"];
    }

    /// <summary>
    /// About 55 and 25 years back, and 40 days ahead. Counting from the wrong date would make all
    /// three gifts due at once in the first two cases, and even the welcome not yet due in the
    /// last.
    /// </summary>
    [Theory]
    [InlineData(-20_000)]
    [InlineData(-9000)]
    [InlineData(40)]
    public async Task AnAccountThatWasMadeWithAWrongDateGetsItsGiftsFromTheDayOnWhichTheDateIsRight(int daysAhead)
    {
        var today = _clock.Now;
        _clock.Now += TimeSpan.FromDays(daysAhead);
        await SignIn("ann");
        _clock.Now = today;
        Assert.Equal("standing-welcome", await Pending(await SignIn("ann")));

        // And nothing is lost if the date is wrong later.
        _clock.Now = today.AddDays(-200);
        await SignIn("ann");
        _clock.Now = today.AddDays(7);
        // Seven days after the date was first right, the week's gift is due: the sign-in with a
        // clock 200 days behind has not moved the start.
        Assert.Equal("standing-week standing-welcome", await Pending(await SignIn("ann")));
    }

    [Fact]
    public async Task GiftsComeOnTheirDayToThoseWhoWereThereAndKeepAHundredDays()
    {
        await SignIn("ann");
        _clock.Now += TimeSpan.FromDays(1);
        // Only Ann has an account on this day. Bob first signs in six days later and so gets no
        // feast.
        Assert.Contains("reaches 1 ", Send("all", id: "feast"));

        _clock.Now += TimeSpan.FromDays(6);
        // The newest comes first: day 7, day 1, day 0.
        Assert.Equal("standing-week feast standing-welcome", await Pending(await SignIn("ann")));
        Assert.Equal("standing-welcome", await Pending(await SignIn("bob")));

        _clock.Now += TimeSpan.FromDays(95);
        // It is day 102. The welcome and the feast are 102 and 101 days old and gone; the week's
        // gift is 95 and the month's 72 days old.
        Assert.Equal("standing-month standing-week", await Pending(await SignIn("ann")));
    }

    /// <summary>
    /// In turn: an unknown recipient, no items, an amount too small and one too large, two
    /// identifiers that are not accepted, a malformed entry behind a good one, and the id of a
    /// standing gift.
    /// </summary>
    [Theory]
    [InlineData("nobody", "1=5", null)]
    [InlineData("all", "", null)]
    [InlineData("all", "1=0", null)]
    [InlineData("all", "1=1000001", null)]
    [InlineData("all", "22=1", null)]
    [InlineData("all", "16=1", null)]
    [InlineData("all", "1=5,diamonds", null)]
    [InlineData("all", "1=5", "standing-week")]
    public async Task TheCommandStoresNothingOfAWrongGift(string to, string items, string? id)
    {
        var ann = await SignIn("ann");
        Assert.Throws<ApiResponseException>(() => Send(to, items, id));
        Assert.Equal("standing-welcome", await Pending(ann));
    }

    [Fact]
    public async Task PlayersSendGiftsOnlyWhereDebugCallsAreOn()
    {
        var gift = new SendGiftsDebugReq { NewGifts = [new() { Items = new() { ["1"] = 5 } }] };
        await Refused(ApiCode.Unimplemented, (await SignIn("ann")).SendGiftsDebugAsync(gift));

        // The setting is read at the start, so the server is started again on the same folder and
        // Ann needs a new client.
        await _host.DisposeAsync();
        _host = Start(allowsDebugCalls: true);
        var ann = await SignIn("ann");
        var sent = await ann.SendGiftsDebugAsync(gift);
        Assert.Contains(sent.Gifts![0].Id!, await Pending(ann));
        await ann.AddRewardItemsDebugAsync(new() { RewardItems = [new() { Identifier = "1" }, new() { Identifier = "2" }] });
        Assert.Equal("2", (await ann.DeleteRewardItemsDebugAsync(new() { Identifiers = ["1"] })).RewardItems!.Single().Identifier);
    }

    [Fact]
    public async Task TheBoardListsTheHighestOfOthersWithinTheRange()
    {
        var (ann, bob, cat) = (await SignIn("ann"), await SignIn("bob"), await SignIn("cat"));
        await Write(ann, 50);
        // Callers do not see their own record.
        Assert.Empty(await Scores(ann, 0, 100, 10));

        await Write(bob, 90);
        // The later score replaces the higher one: Bob appears with 40 below, in a range that
        // would leave out 90.
        await Write(bob, 40);
        Assert.Equal(3, (await Write(cat, 10)).Rank);
        Assert.Equal([40, 10], await Scores(ann, 10, 50, 10));
        // Both 50 and 40 are in range, so a limit of 0 still gives one record.
        Assert.Equal([50], await Scores(cat, 0, 50, 0));
        Assert.Empty(await Scores(cat, 50, 40, 10));
        await Refused(ApiCode.InvalidArgument, Write(ann, -1));
        await Refused(ApiCode.NotFound, ann.WriteLeaderboardRecordAsync(new() { LeaderboardId = "other" }));

        await bob.DeleteAccountAsync(new());
        // Bob's record goes with his account.
        Assert.Equal([10], await Scores(ann, 0, 100, 10));

        static Task<LeaderboardRecord> Write(BackendHttpClient client, long score) =>
            client.WriteLeaderboardRecordAsync(new() { LeaderboardId = Board, Score = score });

        static async Task<List<long>> Scores(BackendHttpClient client, long least, long most, int limit) =>
            (await client.ListLeaderboardRecordsByScoreAsync(
                new() { LeaderboardId = Board, MinScore = least, MaxScore = most, Limit = limit }))
            .Records!.ConvertAll(record => record.Score);
    }

    static async Task<string> Pending(BackendHttpClient client) =>
        string.Join(' ', (await client.GetPendingGiftsAsync(new())).Data!.Gifts!.Select(gift => gift.Id));

    static async Task Refused(ApiCode code, Task call) =>
        Assert.Equal(code, (await Assert.ThrowsAsync<ApiResponseException>(() => call)).GrpcStatusCode);

    /// <summary>
    /// The default items are valid, so a test that passes others varies just that part.
    /// </summary>
    string Send(string to, string items = "1=50,16_Pip=2", string? id = null) =>
        GiftCommand.Run(TestStore.On(new(_folder.Path, "") { Time = _clock }), to, "Sorry", items, id);

    GameServerHost Start(bool allowsDebugCalls) => TestStore.Start(new GameServerSettings(_folder.Path, GameServerSettings.NewKey())
    {
        Time = _clock,
        LiveFolder = _folder.Path,
        AllowsDebugCalls = allowsDebugCalls,
    });

    async Task<BackendHttpClient> SignIn(string name)
    {
        _clients.Add(_host.NewClient());
        await _clients[^1].AuthenticateDeviceAsync(new() { Account = new() { Id = $"device-of-{name}" } });
        return _clients[^1];
    }
}
