/*
 * Wraps the saved records of units, modifier slots, modifiers and unit slots, so that callers work
 * through methods and not on the data. Most getters read the record directly, while field setters
 * hand a reference to the field to the repository, and new records go through its Add. The
 * wrappers hold no state of their own: two wrappers around one record see the same values.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

/// <summary>One troop's saved record.</summary>
public sealed class PantheonUnitRepositoryItem(PantheonUnitData data, PantheonUnitsRepository repository)
{
    public string GetDefinitionId() => data.DefinitionId;
    public EPantheonUnitState GetState() => data.State;
    /// <summary>
    /// Passing the field by ref lets the repository do the assignment. The data member must stay a
    /// field, as a property can't be passed by ref.
    /// </summary>
    public void SetState(EPantheonUnitState unitState) => repository.Set(ref data.State, unitState);
    public bool GetIsFavorite() => data.IsFavorite;
    public void SetIsFavorite(bool isFavorite) => repository.Set(ref data.IsFavorite, isFavorite);
    public bool GetHasNewNotification() => data.HasNewNotification;
    public void SetHasNewNotification(bool hasNewNotification) => repository.Set(ref data.HasNewNotification, hasNewNotification);

    /// <summary>
    /// Makes a new list with new wrappers on each call, so changing the list adds nothing to the
    /// save; the wrapped records are the live ones.
    /// </summary>
    public List<PantheonUnitModifierSlotRepositoryItem> GetModifierSlots() =>
        data.ModifierSlots.ConvertAll(slot => new PantheonUnitModifierSlotRepositoryItem(slot, repository));

    public PantheonUnitModifierSlotRepositoryItem CreateAndAddModifierSlotRepositoryItem(
        int slotIndex, EPantheonUnitModifierSlotState defaultState)
    {
        // Slot indexes must stay unique within a unit, as lookups go by index. Check for the index
        // before calling, since a second one throws.
        if (data.ModifierSlots.Exists(slot => slot.SlotIndex == slotIndex))
            throw new ArgumentException($"Pantheon Unit Modifier Slot with this index: {slotIndex} already exists");
        return new(repository.Add(data.ModifierSlots, new PantheonUnitModifierSlotData(slotIndex, defaultState)), repository);
    }
}

/// <summary>The saved record of one troop's slot for a charm.</summary>
public sealed class PantheonUnitModifierSlotRepositoryItem(PantheonUnitModifierSlotData data, PantheonUnitsRepository repository)
{
    public int GetSlotIndex() => data.SlotIndex;
    public int GetLevel() => data.Level;
    public void SetLevel(int level) => repository.Set(ref data.Level, level);
    public EPantheonUnitModifierSlotState GetState() => data.State;
    public void SetState(EPantheonUnitModifierSlotState state) => repository.Set(ref data.State, state);
    /// <summary>
    /// Can be null as well as empty, so test for both.
    /// </summary>
    public string? GetEquippedModifierDefinitionId() => data.EquippedModifierDefinitionId;

    public void SetEquippedModifierDefinitionId(string modifierDefinitionId) =>
        repository.Set(ref data.EquippedModifierDefinitionId, modifierDefinitionId);

    public List<PantheonUnitModifierRepositoryItem> GetModifiers() =>
        data.Modifiers.ConvertAll(modifier => new PantheonUnitModifierRepositoryItem(modifier, repository));

    public PantheonUnitModifierRepositoryItem CreateAndAddModifierRepositoryItem(string modifierDefinitionId)
    {
        // Allows one record per charm in a slot; the slot's constructor gets here only when its
        // lookup found none.
        if (data.Modifiers.Exists(modifier => modifier.DefinitionId == modifierDefinitionId))
            throw new ArgumentException($"Pantheon Unit Modifier with this definition id: {modifierDefinitionId} already exists");
        return new(repository.Add(data.Modifiers, new PantheonUnitModifierData(modifierDefinitionId)), repository);
    }
}

/// <summary>One charm's saved record in one slot. That it has been seen holds for all slots.</summary>
public sealed class PantheonUnitModifierRepositoryItem(PantheonUnitModifierData data, PantheonUnitsRepository repository)
{
    public string GetDefinitionId() => data.DefinitionId;
    public EPantheonUnitModifierState GetState() => data.State;
    public void SetState(EPantheonUnitModifierState state) => repository.Set(ref data.State, state);
    /// <summary>
    /// Asks the repository by charm id and not this record, so a write through one slot's wrapper
    /// also counts for another's.
    /// </summary>
    public bool GetHasBeenSeen() => repository.GetModifierHasBeenSeen(data.DefinitionId);
    public void SetHasBeenSeen(bool value) => repository.SetModifierHasBeenSeen(data.DefinitionId, value);
}

/// <summary>The saved record of one place among the troops.</summary>
public sealed class PantheonUnitSlotRepositoryItem(PantheonUnitSlotData data, PantheonUnitsRepository repository)
{
    public string GetDefinitionId() => data.DefinitionId;
    public string GetEquippedUnitDefinitionId() => data.EquippedUnitDefinitionId;

    /// <summary>A place is never emptied.</summary>
    public void SetEquippedUnitDefinitionId(string? unitDefinitionId)
    {
        // A null or empty id leaves the saved one as it was, without an error.
        if (!string.IsNullOrEmpty(unitDefinitionId)) repository.Set(ref data.EquippedUnitDefinitionId, unitDefinitionId);
    }
}
