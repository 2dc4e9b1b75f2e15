/*
 * Runs a whole server on a temporary folder for each test and calls it through real clients,
 * covering storage, sessions, accounts, profiles and restarts. The test framework makes a new
 * instance per test, calls InitializeAsync before it and DisposeAsync after it, so folder, clock,
 * log and clients are never shared between tests. Some tests stop the host themselves and call
 * InitializeAsync again to restart on the same folder. SignIn, Write, Read and Refused carry most
 * of the traffic.
 */
using System.Collections.Concurrent;
using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>The real server, spoken to by the game's own client.</summary>
public sealed class GameServerTests : IAsyncLifetime
{
    readonly TemporaryFolder _folder = new();
    /// <summary>
    /// Takes the lines of the server and of every client made here, from whichever thread they
    /// come; the password test searches it for secrets.
    /// </summary>
    readonly ConcurrentQueue<string> _log = new();
    readonly Clock _clock = new();
    readonly List<BackendHttpClient> _clients = [];
    GameServerHost _host;

    // Not waited for: callers that come before the server is ready must be served too.
    public ValueTask InitializeAsync()
    {
        var settings = new GameServerSettings(_folder.Path, GameServerSettings.NewKey()) { Time = _clock, Log = _log.Enqueue };
        _host = TestStore.Start(settings);
        return ValueTask.CompletedTask;
    }

    /// <summary>
    /// The host goes before the folder in which it keeps its files. A test may have stopped the
    /// host already, so stopping it twice must be harmless.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        _clients.ForEach(client => client.Dispose());
        await _host.DisposeAsync();
        _folder.Dispose();
    }

    [Fact]
    public async Task AWriteOverAnOldVersionIsRefusedWhole()
    {
        var player = await SignIn("device-of-ann");
        var first = await Write(player, Doc("Gear", 1));
        var second = await Write(player, Doc("Gear", 2, first));
        // Pets alone would be accepted, but Gear names the version that the second write replaced.
        // The read below finds only Gear with n 2, so nothing of the batch was stored.
        await Refused(ApiCode.InvalidArgument, Write(player, Doc("Pets", 1), Doc("Gear", 3, first)));

        var stored = Assert.Single((await Read(player, null, "Gear", "Pets")).Objects!);
        Assert.Equal(("""{"n":2}""", second), (stored.Value, stored.Version));
    }

    [Fact]
    public async Task OfWritersThatRaceExactlyOneWins()
    {
        var player = await SignIn("device-of-ann");
        var version = await Write(player, Doc("Gear", 0));
        // ToList starts all eight writes at once, each naming the same version. Without it the
        // count below would enumerate again and send new writes.
        var writes = Enumerable.Range(1, 8).Select(number => Write(player, Doc("Gear", number, version))).ToList();
        // WhenAll ends only when all the writes have, even if some fail, so the count sees final
        // outcomes.
        await Assert.ThrowsAsync<ApiResponseException>(() => Task.WhenAll(writes));
        Assert.Equal(1, writes.Count(write => write.IsCompletedSuccessfully));
    }

    [Fact]
    public async Task NobodyReachesWhatIsAnothers()
    {
        var (ann, bob) = (await SignIn("device-of-ann"), await SignIn("device-of-bob"));
        var annId = ann.Session!.UserId;
        await Write(ann, Doc("Gear", 1));

        // Naming another user is refused outright, even for reading.
        await Refused(ApiCode.PermissionDenied, Read(bob, annId, "Gear"));
        await Refused(ApiCode.PermissionDenied, bob.GetUserClientAttributesAsync(new() { UserId = annId }));
        await Refused(ApiCode.PermissionDenied, bob.DeleteUserClientAttributesAsync(new() { UserId = annId }));
        await Refused(ApiCode.AlreadyExists, bob.LinkDeviceAsync(new() { Id = "device-of-ann" }));
        await Refused(ApiCode.NotFound, bob.UnlinkDeviceAsync(new() { Id = "device-of-ann" }));
        // A user id is no secret, so it must not pass for a session token.
        await Refused(ApiCode.Unauthenticated, bob.MergeAccountAsync(new() { FromAccountSessionToken = annId }));
        // The second key would match every row if it were pasted into a query; as plain data it
        // matches nothing.
        Assert.Empty((await Read(bob, null, "Gear", "x' OR '1'='1")).Objects!);
        // Bob writes and deletes under the same collection and key as Ann. Her document must
        // survive, as the owner is part of what identifies one.
        await Write(bob, Doc("Gear", 2));
        await bob.DeleteStorageObjectsAsync(new() { ObjectIds = [new() { Collection = "PlayerData", Key = "Gear" }] });
        Assert.Equal("""{"n":1}""", Assert.Single((await Read(ann, annId, "Gear")).Objects!).Value);
    }

    [Theory, InlineData("forged"), InlineData("unsigned"), InlineData("refresh"), InlineData("expired"), InlineData("deleted")]
    public async Task ABadTokenIsRefusedAndAsksForANewSignIn(string kind)
    {
        var (ann, bob) = (await SignIn("device-of-ann"), await SignIn("device-of-bob"));
        // Keeps the first two parts of the token and the dot behind them, so that Bob's signature,
        // or none at all, can follow Ann's claims.
        var claims = ann.Session!.Token[..(ann.Session.Token.LastIndexOf('.') + 1)];
        var token = kind switch
        {
            "forged" => claims + bob.Session!.Token.Split('.')[2],
            "unsigned" => claims,
            "refresh" => ann.Session.RefreshToken,
            _ => ann.Session.Token,
        };
        // The server reads this clock too, so a day and an hour pass for it at once and the
        // untouched token is too old.
        if (kind == "expired") _clock.Now += TimeSpan.FromHours(25);
        // Here the token stays genuine and in date; only its account is gone.
        if (kind == "deleted") await ann.DeleteAccountAsync(new());

        var signIns = 0;
        var client = NewClient(reAuthenticate: () => Task.FromResult(signIns++));
        client.AssignSession(ClientSession.Restore(token));
        await Refused(ApiCode.Unauthenticated, Write(client, Doc("Gear", 1)));
        // One refusal asks for exactly one sign-in; a client that kept retrying would count more.
        Assert.Equal(1, signIns);
    }

    [Fact]
    public async Task SigningInTakesTheServerKey()
    {
        var stranger = NewClient("guess");
        // Even the version, which needs no account, is refused to a client with the wrong server
        // key.
        await Refused(ApiCode.Unauthenticated, stranger.AuthenticateDeviceAsync(new() { Account = new() { Id = "some-device" } }));
        await Refused(ApiCode.Unauthenticated, stranger.VersionAsync());
        Assert.True(Version.TryParse((await NewClient().VersionAsync()).Value, out _));
    }

    [Fact]
    public async Task APasswordOpensTheAccountAndIsNeitherStoredNorLogged()
    {
        const string password = "correct horse";
        var ann = await SignIn("device-of-ann");
        await ann.LinkEmailAsync(new() { Email = "Ann@example.org", Password = password });
        var other = NewClient();
        // A wrong password and an unknown address get the same code, so the answer does not tell
        // which addresses have accounts.
        await Refused(ApiCode.Unauthenticated, other.AuthenticateEmailAsync(Email("ann@example.org", "wrong horse")));
        await Refused(ApiCode.Unauthenticated, other.AuthenticateEmailAsync(Email("bob@example.org", password)));
        // The address was linked with a capital A, so letter case must not matter.
        Assert.Equal(ann.Session!.UserId, (await other.AuthenticateEmailAsync(Email("ann@example.org", password))).UserId);
        await other.SessionRefreshAsync(new() { Token = other.Session!.RefreshToken });

        // Stopping the host first ensures that what it writes on its way out is searched too.
        await _host.DisposeAsync();
        var kept = TestStore.Read(_folder.Path) + string.Concat(_log);
        // Proves that the search really sees the stored data; on an empty text the checks for
        // secrets would pass for nothing.
        Assert.Contains("ann@example.org", kept);
        foreach (var secret in new[] { password, ann.Session.Token, other.Session.RefreshToken! }) Assert.DoesNotContain(secret, kept);

        static AuthenticateEmailRequest Email(string email, string password) =>
            new() { Create = false, Account = new() { Email = email, Password = password } };
    }

    [Fact]
    public async Task AMergeKeepsTheCallersProgressForBothDevices()
    {
        var (ann, spare) = (await SignIn("device-of-ann"), await SignIn("spare-device"));
        await Write(ann, Doc("Gear", 1));
        await Write(spare, Doc("Gear", 2));
        await ann.MergeAccountAsync(new() { FromAccountSessionToken = spare.Session!.Token });
        // The spare device now opens Ann's account and finds n 1, her value, where it had written
        // 2 itself.
        Assert.Equal("""{"n":1}""", Assert.Single((await Read(await SignIn("spare-device"), null, "Gear")).Objects!).Value);
    }

    [Fact]
    public async Task ProfilesArePublicAndChecked()
    {
        var (ann, bob) = (await SignIn("device-of-ann"), await SignIn("device-of-bob"));
        await ann.UpdatePlayerProfileAsync(new() { DisplayName = "Ann", BadgeIds = ["{}"] });
        // The line break makes the name invalid, and the avatar in the same request must then not
        // be stored either.
        var refusal = await ann.UpdatePlayerProfileAsync(new() { DisplayName = "\n", AvatarId = "cat" });
        // Sets the country alone: the name from the first update stays, and the code is stored in
        // capitals.
        await ann.UpdatePlayerProfileAsync(new() { CountryCode = "nl" });

        var answer = await bob.GetPlayerProfilesAsync(new() { UserIds = [ann.Session!.UserId, "nobody"] });
        // The unknown id is left out of the answer without failing it.
        var seen = Assert.Single(answer.PlayerProfiles!).Value;
        Assert.Equal(UpdatePlayerProfileResult.INVALID_DISPLAY_NAME, refusal.Result);
        Assert.Equal(("Ann", "NL", "{}", null), (seen.DisplayName, seen.CountryCode, seen.GetBattleInfoJson(), seen.AvatarId));
    }

    [Fact]
    public async Task TokensAndDocumentsOutlastARestart()
    {
        // The restart calls NewKey again, yet the session from before must still be accepted
        // without a new sign-in.
        var before = await SignIn("device-of-ann");
        await Write(before, Doc("Gear", 1));
        await _host.DisposeAsync();
        await InitializeAsync();
        var after = NewClient();
        after.AssignSession(before.Session);
        Assert.Single((await Read(after, null, "Gear")).Objects!);
    }

    [Fact]
    public async Task ADamagedFileIsSetAside()
    {
        Assert.SkipWhen(TestStore.IsShared, "A database mends itself.");
        await SignIn("device-of-ann");
        await _host.DisposeAsync();
        // Overwrites the database while no server has it open.
        File.WriteAllText(Path.Combine(_folder.Path, "server.db"), new string('x', 5000));
        // A gift may be sent beside a running server, from under which nothing must be moved.
        Assert.ThrowsAny<Exception>(() => GiftCommand.Run(new(_folder.Path, ""), "all", "Hello", "1=1", null));
        Assert.Empty(Directory.GetFiles(_folder.Path, "server.db.damaged-*"));
        await InitializeAsync();
        // The account went away with the damaged file, so the same device counts as new.
        Assert.True((await SignIn("device-of-ann")).Session!.Created);
        Assert.Single(Directory.GetFiles(_folder.Path, "server.db.damaged-*"));
    }

    [Fact]
    public async Task NonsenseIsRefusedWithoutHarm()
    {
        var ann = await SignIn("device-of-ann");
        await Refused(ApiCode.InvalidArgument, Write(ann, new WriteStorageObject { Collection = "PlayerData", Key = "Gear", Value = "{" }));
        // A list holding a null entry, which must be refused like any other bad input.
        await Refused(ApiCode.InvalidArgument, Write(ann, [null!]));
        // 5 << 20 is 5,242,880 characters, more than the server takes in one request.
        await Refused(ApiCode.ResourceExhausted, Write(ann, new WriteStorageObject { Value = new string(' ', 5 << 20) }));
        await Refused(ApiCode.Unimplemented, ann.LinkGoogleAsync(new() { Token = "unverifiable" }));
        // After all the refusals the server still answers, by the test's clock.
        Assert.Equal(_clock.Now.ToUnixTimeSeconds(), (await ann.ServerTimeAsync()).EpochSeconds);
    }

    static WriteStorageObject Doc(string key, int number, string version = "") =>
        new() { Collection = "PlayerData", Key = key, Value = $$"""{"n":{{number}}}""", Version = version };

    /// <summary>
    /// Returns the version of the first object only, so a test that needs versions writes one
    /// object at a time.
    /// </summary>
    static async Task<string> Write(BackendHttpClient client, params List<WriteStorageObject> objects) =>
        (await client.WriteStorageObjectsAsync(new() { Objects = objects })).Acks![0].Version!;

    /// <summary>
    /// A null user id reads the caller's own documents.
    /// </summary>
    static Task<StorageObjects> Read(BackendHttpClient client, string? userId, params List<string> keys) => client.ReadStorageObjectsAsync(
        new() { ObjectIds = keys.ConvertAll(key => new ReadStorageObjectId { Collection = "PlayerData", Key = key, UserId = userId }) });

    /// <summary>
    /// The call is already running when it is passed in; the lambda only hands its task to the
    /// assertion.
    /// </summary>
    static async Task Refused(ApiCode code, Task call) =>
        Assert.Equal(code, (await Assert.ThrowsAsync<ApiResponseException>(() => call)).GrpcStatusCode);

    BackendHttpClient NewClient(string? key = null, Func<Task>? reAuthenticate = null)
    {
        _clients.Add(_host.NewClient(key, reAuthenticate));
        _clients[^1].Logger = _log.Enqueue;
        return _clients[^1];
    }

    /// <summary>
    /// The same device id opens the same account again, but each call gives a new client with its
    /// own session.
    /// </summary>
    async Task<BackendHttpClient> SignIn(string deviceId)
    {
        var client = NewClient();
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = deviceId } });
        return client;
    }
}
