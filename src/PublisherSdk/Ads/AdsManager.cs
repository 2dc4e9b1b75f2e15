using Zarnok.Ombra;
using Zarnok.Privacy;

namespace Zarnok.Ads;

/// <summary>The two placements and their pacing. Where the mediation has nothing to show, nothing stands in for it.</summary>
public sealed class AdsManager(
    Interstitial interstitial, RewardedVideo rewardedVideo, AdDisplayConditions conditions, IAdMediation? mediation = null,
    OmbraSdkInitializer? adNetwork = null)
{
    public Interstitial Interstitial => interstitial;
    public RewardedVideo RewardedVideo => rewardedVideo;
    public string MediationName => mediation?.Name ?? "";

    /// <summary>None until advertisements are initialised.</summary>
    public AdDisplayConditions? DisplayConditions { get; private set; }

    public void Initialize(GdprConsent consent)
    {
        DisplayConditions = conditions;
        if (!consent.ExplicitConsentGivenForAds && consent.IsAdsEnforcement) return;
        if (mediation is not OmbraMediation) adNetwork?.SetupWithMediation(consent.ExplicitConsentGivenForAds);
        mediation?.Initialize(consent.ExplicitConsentGivenForAds);
        interstitial.Initialize(mediation);
        rewardedVideo.Initialize(mediation);
    }
}
