/*
 * Adapts the client to IAdMediation. Initialize subscribes to both formats and then starts the
 * client, so it must come first and only once; Load, IsReady and Show go to OmbraSdk, and the
 * library's answers come back as events on the main thread. The field _showing ties the two ways
 * together: Show sets it, and displayed and hidden events count only while it names their format.
 */
using Zarnok.Ads;
using Zarnok.Analytics;

namespace Zarnok.Ombra;

/// <summary>
/// For a host whose only advertiser is this network: it starts the client standalone and shows through it. Whatever the library sends, a
/// show ends once, and only one that was begun here.
/// </summary>
public sealed class OmbraMediation(OmbraSdk sdk, OmbraSdkInitializer initializer, OmbraSdkCallbacks callbacks) : IAdMediation
{
    AdUnitFormat? _showing;

    public event Action<AdUnitFormat, bool>? LoadEnded;
    public event Action<AdUnitFormat, double>? Shown;
    public event Action<AdUnitFormat, string>? ShowFailed;
    public event Action<AdUnitFormat, bool>? Closed;
    public event Action<AdUnitFormat>? Clicked;

    public string Name => "Ombra";

    public void Initialize(bool hasAdsConsent)
    {
        // Subscribing comes before the start, because an event reaches only those who are
        // subscribed when it arrives.
        Listen(AdUnitFormat.Interstitial, callbacks.Interstitial);
        Listen(AdUnitFormat.RewardedVideo, callbacks.Rewarded);
        callbacks.Interstitial.OnAdHidden += _ => End(AdUnitFormat.Interstitial, isWatched: true);
        callbacks.Rewarded.OnAdHidden += (rewardsUser, _) => End(AdUnitFormat.RewardedVideo, rewardsUser);
        initializer.SetupSdk(OmbraSdkInitializationMode.Standalone, hasAdsConsent);
    }

    public void Load(AdUnitFormat format)
    {
        // Any format but Interstitial is treated as rewarded, here as in IsReady and Show.
        if (format == AdUnitFormat.Interstitial) sdk.LoadInterstitial();
        else sdk.LoadRewardedAd();
    }

    public bool IsReady(AdUnitFormat format) => format == AdUnitFormat.Interstitial ? sdk.IsInterstitialReady() : sdk.IsRewardedAdReady();

    public void Show(AdUnitFormat format)
    {
        if (_showing != null || !IsReady(format))
        {
            ShowFailed?.Invoke(format, _showing != null ? "Another advertisement is showing." : "None is ready.");
            return;
        }

        // Set before the call, so that an event that comes during it already finds its show.
        _showing = format;
        try
        {
            if (format == AdUnitFormat.Interstitial) sdk.ShowInterstitial();
            else sdk.ShowRewardedAd();
        }
        catch
        {
            // Without this, a call that throws would leave the slot taken and later shows would be
            // refused.
            _showing = null;
            throw;
        }
    }

    void Listen(AdUnitFormat format, OmbraSdkCallbacks.AdEvents events)
    {
        events.OnAdLoaded += _ => LoadEnded?.Invoke(format, true);
        events.OnAdLoadFailed += _ => LoadEnded?.Invoke(format, false);
        events.OnAdClicked += _ => Clicked?.Invoke(format);
        events.OnAdDisplayed += ad =>
        {
            if (_showing == format) Shown?.Invoke(format, ad.Revenue);
        };
    }

    void End(AdUnitFormat format, bool isWatched)
    {
        if (_showing != format) return;
        // Freed before Closed is raised, so that a handler can begin the next show. A repeated
        // hidden event finds null and is dropped.
        _showing = null;
        Closed?.Invoke(format, isWatched);
    }
}
