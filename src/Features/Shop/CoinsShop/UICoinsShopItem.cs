/*
 * Draws one coin pack and sends clicks to its service. SetData binds the pack and subscribes to
 * the clock and the shop, each of which then calls Refresh; OnHide ends that. A click goes either
 * through the video button or straight to Claim, and the result opens a reward panel or a deferred
 * purchase panel.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.UI.Notifications;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.CoinsShop;

/// <summary>A pack of coins on the shop's shelf. Its badge says that it can be had without diamonds.</summary>
public sealed class UICoinsShopItem : NotificationProvider
{
    /// <summary>A double click takes one pack.</summary>
    const float SecondsBetweenPurchases = 0.3f;

    Text _amountText, _priceText, _discountText;
    SceneObject _adIcon;
    SceneObject? _discountTag;
    UIRVButtonConfigurator _rvButton;
    UITimerDisplay _freeTimerDisplay;
    string _priceTextTemplate = "{0}", _priceFreeText = "", _discountTextTemplate = "";

    ICoinsShopService _shop;
    IPanelService _panels;
    IDateTimeService _time;
    IAdsService _ads;
    ICoinsShopItemService _pack;
    bool _wasOnRewardedVideoButtonShownSent;
    double _nextPurchaseTime;

    /// <summary>
    /// Follows the order in TryToClaimCoins, where a free claim comes before a video, so the button
    /// shows what a click will do.
    /// </summary>
    bool WantsAVideo => !_pack.CanGetFreeCoins() && _pack.CanWatchRewardedVideoForCoins();

    void Initialize(ICoinsShopService coinsShopService, IPanelService panelService, IDateTimeService dateTimeService,
        IAdsService adsService)
    {
        (_shop, _panels, _time, _ads) = (coinsShopService, panelService, dateTimeService, adsService);
        // The video button gets the same Claim as a plain click; the pack's service picks the way
        // to pay.
        _rvButton.SetOnClickAction(Claim);
    }

    public void SetData(ICoinsShopItemService coinsShopItemService)
    {
        // Drops the subscriptions of an earlier call, since otherwise each new showing would add
        // another Refresh per second.
        OnHide();
        _pack = coinsShopItemService;
        _amountText.Value = NumberFormatter.Format(_pack.GetCoinsAmount());
        _discountTag?.SetActive(_pack.GetDiscount() > 0);
        _discountText.SetKey(_discountTextTemplate, _pack.GetDiscount());
        Refresh();
        _time.OnSecondTick += Refresh;
        _shop.OnFreeCoinsAvailableStateChanged += Refresh;
    }

    public void OnHide()
    {
        _time.OnSecondTick -= Refresh;
        _shop.OnFreeCoinsAvailableStateChanged -= Refresh;
        _wasOnRewardedVideoButtonShownSent = false;
    }

    /// <summary>
    /// Switching the object off also ends the updates, and only SetData starts them again.
    /// </summary>
    protected override void OnDisabled() => OnHide();

    void Refresh()
    {
        var isFree = _pack.CanGetFreeCoins();
        _adIcon.SetActive(WantsAVideo);
        _priceText.Object.SetActive(!WantsAVideo);
        // Red means that a purchase for diamonds would fail; a free pack is white whatever the
        // balance.
        _priceText.Color = isFree || _pack.CanAffordCoinsForDiamonds() ? Color.White : TextPainter.DefaultLightRedColor;
        if (isFree) _priceText.SetKey(_priceFreeText);
        else _priceText.Value = string.Format(_priceTextTemplate, _pack.GetPriceInDiamonds());

        // The countdown to the next free claim runs even while a video is on offer.
        _freeTimerDisplay.Object.SetActive(_pack.CanBeFree() && !isFree);
        _freeTimerDisplay.SetEndTime(_pack.GetFreeCoinsResetTime());
        SetNotificationActive(isFree || WantsAVideo);
        if (!WantsAVideo || _wasOnRewardedVideoButtonShownSent) return;

        // Refresh runs every second, but the ad service should hear once per showing; OnHide
        // clears the flag.
        _wasOnRewardedVideoButtonShownSent = true;
        _ads.OnRewardedVideoButtonShown(ERewardedVideoTag.FreeCoins);
    }

    void Claim() => _pack.TryToClaimCoins(OnPurchaseResult, ERewardedVideoTag.FreeCoins, EAnalyticsPlacementType.coins_shop);

    void OnPurchaseResult(RewardPurchaseResult result)
    {
        // A video or payment can outlast this view. A failure needs nothing here, as the pack's
        // service has already offered the missing diamonds where that applies.
        if (Object.IsDestroyed || result.Result == EPurchaseResult.Failure) return;

        Refresh();
        // What is neither failed nor succeeded is still pending, so the player sees the deferred
        // panel instead of a reward.
        if (result.HasSucceeded) _panels.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards));
        else _panels.Open<IDeferredPurchasePanel>(new UIDeferredPurchasePanelData(null, result.PurchaseId));
    }

    void BUTTON_OnClick()
    {
        // After a click at 10.0 seconds, others are ignored until 10.3. Real time keeps this
        // working while the game is paused.
        if (Clock.RealTime < _nextPurchaseTime) return;

        _nextPurchaseTime = Clock.RealTime + SecondsBetweenPurchases;
        if (WantsAVideo) _rvButton.OnRVButtonClick();
        else Claim();
    }
}
