/*
 * Sets out what a platform's bridge to the ad library must offer: start-up, settings, and the same
 * load, readiness check and show for interstitials and rewarded ads. Loading and showing return
 * nothing, so a caller learns from the readiness check whether an ad can be shown.
 */
namespace Zarnok.Ombra.Internal;

public static class OmbraVersion
{
    public const string Version = "1.1.1";
}

/// <summary>The ad network's library on one platform.</summary>
public interface IOmbraSdk
{
    void Initialize(OmbraSdkInitializationMode mode);
    bool IsInitialized();
    void SetDebugModeEnabled(bool enabled);
    void SetSdkParameter(string key, string value);
    void SetPublisherSignal(string key, string value);
    void SetPublisherSignals(string json);
    void SetTestAdsEnabled(bool enabled);
    string? LogSdkDebugInfo();
    void LoadInterstitial();
    bool IsInterstitialReady();
    void ShowInterstitial();
    void LoadRewardedAd();
    bool IsRewardedAdReady();
    void ShowRewardedAd();
}
