/*
 * Lets code that depends on advertisements run to its end with no ad provider present. Questions
 * of availability get true, and both ways of showing an ad go through Watch, which reports success
 * within the same call. The premium flags are still read and written by AdsServiceBase. Log lines
 * are written by Say, directly or by way of Answer, unless the installer passed isMuted.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Costs;
using Brimvale.Engine.Injection;
using Brimvale.Features.Ads;

namespace Brimvale.Features.Monetization;

public sealed class DebugAdServiceInstaller(bool isMuted) : Installer
{
    public override void InstallBindings() => Container.BindAdsService<DebugAdsService>(isMuted);
}

/// <summary>Every advertisement is there, and counts as watched at once.</summary>
public sealed class DebugAdsService(bool isMuted, RewardedVideoCost.Factory costFactory, IAdsRepository adsRepository, ILog log)
    : AdsServiceBase(adsRepository), IAdsService
{
    const string HEADER = "[DebugAdsService]";

    public event Action<bool>? OnAdWatched;

    public bool NeedsNoConsent => true;

    public void ShowInterstitial(Action<bool>? onComplete, bool ignoreConditions) => Watch("ShowInterstitial", false, onComplete);

    public void ShowRewardedVideo(Action<bool>? onComplete, ERewardedVideoTag rewardedType) =>
        Watch($"ShowRewardedVideo: {rewardedType}", true, onComplete);

    public bool IsInterstitialAvailable() => Answer("IsInterstitialAvailable", true);
    public bool AreInterstitialDisplayConditionsMet() => Answer("AreInterstitialDisplayConditionsMet", true);
    public bool IsRewardedVideoAvailable() => Answer("IsRewardedVideoAvailable", true);
    public void OnRewardedVideoButtonShown(ERewardedVideoTag rewardedType) => Say($"OnRewardedVideoButtonShown: {rewardedType}");
    public Cost CreateRewardedVideoCost(ERewardedVideoTag tag) => Answer($"CreateCost: {tag}", costFactory.Create(tag));
    public override bool IsPremium() => Answer("IsPremium", base.IsPremium());
    public override bool IsSuperPremium() => Answer("IsSuperPremium", base.IsSuperPremium());
    public override void SetPremium(bool isPremium) => base.SetPremium(Answer($"SetPremium: {isPremium}", isPremium));
    public override void SetSuperPremium(bool isOn) => base.SetSuperPremium(Answer($"SetSuperPremium: {isOn}", isOn));

    public void ShowGDPRSettings(Action? onSettingsClosed)
    {
        Say("ShowGDPRSettings");
        onSettingsClosed?.Invoke();
    }

    /// <summary>
    /// Listeners of OnAdWatched run before the caller's callback. The event's argument tells the
    /// kind of ad, false for an interstitial and true for a rewarded video, while the callback gets
    /// true for both.
    /// </summary>
    void Watch(string call, bool isRewarded, Action<bool>? onComplete)
    {
        Say(call);
        OnAdWatched?.Invoke(isRewarded);
        onComplete?.Invoke(true);
    }

    /// <summary>
    /// The answer is worked out before this method is entered, so IsPremium asks the base class
    /// first and logs afterwards.
    /// </summary>
    T Answer<T>(string call, T answer)
    {
        Say(call);
        return answer;
    }

    void Say(string call)
    {
        if (!isMuted) log.Info($"{HEADER} {call}");
    }
}
