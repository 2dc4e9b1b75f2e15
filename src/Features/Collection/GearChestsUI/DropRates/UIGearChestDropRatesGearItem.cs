/*
 * Shows one gear piece with its chance in the drop rates list. ShowItem keeps the preview for a
 * later click, which opens the description panel, so it must run before the item can be clicked
 * and again whenever the item gets another piece.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.GearChests;

/// <summary>A piece with its chance; a click describes it.</summary>
public sealed class UIGearChestDropRatesGearItem : Component
{
    UIGearItemVisual _gearItemVisual;
    Text _rateText;
    IPanelService _panels;
    IGearItemInfo _preview;

    void Construct(IPanelService panels) => _panels = panels;

    public void ShowItem(IGearItemInfo preview, float dropRate)
    {
        _preview = preview;
        _gearItemVisual.ShowItemPreview(preview.Definition, preview.RarityDefinition);
        _rateText.Value = GearChestTexts.Percent(dropRate);
    }

    void BUTTON_ShowPreview() => _panels.Open<IGearDescriptionPanel>(new GearDescriptionPanelData(_preview));
}
