/*
 * Shows a slice of a longer list of spare pieces as one row: with startIndex 8 and count 4, the
 * cells take source[8] to source[11], so startIndex + count must not exceed the length of the
 * list.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

public sealed class UISGearConsumeGridRow : Component
{
    readonly List<UISGradeGridItemEV> _items = [];

    SceneObject _itemsRoot;
    Template _itemPrefab;
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Configure(IReadOnlyList<ISGradeGearServiceItem> source, int startIndex, int count,
        Action<ISGradeGearServiceItem> onClick) =>
        _instantiator.AdjustUIItems(_items, _itemPrefab, _itemsRoot, count, (cell, place) =>
        {
            // Kept for the click, because the cell remembers just the definition, which two spare
            // copies can share.
            var item = source[startIndex + place];
            cell.Object.Name = $"spare{startIndex + place}";
            cell.ShowAcquired(item);
            cell.SetCopiesCount(-1);
            cell.AnimateEquipPending(true);
            cell.SetSelectCallback(_ => onClick(item));
        });
}
