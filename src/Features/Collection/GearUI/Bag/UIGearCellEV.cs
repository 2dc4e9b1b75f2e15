/*
 * Fills a row's places from two lists by index: the piece if there is one, else the definition's
 * shape, else nothing. Every place is visited even past the end of both lists, so a reused row
 * keeps no old piece.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>One row of the bag.</summary>
public sealed class UIGearCellEV : Component
{
    public const int Columns = 6;

    List<UIGearSetEmptySlot> _uiSlots = [];

    public UIGearItem? FirstItem => _uiSlots.Find(slot => slot.Widget != null)?.Widget;

    /// <param name="definitions">Whose shapes stand where there is no item.</param>
    public void ShowItems(IReadOnlyList<IGearServiceItem?> items, IReadOnlyList<IGearDefinition> definitions, GearItemsPoolEV pool)
    {
        for (var place = 0; place < _uiSlots.Count; place++)
        {
            if (items.ElementAtOrDefault(place) is { } item) _uiSlots[place].ShowItem(item, pool);
            else _uiSlots[place].ShowSlot(definitions.ElementAtOrDefault(place), pool);
        }
    }
}
