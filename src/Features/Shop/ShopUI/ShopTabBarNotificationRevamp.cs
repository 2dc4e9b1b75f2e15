/*
 * Switches the shop tab's notification on or off by asking the coin shop, the bulk sale, the
 * growth hub and the optional offerwall whether something is there to take. No answer is kept: the
 * events subscribed to in OnEnabled lead to Evaluate, which reads the conditions again. OnDisabled
 * ends those subscriptions, so the two lists have to match.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.GiftCards;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.Shop;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.Shop;

/// <summary>Active while something in the shop waits to be taken for nothing.</summary>
public sealed class ShopTabBarNotificationRevamp : NotificationProvider
{
    ICoinsShopService _coinsShop;
    IBulkSaleService _bazaar;
    IGrowthHubService _growthHub;
    ITutorialService _tutorial;
    IMainChapterService _chapters;
    ITapjoyService? _offerwall;

    /// <summary>
    /// The chapter in play is one past the last completed one. With the shop at chapter 3, two
    /// completed chapters are enough, as 2 + 1 &gt;= 3.
    /// </summary>
    bool IsUnlocked => _chapters.GetTopCompletedChapter() + 1 >= _tutorial.GetChapterIndexForShop();
    bool HasFreeCoins => _coinsShop.GetCoinsShopItemServices().Any(pack => pack.CanGetFreeCoins() || pack.CanWatchRewardedVideoForCoins());
    bool HasFreeDiamonds =>
        _growthHub.GiftCardItems.Any(card => card is { CardType: EGiftCardType.DiamondsMonthly, CanClaimDailyReward: true });
    bool HasFreeGoods => _bazaar.IsBulkSaleAvailable() && _bazaar.HasFreeItem;
    /// <summary>
    /// Without an offerwall this is plainly false, and the other sources still count.
    /// </summary>
    bool HasOfferwallNews => _offerwall != null && (_offerwall.HasEarnedDiamonds() || _offerwall.CanBeIntroduced());

    void Construct(ICoinsShopService coinsShop, IBulkSaleService bazaar, IGrowthHubService growthHub, ITutorialService tutorial,
        IMainChapterService chapters, ITapjoyService? offerwall = null) =>
        (_coinsShop, _bazaar, _growthHub, _tutorial, _chapters, _offerwall) = (coinsShop, bazaar, growthHub, tutorial, chapters, offerwall);

    protected override void OnEnabled()
    {
        _coinsShop.OnFreeCoinsAvailableStateChanged += Evaluate;
        _bazaar.OnFreeBulkSaleItemAvailableStateChanged += Evaluate;
        _growthHub.OnClaimableGiftCardsChanged += Evaluate;
        _growthHub.OnAvailableChanged += Evaluate;
        _tutorial.OnLessonsChanged += Evaluate;
        _offerwall?.OnIsIntroducedChanged += Evaluate;
        _offerwall?.OnEarnedDiamondsChanged += Evaluate;
        // Catches up with changes made while this was disabled, when no event reached it.
        Evaluate();
    }

    protected override void OnDisabled()
    {
        _coinsShop.OnFreeCoinsAvailableStateChanged -= Evaluate;
        _bazaar.OnFreeBulkSaleItemAvailableStateChanged -= Evaluate;
        _growthHub.OnClaimableGiftCardsChanged -= Evaluate;
        _growthHub.OnAvailableChanged -= Evaluate;
        _tutorial.OnLessonsChanged -= Evaluate;
        _offerwall?.OnIsIntroducedChanged -= Evaluate;
        _offerwall?.OnEarnedDiamondsChanged -= Evaluate;
    }

    /// <summary>
    /// The chapter check stands first, so none of the sources is asked before the shop is unlocked.
    /// </summary>
    void Evaluate() => SetNotificationActive(IsUnlocked && (HasFreeCoins || HasFreeDiamonds || HasFreeGoods || HasOfferwallNews));
}
