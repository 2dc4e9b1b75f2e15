/*
 * Lets a watched video take the place of a currency payment. IsAffordable and TryPurchase ask the
 * ads service the same two questions, super premium first and then whether a video is ready. Each
 * way through TryPurchase ends in one local function that turns the outcome into a PurchaseResult,
 * at once or when the video's callback comes.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.Ads;

/// <summary>A price that is paid by watching a video to its end.</summary>
public sealed class RewardedVideoCost(
    ERewardedVideoTag rewardedVideoTag, IAdsService adsService, IAnalyticsService analyticsService, ILocalizationService localization)
    : Cost(analyticsService)
{
    public override bool IsAffordable() => adsService.IsSuperPremium() || adsService.IsRewardedVideoAvailable();
    /// <summary>
    /// Available 0 against required 1 never looks payable, so IsAffordable decides without
    /// comparing the two amounts.
    /// </summary>
    public override BigInteger GetAvailableAmount() => 0;
    public override BigInteger GetRequiredAmount() => 1;
    public override string GetCostText() => localization.GetTranslation("ads.free");
    public override string GetCostTextWithIcon() => $"<icon=video> {GetCostText()}";

    public override void TryPurchase(Action<PurchaseResult>? resultCallback, EAnalyticsPlacementType placementType)
    {
        // Super premium comes first, so it succeeds even when no video is ready. Availability is
        // asked again here because it can change after IsAffordable was called.
        if (adsService.IsSuperPremium()) Report(true, "Super premium!");
        else if (!adsService.IsRewardedVideoAvailable()) Report(false, "Rewarded video not available!");
        else adsService.ShowRewardedVideo(OnVideoEnded, rewardedVideoTag);

        // A video that was broken off reports Failure, so only one watched to its end pays.
        void OnVideoEnded(bool watched) => Report(watched, watched ? "Rewarded video watched!" : "Rewarded video not watched!");

        void Report(bool paid, string message) =>
            resultCallback?.Invoke(new PurchaseResult(paid ? EPurchaseResult.Success : EPurchaseResult.Failure, message));
    }

    public sealed class Factory : Factory<ERewardedVideoTag, RewardedVideoCost>;
}
