/*
 * Carries each call of the ad library's interface over to a native plugin, by method name and
 * arguments. Settings and ad calls go straight through, while the base class decides when
 * InitializeSdk runs. That call also hands the plugin a callback object, through which the
 * library's events come back to the base class as text.
 */
namespace Zarnok.Ombra.Internal;

/// <summary>The library's methods by their names. Without a library nothing is called and nothing is ready.</summary>
public sealed class OmbraSdkAndroid(OmbraPreferences preferences, OmbraEventExecutor executor, OmbraSdkCallbacks callbacks,
    OmbraLogger logger, INativePlugin? plugin = null) : OmbraSdkBase(preferences, executor, callbacks, logger), IOmbraSdk
{
    /// <summary>
    /// Only a returned true counts: null, as from an absent plugin, or a value of another type
    /// reads as false.
    /// </summary>
    public bool IsInitialized() => plugin?.Call("isInitialized") is true;
    public void SetPublisherSignal(string key, string value) => plugin?.Call("setPublisherSignal", key, value);
    public void SetPublisherSignals(string json) => plugin?.Call("setPublisherSignals", json);
    public void SetSdkParameter(string key, string value) => plugin?.Call("setSdkParameter", key, value);
    public override void SetTestAdsEnabled(bool enabled) => plugin?.Call("setTestMode", enabled);
    public string? LogSdkDebugInfo() => plugin?.Call("logSdkDebugInfo") as string;

    public void LoadInterstitial() => plugin?.Call("loadInterstitial");
    public bool IsInterstitialReady() => plugin?.Call("isInterstitialReady") is true;
    public void ShowInterstitial() => plugin?.Call("showInterstitial");
    public void LoadRewardedAd() => plugin?.Call("loadRewardedAd");
    public bool IsRewardedAdReady() => plugin?.Call("isRewardedAdReady") is true;
    public void ShowRewardedAd() => plugin?.Call("showRewardedAd");

    public override void SetDebugModeEnabled(bool enabled)
    {
        plugin?.Call("setVerboseLogging", enabled);
        // Switching debug mode off does not touch this parameter, so it stays at "100" once it has
        // been set.
        if (enabled) SetSdkParameter("diagnostic_sampling_percentage", "100");
    }

    /// <summary>
    /// The callback goes along with the start itself, so the plugin has it from the library's first
    /// event on.
    /// </summary>
    protected override void InitializeSdk() => plugin?.Call("initialize", new BackgroundEventCallbackProxy(this));

    sealed class BackgroundEventCallbackProxy(OmbraSdkAndroid sdk) : IOmbraEngineCallback
    {
        /// <summary>
        /// Passes the text on unread; taking it apart is left to the base class's handler.
        /// </summary>
        public void onEvent(string propsStr) => sdk.HandleEventBackgroundCallback(propsStr);
    }
}
