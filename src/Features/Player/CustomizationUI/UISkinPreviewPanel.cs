/*
 * Shows one skin on a large board, with the same equip or unlock widget as the wardrobe, and tells
 * its opener through OnClosed when it has been hidden.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Customization;

public interface IUISkinPreviewPanel : IUIPanel;

public sealed record UISkinPreviewPanelData(IBallsSkinItem SkinItem, Action? OnClosed) : UIPanelData;

/// <summary>A board nearly as large as in battle.</summary>
public sealed class UISkinPreviewPanel : UIPanel<UISkinPreviewPanelData>, IUISkinPreviewPanel
{
    Text skinNameText;
    UISkinPreview uiSkinPreview;
    UICustomizationEquipOrUnlockWidget equipOrUnlockWidget;

    public override void OnShowStart()
    {
        skinNameText.Key = _panelData.SkinItem.Definition.Name.Key;
        uiSkinPreview.ShowSkin(_panelData.SkinItem.Definition);
        equipOrUnlockWidget.ShowItem(_panelData.SkinItem);
    }

    protected override void OnHideEnd()
    {
        // The large board goes first, since the callback may build the wardrobe's small one.
        uiSkinPreview.ReleasePreview();
        _panelData.OnClosed?.Invoke();
    }
}
