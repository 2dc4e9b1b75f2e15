/*
 * Ties one saved slot to the pet in it and keeps three records in step: the saved id, EquippedPet
 * and the pet's own equipped state. A slot whose summon level is not reached starts locked, holds
 * its saved pet back and listens to the summon service until it opens. Both the restore and the
 * player's choice end in EquipPet. Dispose ends the listening.
 */
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

public sealed class PetSlotServiceItem : IPetSlotServiceItem, IDisposable
{
    readonly PetSlotRepositoryItem _saved;
    readonly IPetsSummonService _summons;

    /// <summary>Another device has opened this slot and put a pet into it. Here it waits until the summons are known too.</summary>
    readonly IPetServiceItem? _waitingPet;

    public PetSlotServiceItem(PetSlotRepositoryItem saved, IPetServiceItem? savedPet, PetsServiceConfig config, IPetsSummonService summons)
    {
        (_saved, _summons) = (saved, summons);
        SummonLevelToUnlockAt = config.GetSummonLevelWhenSlotIsUnlocked(SlotIndex);
        IsLocked = summons.SummonLevel < SummonLevelToUnlockAt;
        if (!IsLocked)
        {
            // No one can have subscribed yet, so the event raised by this restore reaches nobody;
            // the owner has to read EquippedPet after construction.
            Take(savedPet);
            return;
        }

        _waitingPet = savedPet;
        summons.OnSummonLevelIncremented += UnlockIfDue;
    }

    public event Action? OnEquippedPetChanged;
    public event Action? OnSlotUnlocked;

    public int SlotIndex => _saved.GetSlotIndex();
    public int SummonLevelToUnlockAt { get; }
    public IPetServiceItem? EquippedPet { get; private set; }
    public bool IsLocked { get; private set; }
    public bool UnlockAnimationShowed => _saved.GetUnlockAnimationShowed();

    public void EquipPet(IPetServiceItem petServiceItem)
    {
        if (IsLocked) return;
        ArgumentNullException.ThrowIfNull(petServiceItem);
        if (petServiceItem == EquippedPet) return;

        // The pet must leave its old slot first: that slot's UnequipPet clears the pet's equipped
        // state and would wipe the new one if it ran later. Moving a pet from slot 0 into an
        // occupied slot 1 raises three events: two for emptying, one for equipping.
        petServiceItem.EquippedSlot?.UnequipPet();
        UnequipPet();
        EquippedPet = petServiceItem;
        _saved.SetEquippedPetDefinitionId(petServiceItem.PetDefinition.GetDefinitionId());
        petServiceItem.SetEquippedStateInSlot(true, this);
        OnEquippedPetChanged?.Invoke();
    }

    public void UnequipPet()
    {
        if (EquippedPet is not { } pet) return;

        EquippedPet = null;
        _saved.SetEquippedPetDefinitionId("");
        pet.SetEquippedStateInSlot(false, null);
        OnEquippedPetChanged?.Invoke();
    }

    public void SetUnlockAnimationShowed(bool showed) => _saved.SetUnlockAnimationShowed(showed);

    public void Dispose() => _summons.OnSummonLevelIncremented -= UnlockIfDue;

    void UnlockIfDue()
    {
        // The summon event also comes after the slot is open, and without a rise in level, so both
        // conditions are checked anew.
        if (!IsLocked || _summons.SummonLevel < SummonLevelToUnlockAt) return;
        IsLocked = false;
        // IsLocked has to be false by now, since EquipPet does nothing on a locked slot.
        Take(_waitingPet);
        OnSlotUnlocked?.Invoke();
    }

    void Take(IPetServiceItem? savedPet)
    {
        // A pet already in another slot stays there and this slot's saved id is cleared, so that a
        // pet saved in two slots ends up in one.
        if (savedPet is { IsEquipped: true }) _saved.SetEquippedPetDefinitionId("");
        else if (savedPet != null) EquipPet(savedPet);
    }
}
