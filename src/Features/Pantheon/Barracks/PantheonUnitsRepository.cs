/*
 * Keeps the saved records of troops, slots and seen modifiers, and hands the first two out wrapped
 * in items that refer back to this repository. Creating an item first checks that its definition
 * id is new, then passes the record to Add, which saves. Set and Add are internal, so code of the
 * same assembly can change records through the repository that owns them.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonUnitsRepository(IDataHandler handler, PantheonUnitsData data)
    : DataRepository<PantheonUnitsData>(handler, data)
{
    /// <summary>
    /// Builds a new list with new wrappers on each call, so adding to that list adds no record.
    /// </summary>
    public List<PantheonUnitRepositoryItem> GetUnits() => _data.Units.ConvertAll(unit => new PantheonUnitRepositoryItem(unit, this));

    public List<PantheonUnitSlotRepositoryItem> GetUnitSlots() =>
        _data.Slots.ConvertAll(slot => new PantheonUnitSlotRepositoryItem(slot, this));

    public PantheonUnitRepositoryItem CreateAndAddUnitRepositoryItem(string unitDefinitionId, EPantheonUnitState defaultUnitState)
    {
        // The definition id is the key. The check comes before Add, so a duplicate throws with
        // nothing added or saved.
        if (_data.Units.Exists(unit => unit.DefinitionId == unitDefinitionId))
            throw new ArgumentException($"Pantheon Unit with this definition id: {unitDefinitionId} already exists");
        return new(Add(_data.Units, new PantheonUnitData(unitDefinitionId, defaultUnitState)), this);
    }

    public PantheonUnitSlotRepositoryItem CreateAndAddUnitSlotRepositoryItem(
        string unitSlotDefinitionId, string defaultEquippedUnitDefinitionId)
    {
        if (_data.Slots.Exists(slot => slot.DefinitionId == unitSlotDefinitionId))
            throw new ArgumentException($"Pantheon Unit Slot with this id {unitSlotDefinitionId} already exists");
        return new(Add(_data.Slots, new PantheonUnitSlotData(unitSlotDefinitionId, defaultEquippedUnitDefinitionId)), this);
    }

    public bool GetModifierHasBeenSeen(string modifierDefinitionId) =>
        _data.ModifiersGeneralData.SeenModifiers.Contains(modifierDefinitionId);

    public void SetModifierHasBeenSeen(string modifierDefinitionId, bool hasBeenSeen)
    {
        // An unchanged value ends here, without a save or a second entry for the same id.
        if (GetModifierHasBeenSeen(modifierDefinitionId) == hasBeenSeen) return;
        if (hasBeenSeen) _data.ModifiersGeneralData.SeenModifiers.Add(modifierDefinitionId);
        else _data.ModifiersGeneralData.SeenModifiers.Remove(modifierDefinitionId);
        Save();
    }

    internal void Set<T>(ref T field, T value) => Change(ref field, value);

    internal T Add<T>(List<T> list, T record)
    {
        // Saves at once, so adding five records saves five times.
        list.Add(record);
        Save();
        return record;
    }
}
