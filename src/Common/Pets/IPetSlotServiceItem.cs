namespace Brimvale.Common.Pets;

/// <summary>A place in the team, which a summon level opens.</summary>
public interface IPetSlotServiceItem
{
    event Action? OnEquippedPetChanged;
    event Action? OnSlotUnlocked;

    int SlotIndex { get; }
    int SummonLevelToUnlockAt { get; }
    IPetServiceItem? EquippedPet { get; }
    bool IsLocked { get; }
    bool UnlockAnimationShowed { get; }

    /// <summary>A locked slot ignores it. Whoever was here goes home, and the pet leaves the slot that it had.</summary>
    void EquipPet(IPetServiceItem petServiceItem);

    void UnequipPet();
    void SetUnlockAnimationShowed(bool showed);
}
