using Zarnok.Privacy;

namespace Zarnok.Analytics;

/// <summary>
/// Where every report of the game and of the SDK arrives. It keeps the device's counters, times games and raises one event for each kind
/// of happening, to which the back ends and others subscribe. Main thread only.
/// </summary>
public sealed partial class AnalyticsManager
{
    const string Tag = "ZarnokAnalytics";

    readonly IAnalyticStorage _storage;
    readonly AnalyticsSessionManager _sessions;
    readonly PerformanceMonitor _performance;
    readonly AnalyticsSettings _settings;
    readonly ZarnokLog _log;
    readonly TimeProvider _time;
    readonly AnalyticsEventTimer _gameTimer, _adTimer;
    readonly long _loadingStart;
    readonly List<IAnalyticsProvider> _providers;

    public AnalyticsManager(List<IAnalyticsProvider> providers, IAnalyticStorage storage, AnalyticsSessionManager sessions,
        PerformanceMonitor performance, AnalyticsSettings settings, ZarnokLog log, TimeProvider? time = null)
    {
        (_providers, _storage, _sessions, _performance, _settings, _log) = (providers, storage, sessions, performance, settings, log);
        _time = time ?? TimeProvider.System;
        (_gameTimer, _adTimer) = (new AnalyticsEventTimer(_time), new AnalyticsEventTimer(_time));
        _loadingStart = NowInMilliseconds;
    }

    public event Action? OnApplicationFirstLaunchEvent;
    public event Action? OnApplicationLaunchEvent;
    public event Action<LoadingTimeAnalyticsInfo>? OnEngineStartedEvent;
    public event Action<LoadingTimeAnalyticsInfo>? OnPrivacyInitializedEvent;
    public event Action<LoadingTimeAnalyticsInfo>? OnPemberkitSDKInitializedEvent;
    public event Action<LoadingTimeAnalyticsInfo>? OnGameInteractableEvent;
    public event Action<GdprConsent>? OnConsentChangeEvent;
    public event Action<AttributionAnalyticsInfo>? OnAttributionChangedEvent;
    public event Action<PerformanceMetricsAnalyticsInfo>? OnTrackPerformanceMetricsEvent;

    /// <summary>Where a custom event goes that names no back end.</summary>
    public static IReadOnlyList<AnalyticsProvider> DefaultAnalyticsProvider { get; } =
        [AnalyticsProvider.GameAnalytics, AnalyticsProvider.FirebaseAnalytics, AnalyticsProvider.ZarnokAnalytics];

    public IReadOnlyList<IAnalyticsProvider> AnalyticsProviders => _providers;

    /// <summary>The built-in values until the remote configuration has been read.</summary>
    public AnalyticsConfig Config { get => _sessions.Config; set => _sessions.Config = value; }

    /// <summary>What is known of it, for those who come too late to hear of a change.</summary>
    public AttributionAnalyticsInfo? Attribution { get; internal set; }

    public bool IsInitialized { get; private set; }
    public bool HasGameInteractableCalled { get; private set; }

    long NowInMilliseconds => _time.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>The first step of the SDK's start: the back ends subscribe, the launch is counted and a session begins.</summary>
    public void Instantiate(string mediation)
    {
        _log.LogDebug(Module.ANALYTICS, Tag, "Instantiating Analytics");
        _providers.RemoveAll(provider => !provider.IsEnabled);
        foreach (var provider in _providers) provider.Instantiate(this, mediation);
        _performance.Start(TrackPerformanceMetrics);
        OnGamePlayed += TrackConversions;

        _storage.IncrementAppLaunchCount();
        if (_storage.GetFirstAppLaunchDate() == null) _storage.SaveFirstAppLaunchDate();
        _sessions.Init();
        if (_storage.IsFirstAppLaunch()) OnApplicationFirstLaunchEvent?.Invoke();
        OnApplicationLaunchEvent?.Invoke();
        OnEngineStartedEvent?.Invoke(LoadingSoFar());
    }

    /// <summary>The second step, when the player's consent is known.</summary>
    public void Initialize(GdprConsent consent)
    {
        _log.LogDebug(Module.ANALYTICS, Tag, "Initializing Analytics");
        foreach (var provider in _providers) provider.Initialize(consent);

        // Today is counted by the date of the last session, so before that is overwritten.
        _storage.GetActivityDays();
        _storage.SaveLastActiveDate();
        IsInitialized = true;
    }

    /// <summary>The back ends obey first, so that a withdrawal is not itself recorded.</summary>
    public void TrackConsentChange(GdprConsent consent)
    {
        foreach (var provider in _providers) provider.Initialize(consent);
        OnConsentChangeEvent?.Invoke(consent);
    }

    public void TrackPrivacyInitialized() => OnPrivacyInitializedEvent?.Invoke(LoadingSoFar());
    public void TrackSdkInitialized() => OnPemberkitSDKInitializedEvent?.Invoke(LoadingSoFar());
    public void TrackPerformanceMetrics(PerformanceMetricsAnalyticsInfo info) => OnTrackPerformanceMetricsEvent?.Invoke(info);

    public void TrackAttributionChanged(AttributionAnalyticsInfo info)
    {
        Attribution = info;
        OnAttributionChangedEvent?.Invoke(info);
    }

    /// <summary>Reports the loading time, once a run. If the device's clock was set back meanwhile, a later call may.</summary>
    public void OnGameInteractable()
    {
        if (HasGameInteractableCalled || LoadingSoFar() is not { duration: >= 0 } loading) return;
        HasGameInteractableCalled = true;
        OnGameInteractableEvent?.Invoke(loading);
    }

    public AttributionData? GetAttributionData() =>
        _providers.Select(provider => provider.GetAttributionData()).FirstOrDefault(data => data != null);

    LoadingTimeAnalyticsInfo LoadingSoFar()
    {
        var now = NowInMilliseconds;
        return new LoadingTimeAnalyticsInfo(now - _loadingStart, _loadingStart, now, _loadingStart);
    }
}
