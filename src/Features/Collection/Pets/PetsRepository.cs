/*
 * Hands out the saved pets and slots as items tied to this repository, and adds new records to the
 * save. The getters build new lists and new items on each call, around the records of the save
 * itself. A new record is saved at once, and a second one with the same id or index is refused
 * with an exception.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Pets;

public sealed class PetsRepository(IDataHandler handler, PetsData data) : DataRepository<PetsData>(handler, data)
{
    public List<PetRepositoryItem> GetPets() => _data.Pets.ConvertAll(pet => new PetRepositoryItem(pet, this));

    public List<PetSlotRepositoryItem> GetPetSlots() => _data.Slots.ConvertAll(slot => new PetSlotRepositoryItem(slot, this));

    public PetRepositoryItem CreateAndAddPetRepositoryItem(string petDefinitionId)
    {
        if (_data.Pets.Exists(pet => pet.DefinitionId == petDefinitionId))
        {
            throw new ArgumentException("Pet with this definition id already exists");
        }

        _data.Pets.Add(new PetData(petDefinitionId));
        Save();
        return new PetRepositoryItem(_data.Pets[^1], this);
    }

    public PetSlotRepositoryItem CreateAndAddPetSlotRepositoryItem(int slotIndex)
    {
        if (_data.Slots.Exists(slot => slot.SlotIndex == slotIndex))
        {
            throw new ArgumentException("Pet slot with this slot index already exists");
        }

        _data.Slots.Add(new PetSlotData(slotIndex));
        Save();
        return new PetSlotRepositoryItem(_data.Slots[^1], this);
    }

    /// <summary>
    /// Gives the repository items a way to the base class's Change; the field comes by reference,
    /// so the saved record itself is written.
    /// </summary>
    internal void Set<T>(ref T field, T value) => Change(ref field, value);
}
