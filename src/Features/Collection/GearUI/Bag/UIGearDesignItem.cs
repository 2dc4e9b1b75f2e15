/*
 * Shows the player's amount of designs for one slot, and switches itself off when that amount is
 * zero so the grid has no empty entry.
 */
using Brimvale.Common.Gear;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

public sealed class UIGearDesignItem : Component
{
    UITile _tile;

    public static string IconOf(GearSlotType slot) => $"gear-designs-{slot.ToString().ToLowerInvariant()}";

    public void ShowDesignsForSlot(GearSlotType slot) => _tile.Icon = IconOf(slot);

    public void UpdateAmount(int amount)
    {
        Object.SetActive(amount != 0);
        _tile.Value = $"x{NumberFormatter.Format(amount, 1000)}";
    }
}
