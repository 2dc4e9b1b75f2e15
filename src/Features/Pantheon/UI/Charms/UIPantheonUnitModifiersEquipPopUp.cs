/*
 * Shows a charm at the slot's level with a single button that equips or unequips it, depending on
 * IsAlreadyEquipped. It changes no slot itself: the click invokes the matching callback from the
 * panel data and then closes.
 */
using Brimvale.Common.Pantheon;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Asks whether a charm shall go into the chosen slot, or leave it. The asker does it.</summary>
public sealed class UIPantheonUnitModifiersEquipPopUp : UIPanel<UIPantheonUnitModifiersEquipPopUpData>, IUIPantheonUnitModifiersEquipPopUp
{
    UIPantheonCharmDisplay _charm;
    UIButton _equipButton;
    string _equipButtonTextLocKey = "league.equip", _unequipButtonTextLocKey = "league.unequip";

    public override void OnShowStart()
    {
        _charm.Show(_panelData.ModifierServiceItem.Definition, _panelData.SlotLevel);
        _equipButton.Text = _panelData.IsAlreadyEquipped ? _unequipButtonTextLocKey : _equipButtonTextLocKey;
        _equipButton.Style = _panelData.IsAlreadyEquipped ? ButtonStyle.Secondary : ButtonStyle.Positive;
    }

    /// <summary>
    /// The flag that chose the button's label in OnShowStart also picks the callback, so the two
    /// agree.
    /// </summary>
    void BUTTON_OnEquipClick()
    {
        (_panelData.IsAlreadyEquipped ? _panelData.OnUnequipConfirmed : _panelData.OnEquipConfirmed)?.Invoke();
        Close();
    }

    void BUTTON_OnCloseClick()
    {
        _panelData.OnDiscarded?.Invoke();
        Close();
    }
}
