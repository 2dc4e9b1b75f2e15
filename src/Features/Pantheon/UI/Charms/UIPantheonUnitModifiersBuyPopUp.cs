/*
 * Shows one charm at the slot's level with its price, and tries to unlock it on a click. A charm
 * that is still locked by its league can be looked at, but not bought. The result goes back
 * through the callbacks in the panel data: OnPurchaseSuccess after a purchase, OnDiscarded after
 * the close button.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Sells a charm for one slot. Missing coins lead to the exchange, and back here.</summary>
public sealed class UIPantheonUnitModifiersBuyPopUp : UIPanel<UIPantheonUnitModifiersBuyPopUpData>, IUIPantheonUnitModifiersBuyPopUp
{
    UIPantheonCharmDisplay _charm;
    UIButton _buyButton;
    Text _tagLockedText;
    string _tagLockedTextLocKey = "league.charms.lockedUntil";

    IRewardsService _rewardsService;

    IPantheonUnitModifierServiceItem Charm => _panelData.ModifierServiceItem;

    void Construct(IRewardsService rewards) => _rewardsService = rewards;

    public override void OnShowStart()
    {
        // Only a charm that could be bought counts as seen here; a locked one keeps its
        // notification.
        if (!_panelData.IsLocked && Charm.HasNewNotification) Charm.MarkAsSeen();
        _charm.Show(Charm.Definition, _panelData.SlotLevel);
        _buyButton.Detail = Charm.UnlockCostInfo.GetCostTextWithIcon();
        _buyButton.Locked = _panelData.IsLocked;
        _tagLockedText.Object.SetActive(_panelData.IsLocked);
        _tagLockedText.SetKey(_tagLockedTextLocKey, _panelData.LockedLeagueName ?? "");
    }

    void BUTTON_OnBuyClick()
    {
        if (_panelData.IsLocked) return;
        var price = Charm.UnlockCostInfo;
        if (!price.IsAffordable())
        {
            // Only the gap is asked for: a price of 500 with 320 at hand asks for 180. This pop-up
            // is not closed, so the player can press buy again afterwards.
            var missing = (long)(price.GetRequiredAmount() - price.GetAvailableAmount());
            _panelService.Open<ICurrencyExchangePanel>(new CurrencyExchangePanelData([_rewardsService.CreateCoinsReward(missing)]));
            return;
        }

        Charm.TryUnlock(result =>
        {
            // A failed unlock leaves the pop-up open and calls nobody.
            if (!result.HasSucceeded) return;
            _panelData.OnPurchaseSuccess?.Invoke();
            Close();
        });
    }

    void BUTTON_OnCloseClick()
    {
        _panelData.OnDiscarded?.Invoke();
        Close();
    }
}
