/*
 * Carries one filter choice and hands its click to the filters cell above it.
 */
using Brimvale.Common.Gear;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

public sealed class UIGearFilterButton : UIFilterButton
{
    public GearFilterMode FilterMode;
    public GearSlotType Slot;

    void BUTTON_Click() => GetComponentInParent<UIGearFiltersCell>()!.BUTTON_SelectFilter(this);
}
