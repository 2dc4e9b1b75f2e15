/*
 * Shows a gear item and, where the widget has one, its merge notification too.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

public sealed class UIGearMergeGridItem : UIGearItem
{
    UIGearItemMergeNotification? _mergeNotification;

    public override void ShowItem(IGearServiceItem item)
    {
        base.ShowItem(item);
        _mergeNotification?.ShowItem(item);
    }
}
