using Brimvale.Common.Costs;

namespace Brimvale.Common.Ads;

/// <summary>Advertisements, and the consent that they need.</summary>
public interface IAdsService
{
    /// <summary>Raised when either of the premium flags has changed.</summary>
    event Action? OnPremiumChanged;

    /// <summary>Carries true for a rewarded video watched to its end, false for an advertisement that came unasked.</summary>
    event Action<bool>? OnAdWatched;

    /// <summary>True where nothing about the player goes to an advertiser, so that there is no consent screen to open.</summary>
    bool NeedsNoConsent { get; }

    /// <summary>The callback hears true also when no advertisement was due.</summary>
    void ShowInterstitial(Action<bool>? onComplete = null, bool ignoreConditions = false);

    bool IsInterstitialAvailable();

    /// <summary>Whether enough time and games have passed since the last advertisement.</summary>
    bool AreInterstitialDisplayConditionsMet();

    /// <summary>The callback hears whether the video was watched to its end.</summary>
    void ShowRewardedVideo(Action<bool>? onComplete, ERewardedVideoTag rewardedType);

    bool IsRewardedVideoAvailable();

    /// <summary>To be called when a button that offers a video comes onto the screen.</summary>
    void OnRewardedVideoButtonShown(ERewardedVideoTag rewardedType);

    /// <summary>A price that is paid by watching a video.</summary>
    Cost CreateRewardedVideoCost(ERewardedVideoTag rewardedType);

    /// <summary>Whether the player gets the rewards of videos without watching them.</summary>
    bool IsSuperPremium();

    /// <summary>Switching it on also makes the player premium; switching it off leaves that.</summary>
    void SetSuperPremium(bool isSuperPremium);

    /// <summary>Opens the privacy and consent screen.</summary>
    void ShowGDPRSettings(Action? onSettingsClosed);

    /// <summary>Whether the player is rid of advertisements that they did not ask for.</summary>
    bool IsPremium();

    void SetPremium(bool isPremium);
}
