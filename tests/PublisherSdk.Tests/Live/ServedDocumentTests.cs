/*
 * Checks how the client treats what comes over the network, using a small HTTP server on the
 * loopback address. The server starts with the test object, notes the path of each request in
 * _asked and replies with whatever _answer holds at that moment. A test may thus start a scene on
 * a good answer, swap _answer and start again. OffersOnly builds the scene most tests use, over a
 * shared folder so that a cache can outlive it. Further tests look at the addresses and files that
 * the client derives from names it is given.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Platform;
using Zarnok.Analytics;
using Zarnok.Dialwise.Core;
using Zarnok.Live;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;
using Zarnok.Privacy;

namespace Brimvale.PublisherSdk.Tests;

/// <summary>The client against a server that answers whatever the test says.</summary>
public sealed class ServedDocumentTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    /// <summary>
    /// Port 0 lets the system pick a free one, so Address is meaningful only after Start.
    /// </summary>
    readonly TcpListener _server = new(IPAddress.Loopback, 0);
    /// <summary>
    /// Filled by the server's task while the test reads it, hence a concurrent queue.
    /// </summary>
    readonly ConcurrentQueue<string> _asked = new();
    /// <summary>
    /// Keeps connections open, including those left without an answer, until Dispose closes them.
    /// The server's task adds to it, so access is locked.
    /// </summary>
    readonly List<TcpClient> _callers = [];

    // Without a status nothing is answered.
    (string? Status, string Body) _answer = ("200 OK", LiveScene.Offers("name:'served'"));

    public ServedDocumentTests()
    {
        _server.Start();
        // Nobody awaits this task. Its loop ends when Dispose closes the listener and the waiting
        // accept throws.
        Task.Run(Serve);
    }

    Uri Address => new($"http://{_server.LocalEndpoint}");

    public void Dispose()
    {
        // The listener goes first, so that no new callers arrive while the known ones are closed.
        _server.Dispose();
        lock (_callers) _callers.ForEach(caller => caller.Dispose());
        _folder.Dispose();
    }

    /// <summary>
    /// The scene has already started once on the good answer when the bad one is set. The second
    /// start must log one line, naming the address and the spot or reason, and keep the offer
    /// called "served". The redirect case carries its Location header inside the status text.
    /// </summary>
    [Theory]
    [InlineData("200 OK", "", "Error reading JObject")]
    [InlineData("200 OK", "null", "line 1")]
    [InlineData("200 OK", "[]", "line 1")]
    [InlineData("200 OK", "{\n\n\"offers\": [{", "line 3")]
    [InlineData("200 OK", "{} {}", "Additional text")]
    [InlineData("200 OK", "{offers:[{type:'1PO'},{type:'ONE_PO'}]}", "Feature Type ONE_PO unexpected. Path 'offers[1]'")]
    [InlineData("200 OK", "{offers:[{type:'NPO',Features:[{type:'1PO',price:{}}]}]}", "property Path 'offers[0].Features[0].price'")]
    [InlineData("200 OK", "{offers:[{type:'SPIN_SET',Features:[{type:'1PO'}]}]}", "offers[0].Features[0]")]
    [InlineData("200 OK", "{offers:[{'$type':'System.IO.FileInfo, System.IO.FileSystem'}]}", "Missing type property")]
    [InlineData("200 OK", "{offers:[{type:'1PO',multiplier:99999999999}]}", "offers")]
    [InlineData("200 OK", "{offers:[{type:'1PO',offerConditions:{startDate:'soon'}}]}", "offers[0].offerConditions.startDate")]
    [InlineData("200 OK", "{offers:[7]}", "offers[0]")]
    [InlineData("200 OK", "{offers:[{type:'1PO',reward:{items:['']}}]}", "An entry is empty. Path 'offers")]
    [InlineData("200 OK", "deep", "MaxDepth")]
    [InlineData("200 OK", "long", "entries. Path 'offers'")]
    [InlineData("200 OK", "huge", "larger than 1 MB")]
    [InlineData("200 OK", """{"success":false,"reason":"Closed","details":"For lunch"}""", "Closed. For lunch")]
    [InlineData("500 Oops", "{}", "HTTP 500")]
    [InlineData("302 Found\r\nLocation: /elsewhere", "", "HTTP 302")]
    public void ABadAnswerIsLoggedWithItsPlaceAndTheLastGoodOneStays(string status, string body, string complaint)
    {
        using var scene = OffersOnly();
        // Three cases name bodies too long for an attribute. "long" has 50,000 entries in about
        // 650,000 bytes, which is under 1 MB, so it meets the limit on entries and not the one on
        // size. "huge" is valid JSON of 1,048,578 bytes, two above 1 MB.
        _answer = (status, body switch
        {
            "deep" => "{a:" + new string('[', 9999),
            "long" => "{offers:[" + string.Join(',', Enumerable.Repeat("{type:'1PO'}", 50_000)) + "]}",
            "huge" => "{" + new string(' ', 1 << 20) + "}",
            _ => body,
        });

        scene.Start();

        Assert.Equal("served", Assert.Single(scene.Client.GetActiveFeatures()).name);
        var line = Assert.Single(scene.Log.Errors.Concat(scene.Log.Warnings));
        Assert.Contains("/api/offers", line);
        Assert.Contains(complaint, line);
        // One request for each of the two starts: a bad answer is not asked for again, and the
        // redirect is not followed.
        Assert.Equal(2, _asked.Count);
    }

    [Fact]
    public void AnEmptyTextInPlaceOfARecordOrAListCountsAsAbsent()
    {
        // The empty text for triggers replaces the default ['Menu']. That leaves o1 without a
        // trigger and so invalid, while empty tags and conditions do no harm to the others.
        _answer.Body = LiveScene.Offers("name:'fine',tags:'',offerConditions:''", "triggers:''", "offerConditions:{tags:'',activeTime:''}");

        using var scene = OffersOnly();

        Assert.Equal(["o0", "o2"], scene.Client.GetActiveFeatures().Select(offer => offer.id));
        Assert.Equal("o1", Assert.Single(scene.Client.GetInvalidFeatures()).id);
    }

    [Fact]
    public void AnUnreadableShopGivesWayToTheGamesOwn()
    {
        _answer = ("200 OK", "{sections:7}");

        using var scene = new LiveScene(server: Address);

        Assert.Equal("The Sample Stall", scene.Kestrova.ShopManager.GameShop.name);
        // The shop's address ends in default.json, so the single error is the one about the shop.
        Assert.Contains("/default.json", Assert.Single(scene.Log.Errors));
    }

    [Fact]
    public void AnotherVersionOfTheGameDropsTheCache()
    {
        // Fetches the served offers once and leaves them cached in the folder.
        OffersOnly().Dispose();

        // The order matters. Under the same version the cache wins over the built-in offers; the
        // newer version then discards it and falls back to "own".
        Assert.Equal(["served", "own"], [NameWithoutServer("1.0.0"), NameWithoutServer("1.1.0")]);

        string NameWithoutServer(string version)
        {
            using var scene = new LiveScene(
                LiveScene.Offers("name:'own'"), _folder.Path, bind: services => services.Resolve<Application>().Version = version);
            return scene.Client.GetActiveFeatures()[0].name;
        }
    }

    [Fact]
    public void ASilentServerCostsOneTimeOutAndIsThenLeftAlone()
    {
        // The server will read the request and keep the connection open without a word.
        _answer = (null, "");
        // Start waits until the settings below are made, since they must hold for the first
        // request.
        using var scene = new LiveScene(server: Address, patience: 0, start: false);
        scene.Get<DialwisePersistentData>().SavedSegments = [new("testers")];
        scene.Get<ConfigLoader>().SimulationTimeout = 100;

        scene.Start();

        // The shop's request runs into the time-out. The offers' request then fails with -1 and no
        // time-out of its own, so the player waits once, and the built-in offers still appear.
        Assert.Equal((true, -1), (scene.Kestrova.ShopManager.ConfigResponse!.hasTimeout, scene.Client.ConfigResponse!.responseCode));
        Assert.False(scene.Client.ConfigResponse.hasTimeout);
        Assert.NotEmpty(scene.Client.GetActiveFeatures());
    }

    [Fact]
    public void NamesInADocumentReachNoFileButTheirOwn()
    {
        // Both the offer's id and the names of the campaign climb out of a folder if they are used
        // as a path unchanged.
        _answer.Body = LiveScene.Offers("id:'../settings',campaign:'../../x',offerConditions:{cooldownAfterPurchaseInHours:1}")
            .Replace("offers:", "campaigns:[{id:'settings',name:'../../x',offerIds:['../settings']}],offers:");
        using (var scene = OffersOnly())
        {
            var offer = scene.Feature<Offer>("../settings");
            for (var count = 1; count <= 50; count++) offer.Blackboard.Set("count", count);
            scene.Client.GetCampaigns()[0].Blackboard.Set("count", 1);
            offer.Purchase();
        }

        // GetFiles does not descend, so this looks at the data folder itself, where nothing may
        // have appeared beside settings.json.
        Assert.Equal(["settings.json"], Directory.GetFiles(_folder.Path).Select(Path.GetFileName));
        Assert.Equal(2, Directory.GetFiles(Path.Combine(_folder.Path, "publisher"), "kestrova_blackboard_*.json").Length);
        using var next = OffersOnly();
        // The changed file name must still lead back to the same offer, with the last of the 50
        // values.
        Assert.Equal(50, next.Feature<Offer>("../settings").Blackboard.Get<int>("count"));
    }

    /// <summary>
    /// The star stands for the application's identifier. Without consent the user id and the time
    /// are missing from the request altogether.
    /// </summary>
    [Theory]
    [InlineData(true, "user_id=ann%26platform%3Dios&bundle_id=*&app_version=1.0.0&platform=android&date_time=2026-03-02T12%3A00%3A00.000Z")]
    [InlineData(false, "bundle_id=*&app_version=1.0.0&platform=android")]
    public void ARequestDescribesThePlayerOnlyWithConsentAndNeverInTheLog(bool hasConsent, string query)
    {
        // A failed request is one the client complains about with its address, which is where the
        // query could slip into the log.
        _answer.Status = "404 Not Found";
        using var scene = OffersOnly(services =>
        {
            // Unescaped, this id would end at the ampersand and add a second platform to the
            // query.
            var facts = new Dictionary<string, string> { ["user_id"] = "ann&platform=ios" };
            List<IDialwiseFilledVariables> only = [Answering.As<IDialwiseFilledVariables>((_, _) => facts)];
            services.Bind<PemberkitVariables>().FromMethod(c => new PemberkitVariables(new(only), c.Resolve<PrivacyManager>()));
            services.BindInstance(Answering.As<IConsentPlatform>((_, arguments) =>
            {
                (arguments?.FirstOrDefault() as Action<GdprConsent>)?.Invoke(new GdprConsent(true, hasConsent, hasConsent));
                return null;
            }));
        });

        Assert.Equal($"/api/offers?{query.Replace("*", scene.World.Application.Identifier)}&kst_version=3.4.1", Assert.Single(_asked));
        var said = scene.Log.Messages.Concat(scene.Events.SelectMany(report => report.Values.Values).Select(value => $"{value}"));
        Assert.DoesNotContain(said, text => text.Contains("bundle_id"));
    }

    [Fact]
    public void TheRemoteShopIdAndATestersChoicesAreEscapedAndNoOtherHostIsCalled()
    {
        using var scene = new LiveScene(server: Address, start: false);
        var saved = scene.Get<DialwisePersistentData>();
        _answer.Body = "{'DW.ShopManagementClass':{shopId:'../v2/account?'}}";
        scene.Get<AnalyticsSettings>().useRemoteConfig = true;
        scene.World.RunUntil(scene.Get<DialwiseManager>().Initialize());
        // Drops the request for the remote configuration, so that the last check counts what
        // follows.
        _asked.Clear();
        // The slashes and the question mark are escaped, so the id stays one segment and cannot
        // lead to another path or begin a query.
        Assert.EndsWith("/..%2Fv2%2Faccount%3F.json", scene.Get<ShopUrlHandler>().GetURL());

        (saved.SavedAppId, saved.SavedSandbox) = ("app", new("sand box"));
        Assert.EndsWith("/api/offers/sandboxes?appId=app&sandboxId=sand%20box&kst_version=3.4.1", scene.Get<OfferUrlHandler>().GetURL());
        (saved.SavedABTests, saved.SavedCohorts) = ([new("hurry")], [new("brisk")]);
        Assert.Contains(
            "/simulations?appId=app&platform=android&appVersion=1.0.0&versionId=&abTestId=hurry&cohortId=brisk",
            scene.Get<OfferUrlHandler>().GetURL());

        // Same machine and same port, but a host name other than the configured one. That is
        // enough for a refusal, and no request goes out.
        var elsewhere = scene.Get<ConfigLoader>().GetConfig($"http://localhost:{Address.Port}/api/offers");
        Assert.Contains("not the game's server", elsewhere.errorMessage);
        Assert.Empty(_asked);
    }

    [Fact]
    public void AReleaseGoesByNothingThatATesterHasChosen()
    {
        using var scene = new LiveScene(server: Address, start: false);
        var saved = scene.Get<DialwisePersistentData>();
        (saved.SavedSandbox, saved.SavedStatus) = (new("box"), Status.wip);
        saved.Save(new("hurry"), new("brisk"));

        // The choices were saved in a development build. Switching afterwards shows that they are
        // ignored when an address is asked for, not merely when they are saved.
        scene.World.Application.IsDevelopmentBuild = false;

        Assert.False(scene.Get<DialwiseAddress>().IsSimulation);
        Assert.Contains("/api/offers?", scene.Get<OfferUrlHandler>().GetURL());
        Assert.EndsWith("/default.json", scene.Get<ShopUrlHandler>().GetURL());
    }

    /// <summary>
    /// The live-game settings lead to one request per start, on which the counts of _asked rely.
    /// The caller's bindings come after them and can replace them.
    /// </summary>
    LiveScene OffersOnly(Action<Container>? bind = null) => new(folder: _folder.Path, server: Address, bind: services =>
    {
        services.Rebind<KestrovaSettings>().FromDefinition("live-game");
        bind?.Invoke(services);
    });

    async Task Serve()
    {
        while (true)
        {
            var caller = await _server.AcceptTcpClientAsync();
            lock (_callers) _callers.Add(caller);
            var reader = new StreamReader(caller.GetStream());
            // Takes the path from the request line and leaves the headers unread. It is noted
            // before the answer goes out, so a client that has its answer is already in _asked.
            _asked.Enqueue((await reader.ReadLineAsync())!.Split(' ')[1]);
            if (_answer.Status is null) continue;

            // The length is counted in characters, which equals the bytes sent as long as bodies
            // are plain ASCII.
            var answer = $"HTTP/1.1 {_answer.Status}\r\nConnection: close\r\nContent-Length: {_answer.Body.Length}\r\n\r\n{_answer.Body}";
            _ = caller.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer)).AsTask();
        }
    }
}
