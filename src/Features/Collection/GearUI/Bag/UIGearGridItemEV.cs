/*
 * Shows a gear item and passes the same item to both notifications, so that a widget given another
 * item keeps no dots of the last one.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>A piece in the bag, with its dots.</summary>
public sealed class UIGearGridItemEV : UIGearItem
{
    UIGearLevelUpNotification _levelUpNotification;
    UIGearItemEquipNotification _equipNotification;

    public override void ShowItem(IGearServiceItem item)
    {
        base.ShowItem(item);
        Object.Name = item.Definition.GetDefinitionId();
        _levelUpNotification.ShowItem(item);
        _equipNotification.ShowItem(item);
    }
}
