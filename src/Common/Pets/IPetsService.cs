namespace Brimvale.Common.Pets;

/// <summary>The player's collection of pets, and the slots from which they go into battle.</summary>
public interface IPetsService
{
    /// <summary>A save was loaded or merged: every pet and slot is a new object now.</summary>
    event Action? OnPetsListChanged;

    event Action? OnAnyPetLevelChanged;
    event Action? OnAnyPetShowInHubChanged;
    event Action? OnEquippedPetChanged;
    event Action? OnAnyPetSlotUnlocked;
    event Action<IPetServiceItem>? OnPetAcquired;
    event Action? OnSelectedSlotForEquipChanged;

    /// <summary>Owned or not, without the story's actors.</summary>
    IReadOnlyList<IPetServiceItem> AllPets { get; }

    IReadOnlyList<IPetServiceItem> OwnedPets { get; }
    IReadOnlyList<IPetRarityDefinition> AllRarityDefinitions { get; }
    IReadOnlyList<IPetSlotServiceItem> AllSlots { get; }

    /// <summary>In the order of their slots.</summary>
    IReadOnlyList<IPetServiceItem> EquippedPets { get; }

    /// <summary>What the equipped pets add to the hero.</summary>
    IMetaStatsProvider MetaStatsProvider { get; }

    IPetServiceItem? SelectedPetForEquip { get; }
    IPetSlotServiceItem? SelectedSlotForEquip { get; }

    IPetServiceItem? GetPetServiceItem(string? petDefinitionId);
    IPetSlotServiceItem GetSlotServiceItem(int slotIndex);
    IPetSlotServiceItem? GetFirstEmptyEquipableSlotServiceItem();
    void SetSelectedPetForEquip(IPetServiceItem? pet);
    void SetSelectedSlotForEquip(IPetSlotServiceItem? slot);

    /// <summary>The per cent by which the passives of the whole collection raise what each pet gives of a stat.</summary>
    BigFloat GetBasicPassivesAddPercentageStatValueFromAllPets(StatAttribute statAttribute);

    /// <summary>Owned before others, equipped first by slot, then by falling rarity and level.</summary>
    List<IPetServiceItem> SortPetItems(IReadOnlyList<IPetServiceItem> pets);

    bool IsLoaded();
}

/// <summary>The power of the stats that the equipped pets give.</summary>
public interface IPetsPowerService
{
    BigFloat GetPetsPower();
}

/// <summary>Loads a pet's templates; null for one that it doesn't have.</summary>
public interface IPetPrefabLoader
{
    Task<Template?> LoadPetPrefabAsync(IPetDefinition definition);
    Task<Template?> LoadPetWanderingPrefabAsync(IPetDefinition definition);
}
