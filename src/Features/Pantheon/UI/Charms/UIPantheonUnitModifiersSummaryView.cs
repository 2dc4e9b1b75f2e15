/*
 * Shows a troop's slots in small views and opens the charms panel at the one clicked. Initialize
 * moves the event handlers from the former troop's slots to the new one's; each unlock, equip or
 * level change then leads to UpdateSlots, which redraws all views and the marker. The panel calls
 * the same method once more when it has closed.
 */
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;

namespace Brimvale.UI.Pantheon;

/// <summary>A troop's slots at a glance, up to date while the charms' own screen lies over them.</summary>
public sealed class UIPantheonUnitModifiersSummaryView : Component
{
    List<UIPantheonUnitModifierSummarySlotView> _slotViews = [];
    SceneObject _notificationMarker;

    IPanelService _panelService;
    IPantheonUnitServiceItem? _unitServiceItem;

    void Construct(IPanelService panels) => _panelService = panels;

    public void Initialize(IPantheonUnitServiceItem unit)
    {
        // Must run before the troop is replaced, or the old slots would go on calling this view.
        // It also keeps a repeated call with the same troop from subscribing twice.
        StopListening();
        _unitServiceItem = unit;
        foreach (var slot in unit.AllModifierSlots)
        {
            slot.OnUnlocked += HandleSlotUnlocked;
            slot.OnEquippedModifierChanged += UpdateSlots;
            slot.OnLevelChanged += UpdateSlots;
        }

        UpdateSlots();
    }

    protected override void OnDestroyed() => StopListening();

    void StopListening()
    {
        // Before the first Initialize there is no troop, and the loop runs over an empty list.
        foreach (var slot in _unitServiceItem?.AllModifierSlots ?? [])
        {
            slot.OnUnlocked -= HandleSlotUnlocked;
            slot.OnEquippedModifierChanged -= UpdateSlots;
            slot.OnLevelChanged -= UpdateSlots;
        }
    }

    void HandleSlotUnlocked(IPantheonUnitModifierSlotServiceItem slot) => UpdateSlots();

    void UpdateSlots()
    {
        var slots = _unitServiceItem!.AllModifierSlots;
        for (var i = 0; i < _slotViews.Count; i++)
        {
            _slotViews[i].Object.SetActive(i < slots.Count);
            if (i < slots.Count) _slotViews[i].Initialize(slots[i], HandleSlotClicked);
        }

        // New charms are marked only for a troop that is itself unlocked.
        _notificationMarker.SetActive(_unitServiceItem.IsUnlocked && _unitServiceItem.HasNewCharm());
    }

    void HandleSlotClicked(UIPantheonUnitModifierSummarySlotView view)
    {
        // The slots of a locked troop can be seen, but a click on them opens nothing.
        if (!_unitServiceItem!.IsUnlocked) return;
        _panelService.Open<IUIPantheonUnitModifiersPanel>(new UIPantheonUnitModifiersPanelData
        {
            UnitServiceItem = _unitServiceItem,
            SlotIndex = view.SlotServiceItem.SlotIndex,
            OnClosed = UpdateSlots,
        });
    }
}
