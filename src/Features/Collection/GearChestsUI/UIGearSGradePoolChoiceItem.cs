/*
 * Shows one piece of the S-grade pool and leaves it to its owner what a click does. ShowItem must
 * come first, as it sets both the definition that Describe opens and the callback that a click
 * runs.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.PanelService;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.GearChests;

/// <summary>One piece of the pool.</summary>
public sealed class UIGearSGradePoolChoiceItem : Component
{
    UIGearItemVisual _gearItemVisual;
    IGearService _gear;
    IPanelService _panels;
    /// <summary>
    /// Gets the clicked item itself, so one handler can serve all cells and read GearDefinition or
    /// call Describe.
    /// </summary>
    Action<UIGearSGradePoolChoiceItem> _selectCallback;

    public ISGradeGearDefinition GearDefinition { get; private set; }

    void Construct(IGearService gear, IPanelService panels) => (_gear, _panels) = (gear, panels);

    public void ShowItem(ISGradeGearDefinition definition, IGearRarityDefinition rarity, Action<UIGearSGradePoolChoiceItem> selectCallback)
    {
        (GearDefinition, _selectCallback) = (definition, selectCallback);
        _gearItemVisual.ShowItemPreview(definition, rarity);
    }

    /// <summary>
    /// Sets both marks together, so a piece is never chosen without its check.
    /// </summary>
    public void SetSelected(bool isSelected) => _gearItemVisual.Chosen = _gearItemVisual.Checked = isSelected;

    public void Describe() => _panels.Open<IGearDescriptionPanel>(new GearDescriptionPanelData(_gear.CreateSGradePreview(GearDefinition)));

    void BUTTON_Select() => _selectCallback(this);
}
