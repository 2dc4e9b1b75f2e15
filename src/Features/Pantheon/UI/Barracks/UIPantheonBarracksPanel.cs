/*
 * Runs the barracks screen, with its places, filter buttons and shelves of troops. Once the panel
 * is created, Select alone sets the filter and the chosen place, and RefreshUnits works out the
 * list, title and count from the filter. Clicks on places and filters lead to Select, as does a
 * change of the units list. Clicks on a troop open or close its buttons, for one troop at a time.
 * OnPanelCreated has to run before the first showing, which needs the scroller delegate and a
 * selected filter.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pantheon;

/// <summary>All troops on shelves, under the five who march. Choosing a place shows only those who could stand there.</summary>
public sealed partial class UIPantheonBarracksPanel : UIPanel<UIPantheonBarracksPanelData>, IUIPantheonBarracksPanel
{
    /// <summary>
    /// Passed on for every filter, but used only when the list is empty.
    /// </summary>
    const int EMPTY_FAVORITES_SHELF_ROWS = 3;

    List<UIPantheonBarracksSlotView> _barracksSlotViews = [];
    List<UIPantheonBarracksFilterButton> _filterButtons = [];
    Text _selectionTitleText, _selectionCountText;
    SceneObject _noFavoritesHint;
    RecycledList _scroller;
    Template _unitShelfPrefab;
    string _unitEquipSound = "confirm";

    IPantheonUnitsService _units;
    IPantheonUnitDefinitionsProvider _definitions;
    IPantheonNotificationsService _notifications;
    IInstantiator _instantiator;
    IAudioService _audio;

    UIPantheonBarracksScrollerDelegate _scrollerDelegate;
    List<IPantheonUnitServiceItem> _displayedUnits = [];
    /// <summary>
    /// Null when no place is chosen, as under All and Favorites.
    /// </summary>
    IPantheonUnitSlotServiceItem? _selectedSlot;
    UIPantheonBarracksFilterButton _selectedFilter;

    /// <summary>The troop whose buttons are open.</summary>
    UIPantheonUnitListItem? _activeUnitWidgetItem;

    void Construct(IPantheonUnitsService units, IPantheonUnitDefinitionsProvider definitions, IPantheonNotificationsService notifications,
        IInstantiator instantiator, IAudioService audio) =>
        (_units, _definitions, _notifications, _instantiator, _audio) = (units, definitions, notifications, instantiator, audio);

    public override void OnPanelCreated()
    {
        _scrollerDelegate = new UIPantheonBarracksScrollerDelegate(_instantiator, _definitions, _scroller, _unitShelfPrefab,
            HandleUnitClicked, HandleUnitEquippedFromWidget, HandleUnitDetailsClicked, ShouldShowSelected);
        // Select compares against the current filter and animates it off, so there must be one
        // before the first showing.
        _selectedFilter = ButtonFor(UIPantheonBarracksUnitFilterType.All);
        foreach (var button in _filterButtons)
        {
            button.OnClick += HandleFilterButtonClicked;
            button.SetImmediately(button == _selectedFilter);
        }
    }

    public override void OnShowStart()
    {
        _units.OnUnitsListChanged += ShowAll;
        _panelService.OnTopPanelChanged += OnTopPanelChanged;
        ShowAll();
        TeachArmoury();
    }

    protected override void OnHideStart()
    {
        _units.OnUnitsListChanged -= ShowAll;
        _panelService.OnTopPanelChanged -= OnTopPanelChanged;
        // The units belong to the service and can outlive this showing, so without this they would
        // go on calling a hidden panel.
        Listen(_units.AllUnits, isListening: false);
        HideActiveUnitWidget(animate: false);
    }

    // A troop's niche may scroll out of view with its buttons open.
    protected override void OnLateUpdate()
    {
        // Only forgets the item, as its buttons are out of sight already. This also brings back
        // the notifications that were suppressed while they were open.
        if (_activeUnitWidgetItem is { IsWidgetVisible: false }) ForgetActiveUnit();
    }

    // Troops and charms may have been seen for the first time in the panel above.
    void OnTopPanelChanged(int topPanel) => _scrollerDelegate.RefreshStateVisuals();

    /// <summary>
    /// Throws if no button has the filter, so All and the kind of each clickable place need a
    /// button.
    /// </summary>
    UIPantheonBarracksFilterButton ButtonFor(UIPantheonBarracksUnitFilterType filter) =>
        _filterButtons.First(button => button.FilterType == filter);

    /// <summary>Also after a load, which replaces every troop and place.</summary>
    void ShowAll()
    {
        // Makes the method repeatable: a unit that stays listed would otherwise get its handlers
        // twice. Removing a handler that is not there does nothing.
        Listen(_units.AllUnits, isListening: false);
        Listen(_units.AllUnits, isListening: true);
        foreach (var view in _barracksSlotViews)
            view.Initialize(_units.GetSlotServiceItem(view.GradeType, view.AttackType), HandleSlotClicked);
        // Starts over with no place chosen, since the slot remembered so far may belong to the
        // replaced data.
        Select(ButtonFor(UIPantheonBarracksUnitFilterType.All), slot: null, playSpawnAnimation: true);
    }

    void Listen(IReadOnlyList<IPantheonUnitServiceItem> units, bool isListening)
    {
        foreach (var unit in units)
        {
            if (isListening)
            {
                // Can be removed again because two delegates are equal when target and method are
                // the same; this relies on _scrollerDelegate remaining the same object.
                unit.OnEquippedStateChanged += _scrollerDelegate.UpdateSelectedUnitVisuals;
                unit.OnFavoriteChanged += HandleFavoriteChanged;
            }
            else
            {
                unit.OnEquippedStateChanged -= _scrollerDelegate.UpdateSelectedUnitVisuals;
                unit.OnFavoriteChanged -= HandleFavoriteChanged;
            }
        }
    }

    void HandleFavoriteChanged(IPantheonUnitServiceItem unit)
    {
        // No other filter depends on favorites. Under this one, a troop that loses its mark leaves
        // the shelves at once.
        if (_selectedFilter.FilterType == UIPantheonBarracksUnitFilterType.Favorites) RefreshUnits(playSpawnAnimation: false);
    }

    void HandleSlotClicked(IPantheonUnitSlotServiceItem slot)
    {
        // A second click on the chosen place gives up the choice and shows all troops again.
        if (slot == _selectedSlot)
        {
            Select(ButtonFor(UIPantheonBarracksUnitFilterType.All), slot: null, playSpawnAnimation: true);
            return;
        }

        Select(ButtonFor(UIPantheonBarracksFilterButton.FilterOf(slot.GradeType, slot.AttackType)), slot, playSpawnAnimation: false);
        // Comes after Select, because the shelf number counts in the newly filtered list and
        // filling the shelves scrolls to the top.
        if (slot.EquippedPantheonUnitServiceItem is { } equipped) ScrollTo(equipped);
    }

    void HandleFilterButtonClicked(UIPantheonBarracksFilterButton button)
    {
        if (button == _selectedFilter) return;
        // The filter also chooses the place that goes with it: Bosses finds the boss's place. All
        // and Favorites match no kind, so the slot is null and no place is marked.
        var slot = _units.AllSlots.FirstOrDefault(
            slot => UIPantheonBarracksFilterButton.FilterOf(slot.GradeType, slot.AttackType) == button.FilterType);
        Select(button, slot, playSpawnAnimation: true);
    }

    void Select(UIPantheonBarracksFilterButton filter, IPantheonUnitSlotServiceItem? slot, bool playSpawnAnimation)
    {
        // The open item must be let go before the shelves are refilled, since their cells are
        // reused and it could end up showing another troop.
        HideActiveUnitWidget(animate: false);
        // The same filter may be selected again, after a load for instance; then the button stays
        // still and only the contents are renewed.
        if (filter != _selectedFilter)
        {
            _selectedFilter.Animate(false);
            filter.Animate(true);
        }

        (_selectedFilter, _selectedSlot) = (filter, slot);
        foreach (var view in _barracksSlotViews)
            view.SetSelected(slot != null && (view.GradeType, view.AttackType) == (slot.GradeType, slot.AttackType));
        RefreshUnits(playSpawnAnimation);
    }

    void RefreshUnits(bool playSpawnAnimation)
    {
        // Keeps the order of AllUnits, which the shelf positions build on.
        _displayedUnits = [.. _units.AllUnits.Where(_selectedFilter.Admits)];
        _selectionTitleText.Key = _selectedFilter.Title.Key;
        // Unlocked out of listed under this filter: 7 of 12 reads (7/12).
        _selectionCountText.Value = $"({_displayedUnits.Count(unit => unit.IsUnlocked)}/{_displayedUnits.Count})";
        _noFavoritesHint.SetActive(_displayedUnits.Count == 0);
        _scrollerDelegate.Show(_displayedUnits, EMPTY_FAVORITES_SHELF_ROWS, playSpawnAnimation);
    }

    void ScrollTo(IPantheonUnitServiceItem unit)
    {
        // A unit that the current filter leaves out gives -1, and the scroller stays where it is.
        if (_scrollerDelegate.GetShelfIndexForUnit(unit.DefinitionId) is >= 0 and var shelf) _scroller.ScrollToRow(shelf);
    }

    bool ShouldShowSelected(IPantheonUnitServiceItem unit) => unit.IsEquipped;

    void HandleUnitClicked(UIPantheonUnitListItem item, IPantheonUnitServiceItem unit)
    {
        if (item.IsHighlightingEquip) return;
        // The first click counts as having seen the troop, so the mark is cleared and the item
        // redrawn before its buttons open.
        if (unit.HasNewNotification)
        {
            _notifications.ProcessPantheonUnitClicked(unit.DefinitionId);
            item.RefreshStateVisuals();
        }

        // Must be read before the hide, which clears the field. Otherwise a click on the open
        // troop would open it again instead of closing it.
        var wasOpen = item == _activeUnitWidgetItem;
        HideActiveUnitWidget(animate: true);
        if (wasOpen) return;

        _activeUnitWidgetItem = item;
        // Comes after the hide, because that ends by lifting the suppression.
        _scrollerDelegate.SetNotificationsSuppressed(true);
        item.ShowWidget();
        ScrollTo(unit);
    }

    void HandleUnitDetailsClicked(IPantheonUnitServiceItem unit)
    {
        HideActiveUnitWidget(animate: false);
        // Hands over a copy of the list as it is filtered now, so the details panel has the same
        // troops in the same order.
        _panelService.Open<IUIPantheonUnitDetailsPanel>(new UIPantheonUnitDetailsPanelData(unit, [.. _displayedUnits]));
    }

    /// <summary>
    /// Only gives the sound and closes the buttons; the selected marks follow from the unit's
    /// OnEquippedStateChanged.
    /// </summary>
    void HandleUnitEquippedFromWidget(IPantheonUnitServiceItem unit)
    {
        _audio.PlaySfx(_unitEquipSound);
        HideActiveUnitWidget(animate: true);
    }

    /// <summary>
    /// With no buttons open, it merely lifts the suppression of notifications.
    /// </summary>
    void HideActiveUnitWidget(bool animate)
    {
        if (animate) _activeUnitWidgetItem?.HideWidget();
        else _activeUnitWidgetItem?.HideWidgetInstant();
        ForgetActiveUnit();
    }

    /// <summary>
    /// Kept apart from hiding, so that OnLateUpdate can use it for an item that has scrolled away.
    /// </summary>
    void ForgetActiveUnit()
    {
        _activeUnitWidgetItem = null;
        _scrollerDelegate.SetNotificationsSuppressed(false);
    }
}
