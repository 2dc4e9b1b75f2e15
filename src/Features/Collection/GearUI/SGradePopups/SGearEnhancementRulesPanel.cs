/*
 * Shows the enhancement rules, with a close button whose text depends on whether this is the first
 * showing.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Core.PanelService;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

public sealed class SGearEnhancementRulesPanel : UIPanel<SGearEnhancementRulesPanelData>, ISGearEnhancementRulesPanel
{
    UIButton _closeButton;
    StringWithTranslation _firstTimeCloseButtonText, _nonFirstTimeCloseButtonText;

    public override void OnShowStart() =>
        _closeButton.Text = (_panelData.IsFirstTimeShow ? _firstTimeCloseButtonText : _nonFirstTimeCloseButtonText).Key;

    void BUTTON_OnClose()
    {
        // Closing takes time, and a second press meanwhile would invoke OnClosed again.
        if (PanelState == EUIPanelState.Closing) return;
        Close();
        _panelData.OnClosed?.Invoke();
    }
}
