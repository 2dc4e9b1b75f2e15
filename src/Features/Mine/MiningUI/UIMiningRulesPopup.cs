/*
 * Shows the rules and, once fully hidden, calls back whoever opened them.
 */
using Brimvale.Common.Mining;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Mining;

public sealed class UIMiningRulesPopup : UIPanel<UIMiningRulesPopupPanelData>, IMiningRulesPanel
{
    protected override void OnHideEnd() => _panelData?.OnHideEnd?.Invoke();

    void BUTTON_OnCloseClick() => Close();
}
