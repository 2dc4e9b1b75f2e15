/*
 * Keeps one filter button selected at a time and reports each new choice, as a mode and a slot, to
 * a single callback.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

public enum GearFilterMode { Best, All, BySlot }

public sealed class UIGearFiltersCell : Component
{
    List<UIGearFilterButton> _filterButtons = [];
    UIGearFilterButton _defaultFilterButton;
    UIGearFilterButton _selectedFilterButton;
    Action<GearFilterMode, GearSlotType>? _filterSelectedCallback;

    public void SetFilterSelectedCallback(Action<GearFilterMode, GearSlotType> callback) => _filterSelectedCallback = callback;

    public void BUTTON_SelectFilter(UIGearFilterButton button)
    {
        // A click on the button already selected ends here, with no animation and no callback.
        if (button == _selectedFilterButton) return;
        _selectedFilterButton.Animate(false);
        _selectedFilterButton = button;
        button.Animate(true);
        _filterSelectedCallback?.Invoke(button.FilterMode, button.Slot);
    }

    protected override void OnCreated()
    {
        // The default is selected without a call to the callback.
        _selectedFilterButton = _defaultFilterButton;
        foreach (var button in _filterButtons) button.SetImmediately(button == _defaultFilterButton);
    }
}
