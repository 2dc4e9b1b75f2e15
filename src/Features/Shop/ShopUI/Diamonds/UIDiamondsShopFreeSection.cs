/*
 * Shows the day's free lots of diamonds and lets the player claim one for a video. SetData redraws
 * the whole section from the service: on enabling, on the service's event, after a successful
 * claim, and from OnUpdate when the number of lots taken has changed. A click goes to the rewarded
 * video button, whose action asks the service for the claim, and the outcome comes back to
 * OnClaimResult.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Notifications;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Shop;

/// <summary>The day's lots of diamonds, one for each video. Its badge says that one is left.</summary>
public sealed class UIDiamondsShopFreeSection : NotificationProvider
{
    /// <summary>In the order of the lots.</summary>
    List<UIDiamondsShopFreeSectionItem> _freeSectionItems = [];

    Button _claimRewardedAdDiamondsButton;
    UITimerDisplay _timerDisplay;
    UIRVButtonConfigurator _rvButton;

    IDiamondsShopService _diamondsShopService;
    IPanelService _panelService;
    IAdsService _adsService;
    /// <summary>
    /// SetData runs many times, but the button's showing is to be reported once per enabling, so
    /// OnEnabled resets this.
    /// </summary>
    bool _wasOnRewardedVideoButtonShownSent;
    /// <summary>
    /// The count that was last drawn. OnUpdate compares it with the service's, so it redraws only
    /// after a change.
    /// </summary>
    int _lotsTaken;

    void Initialize(IDiamondsShopService diamondsShopService, IPanelService panelService, IAdsService adsService)
    {
        (_diamondsShopService, _panelService, _adsService) = (diamondsShopService, panelService, adsService);
        _rvButton.SetOnClickAction(OnRVButtonAction);
    }

    protected override void OnEnabled()
    {
        _wasOnRewardedVideoButtonShownSent = false;
        _diamondsShopService.OnFreeDiamondsAvailableStateChanged += SetData;
        SetData();
    }

    protected override void OnDisabled() => _diamondsShopService.OnFreeDiamondsAvailableStateChanged -= SetData;

    // Midnight clears the ticks without an event while lots are left.
    protected override void OnUpdate()
    {
        if (_lotsTaken != _diamondsShopService.GetRewardsReceivedFromRewardedAdsCount()) SetData();
    }

    void SetData()
    {
        _lotsTaken = _diamondsShopService.GetRewardsReceivedFromRewardedAdsCount();
        var amounts = _diamondsShopService.GetDailyFreeDiamondsAmounts();
        foreach (var (index, item) in _freeSectionItems.Index())
        {
            // With 5 items, 3 amounts and 1 lot taken, items 0 to 2 are shown and item 0 is
            // ticked, while items 3 and 4 are hidden and get the amount 0.
            item.Object.SetActive(index < amounts.Count);
            item.SetData(amounts.ElementAtOrDefault(index), index < _lotsTaken);
        }

        var canClaim = _diamondsShopService.CanClaimRewardedAdDiamonds();
        _claimRewardedAdDiamondsButton.Interactable = canClaim;
        SetNotificationActive(canClaim);
        // The timer takes over just when nothing can be claimed, and counts to the service's reset
        // time.
        _timerDisplay.Object.SetActive(!canClaim);
        _timerDisplay.SetEndTime(_diamondsShopService.GetFreeDiamondsResetTime());
        if (!canClaim || _wasOnRewardedVideoButtonShownSent) return;

        _wasOnRewardedVideoButtonShownSent = true;
        _adsService.OnRewardedVideoButtonShown(ERewardedVideoTag.FreeDiamonds);
    }

    void BUTTON_ClaimRewardedAdDiamonds()
    {
        // Asked again at the click, since the state may have changed after the button was last
        // drawn.
        if (_diamondsShopService.CanClaimRewardedAdDiamonds()) _rvButton.OnRVButtonClick();
    }

    void OnRVButtonAction() =>
        _diamondsShopService.ClaimRewardedAdDiamonds(OnClaimResult, ERewardedVideoTag.FreeDiamonds, EAnalyticsPlacementType.diamond_shop);

    void OnClaimResult(RewardPurchaseResult result)
    {
        // The result can come after the section is gone, when there is nothing left to redraw and
        // no panel is opened.
        if (IsDestroyed || !result.HasSucceeded) return;

        SetData();
        _panelService.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards));
    }
}

public sealed class UIDiamondsShopFreeSectionItem : Component
{
    Text _diamondsAmountText;
    SceneObject _purchasedLayout;

    public void SetData(int amount, bool isPurchased)
    {
        _diamondsAmountText.Value = $"{amount}";
        _purchasedLayout.SetActive(isPurchased);
    }
}
