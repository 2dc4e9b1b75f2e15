using Zarnok.Ombra.Internal;

namespace Zarnok.Ombra;

public enum OmbraSdkInitializationMode
{
    /// <summary>A mediation drives the library; the client only hands it preferences, parameters and signals.</summary>
    WithMediation,

    /// <summary>The client starts the library itself and hears its events.</summary>
    Standalone,
}

/// <summary>The client of the publisher's own ad network. Main thread only.</summary>
public sealed class OmbraSdk(IOmbraSdk platformSdk, OmbraPublisherSignals signals)
{
    bool _hasConsent, _doNotSell;

    public string PluginVersion => OmbraVersion.Version;

    bool MayTrack => _hasConsent && !_doNotSell;

    /// <param name="isCcpaApplicable">Whether the player has opted out of the sale of their data, which counts as no consent.</param>
    public void Initialize(OmbraSdkInitializationMode mode = OmbraSdkInitializationMode.WithMediation, bool consent = false,
        bool isCcpaApplicable = false, Dictionary<string, string>? extraParameters = null)
    {
        (_hasConsent, _doNotSell) = (consent, isCcpaApplicable);
        signals.Initialize(consent, isCcpaApplicable);
        SendConsent(extraParameters);
        platformSdk.Initialize(mode);
    }

    /// <summary>Withdrawing stops the collecting and erases what was collected.</summary>
    public void SetHasUserConsent(bool hasUserConsent) => ChangeConsent(hasUserConsent, _doNotSell);

    public void SetDoNotSell(bool doNotSell) => ChangeConsent(_hasConsent, doNotSell);

    public bool IsSdkInitialized() => platformSdk.IsInitialized();
    public void SetTestAdsEnabled(bool enabled) => platformSdk.SetTestAdsEnabled(enabled);
    public void SetDebugModeEnabled(bool enabled) => platformSdk.SetDebugModeEnabled(enabled);
    public void SetSdkParameter(string key, string value) => platformSdk.SetSdkParameter(key, value);
    public void SetExtraParameter(string key, string value) => SetSdkParameter(key, value);
    public void SetPublisherSignal(string key, string value) => platformSdk.SetPublisherSignal(key, value);
    public void SetPublisherSignals(string json) => platformSdk.SetPublisherSignals(json);
    public void SetExtraParameters(string json) => SetPublisherSignals(json);

    public void LoadInterstitial() => platformSdk.LoadInterstitial();
    public bool IsInterstitialReady() => platformSdk.IsInterstitialReady();
    public void ShowInterstitial() => platformSdk.ShowInterstitial();
    public void LoadRewardedAd() => platformSdk.LoadRewardedAd();
    public bool IsRewardedAdReady() => platformSdk.IsRewardedAdReady();
    public void ShowRewardedAd() => platformSdk.ShowRewardedAd();

    /// <summary>The library's own dump; none without a library.</summary>
    public string? LogSdkStateSnapshot() => platformSdk.LogSdkDebugInfo();

    /// <summary>The signals that were sent last; none before the start.</summary>
    public string? LogSdkDebugInfo() => signals.GetLastCollectedSignals();

    void ChangeConsent(bool hasConsent, bool doNotSell)
    {
        (_hasConsent, _doNotSell) = (hasConsent, doNotSell);
        signals.SetConsent(MayTrack);
        SendConsent(null);
    }

    void SendConsent(Dictionary<string, string>? extraParameters)
    {
        if (PlatformUtils.IsAndroid) SetSdkParameter("enable_self_attribution_tracking", MayTrack ? "true" : "false");
        foreach (var (key, value) in extraParameters ?? []) SetSdkParameter(key, value);
        SetSdkParameter("tcf_mode", MayTrack ? "1" : "2");
    }
}
