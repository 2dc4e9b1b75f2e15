/*
 * Reads and writes the saved records of one pet and of one slot. The getters read the data
 * directly, while the setters hand the field by reference to the repository's Set. The level is
 * the special case, as the highest one reached is kept through a drop.
 */
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

/// <summary>One pet's saved record.</summary>
public sealed class PetRepositoryItem(PetData data, PetsRepository repository)
{
    public string GetDefinitionId() => data.DefinitionId;
    public int GetLevel() => data.Level;
    public int GetHighestLevel() => Math.Max(data.HighestLevel, data.Level);
    public int GetCopiesAmount() => data.CopiesAmount;
    public bool GetShowInHub() => data.ShowInHub;
    public EPetState GetState() => data.State;
    public void SetCopiesAmount(int amount) => repository.Set(ref data.CopiesAmount, amount);
    public void SetShowInHub(bool show) => repository.Set(ref data.ShowInHub, show);
    public void SetState(EPetState state) => repository.Set(ref data.State, state);

    public void SetLevel(int level)
    {
        // Must come before the new level is set, while the old one is still there: falling from 30
        // to 1 keeps 30. A rise needs nothing, as GetHighestLevel takes the larger of the two.
        if (level < data.Level) data.HighestLevel = GetHighestLevel();
        repository.Set(ref data.Level, level);
    }
}

/// <summary>One slot's saved record.</summary>
public sealed class PetSlotRepositoryItem(PetSlotData data, PetsRepository repository)
{
    public int GetSlotIndex() => data.SlotIndex;
    public string? GetEquippedPetDefinitionId() => data.EquippedPetDefinitionId;
    public bool GetUnlockAnimationShowed() => data.UnlockAnimationShowed;
    public void SetEquippedPetDefinitionId(string id) => repository.Set(ref data.EquippedPetDefinitionId, id);
    public void SetUnlockAnimationShowed(bool showed) => repository.Set(ref data.UnlockAnimationShowed, showed);
}
