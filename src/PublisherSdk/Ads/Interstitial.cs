/*
 * Decides whether an interstitial may be shown now, and shows it through AdPlacement. Show asks
 * Rate for a verdict, logs it, reports the trigger and then either presents the advertisement or
 * answers false at once. When one closes, OnDisplayed restarts the pacing that Rate consults the
 * next time.
 */
using Zarnok.Analytics;

namespace Zarnok.Ads;

/// <summary>The advertisement that comes unasked.</summary>
public sealed class Interstitial(AdDisplayConditions conditions, ZarnokPremium premium, AnalyticsManager analytics, ZarnokLog log)
    : AdPlacement(AdUnitFormat.Interstitial, "AdsManager.Interstitial", analytics, log)
{
    enum Rating { CanShow, CannotShow, NotAvailable }

    readonly AnalyticsManager _analytics = analytics;

    public bool IsAvailable(bool showLogs)
    {
        LoadAgainIfFailed();
        if (showLogs && !IsLoaded) Say("Interstitial ad is not loaded yet.");
        return IsLoaded;
    }

    public void Show(Action<bool>? onComplete, bool ignoreConditions, string? interstitialType)
    {
        LoadAgainIfFailed();
        var (rating, message) = Rate(ignoreConditions);
        Say(message);
        // A refusal by the rules is no trigger. A missing advertisement is, and is reported with
        // false, so the two kinds of false answer can be told apart.
        if (rating != Rating.CannotShow)
            _analytics.TrackInterstitialTriggered(new AdTriggeredEventAnalyticsInfo(rating == Rating.CanShow) { AdTag = interstitialType });

        if (rating == Rating.CanShow) Present(onComplete, interstitialType);
        else onComplete?.Invoke(false);
    }

    protected override bool OnDisplayed(bool wasWatched)
    {
        // Runs even for one shown with ignoreConditions, so that one also delays the next. The
        // answer is true however it was closed.
        conditions.OnInterstitialDisplayed();
        return true;
    }

    (Rating, string) Rate(bool ignoreConditions)
    {
        // The order matters: premium and pacing are checked before loading, so a player who is to
        // see nothing never counts as a missed advertisement.
        if (State == AdState.Disabled) return (Rating.CannotShow, "Interstitial has been disabled.");
        if (premium.IsPremium()) return (Rating.CannotShow, "User is premium or has an active subscription, not displaying Interstitial.");
        if (State == AdState.NotInitialized) return (Rating.NotAvailable, "Interstitial is not initialized yet");
        if (!ignoreConditions && !conditions.AreInterstitialConditionsMet())
            return (Rating.CannotShow, "Interstitial ad display conditions not met.");
        if (IsLoaded) return (Rating.CanShow, "Displaying an interstitial ad ...");
        return (Rating.NotAvailable, "Interstitial ad is not loaded yet.");
    }
}
