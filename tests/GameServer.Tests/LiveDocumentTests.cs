/*
 * Writes live documents into a temporary folder and reads back over HTTP what the server makes of
 * them. A test calls Start once, which sets the clock, folders and debug switch and points _http
 * at the host, then Write to create or edit a file, and then asks for an address. The host is
 * created by the test and not the constructor because the settings differ. Lines the server logs
 * collect in _log, where tests count them.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Net;
using Newtonsoft.Json;

namespace Brimvale.GameServer.Tests;

/// <summary>The documents that designers edit, asked for as a game asks.</summary>
public sealed class LiveDocumentTests : IAsyncDisposable
{
    const string Offers = "live-features.json";

    readonly TemporaryFolder _folder = new();
    /// <summary>
    /// The host may log from its own threads while the test reads, hence a concurrent queue.
    /// </summary>
    readonly ConcurrentQueue<string> _log = new();
    readonly HttpClient _http = new();
    GameServerHost? _host;
    int _edits;

    /// <summary>
    /// Each text comes with the line the log must name. Some are valid JSON with an unusable value:
    /// an array or a second object at the top, offers that are a number, day 31, which some months
    /// lack, or a day count too large for a 64-bit integer. The 500 open brackets test nesting, and
    /// "huge" is swapped for a large file in the test.
    /// </summary>
    public static TheoryData<string, int> BrokenFiles => new()
    {
        { "{\n\"offers\": [\n{ oops", 3 },
        { "", 1 },
        { "[]", 1 },
        { "{}\n{}", 2 },
        { "{\n\"offers\": 7 }", 2 },
        { "{ \"offers\": [\n{ \"everyMonth\": { \"fromDayOfMonth\": 31, \"days\": 2 } }] }", 2 },
        { "{ \"offers\": [\n{ \"everyMonth\": { \"fromDayOfMonth\": 1, \"days\": 99999999999999999999 } }] }", 2 },
        { "{ \"deep\": " + new string('[', 500), 1 },
        { "huge", 1 },
    };

    public async ValueTask DisposeAsync()
    {
        _http.Dispose();
        // Null when a test ends before it has called Start.
        if (_host != null) await _host.DisposeAsync();
        _folder.Dispose();
    }

    [Theory]
    [MemberData(nameof(BrokenFiles))]
    public async Task ABrokenFileIsLoggedOnceWithItsLineAndTheLastGoodOneStays(string broken, int line)
    {
        Start();
        Write(Offers, "// A comment.\n{ \"n\": 1 /* another */ }\n// The end.");
        Assert.Equal("""{"n":1}""", await _http.GetStringAsync("/api/offers"));

        // 1 << 20 is 1,048,576 characters, so the file is a little over 1 MiB.
        Write(Offers, broken == "huge" ? $$"""{ "n": "{{new string('x', 1 << 20)}}" }""" : broken);
        Assert.Equal("""{"n":1}""", await _http.GetStringAsync("/api/offers"));
        // A second request meets the same broken file. Assert.Single below proves that it adds no
        // second log line.
        Assert.Equal("""{"n":1}""", await _http.GetStringAsync("/api/offers"));
        Assert.Contains($"{Offers}:{line}:", Assert.Single(_log));

        // A repaired file is taken up without a restart.
        Write(Offers, """{ "n": 2 }""");
        Assert.Equal("""{"n":2}""", await _http.GetStringAsync("/api/offers"));
    }

    [Fact]
    public async Task WhatADocumentLacksIsTheGamesOwn()
    {
        using var game = new TemporaryFolder();
        game.Write(Offers, """{ "new": 1, "changed": 2, "record": { "new": 3, "changed": 4 }, "list": [{ "new": 5 }] }""");
        Start(gameLiveFolder: game.Path);
        // With no file in the live folder, the game's own document is served, and that is not
        // logged as an error.
        Assert.Contains("\"new\":5", await _http.GetStringAsync("/api/offers"));

        Write(Offers, """{ "changed": 6, "record": { "changed": 7 }, "list": [] }""");
        // Objects are merged at depth, so "record" keeps its 7 and gains "new". Lists are replaced
        // whole: the empty one stays empty. Keys that were lacking come after the document's own.
        Assert.Equal("""{"changed":6,"record":{"changed":7,"new":3},"list":[],"new":1}""", await _http.GetStringAsync("/api/offers"));
        Assert.Empty(_log);
    }

    /// <summary>
    /// The window starts at midnight on the 27th and lasts six days, with its end excluded: March
    /// 27 to 31 and April 1, ending on April 2 at 00:00. At that very second the next window, from
    /// April 27, is given. The last case has a window that runs across New Year.
    /// </summary>
    [Theory]
    [InlineData("2026-03-26T23:59:59", "2026-03-27T00:00:00", "2026-04-02T00:00:00")]
    [InlineData("2026-04-01T23:59:59", "2026-03-27T00:00:00", "2026-04-02T00:00:00")]
    [InlineData("2026-04-02T00:00:00", "2026-04-27T00:00:00", "2026-05-03T00:00:00")]
    [InlineData("2027-01-01T12:00:00", "2026-12-27T00:00:00", "2027-01-02T00:00:00")]
    public async Task AMonthlyOfferGetsItsRunningOrNextWindow(string now, string start, string end)
    {
        Start(now: now);
        Write(Offers, """{ "offers": [{ "everyMonth": { "fromDayOfMonth": 27, "days": 6 } }] }""");

        // The whole text is compared, so "everyMonth" itself must be gone from the answer.
        var expected = new { offers = new[] { new { offerConditions = new { startDate = start, endDate = end } } } };
        Assert.Equal(JsonConvert.SerializeObject(expected), await _http.GetStringAsync("/api/offers"));
    }

    /// <summary>
    /// A null means any status but 200. An unknown bundle falls back to the game's offers, and the
    /// simulation and sandbox addresses answer only while debug calls are allowed.
    /// </summary>
    [Theory]
    [InlineData("/api/offers?bundle_id=brimvale.sample", false, "sample offers")]
    [InlineData("/api/offers?bundle_id=../secret", false, "game offers")]
    [InlineData("/brimvale.sample/default.json", false, "sample shop")]
    [InlineData("/brimvale.sample/..%2Fsecret.json", true, null)]
    [InlineData("/api/offers/simulations?appId=brimvale", false, null)]
    [InlineData("/api/offers/sandboxes?appId=brimvale", false, null)]
    [InlineData("/api/shop/simulations?appId=brimvale.sample&shopId=default", false, null)]
    [InlineData("/api/offers/simulations?appId=brimvale&abTestId=hurry&cohortId=brisk", true, "\"coi\":\"brisk\"")]
    [InlineData("/api/offers/sandboxes?appId=brimvale.sample", true, "sample offers")]
    [InlineData("/api/shop/simulations?appId=brimvale.sample&shopId=default", true, "sample shop")]
    [InlineData("/api/shop/simulations?appId=brimvale.sample&shopId=secret", true, null)]
    public async Task ARequestOnlyPicksFromTheTable(string address, bool allowsDebugCalls, string? served)
    {
        Start(allowsDebugCalls);
        Write(Offers, """{ "is": "game offers" }""");
        Write("sample-features.json", """{ "is": "sample offers" }""");
        Write("sample-shop.json", """{ "is": "sample shop" }""");
        // This file exists, so the requests that reach for it can't fail merely because nothing is
        // there.
        Write("secret.json", "{}");

        using var answer = await _http.GetAsync(address);
        Assert.Equal(served != null, answer.StatusCode == HttpStatusCode.OK);
        Assert.Contains(served ?? "", await answer.Content.ReadAsStringAsync());
    }

    /// <summary>
    /// Call it once in a test, before any request: HttpClient refuses a new BaseAddress after its
    /// first one.
    /// </summary>
    void Start(bool allowsDebugCalls = false, string now = "2026-03-02T12:00:00", string? gameLiveFolder = null)
    {
        _host = TestStore.Start(new GameServerSettings(Path.Combine(_folder.Path, "store"), GameServerSettings.NewKey())
        {
            LiveFolder = _folder.Path,
            GameLiveFolder = gameLiveFolder,
            AllowsDebugCalls = allowsDebugCalls,
            Time = new StoppedClock(DateTimeOffset.Parse(now + "Z", CultureInfo.InvariantCulture)),
            Log = _log.Enqueue,
        });
        _http.BaseAddress = _host.Address;
    }

    void Write(string name, string text)
    {
        Directory.CreateDirectory(_folder.Path);
        var path = Path.Combine(_folder.Path, name);
        File.WriteAllText(path, text);
        // Gives every write a time one day later than the last. Two edits within the same tick of
        // the file system would otherwise look alike to a reader that goes by the time.
        File.SetLastWriteTimeUtc(path, DateTime.UnixEpoch.AddDays(++_edits));
    }
}
