/*
 * Turns the player's gear into the list of rows that the gear screen scrolls through. Build frames
 * the filtered rows with the top area, the filters and the designs. A slot filter gives plain rows
 * of items, while the other modes give a heading for each set, followed by its items or by its
 * best piece for each definition. The order of the sets is the only state kept, and it changes
 * only when ReorderByGearCount is called.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

/// <summary>
/// The list passes these to its cells as plain integers, and they are cast back when a cell is
/// created.
/// </summary>
public enum GearRowKind { TopArea, Filters, SetHeading, Items, Designs }

/// <param name="Definitions">Whose shapes stand where there is no item.</param>
public sealed record GearRow(GearRowKind Kind, IGearSetDefinition? Set = null, IReadOnlyList<IGearServiceItem?>? Items = null,
    IReadOnlyList<IGearDefinition>? Definitions = null);

/// <summary>What the gear screen lists under a filter, in rows of six, so that only the pieces in view need widgets.</summary>
public sealed class GearBagRows(IGearService gearService)
{
    readonly GearComparer _gearComparer = new();
    List<IGearSetDefinition> _sortedGearSetDefinitions = [.. gearService.AllSetDefinitions];

    public List<GearRow> Build(GearFilterMode mode, GearSlotType slot) =>
    [
        new(GearRowKind.TopArea),
        new(GearRowKind.Filters),
        .. mode == GearFilterMode.BySlot ? RowsOfSlot(slot) : RowsOfSets(mode),
        new(GearRowKind.Designs),
    ];

    public void ReorderByGearCount(GearFilterMode mode)
    {
        var visible = VisibleItemsBySet(mode);
        _sortedGearSetDefinitions = [.. _sortedGearSetDefinitions.OrderByDescending(set => visible[set].Count())];
    }

    /// <summary>
    /// Thirteen pieces give rows of 6, 6 and 1. A slot with none still gets one row without items,
    /// so its empty places show.
    /// </summary>
    IEnumerable<GearRow> RowsOfSlot(GearSlotType slot) =>
        InRows(gearService.AllItems.Where(item => item.Definition.SlotType == slot)).DefaultIfEmpty(new GearRow(GearRowKind.Items));

    IEnumerable<GearRow> RowsOfSets(GearFilterMode mode)
    {
        // A lookup gives an empty group for a set that is missing, so asking about a set without
        // pieces does not throw. The sort below is stable and keeps the stored order within owned
        // and unowned sets.
        var visible = VisibleItemsBySet(mode);
        // Sets of which nothing is owned come last: the player's first pieces must not lie below the edge of the window.
        foreach (var set in _sortedGearSetDefinitions.OrderByDescending(visible.Contains))
        {
            yield return new GearRow(GearRowKind.SetHeading, set);
            foreach (var row in mode == GearFilterMode.All && visible.Contains(set) ? InRows(visible[set]) : SlotsOf(set)) yield return row;
        }
    }

    ILookup<IGearSetDefinition, IGearServiceItem> VisibleItemsBySet(GearFilterMode mode) => gearService.AllItems
        .Where(item => mode != GearFilterMode.Best || item == gearService.GetBestItemForDefinition(item.Definition))
        .ToLookup(item => item.Definition.SetDefinition);

    IEnumerable<GearRow> InRows(IEnumerable<IGearServiceItem> items) =>
        items.Order(_gearComparer).Chunk(UIGearCellEV.Columns).Select(row => new GearRow(GearRowKind.Items, Items: row));

    IEnumerable<GearRow> SlotsOf(IGearSetDefinition set)
    {
        yield return BestOf(gearService.GetRegularDefinitionsForSet(set));
        // The S-grade row appears only once the player owns an S-grade piece of this set.
        if (SetHasSGradeItem(set)) yield return BestOf(gearService.GetSGradeDefinitionsForSet(set));
    }

    bool SetHasSGradeItem(IGearSetDefinition set) => gearService.SGradeItems.Any(item => item.Definition.SetDefinition == set);

    /// <summary>
    /// A definition without a piece leaves null in its place, so both lists keep the same indexes
    /// and the right shape fills the gap.
    /// </summary>
    GearRow BestOf(IReadOnlyList<IGearDefinition> definitions) =>
        new(GearRowKind.Items, Items: [.. definitions.Select(gearService.GetBestItemForDefinition)], Definitions: definitions);
}
