using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>What is chosen on the S-grade screen, for the views that show it.</summary>
public interface ISGradeSelectedItemProvider
{
    event Action? OnSelectedItemChanged;
    event Action? OnStartSelectingItemForEnhanceOther;
    event Action? OnEndSelectingItemForEnhanceOther;

    bool IsSelectingItemForEnhanceOther { get; }
    bool IsSGearTokenSelectedToConsume { get; }

    /// <summary>Always a piece that the player owns.</summary>
    ISGradeGearDefinition? GetSelectedItem();
    ISGradeGearServiceItem? GetSelectedServiceItem();

    /// <summary>The very copy that the player has clicked.</summary>
    ISGradeGearServiceItem? GetItemSelectedToConsume();
    IGearDefinition? GetGearDefinitionToCreateFrom();

    void SelectItem(ISGradeGearDefinition? item);
    void CreateSelectedItem();
    void StartSelectingItemToConsume();
    void DeselectItemToConsume();
}
