/*
 * Verifies the bridge to the Ombra library against a plugin that records each call as a line of
 * text. Work goes both ways: hub tracking and consent changes end in recorded calls, and the JSON
 * that tests feed to the captured callback comes out as SDK events after the next world step. A
 * scene runs the bridge beside a mediation or, when standalone, makes Ombra the mediation itself,
 * which the callback-driven tests use.
 */
using Brimvale.Engine.Storage;
using Newtonsoft.Json.Linq;
using Zarnok.Analytics;
using Zarnok.Ombra;

namespace Brimvale.PublisherSdk.Tests.Analytics;

public sealed class OmbraTests
{
    const AdUnitFormat Video = AdUnitFormat.RewardedVideo;

    readonly RecordingPlugin _plugin = new();

    /// <summary>
    /// The recorded line is cut at its first space only, so spaces inside the JSON survive. Last
    /// throws if no signals have been sent.
    /// </summary>
    JObject LastSignals => JObject.Parse(_plugin.Calls.Last(call => call.StartsWith("setPublisherSignals")).Split(' ', 2)[1]);

    [Fact]
    public void BesideAMediationTheLibraryIsToldEverythingButNeverStarted()
    {
        using var sdk = Start();

        // The whole ordered list is compared, so any further call, such as one that starts the
        // library, would fail here.
        Assert.Equal(
        [
            "setSdkParameter ads_enforcement false", "setSdkParameter enable_self_attribution_tracking true", "setSdkParameter tcf_mode 1",
            "setTestMode False", "setVerboseLogging False",
        ], _plugin.Calls.Where(call => !call.StartsWith("setPublisherSignals")));
        Assert.Equal(("", 1), ((string?)LastSignals["prev_session_start_date"], (int)LastSignals["rv_load_index"]!));
        Assert.False(LastSignals.ContainsKey("appstore_id"));
    }

    [Fact]
    public void TheHistoryKeepsTheFirstAndTheLastTwentyAndIsTheNextStartsPreviousOne()
    {
        using var folder = new TemporaryFolder();
        using (var first = Start(folder.Path))
        {
            // Twenty-two ads at 0.5 each make the revenue of 11, and only the last goes
            // unrewarded, which the 23rd request reports as a skip.
            for (var ad = 1; ad <= 22; ad++) Watch(first, $"ad-{ad}", isRewarded: ad != 22);
            first.Get<AnalyticsManager>().TrackAdLoadRequest(Video, new());
            Assert.Equal((23, 1), ((int)LastSignals["count_req"]!, (int)LastSignals["has_skip_prior_rv"]!));
            Assert.Equal(11, (double)LastSignals["rev_gen"]!["rv"]!);
        }

        using var second = Start(folder.Path);
        string[] Creatives(string list) => [.. LastSignals[list]!.Select(ad => $"{ad["crea_id"]} {ad["is_shown"]} {ad["is_skipped"]}")];
        // Of 22 ads the first list keeps 1 to 20 and the previous one 3 to 22. The new session's
        // own list starts empty and its revenue at 0, while the total since install stays 11.
        Assert.Equal(Enumerable.Range(1, 20).Select(ad => $"ad-{ad} 1 0"), Creatives("first_x_session_desc"));
        Assert.Equal(Enumerable.Range(3, 20).Select(ad => $"ad-{ad} 1 {(ad == 22 ? 1 : 0)}"), Creatives("prev_x_session_desc"));
        Assert.Empty(Creatives("last_x_session_desc"));
        Assert.Equal((0, 11), ((double)LastSignals["rev_gen"]!["rv"]!, (double)LastSignals["rev_gen_since_install"]!["rv"]!));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WithdrawingOrOptingOutStopsTheSignalsAndErasesThem(bool optsOut)
    {
        using var sdk = Start();
        Watch(sdk, "before", isRewarded: true);

        if (optsOut) sdk.Get<OmbraSdk>().SetDoNotSell(true);
        else sdk.Get<OmbraSdk>().SetHasUserConsent(false);
        Watch(sdk, "after", isRewarded: true);

        Assert.Equal(["engine_version"], LastSignals.Properties().Select(signal => signal.Name));
        // These are still the last two calls although an ad was watched afterwards, so tracking
        // after the refusal sends nothing more.
        Assert.Equal(["setSdkParameter enable_self_attribution_tracking false", "setSdkParameter tcf_mode 2"], _plugin.Calls.TakeLast(2));
        Assert.DoesNotContain(sdk.Get<IStoredSettings>().Keys, key => key.EndsWith("_key"));
    }

    /// <summary>
    /// A missing rewardUser counts as rewarded, and its text is trimmed and read without regard to
    /// case. An error code that is no whole number becomes -1. Event names are case-sensitive, so
    /// "loaded" with a small l is unknown.
    /// </summary>
    [Theory]
    [InlineData("""{ "name": "OnRewardedAdHiddenEvent" }""", "hidden True")]
    [InlineData("""{ "name": "OnRewardedAdHiddenEvent", "rewardUser": " FALSE " }""", "hidden False")]
    [InlineData("""{ "name": "OnSdkInitializedEvent" }""", "started False")]
    [InlineData("""{ "name": "OnInterstitialLoadFailedEvent", "errorCode": "42" }""", "failed 42")]
    [InlineData("""{ "name": "OnInterstitialLoadFailedEvent", "errorCode": 4.5 }""", "failed -1")]
    [InlineData("""{ "name": "OnInterstitialLoadedEvent", "revenue": "1e-3" }""", "loaded 1")]
    [InlineData("""{ "name": "OnInterstitialloadedEvent" }""", "Unknown Ombra Ads event")]
    [InlineData("{}", "Event name is missing")]
    [InlineData("null", "invalid event data")]
    [InlineData("{ half", "Publisher callback execution failed")]
    public void WhateverTheLibrarySendsBecomesAnEventInTheNextFrameOrALineInTheLog(string sent, string outcome)
    {
        using var sdk = Start(isStandalone: true);
        var (events, heard) = (sdk.Get<OmbraSdkCallbacks>(), new List<string>());
        events.OnSdkInitialized += isStarted => heard.Add($"started {isStarted}");
        events.Rewarded.OnAdHidden += (rewards, _) => heard.Add($"hidden {rewards}");
        events.Interstitial.OnAdLoadFailed += error => heard.Add($"failed {error.Code}");
        events.Interstitial.OnAdLoaded += ad => heard.Add($"loaded {ad.Revenue * 1000}");

        // The callback arrives on another thread, which is joined before the check, so an empty
        // list proves that handlers wait for the world step.
        var library = new Thread(() => _plugin.Callback!.onEvent(sent));
        library.Start();
        library.Join();
        Assert.Empty(heard);
        sdk.World.Step();

        Assert.Contains([.. heard, .. sdk.Log.Messages], line => line.Contains(outcome));
    }

    [Fact]
    public void AClickOnAVideoIsCountedAndToldWithTheNextRequest()
    {
        using var sdk = Start(isStandalone: true);
        Happens("Loaded");
        sdk.Get<Zarnok.Pemberkit>().ShowRewardedVideo(null);
        Array.ForEach(["Displayed", "Clicked", "Hidden"], Happens);

        Assert.Equal((1, 1), ((int)LastSignals["rv_click_count_since_install"]!, (int)LastSignals["has_last_click"]!["rv"]!));

        void Happens(string what)
        {
            // Doubled braces mark the hole in this raw string, so the single ones stay as JSON.
            _plugin.Callback!.onEvent($$"""{ "name": "OnRewardedAd{{what}}Event" }""");
            sdk.World.Step();
        }
    }

    [Fact]
    public void AShowThatTheLibraryRefusesIsAnsweredAndLetsOthersFollow()
    {
        using var sdk = Start(isStandalone: true);
        var answers = new List<bool>();
        // The first show throws inside the plugin and is answered false, which must leave the way
        // free for the second. That one is answered true through Hidden, where a missing
        // rewardUser means a reward.
        foreach (var refusal in new[] { "showRewardedAd", null })
        {
            _plugin.Refused = refusal;
            Happens("Loaded");
            sdk.Get<Zarnok.Pemberkit>().ShowRewardedVideo(answers.Add);
        }
        Happens("Hidden");

        Assert.Equal([false, true], answers);

        void Happens(string what)
        {
            _plugin.Callback!.onEvent($$"""{ "name": "OnRewardedAd{{what}}Event" }""");
            sdk.World.Step();
        }
    }

    static void Watch(SdkScene sdk, string id, bool isRewarded)
    {
        var hub = sdk.Get<AnalyticsManager>();
        hub.TrackAdLoadRequest(Video, new() { ImpressionId = id });
        hub.TrackAdLoaded(Video, new() { ImpressionId = id, Creative = id });
        hub.TrackAdShown(Video, new() { ImpressionId = id });
        hub.TrackImpression(new(Video, 0.5));
        hub.TrackAdClosed(Video, new() { ImpressionId = id, RewardGranted = isRewarded });
    }

    SdkScene Start(string? folder = null, bool isStandalone = false) => new(services =>
    {
        services.BindInstance<INativePlugin>(_plugin);
        services.Install<OmbraInstaller>();
        if (isStandalone) services.Bind<Zarnok.Ads.IAdMediation>().To<OmbraMediation>();
    }, folder);

    sealed class RecordingPlugin : INativePlugin
    {
        public List<string> Calls { get; } = [];
        public IOmbraEngineCallback? Callback { get; private set; }
        public string? Refused { get; set; }

        public object? Call(string method, params object[] arguments)
        {
            // Recorded before the refusal is thrown, so a refused call still shows in the list.
            Calls.Add(string.Join(' ', [method, .. arguments]));
            if (method == Refused) throw new InvalidOperationException("The library refuses.");
            // Whichever call passes a callback as its sole argument supplies the one that tests
            // fire; it stays null until then.
            if (arguments is [IOmbraEngineCallback callback]) Callback = callback;
            return method.EndsWith("Ready") ? true : null;
        }
    }
}
