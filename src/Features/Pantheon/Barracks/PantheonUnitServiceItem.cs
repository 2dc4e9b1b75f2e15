/*
 * Runs one unit: its unlock, its favourite mark, its mark as new, its modifier slots and whether
 * it's equipped. The constructor first adds records for configured slots that the save lacks, then
 * wraps each usable record in a slot item and collects the unlocked ones. State, favourite and new
 * mark are read from the saved record, whereas IsEquipped and EquippedSlot live in memory and are
 * set by the unit slot that takes the unit.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonUnitServiceItem : IPantheonUnitServiceItem
{
    readonly IPantheonUnitDefinition _definition;
    readonly PantheonUnitRepositoryItem _saved;
    readonly ILog _log;
    readonly List<IPantheonUnitModifierSlotServiceItem> _allModifierSlots = [];
    readonly List<IPantheonUnitModifierSlotServiceItem> _unlockedModifierSlots;

    public PantheonUnitServiceItem(IPantheonUnitDefinition definition, PantheonUnitRepositoryItem saved, IPantheonUnitsConfig config,
        PantheonUnitModifierSlotServiceItem.Factory slotFactory, ILog log)
    {
        (_definition, _saved, _log) = (definition, saved, log);
        // Must run before the loop, which reads the slots back from the save and so picks up the
        // added ones.
        AddMissingSlots(config.ModifierSlotDefinitions);
        // Of records with the same index the first is used. The items follow the order of the
        // save, so find a slot by its SlotIndex and not by its place in the list.
        foreach (var slot in saved.GetModifierSlots().DistinctBy(slot => slot.GetSlotIndex()))
        {
            // A slot's index is its place in the config list. With three definitions, a saved
            // index of 3 has none and is skipped, though its record stays.
            if (config.ModifierSlotDefinitions.ElementAtOrDefault(slot.GetSlotIndex()) is not { } slotDefinition) continue;

            var item = slotFactory.Create(DefinitionId, slotDefinition, slot);
            item.OnUnlocked += HandleModifierSlotUnlocked;
            _allModifierSlots.Add(item);
        }

        _unlockedModifierSlots = _allModifierSlots.FindAll(slot => slot.IsUnlocked);
    }

    public event Action<IPantheonUnitServiceItem>? OnUnlocked;
    public event Action<IPantheonUnitModifierSlotServiceItem>? OnModifierSlotUnlocked;
    public event Action? OnEquippedStateChanged;
    public event Action<IPantheonUnitServiceItem>? OnFavoriteChanged;

    public string DefinitionId => _definition.GetDefinitionId();
    public UnitGradeType GradeType => _definition.UnitGradeType;
    public UnitAttackType AttackType => _definition.UnitAttackType;
    public int DiamondsValue => _definition.DiamondsValue;
    public bool IsEquipped { get; private set; }
    public IPantheonUnitSlotServiceItem? EquippedSlot { get; private set; }
    public EPantheonUnitState State => _saved.GetState();
    public bool IsUnlocked => State == EPantheonUnitState.Unlocked;
    public bool IsFavorite => _saved.GetIsFavorite();
    public bool HasNewNotification => _saved.GetHasNewNotification();
    public IReadOnlyList<IPantheonUnitModifierSlotServiceItem> AllModifierSlots => _allModifierSlots;
    public IReadOnlyList<IPantheonUnitModifierSlotServiceItem> UnlockedModifierSlots => _unlockedModifierSlots;

    public IPantheonUnitModifierSlotServiceItem? GetUnitModifierSlotServiceItem(int slotIndex)
    {
        var slot = _allModifierSlots.Find(each => each.SlotIndex == slotIndex);
        if (slot == null) _log.Error($"Pantheon Unit Modifier Slot with slotIndex: {slotIndex} not found");
        return slot;
    }

    public void TryUnlock()
    {
        if (IsUnlocked) return;
        _saved.SetState(EPantheonUnitState.Unlocked);
        // The state and the mark are saved before the event, so a listener that recomputes
        // notifications already finds this unit as new.
        MarkNotificationAsNew();
        OnUnlocked?.Invoke(this);
    }

    public void SetFavorite(bool isFavorite)
    {
        if (isFavorite == IsFavorite) return;
        _saved.SetIsFavorite(isFavorite);
        OnFavoriteChanged?.Invoke(this);
    }

    /// <summary>
    /// Raises no event, nor does its counterpart below, so the caller must see to it that dependent
    /// flags are recomputed.
    /// </summary>
    public void MarkNotificationAsNew() => _saved.SetHasNewNotification(true);
    public void MarkNotificationAsSeen() => _saved.SetHasNewNotification(false);

    public void SetEquippedStateInSlot(bool equipState, IPantheonUnitSlotServiceItem? pantheonUnitSlotService)
    {
        // Only the flag is compared, so a unit must be released with false before it can be given
        // to another slot.
        if (equipState == IsEquipped) return;
        (IsEquipped, EquippedSlot) = (equipState, pantheonUnitSlotService);
        OnEquippedStateChanged?.Invoke();
    }

    void AddMissingSlots(IReadOnlyList<IPantheonUnitModifierSlotDefinition> definitions)
    {
        var existing = _saved.GetModifierSlots().Select(slot => slot.GetSlotIndex()).ToHashSet();
        for (var index = 0; index < definitions.Count; index++)
        {
            if (existing.Contains(index)) continue;
            // The default counts only when the record is made; changing it in the config leaves
            // existing records alone.
            _saved.CreateAndAddModifierSlotRepositoryItem(index, definitions[index].IsUnlockedByDefault
                ? EPantheonUnitModifierSlotState.Unlocked
                : EPantheonUnitModifierSlotState.Locked);
        }
    }

    void HandleModifierSlotUnlocked(IPantheonUnitModifierSlotServiceItem slot)
    {
        // Added before the event, so listeners already find the slot in UnlockedModifierSlots.
        _unlockedModifierSlots.Add(slot);
        OnModifierSlotUnlocked?.Invoke(slot);
    }

    public sealed class Factory : Factory<IPantheonUnitDefinition, PantheonUnitRepositoryItem, PantheonUnitServiceItem>;
}
