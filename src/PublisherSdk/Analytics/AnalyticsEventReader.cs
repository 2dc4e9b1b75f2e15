/*
 * Translates the hub's typed events into AnalyticsEvent records and passes them to the send
 * delegate. Subscribe attaches one group of handlers for each area, and from then on every handler
 * runs inside the hub's own Track call. The handlers end in Send, SendToDefaults or SendPurchase,
 * or build the record themselves when it needs other back ends. An event goes to ZarnokAnalytics
 * alone unless its handler names different providers.
 */
namespace Zarnok.Analytics;

/// <summary>A happening in the form that back ends take.</summary>
/// <param name="Values">A map, or a record whose members are the values.</param>
public sealed record AnalyticsEvent(string Name, object? Values = null, Dictionary<string, object>? Context = null)
{
    /// <summary>
    /// Set only for custom events, from what the caller of TrackCustomEvent gave; null for the
    /// rest.
    /// </summary>
    public string? Type { get; init; }
    public IReadOnlyList<AnalyticsProvider> Providers { get; init; } = [AnalyticsProvider.ZarnokAnalytics];
}

/// <summary>Gives each of the hub's events its name, its values and its back ends, for a provider that takes them all.</summary>
public sealed class AnalyticsEventReader(AnalyticsManager hub, Action<AnalyticsEvent> send)
{
    /// <summary>
    /// Call it once, as a second call would send everything twice. Events raised before it are not
    /// made up for.
    /// </summary>
    public void Subscribe()
    {
        SubscribeToProgram();
        SubscribeToGame();
        SubscribeToAds();
        SubscribeToPurchases();
    }

    void SubscribeToProgram()
    {
        hub.OnApplicationFirstLaunchEvent += () => Send("app_install");
        hub.OnApplicationLaunchEvent += () => Send("app_open");
        // The anonymous type's member names become the names of the values, so renaming a member
        // here changes what the back end receives.
        hub.OnEngineStartedEvent += info => Send("engine_started", new { info.duration });
        hub.OnPrivacyInitializedEvent += info => Send("privacy_initialized", new { info.duration });
        hub.OnPemberkitSDKInitializedEvent += info => Send("sdk_initialized", new { info.duration });
        hub.OnGameInteractableEvent += info => Send("game_interactable", new { info.duration });
        hub.OnConsentChangeEvent += consent => Send("consent_change", consent);
        hub.OnAttributionChangedEvent += info => Send("attribution_changed", new { network = info.Network, campaign = info.Campaign });
        hub.OnTrackPerformanceMetricsEvent += info => Send("performance", info);
        hub.OnTrackDialwiseAbTestAssignmentEvent += (test, cohort) => Send("ab_test_assignment", new { test, cohort });
        hub.OnTrackDialwiseAbTestExitEvent += (test, cohort) => Send("ab_test_exit", new { test, cohort });
        // Fits without a lambda because a dictionary is also an object. These events carry no
        // providers, so they keep the record's default.
        hub.OnTrackEvent += Send;
    }

    void SubscribeToGame()
    {
        // Starts and finishes go to the hub's default providers rather than to the record's own
        // default, as custom events without a list do.
        hub.OnGameStartedEvent += game =>
            SendToDefaults("game_start", With(game.eventProperties, ("level", game.level)), game.eventContextProperties);
        hub.OnGameFinishedEvent += game => SendToDefaults("game_finish",
            With(game.eventProperties, ("level", game.level), ("status", game.status), ("score", game.score),
                ("duration", game.gameDuration)),
            game.eventContextProperties);
        // Some members get new names on the way, such as nbUnits, which is sent as units; the
        // others keep the names they have in the parameters.
        hub.OnTrackItemTransactionEvent += move => Send("item_transaction", new
        {
            item = move.item.itemName,
            move.item.itemType,
            direction = move.transactionType,
            units = move.nbUnits,
            move.balance,
            move.level,
            move.placement,
            move.subPlacement,
            move.placementId,
            move.unitCost,
            move.currencyUsed,
            move.iapLocalCurrency,
        }, move.eventContextProperties);
        // The list is copied because the hub hands on the caller's own one, which could change
        // after the event is sent.
        hub.OnTrackCustomEvent += (name, values, type, providers, context) =>
            send(new AnalyticsEvent(name, values, context) { Type = type, Providers = [.. providers] });
        hub.OnTrackZarnokFunnelEvent += (funnel, step) => Send("funnel", new { funnel, step });
        // Goes to Adjust alone, with the conversion's name as the event's name and no values.
        hub.OnTrackConversionEvent += name => send(new AnalyticsEvent(name) { Providers = [AnalyticsProvider.Adjust] });
    }

    void SubscribeToAds()
    {
        // Advertisement records are passed on whole, so a member added to one of those records
        // becomes a new value without a change here.
        hub.OnInterstitialLoadRequestEvent += info => Send("fs_load_request", info);
        hub.OnInterstitialLoadedEvent += info => Send("fs_loaded", info);
        hub.OnInterstitialTriggeredEvent += info => Send("fs_trigger", info);
        hub.OnInterstitialShownEvent += info => Send("fs_shown", info);
        hub.OnInterstitialShowFailedEvent += info => Send("fs_show_failed", info);
        hub.OnInterstitialClickedEvent += info => Send("fs_click", info);
        hub.OnInterstitialDismissedEvent += info => Send("fs_closed", info);
        hub.OnInterstitialAdReviewEvent += info => Send("fs_review", info);
        hub.OnRewardedVideoLoadRequestEvent += info => Send("rv_load_request", info);
        hub.OnRewardedVideoLoadedEvent += info => Send("rv_loaded", info);
        hub.OnRewardedVideoButtonShownEvent += info => Send("rv_button_shown", info);
        hub.OnRewardedVideoShownEvent += info => Send("rv_shown", info);
        hub.OnRewardedVideoShowFailedEvent += info => Send("rv_show_failed", info);
        hub.OnRewardedVideoClickedEvent += info => Send("rv_click", info);
        hub.OnRewardedVideoClosedEvent += info => Send("rv_closed", info);
        hub.OnRewardedVideoAdReviewEvent += info => Send("rv_review", info);
        hub.OnBannerShownEvent += info => Send("banner_shown", info);
        hub.OnBannerClickedEvent += info => Send("banner_click", info);
        hub.OnImpressionTrackedEvent += info => Send("ad_revenue", info);
        hub.OnAdIncident += info => Send("ad_incident", info);
        hub.OnAdBlocked += info => Send("ad_blocked", info);
        hub.OnAdDataPassing += info => Send("ad_data_passing", info);
        // The class name is the only thing that tells the steps apart. A loaded banner, for
        // instance, arrives as other_ad with the step AdLoadedEventAnalyticsInfo.
        hub.OnOtherAdEvent += (format, info) => Send("other_ad", new { format, step = info.GetType().Name, info });
        hub.OnNoAdsClickEvent += () => Send("no_ads_click");
    }

    void SubscribeToPurchases()
    {
        hub.OnIapInitializationStarted += () => Send("iap_initialization_started");
        hub.OnIapInitialization += failure => Send("iap_initialization", new { failure });
        hub.OnPurchaseStarted += info => SendPurchase("iap_started", info);
        hub.OnPurchaseProcessing += info => SendPurchase("iap_processing", info);
        hub.OnPurchaseValidated += info => SendPurchase("iap_validated", info);
        hub.OnPurchaseRewarded += info => SendPurchase("iap_rewarded", info);
        hub.OnPurchaseFailed += info => SendPurchase("iap_failed", info, info.FailureReason);
        hub.OnPurchaseServerError += info => SendPurchase("iap_server_error", info, info.FailureReason);
        // Separate from the iap events above, which describe the stages of a purchase for
        // ZarnokAnalytics. This one goes to Adjust alone, with the price in dollars.
        hub.OnTrackPurchaseEvent += info => send(
            new AnalyticsEvent("purchase",
                new { product = info.ProductId, dollars = info.UsdPrice })
            { Providers = [AnalyticsProvider.Adjust] });
    }

    /// <summary>
    /// Copies the game's own properties, so the caller's dictionary stays as it was, then writes
    /// the fixed values over them. With own values of level "x" and mode "hard" and a fixed level
    /// "12", the result has level "12" and mode "hard". Null becomes an empty string, as the map's
    /// values may not be null, and a null map counts as empty.
    /// </summary>
    static Dictionary<string, object> With(Dictionary<string, object>? own, params (string Key, object? Value)[] values)
    {
        var all = new Dictionary<string, object>(own ?? []);
        foreach (var (key, value) in values) all[key] = value ?? "";
        return all;
    }

    void Send(string name, object? values = null, Dictionary<string, object>? context = null) =>
        send(new AnalyticsEvent(name, values, context));

    /// <summary>
    /// Reads the hub's default providers at each send, so it follows whatever they are at that
    /// moment.
    /// </summary>
    void SendToDefaults(string name, object values, Dictionary<string, object>? context) =>
        send(new AnalyticsEvent(name, values, context) { Providers = AnalyticsManager.DefaultAnalyticsProvider });

    /// <summary>
    /// Gives all stages of a purchase the same shape, so they can be compared by transaction. The
    /// failure member is there even for stages that have none, and is then null.
    /// </summary>
    void SendPurchase(string name, IIAPCommonInfo info, string? failure = null) => Send(name, new
    {
        product = info.ProductId,
        price = info.Price,
        currency = info.Currency,
        transaction = info.PurchaseTransactionId,
        restored = info.PurchaseRestored,
        failure,
    }, info.ContextProperties);
}
