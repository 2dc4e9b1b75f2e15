/*
 * Runs the start of the SDK as a chain: `Start` sets up analytics, privacy and purchases, the
 * consent callback then starts analytics and advertisements, and `Finish` waits for Dialwise
 * before it publishes the result. `_result` and `_onInitFinished` share the state: until the end
 * the result is null and callbacks are queued, afterwards the result is kept and the queue is
 * gone.
 */
using Zarnok.Ads;
using Zarnok.Analytics;
using Zarnok.CrashReport;
using Zarnok.Dialwise.Core;
using Zarnok.IAP;
using Zarnok.Privacy;

namespace Zarnok;

/// <summary>Starts the SDK's modules, and tells those who wait when that is done.</summary>
public sealed class PemberkitBehaviour(
    AnalyticsManager analytics, PrivacyManager privacy, AdsManager ads, IAPMediator purchases, CrashReportManager crashReports,
    DialwiseManager dialwise, ZarnokLog log)
{
    const string Tag = nameof(PemberkitBehaviour);

    HandledAction<PemberkitInitCallbackResult>? _onInitFinished = new(Tag, log, crashReports.LogException);
    PemberkitInitCallbackResult? _result;

    /// <summary>Carries whether the player agrees to analytics, when that is first known.</summary>
    public event Action<bool>? OnAnalyticsConsent;

    public bool IsInitFinished => _result != null;

    /// <summary>The host calls this once, when its first frame has been drawn.</summary>
    public void Start()
    {
        analytics.Instantiate(ads.MediationName);
        privacy.Initialize(OnConsent);
        purchases.Initialize();
    }

    public void SubscribeOnInitFinishedEvent(Action<PemberkitInitCallbackResult>? callback)
    {
        if (callback == null) return;
        // A late subscriber is answered at once and not stored. The queue is nulled only after the
        // result is set, so it exists whenever the other branch is taken.
        if (_result != null) callback(_result);
        else _onInitFinished!.Add(callback);
    }

    public void UnSubscribeOnInitFinishedEvent(Action<PemberkitInitCallbackResult> callback) => _onInitFinished?.Remove(callback);

    void OnConsent(GdprConsent consent)
    {
        analytics.TrackPrivacyInitialized();
        log.LogDebug(Module.PRIVACY, Tag, $"Consent has been given: {consent}");
        // Listeners hear the choice before analytics are initialized with it.
        OnAnalyticsConsent?.Invoke(consent.ExplicitConsentGivenForAnalytics);
        analytics.Initialize(consent);
        // In an embargoed country advertisements are not initialized, yet the start still runs to
        // its end and the result carries the flag.
        if (!consent.IsEmbargoedCountry) ads.Initialize(consent);

        // Not awaited, so a failure can only surface through `LogFailure`.
        Finish(consent).LogFailure();
    }

    async Task Finish(GdprConsent consent)
    {
        // If this throws, the result stays null and the waiting callbacks are not called.
        await dialwise.Initialize();
        // Set before the callbacks run, so that they find `IsInitFinished` true, and one that
        // subscribes another gets it called at once instead of changing the queue in use.
        _result = new PemberkitInitCallbackResult(consent.ExplicitConsentGivenForAds, consent.ExplicitConsentGivenForAnalytics,
            consent.IsEmbargoedCountry, consent.IsAdjustEnforcement, consent.CountryCode);
        _onInitFinished?.Invoke(_result);
        _onInitFinished?.Clear();
        _onInitFinished = null;
        analytics.TrackSdkInitialized();
    }
}
