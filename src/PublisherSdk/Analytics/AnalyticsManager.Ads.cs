/*
 * Takes reports about advertisements and raises the matching event for each format. Most methods
 * go through Raise, which picks the interstitial event, the rewarded video event or the general
 * one. On the way, TrackAdShown and TrackAdClosed keep the stored counts and run _adTimer. That
 * timer is shared by interstitials and rewarded videos, so a show should be followed by its close
 * before the next show begins.
 */
namespace Zarnok.Analytics;

// What the advertisement manager reports. The hub counts and times the advertisements itself.
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// Both formats' events of a step carry the same record type, which lets Raise take the pair as
    /// arguments and choose between them.
    /// </summary>
    public event Action<AdAnalyticsInfo>? OnInterstitialLoadRequestEvent, OnRewardedVideoLoadRequestEvent;
    public event Action<AdLoadedEventAnalyticsInfo>? OnInterstitialLoadedEvent, OnRewardedVideoLoadedEvent;
    public event Action<AdTriggeredEventAnalyticsInfo>? OnInterstitialTriggeredEvent;
    public event Action<RewardedButtonShownAnalyticsInfo>? OnRewardedVideoButtonShownEvent;
    public event Action<AdShownEventAnalyticsInfo>? OnInterstitialShownEvent, OnRewardedVideoShownEvent, OnBannerShownEvent;
    public event Action<AdShowFailedEventAnalyticsInfo>? OnInterstitialShowFailedEvent, OnRewardedVideoShowFailedEvent;
    public event Action<AdClickEventAnalyticsInfo>? OnInterstitialClickedEvent, OnRewardedVideoClickedEvent, OnBannerClickedEvent;
    public event Action<AdClosedEventAnalyticsInfo>? OnInterstitialDismissedEvent, OnRewardedVideoClosedEvent;
    public event Action<AdReviewAnalyticsInfo>? OnInterstitialAdReviewEvent, OnRewardedVideoAdReviewEvent;
    public event Action<ImpressionAnalyticsInfo>? OnImpressionTrackedEvent;

    /// <summary>A step of an advertisement whose format has no event of its own for it; the record's class says which step.</summary>
    public event Action<AdUnitFormat, AdAnalyticsInfo>? OnOtherAdEvent;

    public event Action<AdAnalyticsInfo>? OnAdIncident, OnAdBlocked, OnAdDataPassing;
    public event Action? OnNoAdsClickEvent;

    public void TrackAdLoadRequest(AdUnitFormat format, AdAnalyticsInfo info) =>
        Raise(format, info, OnInterstitialLoadRequestEvent, OnRewardedVideoLoadRequestEvent);

    public void TrackAdLoaded(AdUnitFormat format, AdLoadedEventAnalyticsInfo info) =>
        Raise(format, info, OnInterstitialLoadedEvent, OnRewardedVideoLoadedEvent);

    public void TrackInterstitialTriggered(AdTriggeredEventAnalyticsInfo info) => OnInterstitialTriggeredEvent?.Invoke(info);

    /// <summary>
    /// The time is that of the latest interstitial or rewarded video, whichever it was, and is 0 if
    /// none has been shown since the program started.
    /// </summary>
    public void TrackRewardedVideoButtonShown(string? adTag, bool isLoaded) => OnRewardedVideoButtonShownEvent?.Invoke(
        new RewardedButtonShownAnalyticsInfo(adTag, isLoaded, _adTimer.GetDuration(), _storage.GetShownCount(AdUnitFormat.RewardedVideo)));

    public void TrackAdShown(AdUnitFormat format, AdShownEventAnalyticsInfo info)
    {
        // The stored count replaces any AdCount that the caller set.
        info = info with { AdCount = _storage.IncrementShownCount(format) };
        // Returns before the timer, because a banner can appear while another advertisement is
        // being timed, and Start would begin that measurement afresh.
        if (format == AdUnitFormat.Banner)
        {
            OnBannerShownEvent?.Invoke(info);
            return;
        }

        _adTimer.Start();
        Raise(format, info, OnInterstitialShownEvent, OnRewardedVideoShownEvent);
    }

    public void TrackAdShowFailed(AdUnitFormat format, AdShowFailedEventAnalyticsInfo info) =>
        Raise(format, info, OnInterstitialShowFailedEvent, OnRewardedVideoShowFailedEvent);

    public void TrackAdClicked(AdUnitFormat format, AdClickEventAnalyticsInfo info)
    {
        // Banners have a click event of their own, which Raise doesn't know; without this check
        // their clicks would end up in OnOtherAdEvent.
        if (format == AdUnitFormat.Banner) OnBannerClickedEvent?.Invoke(info);
        else Raise(format, info, OnInterstitialClickedEvent, OnRewardedVideoClickedEvent);
    }

    public void TrackAdClosed(AdUnitFormat format, AdClosedEventAnalyticsInfo info)
    {
        // Stopping first fixes the duration that is read below: 30.5 seconds between show and
        // close gives 30500. A close without a show gives 0.
        _adTimer.Stop();
        // RewardGranted has three states. Null, from an interstitial, counts as watched; true
        // counts as watched and as a reward used in this round; false counts as neither.
        if (info.RewardGranted != false) _storage.IncrementWatchedCount(format);
        if (info.RewardGranted == true) _storage.IncreaseRvUsed();
        Raise(format, info with { AdDuration = _adTimer.GetDuration() }, OnInterstitialDismissedEvent, OnRewardedVideoClosedEvent);
    }

    public void TrackAdReview(AdUnitFormat format, AdReviewAnalyticsInfo info) =>
        Raise(format, info, OnInterstitialAdReviewEvent, OnRewardedVideoAdReviewEvent);

    public void TrackImpression(ImpressionAnalyticsInfo info) => OnImpressionTrackedEvent?.Invoke(info);
    public void TrackAdIncident(AdAnalyticsInfo info) => OnAdIncident?.Invoke(info);
    public void TrackAdBlocked(AdAnalyticsInfo info) => OnAdBlocked?.Invoke(info);
    public void TrackAdDataPassing(AdAnalyticsInfo info) => OnAdDataPassing?.Invoke(info);
    public void TrackNoAdsClick() => OnNoAdsClickEvent?.Invoke();

    /// <summary>
    /// Formats without a pair of their own, banners included, go to OnOtherAdEvent together with
    /// the format. An event without subscribers is passed in as null, and the report is then
    /// dropped.
    /// </summary>
    void Raise<T>(AdUnitFormat format, T info, Action<T>? interstitial, Action<T>? rewardedVideo) where T : AdAnalyticsInfo
    {
        if (format == AdUnitFormat.Interstitial) interstitial?.Invoke(info);
        else if (format == AdUnitFormat.RewardedVideo) rewardedVideo?.Invoke(info);
        else OnOtherAdEvent?.Invoke(format, info);
    }
}
