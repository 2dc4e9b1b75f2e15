/*
 * Sells one pack of coins in one of three ways, tried in order: free once the reset time has
 * passed, then for a rewarded video, then for diamonds. The repository keeps the reset time and
 * the video flag under the pack's id. Each way ends in Grant or Refuse, which report to the
 * caller, and for videos and diamonds that happens in a callback.
 */
using System.Numerics;
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.UI.Panels;

namespace Brimvale.Features.CoinsShop;

public sealed class CoinsShopItemService(ICoinsShopService shop, CoinsShopItemConfig pack, CoinsShopRepository repository,
    ICurrencyConversionService conversion, IRewardsService rewards, IAdsService ads, IDiamondsService diamonds, IDateTimeService time,
    ScenePanels panels) : ICoinsShopItemService
{
    const double COIN_SHOP_RESET_TIME_HOURS = 8;

    public bool CanBeFree() => pack.CanBeFree;
    public bool CanGetFreeCoins() => CanBeFree() && time.IsOver(GetFreeCoinsResetTime(), EClock.Device);
    /// <summary>
    /// The flag alone decides, whatever the time; a free claim clears it, which gives one video per
    /// cycle.
    /// </summary>
    public bool CanWatchRewardedVideoForCoins() => CanBeFree() && !repository.Get(pack.PackId).GotRewardForRewardedVideo;
    public bool CanAffordCoinsForDiamonds() => diamonds.GetAmount() >= GetPriceInDiamonds();
    public BigInteger GetCoinsAmount() => pack.Coins;
    /// <summary>
    /// A configured price above 0 wins; otherwise the coins are converted at the current rate.
    /// </summary>
    public long GetPriceInDiamonds() => pack.DiamondsPrice > 0 ? pack.DiamondsPrice : conversion.GetDiamondsForCoinsAmount(pack.Coins);
    public float GetDiscount() => pack.Discount;
    public DateTime GetFreeCoinsResetTime() => repository.Get(pack.PackId).FreeCoinsResetTime;

    public void TryToClaimCoins(Action<RewardPurchaseResult>? onPurchaseResult, ERewardedVideoTag rewardedVideoTag,
        EAnalyticsPlacementType placementType)
    {
        if (CanGetFreeCoins())
        {
            // A claim at 10:00 makes the pack free again at 18:00 and allows a new video. It is
            // saved before the coins are granted, so whatever reacts to the grant already finds
            // the pack taken.
            repository.Set(pack.PackId, time.Now.AddHours(COIN_SHOP_RESET_TIME_HOURS), gotVideo: false);
            Grant("Free coins", EAnalyticsRewardSourceType.gameplay);
        }
        else if (CanWatchRewardedVideoForCoins()) ads.CreateRewardedVideoCost(rewardedVideoTag).TryPurchase(OnVideoEnded, placementType);
        else diamonds.CreateCost(GetPriceInDiamonds()).TryPurchase(OnPaymentEnded, placementType);

        void OnVideoEnded(PurchaseResult result)
        {
            // The state is checked again because it may have changed while the video ran; a second
            // video finished in the same cycle must not pay.
            if (!result.HasSucceeded || !CanWatchRewardedVideoForCoins())
            {
                Refuse("Rewarded video failed!");
                return;
            }

            // Set replaces the whole entry, so the old reset time is passed along: a video doesn't
            // move the next free claim.
            repository.Set(pack.PackId, GetFreeCoinsResetTime(), gotVideo: true);
            // The service's own refresh watches free claims only and would miss this change.
            shop.OnRewardRecievedForRewardedVideo();
            Grant("Rewarded video", EAnalyticsRewardSourceType.rv);
        }

        void OnPaymentEnded(PurchaseResult result)
        {
            if (result.HasSucceeded)
            {
                Grant("Diamonds", EAnalyticsRewardSourceType.gameplay);
                return;
            }

            // At a price of 80 with 50 held, the panel offers 30 diamonds. Without a current panel
            // the caller just gets the refusal.
            panels.Current?.Open<IDiamondsExchangePanel>(new DiamondsExchangePanelData(GetPriceInDiamonds() - diamonds.GetAmount()));
            Refuse(result.Message);
        }

        void Grant(string message, EAnalyticsRewardSourceType source)
        {
            var claimed = rewards.CreateCoinsReward(GetCoinsAmount()).Claim(placementType, source);
            onPurchaseResult?.Invoke(new RewardPurchaseResult(EPurchaseResult.Success, message, claimed));
        }

        void Refuse(string message) => onPurchaseResult?.Invoke(new RewardPurchaseResult(EPurchaseResult.Failure, message, null));
    }
}
