/*
 * Checks what the analytics hub and its storage report after games, sessions, restarts and
 * attribution, by driving a whole SDK scene rather than single classes. A test starts a scene,
 * moves a hand-set clock or runs engine frames, then reads the result from services taken out of
 * the scene. Scenes that share the temporary folder act as successive launches of one
 * installation, so the earlier scene is disposed before the next one starts.
 */
using Brimvale.Engine;
using Brimvale.Engine.Storage;
using Zarnok.Analytics;
using Zarnok.Dialwise.Core;
using Zarnok.Privacy;

namespace Brimvale.PublisherSdk.Tests.Analytics;

public sealed class AnalyticsHubTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    readonly SetClock _clock = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void AGameIsTimedFromItsLastStartWithoutItsPausesAndFinishesOnce()
    {
        using var sdk = Start();
        var (hub, durations) = (sdk.Get<AnalyticsManager>(), new List<int>());
        hub.OnGameFinishedEvent += game => durations.Add(game.gameDuration);
        // One second passes after each step. The second start at 1 s restarts the timing, and the
        // pauses cover 2 to 3 s and 4 s up to the finish at 5 s, so 4 s less 2 s leaves 2000 ms.
        // The later finish adds nothing, while both starts count as games, giving one win in two.
        Action[] steps =
        [
            () => hub.TrackGameStarted(new()), () => hub.TrackGameStarted(new()), () => hub.TrackGamePauseButtonClicked(true),
            () => hub.TrackGamePauseButtonClicked(false), () => hub.TrackGamePauseButtonClicked(true),
            () => hub.TrackGameFinished(new() { status = true }), () => hub.TrackGameFinished(new()),
        ];

        foreach (var step in steps)
        {
            step();
            _clock.Now += TimeSpan.FromSeconds(1);
        }

        Assert.Equal([2000], durations);
        Assert.Equal((2, 0.5), (sdk.Get<IAnalyticStorage>().GetGameCount(), sdk.Get<IAnalyticStorage>().GetWinRate()));
    }

    [Fact]
    public void LaunchesSessionsDaysAndPlaytimeAreCountedOverRestarts()
    {
        string userId;
        using (var first = Start())
        {
            userId = first.Get<AnalyticsUserIdHelper>().GetUserId();
            first.World.Run(13.5f);
        }

        // Running frames does not move this clock: playtime comes from frames and days from here.
        // The 13 whole seconds of the first day and 2 of today make 15 over seven days.
        _clock.Now += TimeSpan.FromDays(2);
        using var sdk = Start();
        var (storage, sessions) = (sdk.Get<IAnalyticStorage>(), sdk.Get<AnalyticsSessionManager>());
        sdk.World.Run(2.5f);
        var id = sessions.SessionInfo.id;
        sessions.OnNewEvent();
        Assert.Equal((id, 2), (sessions.SessionInfo.id, sessions.SessionInfo.count));
        // An event at an unchanged time keeps the session; six idle minutes are enough to open
        // another, the third after one per launch.
        _clock.Now += TimeSpan.FromMinutes(6);
        sessions.OnNewEvent();

        Assert.NotEqual(id, sessions.SessionInfo.id);
        Assert.Equal((2, 3, 2, 2),
            (storage.GetAppLaunchCount(), sessions.SessionInfo.count, storage.GetDaysSinceInstall(), storage.GetActivityDays()));
        Assert.Equal("2", sdk.Get<PemberkitVariables>().GetPMKParams()["last_active_since"]);
        Assert.Equal((2, 15), (sessions.GetPlaytimeOver(1), sessions.GetPlaytimeOver(7)));
        Assert.Equal(userId, sdk.Get<AnalyticsUserIdHelper>().GetUserId());
    }

    [Fact]
    public void WhereThePlayerCameFromIsReportedOnceAndRidesWithTheRequestsOfEveryStart()
    {
        var reports = new AttributionReports();
        for (var start = 1; start <= 2; start++)
        {
            using var sdk = new SdkScene(services =>
            {
                services.BindInstance<IAnalyticsProvider>(reports);
                services.BindInstance<IAttribution>(new Posters());
            }, _folder.Path);
            Assert.Equal("posters", sdk.Get<PemberkitVariables>().GetPMKParams()["ad_network"]);
        }

        // The same provider is bound in both scenes, so a count of 1 shows that the unchanged
        // network was not announced again.
        Assert.Equal(1, reports.Count);
    }

    [Theory]
    [InlineData("{ broken")]
    [InlineData("[null]")]
    [InlineData("null")]
    public void AnUnreadablePlaytimeStartsAnew(string stored)
    {
        var settings = new StoredSettings(new MemoryLog());
        settings.SetString("ZARNOK_ANALYTICS_PLAYTIME", stored);
        using var sdk = new SdkScene(services => services.Rebind<IStoredSettings>().FromInstance(settings));

        sdk.World.Run(1.5f);

        Assert.Equal(1, sdk.Get<AnalyticsSessionManager>().GetPlaytimeOver(7));
    }

    SdkScene Start() => new(services => services.BindInstance<TimeProvider>(_clock), _folder.Path);

    sealed class Posters : IAttribution
    {
        public AttributionData? Data => null;

        public void Start(Action<AttributionAnalyticsInfo> onChanged) => onChanged(new(Network: "posters"));
    }

    sealed class AttributionReports : IAnalyticsProvider
    {
        public int Count { get; private set; }

        public void Instantiate(AnalyticsManager hub, string mediation) => hub.OnAttributionChangedEvent += _ => Count++;
        public void Initialize(GdprConsent consent) { }
    }

    sealed class SetClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero);

        /// <summary>
        /// Fixing the zone to UTC keeps day boundaries independent of the machine.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
