/*
 * Forwards the game's calls about advertisements and privacy settings to the managers given to
 * `Construct`, which must run before anything else here. Reporting that a rewarded video's button
 * was shown also uses `_analytics`, which is set by the class's analytics part.
 */
using Zarnok.Ads;
using Zarnok.Privacy;

namespace Zarnok;

public sealed partial class Pemberkit
{
    AdsManager _ads;
    PrivacyManager _privacy;

    void Construct(AdsManager ads, PrivacyManager privacy) => (_ads, _privacy) = (ads, privacy);

    public bool IsInterstitialAvailable(bool showLogs = true) => _ads.Interstitial.IsAvailable(showLogs);

    /// <summary>
    /// False as well while `DisplayConditions` is null, since the comparison with true turns a
    /// missing answer into a no.
    /// </summary>
    public bool AreInterstitialDisplayConditionsMet() => _ads.DisplayConditions?.AreInterstitialConditionsMet() == true;

    /// <summary>The callback hears whether one was shown.</summary>
    public void ShowInterstitial(Action<bool>? onComplete = null, bool ignoreConditions = false, string? interstitialType = null) =>
        _ads.Interstitial.Show(onComplete, ignoreConditions, interstitialType);

    public bool IsRewardedVideoAvailable(bool showLogs = true) => _ads.RewardedVideo.IsAvailable(showLogs);

    /// <summary>The callback hears, once, whether the reward was earned.</summary>
    public void ShowRewardedVideo(Action<bool>? onComplete, string? rewardedType = null) =>
        _ads.RewardedVideo.Show(onComplete, rewardedType);

    /// <summary>
    /// The availability is asked for only to go into the event, hence without its log lines.
    /// </summary>
    public void OnRewardedVideoButtonShown(string? rewardedType) =>
        _analytics.TrackRewardedVideoButtonShown(rewardedType, IsRewardedVideoAvailable(showLogs: false));

    public void ShowGDPRSettings(Action? onSettingsClosed) => _privacy.ShowSettings(onSettingsClosed);
}
