/*
 * Stands in for an ad service by playing a ShortBreak for each rewarded video and answering the
 * interstitial calls at once. ShowRewardedVideo guards itself with _isOnBreak, the same flag that
 * IsRewardedVideoAvailable reports, so one break runs at a time. The premium mark is kept in the
 * stored settings.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;

namespace Brimvale.Desktop.StandIns;

/// <summary>A desktop has no advertisement network: a short break takes the place of each video, and nothing ever comes unasked.</summary>
sealed class BreakInsteadOfAds(
    IInstantiator instantiator,
    ContentCatalog catalog,
    IStoredSettings settings,
    IAnalyticsService analytics,
    ILocalizationService localization) : IAdsService
{
    const string PremiumKey = "ads.premium";

    bool _isOnBreak;

    public event Action<bool>? OnAdWatched;

    /// <summary>
    /// Empty accessors keep no handlers: SetPremium stores its value without telling anyone.
    /// </summary>
    public event Action? OnPremiumChanged { add { } remove { } }

    public bool NeedsNoConsent => true;

    public bool IsInterstitialAvailable() => false;
    public bool AreInterstitialDisplayConditionsMet() => false;
    public void SetSuperPremium(bool isSuperPremium) { }

    public bool IsRewardedVideoAvailable() => !_isOnBreak;
    public bool IsSuperPremium() => false;
    public bool IsPremium() => settings.GetBool(PremiumKey);
    public void SetPremium(bool isPremium) => settings.SetBool(PremiumKey, isPremium);
    /// <summary>
    /// Reports success although nothing was shown, so a caller that waits for the end can carry on.
    /// </summary>
    public void ShowInterstitial(Action<bool>? onComplete, bool ignoreConditions) => onComplete?.Invoke(true);
    public void ShowGDPRSettings(Action? onSettingsClosed) => onSettingsClosed?.Invoke();
    public void OnRewardedVideoButtonShown(ERewardedVideoTag rewardedType) { }

    public Cost CreateRewardedVideoCost(ERewardedVideoTag rewardedType) =>
        new RewardedVideoCost(rewardedType, this, analytics, localization);

    public void ShowRewardedVideo(Action<bool>? onComplete, ERewardedVideoTag rewardedType)
    {
        if (_isOnBreak)
        {
            // The second caller hears false at once, and the running break goes on undisturbed.
            onComplete?.Invoke(false);
            return;
        }

        _isOnBreak = true;
        instantiator.Instantiate<ShortBreak>(catalog.Template("short-break")).Play(() =>
        {
            // Cleared before the callbacks, so that one of them may start the next break.
            // OnAdWatched is raised ahead of the caller's own callback.
            _isOnBreak = false;
            OnAdWatched?.Invoke(true);
            onComplete?.Invoke(true);
        });
    }
}
