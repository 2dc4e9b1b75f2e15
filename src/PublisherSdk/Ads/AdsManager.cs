using Zarnok.Privacy;

namespace Zarnok.Ads;

/// <summary>The two placements and their pacing. Where the mediation has nothing to show, nothing stands in for it.</summary>
public sealed class AdsManager(
    Interstitial interstitial, RewardedVideo rewardedVideo, AdDisplayConditions conditions, IAdMediation? mediation = null)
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
        mediation?.Initialize(consent.ExplicitConsentGivenForAds);
        interstitial.Initialize(mediation);
        rewardedVideo.Initialize(mediation);
    }
}
