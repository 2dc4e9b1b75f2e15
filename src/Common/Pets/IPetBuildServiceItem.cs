using Brimvale.Common.Costs;

namespace Brimvale.Common.Pets;

/// <summary>One pet's build: the row of stats in force, and a newly rolled row that waits to be applied.</summary>
public interface IPetBuildServiceItem
{
    /// <summary>Raised for each slot that a roll fills.</summary>
    event Action? OnNewBuildGenerated;

    event Action? OnNewBuildApplied;
    event Action? OnAnySlotLockRebuildingChanged;

    string PetDefinitionId { get; }
    bool ExistsNewBuildGenerated { get; }
    IReadOnlyList<IPetBuildSlotServiceItem> CurrentBuildSlots { get; }
    IReadOnlyList<IPetBuildSlotServiceItem> NewBuildSlots { get; }
    ICostInfo BuildCostSpiritStones { get; }

    /// <summary>Null while no slot is locked.</summary>
    ICostInfo? BuildCostEverStones { get; }

    void TryGenerateNewBuild(Action<PurchaseResult>? onPurchaseResult);
    void TryApplyNewBuild();
    int NumberOfAvailableCurrentSlotsNotLockedForBuilding();
    IPetBuildSlotServiceItem GetPetBuildCurrentSlotItemWithSlotIndex(int index);
    IPetBuildSlotServiceItem GetPetBuildNewSlotItemWithSlotIndex(int index);
    void DEBUG_GenerateNewMaxedBuild();
}

/// <summary>One rolled stat of a build, or the empty place for one.</summary>
public interface IPetBuildSlotServiceItem
{
    event Action? OnStatEquipped;
    event Action? OnLockRebuildingStateChanged;

    int BuildSlotIndex { get; }
    string? EquippedBuildStatId { get; }
    string? EquippedBuildStatGradeId { get; }

    /// <summary>Where the value lies in its grade's range, from 0 to 1.</summary>
    float EquippedBuildStatPercentile { get; }

    bool IsLockedForRebuilding { get; }
    bool IsLockedByBuildLevel { get; }
    bool HasEquippedStat { get; }
    int BuildLevelSlotUnlocksAt { get; }
    IPetBuildStatDefinition? EquippedPetStatDefinition { get; }
    IPetBuildStatGradeDefinition? EquippedPetStatGradeDefinition { get; }

    void Reset();

    /// <summary>A slot that is locked in either way ignores it.</summary>
    void EquipStat(IPetBuildStatDefinition statDefinition, IPetBuildStatGradeDefinition gradeDefinition, float percentile);

    string GetEquippedStatDescription();
    void SetLockBuildingState(bool isLocked);
    MetaStatModifier? CreateMetaStatModifier();
    BigFloat GetBasicBuildAddPercentageStatValue(StatAttribute statAttribute);
}
