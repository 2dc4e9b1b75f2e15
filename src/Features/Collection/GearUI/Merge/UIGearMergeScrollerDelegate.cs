/*
 * Feeds the merge grid with rows of five pieces. UpdateVisibleItems takes a filtered and sorted
 * snapshot of the regular pieces, and Count, Bind and AnimateItemDeselected all index into it, so
 * it has to run after each change of picks and before the list is shown again.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

public sealed record ItemClickData(IGearServiceItem GearItem, Vector2 ScreenPosition);

/// <summary>The pieces to pick from: all that can be merged, and after the first pick only its like.</summary>
public sealed class UIGearMergeScrollerDelegate(IGearService gearService, IGearMergeService mergeService, IInstantiator instantiator,
    Template gridRowPrefab, Action<ItemClickData> itemClickCallback) : IRowSource
{
    const int ItemsPerRow = 5;

    List<IGearServiceItem> _visibleItems = [];

    /// <summary>
    /// Rounds up so that a part-filled row counts: 11 pieces give (11 + 4) / 5 = 3 rows, and none
    /// give 0.
    /// </summary>
    public int Count => (_visibleItems.Count + ItemsPerRow - 1) / ItemsPerRow;

    public void UpdateVisibleItems(IReadOnlyList<IGearServiceItem> selectedItems)
    {
        var mergeable = mergeService.GetMergeableItems().ToHashSet();
        // True sorts before false in descending order, so what the service lists as mergeable
        // leads, then high rarity. Slot and id keep like pieces together, and among equals the
        // worn one comes last.
        _visibleItems =
        [
            .. gearService.RegularItems
                .Where(item => !selectedItems.Contains(item) && GetItemFilterState(item, selectedItems.ElementAtOrDefault(0)))
                .OrderByDescending(mergeable.Contains)
                .ThenByDescending(item => item.RarityDefinition.Rarity)
                .ThenBy(item => item.Definition.SlotType)
                .ThenBy(item => item.Definition.GetDefinitionId(), StringComparer.Ordinal)
                .ThenBy(item => item.IsEquipped),
        ];
    }

    public void AnimateItemDeselected(IGearServiceItem item, Vector2 position, RecycledList list)
    {
        // Index 7 lies in row 7 / 5 = 1. A piece that is not listed, or whose row has no cell, is
        // passed over.
        if (_visibleItems.IndexOf(item) is >= 0 and var index)
            list.CellOf(index / ItemsPerRow)?.GetComponent<UIGearMergeGridRow>()!.AnimateItemDeselected(item, position);
    }

    public SceneObject Create(int kind, SceneObject parent)
    {
        var row = instantiator.Instantiate<UIGearMergeGridRow>(gridRowPrefab, parent);
        row.SetItemClickCallback(itemClickCallback);
        return row.Object;
    }

    public void Bind(SceneObject cell, int index) =>
        cell.GetComponent<UIGearMergeGridRow>()!.DisplayItems(_visibleItems, index * ItemsPerRow);

    /// <summary>
    /// Without a first pick, whatever can be merged passes; afterwards both definition and rarity
    /// must match it.
    /// </summary>
    bool GetItemFilterState(IGearServiceItem item, IGearServiceItem? first) => mergeService.ItemCanBeMerged(item)
        && (first == null || (item.Definition == first.Definition && item.RarityDefinition == first.RarityDefinition));
}
