/*
 * Shows advertisements through the SDK and reports each result to OnAdWatched and then to the
 * caller. The repository owns the premium flags; SynchronizePremium brings the SDK into line with
 * them, once they have loaded and again at each announced change. Interstitials need the consent
 * of both the game config and the player's segment, while rewarded videos go straight to the SDK.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Storage;
using Brimvale.Features.Monetization;
using Brimvale.Features.Segmentation;
using Zarnok;

namespace Brimvale.Features.Ads;

/// <summary>Advertisements through the publisher's SDK, whose premium flag it keeps in line with the save's.</summary>
public sealed class ZarnokAdsService : AdsServiceBase, IAdsService
{
    /// <summary>Where earlier builds kept the flag, before it was saved with the progress.</summary>
    const string StoredPremiumKey = "ads.premium";

    readonly RewardedVideoCost.Factory _rewardedVideoCostFactory;
    readonly GameConfig _gameConfig;
    readonly IUACampaignSegmentationService _segmentation;
    readonly UACampaignSegmentationAnalytics _segmentReports;
    readonly Pemberkit _sdk;

    public ZarnokAdsService(RewardedVideoCost.Factory rewardedVideoCostFactory, IAdsRepository adsRepository, GameConfig gameConfig,
        IUACampaignSegmentationService segmentation, UACampaignSegmentationAnalytics segmentReports, Pemberkit sdk, IStoredSettings stored,
        IDataHandler dataHandler) : base(adsRepository)
    {
        _segmentReports = segmentReports;
        (_rewardedVideoCostFactory, _gameConfig, _segmentation, _sdk) = (rewardedVideoCostFactory, gameConfig, segmentation, sdk);
        // The flags count only once the save is loaded; comparing earlier could switch the SDK by
        // a wrong value.
        adsRepository.WhenLoaded(() =>
        {
            if (stored.GetBool(StoredPremiumKey))
            {
                // Set on the repository itself, so no change is announced; SynchronizePremium
                // below tells the SDK.
                adsRepository.SetPremium(true);
                // The old key goes only after the save is written. If the game ends before that,
                // the flag is carried over again at the next start.
                dataHandler.WhenSavedLocally(() => stored.DeleteKey(StoredPremiumKey));
            }
            SynchronizePremium();
        });
    }

    public event Action<bool>? OnAdWatched;

    public bool NeedsNoConsent => false;

    public void ShowInterstitial(Action<bool>? onComplete = null, bool ignoreConditions = false)
    {
        // Asked even when the config forbids the ad, so that the segment's decision can still be
        // tracked.
        var isForThisPlayer = _segmentation.ShouldShowFullScreenAd((network, segment, campaign, decision, isGracePeriod) =>
            _segmentReports.TrackFsAdDecision(maxChapterCompleted: -1, network, segment, campaign, decision, isGracePeriod));
        // When no ad is due, the caller gets true and goes on as if one had been watched, but
        // OnAdWatched stays silent.
        if (_gameConfig.AdsConditionConfig.ShowInterstitials && isForThisPlayer)
            _sdk.ShowInterstitial(Report(isRewarded: false, onComplete), ignoreConditions);
        else onComplete?.Invoke(true);
    }

    public bool IsInterstitialAvailable() => _sdk.IsInterstitialAvailable(showLogs: false);

    public bool AreInterstitialDisplayConditionsMet() => _sdk.AreInterstitialDisplayConditionsMet();

    public void ShowRewardedVideo(Action<bool>? onComplete, ERewardedVideoTag rewardedType) =>
        _sdk.ShowRewardedVideo(Report(isRewarded: true, onComplete), rewardedType.ToString());

    public bool IsRewardedVideoAvailable() => _sdk.IsRewardedVideoAvailable(showLogs: false);

    public void OnRewardedVideoButtonShown(ERewardedVideoTag rewardedType) => _sdk.OnRewardedVideoButtonShown(rewardedType.ToString());

    public Cost CreateRewardedVideoCost(ERewardedVideoTag rewardedType) => _rewardedVideoCostFactory.Create(rewardedType);

    public void ShowGDPRSettings(Action? onSettingsClosed) => _sdk.ShowGDPRSettings(onSettingsClosed);

    protected override void Announce()
    {
        // The SDK is updated first, so listeners to the event find it already in line.
        SynchronizePremium();
        base.Announce();
    }

    /// <summary>
    /// An ad that was not watched skips the event, but the caller still hears false.
    /// </summary>
    Action<bool> Report(bool isRewarded, Action<bool>? onComplete) => wasWatched =>
    {
        if (wasWatched) OnAdWatched?.Invoke(isRewarded);
        onComplete?.Invoke(wasWatched);
    };

    void SynchronizePremium()
    {
        // Either flag is enough. The SDK is touched only when its own flag differs, so repeated
        // calls do nothing.
        var isPremium = IsPremium() || IsSuperPremium();
        if (isPremium == _sdk.IsPremium()) return;
        if (isPremium) _sdk.EnablePremium();
        else _sdk.DisablePremium();
    }
}
