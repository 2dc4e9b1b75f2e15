/*
 * Offers diamond packs for money and a limited number of rewarded videos a day. The saved count of
 * videos is both the limit's measure and the index of the next amount. Refresh, called on load,
 * each second and after a claim, starts a new day when the old one is over and raises the event
 * when videos become available or run out.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.DiamondsShop;

public sealed class DiamondsShopService(DiamondsShopRepository repository, DiamondsShopConfig config, IRewardsService rewards,
    IAdsService ads, IDateTimeService time, IIAPService store, RewardPurchaseResultDelegate.Factory receivers)
    : IDiamondsShopService, IInitializable, IDisposable
{
    // They exist from the start, so that they can take what was paid for in an earlier run.
    readonly List<DiamondsShopServiceItem> _items =
        [.. config.GetProductConfings().Select(pack => new DiamondsShopServiceItem(pack, store, rewards, receivers))];

    /// <summary>
    /// What listeners were last told. It starts as false, so the first refresh with a video left
    /// raises the event.
    /// </summary>
    bool _isFreeDiamondsAvailableCachedState;

    public event Action? OnFreeDiamondsAvailableStateChanged;

    public bool CanClaimRewardedAdDiamonds() => repository.VideosToday < GetDailyFreeDiamondsAmounts().Count;
    public int GetRewardsReceivedFromRewardedAdsCount() => repository.VideosToday;
    public IReadOnlyList<int> GetDailyFreeDiamondsAmounts() => config.GetDailyFreeDiamondsAmounts();
    public DateTime GetFreeDiamondsResetTime() => repository.ResetTime;
    public IReadOnlyList<IDiamondsShopServiceItem> GetDiamondsShopServiceItems() => _items;

    public void Initialize()
    {
        time.OnSecondTick += Refresh;
        // Brings the day and the event up to date as soon as the save is there, without waiting
        // for a tick.
        repository.WhenLoaded(Refresh);
    }

    public void Dispose()
    {
        time.OnSecondTick -= Refresh;
        // The items were created here, so they are disposed of here too.
        _items.ForEach(item => item.Dispose());
    }

    public void ClaimRewardedAdDiamonds(Action<RewardPurchaseResult>? onPurchaseResult, ERewardedVideoTag rewardedVideoTag,
        EAnalyticsPlacementType placementType)
    {
        if (CanClaimRewardedAdDiamonds()) ads.CreateRewardedVideoCost(rewardedVideoTag).TryPurchase(OnVideoEnded, placementType);
        else Refuse();

        void Refuse() => onPurchaseResult?.Invoke(new RewardPurchaseResult(EPurchaseResult.Failure, "Purchase failed", null));

        void OnVideoEnded(PurchaseResult result)
        {
            // Checked again after the video, as another may have used up the day's last place
            // meanwhile; this also keeps the index below in range.
            if (!result.HasSucceeded || !CanClaimRewardedAdDiamonds())
            {
                Refuse();
                return;
            }

            // The old count is the index and then grows by one: with amounts 5, 3 and 2 and one
            // video seen, this pays 3 and leaves the count at 2.
            var amount = GetDailyFreeDiamondsAmounts()[repository.VideosToday++];
            var claimed = rewards.CreateDiamondsReward(amount).Claim(placementType, EAnalyticsRewardSourceType.rv);
            // After the day's last video this tells listeners at once, before the caller gets the
            // result.
            Refresh();
            onPurchaseResult?.Invoke(new RewardPurchaseResult(EPurchaseResult.Success, "Reward claimed", claimed));
        }
    }

    void Refresh()
    {
        // Without the loaded save, a new day would be started over a count not yet known.
        if (!repository.IsLoaded()) return;
        // The new day ends at the next midnight, so a reset at 15:00 lasts nine hours. This
        // precedes the comparison below, which needs the new count.
        if (time.IsOver(repository.ResetTime, EClock.Device))
            (repository.ResetTime, repository.VideosToday) = (time.Now.Date.AddDays(1), 0);
        if (_isFreeDiamondsAvailableCachedState == CanClaimRewardedAdDiamonds()) return;

        _isFreeDiamondsAvailableCachedState = !_isFreeDiamondsAvailableCachedState;
        OnFreeDiamondsAvailableStateChanged?.Invoke();
    }
}
