using Brimvale.Engine.Injection;
using Newtonsoft.Json;
using Zarnok.Analytics;
using static Zarnok.Ombra.Internal.OmbraSignalsConstants;

namespace Zarnok.Ombra.Internal;

/// <summary>Feeds the two trackers from the analytics hub, and sends their signals at the start and around every load.</summary>
public sealed class OmbraSignalsCollector(IOmbraSdk platformSdk, AnalyticsManager hub, MainThreadExecutor mainThread, ZarnokConfig config,
    OmbraSignalsHelper storage, Factory<OmbraAppSignalsCollector> appFactory, Factory<OmbraAdsSignalsCollector> adsFactory,
    OmbraLogger logger)
{
    bool _isInitialized;

    /// <summary>They exist only while the player consents.</summary>
    (OmbraAppSignalsCollector App, OmbraAdsSignalsCollector Ads)? _trackers;

    public string? LastCollectedSignals { get; private set; }

    public void Initialize(bool consent)
    {
        if (_isInitialized) return;
        _isInitialized = true;
        logger.Guard("Ombra publisher signals: initialization error: ", () =>
        {
            Subscribe();
            SetConsent(consent);
        });
    }

    public void SetConsent(bool consent)
    {
        if (!_isInitialized) return;
        _trackers = consent ? _trackers ?? (appFactory.Create(), adsFactory.Create()) : null;
        if (!consent) storage.EraseAll();

        // The attribution may have come before the trackers.
        if (hub.Attribution is { } known) _trackers?.App.UpdateAttributionInfo(known);
        SendSignals();
    }

    void SendSignals() => logger.Guard("Send Publisher Signals error: ", () =>
    {
        var signals = _trackers is var (app, ads) ? BuildSignalsWithConsent(app, ads) : BuildSignalsWithoutConsent();
        platformSdk.SetPublisherSignals(LastCollectedSignals = JsonConvert.SerializeObject(signals));
    });

    Dictionary<string, object> BuildSignalsWithoutConsent() => new() { ["engine_version"] = config.Version() };

    static Dictionary<string, object> BuildSignalsWithConsent(OmbraAppSignalsCollector app, OmbraAdsSignalsCollector ads) =>
        OmbraSignalsHelper.Present([.. app.Signals(), .. ads.Signals()]);

    void Subscribe()
    {
        hub.OnGameFinishedEvent += ToApp<GameFinishedParameters>((app, game) => app.UpdateInfo(game));
        hub.OnTrackPerformanceMetricsEvent += ToApp<PerformanceMetricsAnalyticsInfo>((app, metrics) => app.UpdateInfo(metrics));
        hub.OnAttributionChangedEvent += ToApp<AttributionAnalyticsInfo>((app, info) => app.UpdateAttributionInfo(info));
        hub.OnImpressionTrackedEvent += ToAds<ImpressionAnalyticsInfo>((ads, info) => ads.UpdateAdImpressionInfo(info));

        hub.OnInterstitialLoadRequestEvent += ToAds<AdAnalyticsInfo>((ads, info) => ads.UpdateLoadRequestInfo(Fs, info), sends: true);
        hub.OnInterstitialLoadedEvent += ToAds<AdLoadedEventAnalyticsInfo>((ads, info) => ads.UpdateAdLoadedInfo(Fs, info), sends: true);
        hub.OnInterstitialShownEvent += ToAds<AdShownEventAnalyticsInfo>((ads, _) => ads.UpdateAdShownInfo(Fs));
        hub.OnInterstitialClickedEvent += ToAds<AdClickEventAnalyticsInfo>((ads, _) => ads.UpdateAdClickInfo(Fs));
        hub.OnInterstitialAdReviewEvent += ToAds<AdReviewAnalyticsInfo>((ads, info) => ads.UpdateAdReviewInfo(Fs, info));
        hub.OnInterstitialDismissedEvent += ToAds<AdClosedEventAnalyticsInfo>((ads, info) => ads.UpdateAdCloseInfo(Fs, info));

        hub.OnRewardedVideoLoadRequestEvent += ToAds<AdAnalyticsInfo>((ads, info) => ads.UpdateLoadRequestInfo(Rv, info), sends: true);
        hub.OnRewardedVideoLoadedEvent += ToAds<AdLoadedEventAnalyticsInfo>((ads, info) => ads.UpdateAdLoadedInfo(Rv, info), sends: true);
        hub.OnRewardedVideoShownEvent += ToAds<AdShownEventAnalyticsInfo>((ads, _) => ads.UpdateAdShownInfo(Rv));
        hub.OnRewardedVideoClickedEvent += ToAds<AdClickEventAnalyticsInfo>((ads, _) => ads.UpdateAdClickInfo(Rv));
        hub.OnRewardedVideoAdReviewEvent += ToAds<AdReviewAnalyticsInfo>((ads, info) => ads.UpdateAdReviewInfo(Rv, info));
        hub.OnRewardedVideoClosedEvent += ToAds<AdClosedEventAnalyticsInfo>((ads, info) => ads.UpdateAdCloseInfo(Rv, info));
    }

    // Whichever thread reports, the trackers live on the main one, and so need no lock.
    Action<T> ToApp<T>(Action<OmbraAppSignalsCollector, T> update) => info => mainThread.SafeExecute(() =>
    {
        if (_trackers is var (app, _)) update(app, info);
    });

    Action<T> ToAds<T>(Action<OmbraAdsSignalsCollector, T> update, bool sends = false) => info => mainThread.SafeExecute(() =>
    {
        if (_trackers is not var (_, ads)) return;
        update(ads, info);
        if (sends) SendSignals();
    });
}
