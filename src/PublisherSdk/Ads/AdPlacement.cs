/*
 * Runs the cycle of loading, showing and closing that Interstitial and RewardedVideo share.
 * Initialize hooks up the mediation's events and starts the first load, Present shows what was
 * loaded, and Complete starts the next load and then answers the caller. State tells whether there
 * is something to offer, while a non-null _onComplete marks a request that still waits for its
 * answer.
 */
using Zarnok.Analytics;

namespace Zarnok.Ads;

public enum AdState { NotInitialized, Initialized, Loading, Loaded, Failed, Disabled }

/// <summary>One format of advertisement: keeps one loaded, shows it, reports each step and answers each request once.</summary>
public abstract class AdPlacement(AdUnitFormat format, string tag, AnalyticsManager analytics, ZarnokLog log)
{
    IAdMediation? _mediation;
    /// <summary>
    /// Set from Present until Complete, so it doubles as the sign that a show is under way.
    /// </summary>
    Action<bool>? _onComplete;
    string? _impressionId;
    string? _adTag;

    public AdState State { get; private set; }

    protected bool IsLoaded => State == AdState.Loaded && _mediation!.IsReady(format);

    /// <param name="mediation">Without one the placement is disabled.</param>
    public void Initialize(IAdMediation? mediation)
    {
        // Call this once for each placement, since every call with a mediation adds the handlers
        // again.
        _mediation = mediation;
        State = mediation == null ? AdState.Disabled : AdState.Initialized;
        if (mediation == null) return;
        mediation.LoadEnded += (which, isLoaded) => Hear(which, State == AdState.Loading, () => OnLoadEnded(isLoaded));
        mediation.Shown += (which, revenue) => Hear(which, _onComplete != null, () => OnShown(revenue));
        mediation.ShowFailed += (which, error) => Hear(which, _onComplete != null, () => OnShowFailed(error));
        mediation.Clicked += which => Hear(
            which, _onComplete != null, () => analytics.TrackAdClicked(format, Describe(new AdClickEventAnalyticsInfo())));
        mediation.Closed += (which, watched) => Hear(which, _onComplete != null, () => OnClosed(watched));
        // The handlers must be in place first, because the mediation may raise LoadEnded inside
        // Load.
        Load();
    }

    /// <summary>After a load that failed, the next question tries again.</summary>
    protected void LoadAgainIfFailed()
    {
        if (State == AdState.Failed) Load();
    }

    protected void Present(Action<bool>? onComplete, string? adTag)
    {
        (_onComplete, _adTag, State) = (onComplete ?? (_ => { }), adTag, AdState.Initialized);
        try
        {
            _mediation!.Show(format);
        }
        catch (Exception failure) when (_onComplete != null)
        {
            // Reached only while the request is unanswered. An exception that comes after
            // Complete, such as one from the caller's own callback, passes through, so nobody is
            // answered twice.
            var kind = format == AdUnitFormat.Interstitial ? "interstitial" : "rewarded video";
            log.LogError(Module.ADS, tag, $"Error trying to show {kind} (tag: {adTag}) ad : {failure}");
            Complete(false);
        }
    }

    protected void Say(string message) => log.LogDebug(Module.ADS, tag, message);

    /// <summary>Tells the pacing rules, and says what the one who asked is to hear.</summary>
    protected abstract bool OnDisplayed(bool wasWatched);

    /// <summary>
    /// The mediation raises its events for all formats. Whether one is expected is worked out as it
    /// arrives, so a second Closed finds _onComplete null and is dropped.
    /// </summary>
    void Hear(AdUnitFormat which, bool isExpected, Action handle)
    {
        if (which == format && isExpected) handle();
    }

    /// <summary>
    /// State changes before the mediation is asked, or an answer given at once would be dropped as
    /// unexpected.
    /// </summary>
    void Load()
    {
        (State, _impressionId, _adTag) = (AdState.Loading, Guid.NewGuid().ToString(), null);
        analytics.TrackAdLoadRequest(format, Describe(new AdAnalyticsInfo()));
        _mediation!.Load(format);
    }

    void OnLoadEnded(bool isLoaded)
    {
        State = isLoaded ? AdState.Loaded : AdState.Failed;
        if (isLoaded) analytics.TrackAdLoaded(format, Describe(new AdLoadedEventAnalyticsInfo()));
    }

    void OnShown(double revenue)
    {
        analytics.TrackAdShown(format, Describe(new AdShownEventAnalyticsInfo()));
        analytics.TrackImpression(Describe(new ImpressionAnalyticsInfo(format, revenue)));
    }

    void OnShowFailed(string error)
    {
        analytics.TrackAdShowFailed(format, Describe(new AdShowFailedEventAnalyticsInfo(error)));
        Complete(false);
    }

    void OnClosed(bool wasWatched)
    {
        var closing = new AdClosedEventAnalyticsInfo { RewardGranted = format == AdUnitFormat.RewardedVideo ? wasWatched : null };
        // Must come before Complete, whose Load replaces the impression id and clears the tag that
        // Describe adds.
        analytics.TrackAdClosed(format, Describe(closing));
        Complete(OnDisplayed(wasWatched));
    }

    void Complete(bool outcome)
    {
        // The field is cleared before the callback runs, because the callback may call Present
        // again and that new request must survive.
        var onComplete = _onComplete!;
        _onComplete = null;
        Load();
        onComplete(outcome);
    }

    T Describe<T>(T info) where T : AdAnalyticsInfo =>
        info with { ImpressionId = _impressionId, AdTag = _adTag, AdNetworkName = _mediation!.Name };
}
