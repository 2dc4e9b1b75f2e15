/*
 * Sends requests to each route that a server lists and checks rules that hold for all of them: who
 * gets in, how long a body may be, which calls only testers have, that nothing ends in a status of
 * 500 or more, and that no player reads or changes what is another's. AnyCall.ToAll turns the
 * server's routes into calls filled with the words of Plausible, and each test sends them with its
 * own authorization, path or body. Exceptions stand in the lists at the top, so a new route that
 * differs from the rule makes a test fail until it is listed.
 */
using System.IO.Compression;
using System.Text;
using System.Text.RegularExpressions;
using BackendHttp;
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer.Tests;

/// <summary>Holds for every route, also for those that are still to come: the server itself lists them.</summary>
public sealed class RouteTests
{
    const string ServerKey = "Basic a2V5Og==";

    /// <summary>What a game asks before anybody has signed in.</summary>
    static readonly string[] ForAnybody =
    [
        "GET /readiness", "GET /v2/server_time", "GET /news", "GET /api/offers", "GET /api/settings", "GET /brimvale.sample/default.json",
    ];

    /// <summary>
    /// These refuse a call without authorization but take the server's key. Tests that act as a
    /// player must send the key here instead of the player's token.
    /// </summary>
    static readonly string[] ForGames =
    [
        "POST /v2/account/authenticate/device", "POST /v2/account/authenticate/email", "POST /v2/account/session/refresh",
        "GET /v2/version", "GET /v2/echo",
    ];

    /// <summary>What anybody may do to themselves, whatever else the request says.</summary>
    static readonly string[] OwnersRight = ["POST /v2/guild/leave", "POST /v2/account/delete"];

    /// <summary>
    /// DeletionTests uses these words too, so whoever needs others copies the dictionary first and
    /// changes the copy. The values my-guild and my-id are also marks:
    /// NothingThatIsSentMakesTheServerFail replaces them in the bodies with the ids of a real guild
    /// and player, so they have to change in both places.
    /// </summary>
    public static readonly Dictionary<string, string> Plausible = new()
    {
        [""] = "something-long",
        ["AchievementId"] = "kills",
        ["BossId"] = "1",
        ["Collection"] = "PlayerData",
        ["ContainerId"] = GuildServer.Awards,
        ["CountryCode"] = "nl",
        ["Description"] = "",
        ["Email"] = "someone@example.org",
        ["GuildId"] = "my-guild",
        ["HeroId"] = "Nova",
        ["InstanceId"] = GuildServer.Week,
        ["Items"] = "1",
        ["LeaderboardId"] = "blue_stars_global",
        ["Logo"] = "red/oak",
        ["Name"] = "Oak",
        ["QuestId"] = "Pack",
        ["Role"] = "MEMBER",
        ["UserId"] = "my-id",
        ["Value"] = "{}",
        ["Version"] = "",
    };

    /// <summary>As JSON; they take the place of whatever stands in a sound request.</summary>
    static readonly string[] HostileValues =
    [
        "null", "true", "-1", "0", "2147483647", "-2147483648", "9223372036854775807", "-9223372036854775808", "1e300",
        "99999999999999999999999", "[]", "{}", "[null]", """{"1":null}""", "\"\"", "\"\\u0000\"", "\"\\ud800\"", "\"%\"",
        "\"x' OR '1'='1'; --\"", "\"../../etc/passwd\"", $"\"{new string('x', 300)}\"", $"\"{new string('€', 70_000)}\"",
    ];

    /// <summary>
    /// PathWith puts these into the address as they stand, so what must be escaped is escaped here
    /// already.
    /// </summary>
    static readonly string[] HostileTexts =
        ["%00", "%ff%fe", "-1", "99999999999999999999", "x'%20OR%20'1'='1", "..%2F..%2Fetc", new('x', 500)];

    /// <summary>
    /// One request carries all of these names with the same hostile text, whether or not its route
    /// reads them.
    /// </summary>
    static readonly string[] QueryNames =
    [
        "user_id", "appId", "bundle_id", "shopId", "segments", "abTestId", "cohortId", "create", "zarnok_id", "utc_offset", "min_score",
        "max_score", "limit",
    ];

    /// <summary>
    /// 50 MiB of zeros, which gzip packs into a small fraction of that. It is packed once, since
    /// each route is sent the same bytes.
    /// </summary>
    static readonly byte[] Bomb = Pack(new byte[50 << 20]);

    /// <summary>
    /// Sorts each route by the least that opens it: nothing, or the server's key. What neither
    /// opens must also refuse a refresh token that is sent in place of a session's token.
    /// </summary>
    [Fact]
    public async Task WithoutATokenNobodyGetsInButWhereTheyMay()
    {
        await using var server = new GuildServer();
        using var http = server.Host.NewHttpClient();
        var refreshToken = (await server.SignIn("ann")).Session!.RefreshToken!;
        List<string> open = [], forGames = [];
        // The refresh call needs a real token in its body. With an invented one it could answer
        // 401 even to the server's key and be missing from the second list.
        foreach (var call in AnyCall.ToAll(server.Host, new(Plausible) { ["Token"] = refreshToken }))
        {
            // Any status but 401 counts as getting in, even a refusal for another reason, because
            // then the request came past the check of who is asking.
            if ((await call.Send(http, null)).Status != 401) open.Add(call.Route);
            else if ((await call.Send(http, ServerKey)).Status != 401) forGames.Add(call.Route);
            else Assert.Equal((call.Route, 401), (call.Route, (await call.Send(http, $"Bearer {refreshToken}")).Status));
        }
        Assert.Equal(ForAnybody.Order(), open.Order());
        Assert.Equal(ForGames.Order(), forGames.Order());
    }

    /// <summary>
    /// The token was good until the account was deleted and is sent unchanged, so a 401 can only
    /// come from a server that notices that the account is gone.
    /// </summary>
    [Fact]
    public async Task WhoseAccountIsGoneGetsNoFurther()
    {
        await using var server = new GuildServer();
        using var http = server.Host.NewHttpClient();
        var gone = await server.SignIn("ann");
        await gone.DeleteAccountAsync(new());
        List<string> open = [];
        foreach (var call in AnyCall.ToAll(server.Host, Plausible))
        {
            if ((await call.Send(http, $"Bearer {gone.Session!.Token}")).Status != 401) open.Add(call.Route);
        }
        Assert.Equal(ForAnybody.Order(), open.Order());
    }

    /// <summary>Add a route only if the game's own calls to it may be so long.</summary>
    [Fact]
    public async Task OnlySavesMayBeLarge()
    {
        await using var server = new GuildServer(allowsDebugCalls: true);
        await server.Host.Started;
        using var http = server.Host.NewHttpClient();
        Dictionary<string, int> largest = [];
        foreach (var (index, call) in AnyCall.ToAll(server.Host, Plausible).Index())
        {
            // One of the calls deletes the account.
            var token = (await server.SignIn($"player-{index}")).Session!.Token;
            var authorization = ForGames.Contains(call.Route) ? ServerKey : $"Bearer {token}";
            // From the longest down, so the first length that is not answered with 413 is the
            // longest of these that the route takes. A route with room for 64 KiB refuses
            // 4,194,304 bytes, takes 65,536 and is noted with that number.
            foreach (var length in new[] { 4 << 20, 64 << 10, 16 << 10, 1 })
            {
                // Spaces are one byte each. They make no sound request, but only a 413 speaks of
                // the length, so other refusals count as having room.
                using var body = new StringContent(new string(' ', length));
                if ((await call.Send(http, authorization, body)).Status == 413) continue;
                // Beyond 16 KiB a route is noted and must stand in the list below. All others stop
                // here at 16 KiB or at 1 byte: GET and DELETE must have refused 16 KiB, the other
                // methods must have taken it.
                if (length > 16 << 10) largest[call.Route] = length;
                else Assert.True(length > 1 == (call.Method != HttpMethod.Get && call.Method != HttpMethod.Delete), call.Route);
                break;
            }
        }
        Assert.Equal(
            new Dictionary<string, int>
            {
                ["POST /v2/storage"] = 64 << 10,
                ["POST /v2/storage/json"] = 64 << 10,
                ["PUT /v2/storage"] = 4 << 20,
                ["PUT /v2/storage/delete"] = 64 << 10,
                ["PUT /v2/storage/json"] = 64 << 10,
            },
            largest.OrderBy(row => row.Key, StringComparer.Ordinal).ToDictionary());
    }

    /// <summary>
    /// The server without testers' calls gets those that the other server lists: the ones named
    /// debug and the ones it does not know itself.
    /// </summary>
    [Fact]
    public async Task TestersCallsAnswerOnlyWhereTheyAreSwitchedOn()
    {
        await using var tests = new GuildServer(allowsDebugCalls: true);
        await using var server = new GuildServer();
        // Both must have started before their routes are compared.
        await Task.WhenAll(tests.Host.Started, server.Host.Started);
        using var http = server.Host.NewHttpClient();
        var token = (await server.SignIn("ann")).Session!.Token;
        var calls = AnyCall.ToAll(tests.Host, Plausible)
            .FindAll(call => call.Route.Contains("debug") || !server.Host.Routes.Contains(call.Route));
        // Without this, an empty list would let the loop pass without having tried anything.
        Assert.True(calls.Count > 20);
        foreach (var call in calls)
        {
            var (status, text) = await call.Send(http, $"Bearer {token}");
            Assert.True(status is 403 or 501, $"{call.Route} answers {status}: {text}");
        }
    }

    /// <summary>
    /// Each route gets hostile paths with its usual body and then hostile bodies on its usual path.
    /// Refusals are welcome; only a status of 500 or more is a fault.
    /// </summary>
    [Fact]
    public async Task NothingThatIsSentMakesTheServerFail()
    {
        await using var server = new GuildServer(allowsDebugCalls: true);
        await server.Host.Started;
        using var http = server.Host.NewHttpClient();
        var faults = new List<string>();

        // Testers' calls come last, because they end the rounds that others are about.
        foreach (var (index, call) in AnyCall.ToAll(server.Host, Plausible).OrderBy(call => call.Route.Contains("debug")).Index())
        {
            // Each route has a player and a guild of its own, so what one call deletes or spoils
            // doesn't turn later requests into mere refusals.
            var player = await server.SignIn($"player-{index}");
            var guild = (await player.GuildCreateAsync(GuildServer.New("Oak"))).Guild!.Id!;
            var authorization = ForGames.Contains(call.Route) ? ServerKey : $"Bearer {player.Session!.Token}";
            var sound = call with { Body = (call.Body ?? "{}").Replace("my-guild", guild).Replace("my-id", player.Session!.UserId) };
            foreach (var text in HostileTexts) await Try(sound with { Path = PathWith(text, call.Route) });
            foreach (var body in HostileBodies(sound.Body)) await Try(sound, body);

            async Task Try(AnyCall hostile, HttpContent? body = null)
            {
                var (status, text) = await hostile.Send(http, authorization, body);
                // Faults are gathered instead of asserted at once, so one run names all the routes
                // that fail. Many bodies lead to the same answer, hence Distinct at the end.
                if (status >= 500) faults.Add($"{call.Route} answers {status}: {text}");
            }
        }
        Assert.Empty(faults.Distinct());
    }

    /// <summary>
    /// Ann leaves marked words in all that is hers, then others call the routes with her ids in
    /// every field that could name her. No answer may hold the marks, and what she sees of her own
    /// account and guild must be the same before and after.
    /// </summary>
    [Fact]
    public async Task NobodyReadsOrChangesWhatIsAnothers()
    {
        await using var server = new GuildServer();
        var (oak, members) = await server.Found("ann", "bob", "eve");
        var (ann, applicant, outsider) = (members[0], await server.SignIn("dee"), await server.SignIn("cid"));
        await ann.LinkEmailAsync(new() { Email = "ann@example.org", Password = "correct horse" });
        await ann.AssociateZarnokIdAsync(new() { Id = "hidden-id" });
        await ann.OnSessionInitAsync(new() { Platform = "desktop", Version = "1", InstallSource = "hidden-source" });
        await ann.WriteStorageObjectsAsync(new() { Objects = [Hidden("Secrets"), Hidden("MainChapterData")] });
        await ann.GuildChatSendMessageAsync(new() { GuildId = oak, Content = "whisper" });
        // If anybody could join, the outsider would get in rightfully and the chat would be no
        // secret from him any more.
        var closed = new GuildJoiningSettings { Policy = GuildJoiningPolicy.JOIN_REQUEST_ONLY };
        await ann.GuildUpdateAsync(new() { GuildId = oak, Name = "Oak", Logo = "red/oak", JoiningSettings = closed });
        await applicant.GuildSendJoinRequestAsync(new() { GuildId = oak });
        var before = await Describe();

        using var http = server.Host.NewHttpClient();
        // A member may read the guild's chat, so for him only "hidden" is a secret. For the
        // outsider the whisper is one too.
        foreach (var (thief, secrets) in new[] { (members[1], "hidden"), (outsider, "hidden|whisper") })
        {
            // The thief is a victim as well: with his own id and the role LEADER, he tries to
            // raise himself in the guild.
            foreach (var victim in new[] { ann, members[2], applicant, thief })
            {
                foreach (var key in new[] { "Secrets", "MainChapterData" }) await TryAll(thief, victim.Session!.UserId, key, secrets);
            }
            // Compared after each thief, so that a difference can be laid to one of them.
            Assert.Equal(before, await Describe());
        }

        static WriteStorageObject Hidden(string key) => new() { Collection = "PlayerData", Key = key, Value = """{"Words":"hidden"}""" };

        async Task TryAll(BackendHttpClient thief, string victimId, string key, string secrets)
        {
            var words = new Dictionary<string, string>(Plausible)
            {
                [""] = victimId,
                ["UserId"] = victimId,
                ["GuildId"] = oak,
                ["Id"] = "the-device-of-ann",
                ["Email"] = "ann@example.org",
                ["Key"] = key,
                ["Name"] = "Stolen",
                ["Role"] = "LEADER",
            };
            // Leaving the guild and deleting one's own account are left out because they succeed
            // rightfully, and the thief would then go on without his guild or his account.
            foreach (var call in AnyCall.ToAll(server.Host, words).Where(call => !OwnersRight.Contains(call.Route)))
            {
                var (_, text) = await call.Send(http, $"Bearer {thief.Session!.Token}");
                // The status doesn't matter here. A route may well answer with success, as long as
                // it tells no secret and Describe finds nothing changed.
                Assert.False(Regex.IsMatch(text, secrets), $"{call.Route} tells {text}");
            }
        }

        // Writes what must not change as one text, read through ann's own calls. Of the requests
        // to join only the applicant's is looked for, since the outsider may rightfully add one of
        // his own while he tries the routes.
        async Task<string> Describe()
        {
            var guild = (await ann.GuildSyncAsync(new())).Guild!;
            var applications = (await ann.GuildGetJoinRequestsAsync(new() { GuildId = oak })).Requests!;
            return ApiJson.Write(new object[]
            {
                await ann.GetAccountAsync(), await ann.GetUserClientAttributesAsync(new()), guild.Details!.Info!,
                guild.Details.JoiningSettings!, guild.Members!.Select(member => $"{member.Profile!.DisplayName} {member.Role}"),
                applications.Exists(request => request.Profile!.UserId == applicant.Session!.UserId),
                await ann.ReadStorageObjectsAsync(new()
                {
                    ObjectIds =
                    [
                        new() { Collection = "PlayerData", Key = "Secrets" },
                        new() { Collection = "PlayerData", Key = "MainChapterData" },
                    ],
                }),
            });
        }
    }

    /// <summary>
    /// Puts the text in place of each {name} in the route and behind each query name. With "-1",
    /// "PUT /v2/storage" becomes /v2/storage?user_id=-1&amp;appId=-1&amp; and so on; the &amp; at
    /// the end does no harm.
    /// </summary>
    static string PathWith(string text, string route) =>
        $"{Regex.Replace(route.Split(' ')[1], "{.*?}", text)}?{string.Concat(QueryNames.Select(name => $"{name}={text}&"))}";

    /// <summary>
    /// Yields the bodies one at a time, so the large ones don't all stand in memory together. A
    /// sound body with a single value makes 16 bodies that are spoilt or odd as a whole and 22 with
    /// that value replaced, 38 in all.
    /// </summary>
    static IEnumerable<HttpContent> HostileBodies(string sound)
    {
        // The 100,000 brackets try how deep a reader follows, and the 5 MiB of spaces are longer
        // than any length that OnlySavesMayBeLarge tries.
        foreach (var text in (string[])
            [sound, "", "null", "[]", "1", "\"x\"", "{", "NaN", """{"a":1}{""", new('[', 100_000), new(' ', 5 << 20)])
            yield return new StringContent(text);
        yield return new StringContent(sound, Encoding.Unicode);
        // None of these three bytes makes sound UTF-8: 0xFF never occurs in it, and 0xC0 0x80 is
        // an overlong form.
        yield return new ByteArrayContent([.. """{"guild_id":" """u8, 0xFF, 0xC0, 0x80, .. "\"}"u8]);
        // All three claim to be gzip. The first isn't packed at all, the second lacks its last 9
        // bytes, which are the 8 of the trailer and one of the data, and the third unpacks to 50
        // MiB.
        foreach (var packed in new[] { Encoding.UTF8.GetBytes(sound), Pack(Encoding.UTF8.GetBytes(sound))[..^9], Bomb })
        {
            var content = new ByteArrayContent(packed);
            content.Headers.ContentEncoding.Add("gzip");
            yield return content;
        }
        // The root has an empty path and is left out, since a token without a parent can't be
        // replaced. Its own replacements are the whole texts above.
        foreach (var place in JToken.Parse(sound).SelectTokens("$..*").Select(token => token.Path).Where(path => path != ""))
        {
            foreach (var value in HostileValues)
            {
                // Parsed anew for each value, because Replace changes the tree and only one place
                // at a time shall be hostile. JRaw is written as it stands, so numbers that fit no
                // type reach the server unchanged.
                var body = JToken.Parse(sound);
                body.SelectToken(place)!.Replace(new JRaw(value));
                yield return new StringContent(body.ToString());
            }
        }
    }

    /// <summary>
    /// The gzip stream must be closed before the bytes are taken, as it writes its last block and
    /// trailer only then. ToArray still works although that closes the memory stream too.
    /// </summary>
    static byte[] Pack(byte[] content)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest)) gzip.Write(content);
        return packed.ToArray();
    }
}
