/*
 * Lists the levels of one piece in rows that already exist, where a row's index is its level and
 * row 0 is the piece before enhancement.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Gear;

/// <summary>Every level of one S-grade piece, those that aren't reached as dark shapes.</summary>
public sealed class SGearEnhancementsPanel : UIPanel<SGearEnhancementsPanelData>, ISGearEnhancementsPanel
{
    Text _itemNameText, _itemSetDescriptionText;
    List<UISGearEnhancementLevelInfo> _gridItems = [];
    ILocalizationService _localizationService;

    void Construct(ILocalizationService texts) => _localizationService = texts;

    public override void OnShowStart()
    {
        var (definition, owned) = (_panelData.SGradeGearDefinition, _panelData.SGradeGearServiceItem);
        (_itemNameText.Key, _itemSetDescriptionText.Key) = (definition.Name, definition.SetDefinition.GetName());
        foreach (var (level, row) in _gridItems.Index())
        {
            // With an owned piece at level 2, rows 0 to 2 show it and row 3 onward are dark. With
            // none owned, the comparison with null is false and the rows are dark.
            row.Show(definition, owned?.SGradeEnchantmentLevel >= level ? owned : null, level, _localizationService);
            // Show switches the row on, so spare rows are hidden after it: 4 bonuses leave rows 0
            // to 4.
            row.Object.SetActive(level <= definition.EnhancementBonuses.Count);
        }
    }

    void BUTTON_Close() => Close();
}
