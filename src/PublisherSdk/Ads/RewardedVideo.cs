/*
 * Offers a rewarded video, or the reward alone to super premium players. Show relies on
 * IsAvailable, which retries a failed load, and hands the rest to AdPlacement, whose OnDisplayed
 * call settles the answer.
 */
using Zarnok.Analytics;

namespace Zarnok.Ads;

/// <summary>The advertisement that the player asks for, in return for something.</summary>
public sealed class RewardedVideo(AdDisplayConditions conditions, ZarnokPremium premium, AnalyticsManager analytics, ZarnokLog log)
    : AdPlacement(AdUnitFormat.RewardedVideo, "AdsManager.RewardedVideo", analytics, log)
{
    public bool IsAvailable(bool showLogs)
    {
        LoadAgainIfFailed();
        if (showLogs) Say(Explain());
        // Super premium counts as available even before Initialize, since Show then answers true
        // without touching the mediation, the pacing or analytics.
        return premium.IsSuperPremium() || IsLoaded;
    }

    public void Show(Action<bool>? onComplete, string? rewardedType)
    {
        if (!IsAvailable(showLogs: true)) onComplete?.Invoke(false);
        else if (premium.IsSuperPremium()) onComplete?.Invoke(true);
        else Present(onComplete, rewardedType);
    }

    protected override bool OnDisplayed(bool wasWatched)
    {
        // Delays the next interstitial even if the video was left early; only the reward depends
        // on wasWatched.
        conditions.OnRewardedVideoDisplayed();
        return wasWatched;
    }

    /// <summary>
    /// The first two cases outrank State. The last also covers a State of Loaded when the mediation
    /// is no longer ready.
    /// </summary>
    string Explain() => State switch
    {
        _ when premium.IsSuperPremium() => "Super Premium mode is activated. Ads are not shown but rewards are granted.",
        _ when IsLoaded => "Rewarded video is ready to show.",
        AdState.NotInitialized => "Rewarded video is not initialized yet",
        AdState.Loading => "Rewarded video is loading.",
        AdState.Failed => "Rewarded video loading failed.",
        AdState.Disabled => "Rewarded video is disabled.",
        _ => "Rewarded video is initialized but there is no ad loaded.",
    };
}
