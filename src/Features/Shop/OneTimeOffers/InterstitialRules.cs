/*
 * Gathers what decides on full-screen ads, asking the services and config anew at each read.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.GameConfigs.Configs;

namespace Brimvale.Features.OneTimeOffers;

/// <summary>Whether the player has breaks that an offer could take away.</summary>
public sealed class InterstitialRules(IAdsService ads, GameConfig config, IUACampaignSegmentationService segmentation)
{
    public bool IsPremium => ads.IsPremium();

    public bool AreSwitchedOn => config.AdsConditionConfig.ShowInterstitials;

    public bool AreMeantForThePlayer => segmentation.ShouldShowFullScreenAd();

    /// <summary>
    /// Premium is not part of this answer, so callers ask IsPremium as well.
    /// </summary>
    public bool AreShown => AreSwitchedOn && AreMeantForThePlayer;
}
