/*
 * Offers to unlock one slot and keeps its price button current while shown. OnShowStart subscribes
 * to changes of affordability and OnHideStart unsubscribes, so the two must stay paired. A
 * successful unlock calls OnUnlockSuccess and closes; a failed one leaves the pop-up open.
 */
using Brimvale.Common.Pantheon;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Opens a slot for charm keys.</summary>
public sealed class UIPantheonUnitModifiersUnlockPopUp : UIPanel<UIPantheonUnitModifiersUnlockPopUpData>,
    IUIPantheonUnitModifiersUnlockPopUp
{
    UIButton _unlockButton;

    IPantheonUnitModifierSlotServiceItem Slot => _panelData.SlotServiceItem;

    public override void OnShowStart()
    {
        Slot.UnlockCostInfo?.OnAffordableChanged += ShowPrice;
        ShowPrice();
    }

    protected override void OnHideStart() => Slot.UnlockCostInfo?.OnAffordableChanged -= ShowPrice;

    void ShowPrice()
    {
        _unlockButton.Detail = Slot.UnlockCostInfo?.GetCostTextWithIcon() ?? "";
        // Without cost information the comparison yields false, so the button can't be pressed.
        _unlockButton.Interactable = Slot.UnlockCostInfo?.IsAffordable() == true;
    }

    void BUTTON_OnUnlockClick() => Slot.TryUnlock(result =>
    {
        if (!result.HasSucceeded) return;
        _panelData.OnUnlockSuccess?.Invoke();
        Close();
    });

    void BUTTON_OnCloseClick()
    {
        _panelData.OnDiscarded?.Invoke();
        Close();
    }
}
