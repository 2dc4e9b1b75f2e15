/*
 * Turns the flat list of troops into rows for the recycled scroller, three to a shelf: position p
 * is place p % 3 on shelf p / 3. Show takes a new list and has the scroller fill itself through
 * Create and Bind. Later changes of state go through ForEachShown to the niches that have a cell,
 * while Bind gives the current state to shelves that come into view afterwards.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Fills the barracks' shelves with the listed troops.</summary>
public sealed class UIPantheonBarracksScrollerDelegate(IInstantiator instantiator, IPantheonUnitDefinitionsProvider definitions,
    RecycledList scroller, Template shelfPrefab, Action<UIPantheonUnitListItem, IPantheonUnitServiceItem> onUnitClicked,
    Action<IPantheonUnitServiceItem> onUnitEquipped, Action<IPantheonUnitServiceItem> onUnitDetailsClicked,
    Func<IPantheonUnitServiceItem, bool> shouldShowSelected) : IRowSource
{
    const int UnitsPerShelf = 3;

    readonly UIListSpawnAnimationCoordinator _spawnCoordinator = new();
    IReadOnlyList<IPantheonUnitServiceItem> _displayedUnits = [];
    int _emptyShelves;
    /// <summary>
    /// Remembered so that shelves bound while a troop's buttons are open come up suppressed as
    /// well.
    /// </summary>
    bool _notificationsSuppressed;

    /// <summary>
    /// Rounds up, so a part-filled shelf counts: 7 troops give (7 + 2) / 3 = 3 shelves, and 6 give
    /// 2.
    /// </summary>
    public int Count => _displayedUnits.Count == 0 ? _emptyShelves : (_displayedUnits.Count + UnitsPerShelf - 1) / UnitsPerShelf;

    /// <param name="displayedUnits">In their order.</param>
    /// <param name="emptyShelves">Shown when no unit is listed.</param>
    /// <param name="playSpawnAnimation">The niches in view pop up one after the other.</param>
    public void Show(IReadOnlyList<IPantheonUnitServiceItem> displayedUnits, int emptyShelves, bool playSpawnAnimation)
    {
        (_displayedUnits, _emptyShelves) = (displayedUnits, emptyShelves);
        if (playSpawnAnimation) _spawnCoordinator.BeginRefresh();
        // EndRefresh is reached even if filling the scroller throws, and also when no refresh was
        // begun.
        try
        {
            scroller.ScrollTo(0, glide: false);
            scroller.Show(this);
        }
        finally
        {
            _spawnCoordinator.EndRefresh();
        }
    }

    public SceneObject Create(int kind, SceneObject parent) => instantiator.Instantiate(shelfPrefab, parent);

    public void Bind(SceneObject cell, int index)
    {
        var first = index * UnitsPerShelf;
        // The last shelf may be short: with 7 troops, shelf 2 starts at position 6 and shows one.
        // With an empty list the difference is zero or negative, which clamps to 0 and leaves the
        // shelf bare.
        var count = Math.Clamp(_displayedUnits.Count - first, 0, UnitsPerShelf);
        cell.GetComponent<UIPantheonBarracksUnitShelfView>()!.SetItems(count, (item, place) =>
        {
            var unit = _displayedUnits[first + place];
            // The definition is taken to exist for every listed unit.
            item.Initialize(definitions.GetPantheonUnitDefinition(unit.DefinitionId)!, unit, onUnitClicked, onUnitEquipped,
                onUnitDetailsClicked);
            // The delay goes by the position in the whole list, so the niches follow one another
            // across shelves instead of each shelf starting anew.
            if (_spawnCoordinator.IsEnabled) item.PlaySpawnAnimation(_spawnCoordinator.Token, _spawnCoordinator.DelayFor(first + place));
            // Set on every bind, because a reused cell may still carry the state of the troop it
            // showed before.
            item.SetNotificationSuppressed(_notificationsSuppressed);
            item.SetSelected(shouldShowSelected(unit));
        });
    }

    /// <summary>-1 for a unit that is not listed.</summary>
    public int GetShelfIndexForUnit(string definitionId)
    {
        // Position 7 gives shelf 2. The negative case is caught first, since -1 / 3 is 0 in C# and
        // would point to the first shelf.
        var position = IndexOf(definitionId);
        return position < 0 ? -1 : position / UnitsPerShelf;
    }

    /// <summary>Nothing for a unit whose shelf is out of view.</summary>
    public UIPantheonUnitListItem? GetUnitListItem(string definitionId) =>
        IndexOf(definitionId) is >= 0 and var position ? ItemAt(position) : null;

    /// <summary>
    /// Goes by the unit each item holds now, and asks the panel's rule again instead of remembering
    /// who was selected.
    /// </summary>
    public void UpdateSelectedUnitVisuals() => ForEachShown(item => item.SetSelected(shouldShowSelected(item.Unit)));

    public void RefreshStateVisuals() => ForEachShown(item => item.RefreshStateVisuals());

    public void SetNotificationsSuppressed(bool isSuppressed)
    {
        _notificationsSuppressed = isSuppressed;
        ForEachShown(item => item.SetNotificationSuppressed(isSuppressed));
    }

    /// <summary>
    /// Gives -1 when the unit is not in the current list. The search is linear.
    /// </summary>
    int IndexOf(string definitionId) => _displayedUnits.Select(unit => unit.DefinitionId).ToList().IndexOf(definitionId);

    /// <summary>
    /// Position 5 is place 2 on shelf 1. Null if that shelf has no cell at the moment.
    /// </summary>
    UIPantheonUnitListItem? ItemAt(int position) => scroller.CellOf(position / UnitsPerShelf)
        ?.GetComponent<UIPantheonBarracksUnitShelfView>()?.GetItem(position % UnitsPerShelf);

    /// <summary>
    /// Walks all listed positions, not just the visible ones, and skips those without an item.
    /// </summary>
    void ForEachShown(Action<UIPantheonUnitListItem> action)
    {
        for (var position = 0; position < _displayedUnits.Count; position++)
        {
            if (ItemAt(position) is { } item) action(item);
        }
    }
}
