/*
 * Shows one row of the merge grid, a slice of the item list from startIndex on, and reports clicks
 * with the widget's middle.
 */
using System.Numerics;
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

public sealed class UIGearMergeGridRow : Component
{
    const float ReturnSeconds = 0.1f;

    List<UIGearMergeGridItem> _uiGearItems = [];

    public void SetItemClickCallback(Action<ItemClickData> callback)
    {
        foreach (var widget in _uiGearItems) widget.SetClickCallback(item => callback(new ItemClickData(item.CurrentItem!, item.Middle())));
    }

    public void DisplayItems(IReadOnlyList<IGearServiceItem> items, int startIndex)
    {
        foreach (var (place, widget) in _uiGearItems.Index())
        {
            // With 7 items and a start of 5, places 0 and 1 are filled and the others hidden.
            if (startIndex + place < items.Count) widget.ShowItem(items[startIndex + place]);
            widget.Object.SetActive(startIndex + place < items.Count);
        }
    }

    /// <summary>
    /// Hidden widgets keep their last item, so the search takes active ones alone.
    /// </summary>
    public void AnimateItemDeselected(IGearServiceItem item, Vector2 position) => _uiGearItems
        .Find(widget => widget.Object.ActiveSelf && widget.CurrentItem == item)
        ?.FlyInFrom(position, ReturnSeconds, Ease.EaseOutQuad, share: 0.5f);
}
