/*
 * Feeds the recycled list with the rows that GearBagRows builds. Changes in the bag or the filter
 * only set a mark, and LateUpdate rebuilds once if it is set; ReorderByGearCount rebuilds at once.
 * ReloadData replaces _rows and shows the list, which then asks for kinds and heights, creates
 * cells and binds them by index into those rows. The owner has to call LateUpdate and pair
 * SubscribeToEvents with UnsubscribeFromEvents.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

/// <summary>The template and the height of one kind of row.</summary>
public sealed class GearRowLook
{
    public GearRowKind Kind;
    public Template Prefab;
    public float Height;
}

/// <summary>Fills the gear screen's list. However much changes in a frame, it is built again once.</summary>
public sealed class GearScrollerDelegateEV(RecycledList scroller, IInstantiator instantiator, IGearService gearService,
    GearItemsPoolEV gearItemsPool, List<GearRowLook> looks, Action<UIGearTopAreaCellRevamp> initializeTopArea) : IRowSource
{
    readonly GearBagRows _bag = new(gearService);
    /// <summary>
    /// Needs exactly one look for each kind of row: a duplicate throws here, and a missing one
    /// throws when its height or template is asked for.
    /// </summary>
    readonly Dictionary<GearRowKind, GearRowLook> _looks = looks.ToDictionary(look => look.Kind);
    List<GearRow> _rows = [];
    GearFilterMode _currentFilterMode = GearFilterMode.Best;
    GearSlotType _currentFilterSlot = GearSlotType.Weapon;
    /// <summary>
    /// Starts true so that the first LateUpdate fills the list without waiting for an event.
    /// </summary>
    bool _isMarkedForReload = true;

    public UIGearTopAreaCellRevamp? TopAreaCell { get; private set; }

    public int Count => _rows.Count;

    public void SubscribeToEvents()
    {
        gearService.OnItemAdded += OnBagChanged;
        gearService.OnItemRemoved += OnBagChanged;
        gearService.OnItemsLoaded += MarkForReloadData;
    }

    public void UnsubscribeFromEvents()
    {
        gearService.OnItemAdded -= OnBagChanged;
        gearService.OnItemRemoved -= OnBagChanged;
        gearService.OnItemsLoaded -= MarkForReloadData;
    }

    public void MarkForReloadData() => _isMarkedForReload = true;

    public void LateUpdate()
    {
        if (_isMarkedForReload) ReloadData();
    }

    public void TriggerStatDisplaysAnimation() => TopAreaCell?.AnimateStatDisplays();

    public void ReorderByGearCount()
    {
        _bag.ReorderByGearCount(_currentFilterMode);
        ReloadData();
    }

    /// <summary>
    /// Walks the rows from the top and skips those without a live cell or without pieces; null when
    /// no piece is showing.
    /// </summary>
    public UIGearItem? FindFirstVisibleItem() => Enumerable.Range(0, Count)
        .Select(index => scroller.CellOf(index)?.GetComponent<UIGearCellEV>()?.FirstItem)
        .FirstOrDefault(item => item != null);

    public int KindOf(int index) => (int)_rows[index].Kind;

    public float LengthOf(int index) => _looks[_rows[index].Kind].Height;

    public SceneObject Create(int kind, SceneObject parent)
    {
        var cell = instantiator.Instantiate(_looks[(GearRowKind)kind].Prefab, parent);
        // Each kind of cell carries its own component, so the lookups that find nothing are simply
        // skipped.
        cell.GetComponent<UIGearFiltersCell>()?.SetFilterSelectedCallback(OnFilterChanged);
        if (cell.GetComponent<UIGearTopAreaCellRevamp>() is { } top) initializeTopArea(TopAreaCell = top);
        return cell;
    }

    /// <summary>
    /// Cells are reused for other rows of their kind, so everything a row shows has to be set again
    /// here. Missing lists become empty ones, which clears the old pieces.
    /// </summary>
    public void Bind(SceneObject cell, int index)
    {
        var row = _rows[index];
        cell.GetComponent<UIGearSetCellEV>()?.ShowSet(row.Set!);
        cell.GetComponent<UIGearCellEV>()?.ShowItems(row.Items ?? [], row.Definitions ?? [], gearItemsPool);
    }

    void ReloadData()
    {
        // Cleared first, so a mark set during the rebuild survives for the next frame.
        _isMarkedForReload = false;
        _rows = _bag.Build(_currentFilterMode, _currentFilterSlot);
        scroller.Show(this);
    }

    void OnFilterChanged(GearFilterMode mode, GearSlotType slot)
    {
        (_currentFilterMode, _currentFilterSlot) = (mode, slot);
        // Only marks, so the list is not rebuilt while the filter cell's own callback is still
        // running.
        MarkForReloadData();
    }

    void OnBagChanged(IGearServiceItem item) => MarkForReloadData();
}
