/*
 * Holds the finished picture of an opponent as immutable records, each behind an interface.
 * PantheonBotSnapshotBuilder fills them after checking a save against this game's definitions, so
 * ids, levels and states here have already been filtered or clamped. Records that carry lists
 * compare those lists by reference, so two snapshots with equal contents needn't be equal.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>
/// SourceUserId joins two ids, the blue stars source and the league source, as in "a|b", because
/// the two halves of a snapshot may come from different players.
/// </summary>
public sealed record PantheonBotSnapshot(string SourceUserId, PantheonBotSnapshotBlueStarsData BlueStars,
    PantheonBotSnapshotHeroData Hero, PantheonBotSnapshotGearData Gear, PantheonBotSnapshotPetsData Pets,
    PantheonBotSnapshotPetsBuildData PetsBuild,
    PantheonBotSnapshotPantheonHeroSelectedCardsData PantheonHeroSelectedCards, PantheonBotSnapshotPantheonUnitsData PantheonUnits)
    : IPantheonBotSnapshot
{
    /// <summary>
    /// Not a constructor parameter and not set by the builder, so it stays null unless an
    /// initializer or a with expression gives it a value.
    /// </summary>
    public long? Glory { get; init; }
}

public sealed record PantheonBotSnapshotHeroPerkData(string HeroDefinitionId, string PerkId, bool IsEquipped)
    : IPantheonBotSnapshotHeroPerkData;

public sealed record PantheonBotSnapshotPetData(string DefinitionId, int Level, int State) : IPantheonBotSnapshotPetData;

/// <summary>
/// An empty EquippedPetDefinitionId means that the slot exists but holds no pet.
/// </summary>
public sealed record PantheonBotSnapshotPetSlotData(int SlotIndex, string EquippedPetDefinitionId) : IPantheonBotSnapshotPetSlotData;

public sealed record PantheonBotSnapshotPetBuildData(string PetDefinitionId,
    IReadOnlyList<IPantheonBotSnapshotPetBuildSlotData> CurrentBuildSlots) : IPantheonBotSnapshotPetBuildData;

public sealed record PantheonBotSnapshotPetBuildSlotData(int BuildSlotIndex, string EquippedBuildStatId, string EquippedBuildStatGradeId,
    float EquippedBuildStatPercentile) : IPantheonBotSnapshotPetBuildSlotData;

public sealed record PantheonBotSnapshotPantheonHeroSelectedCardSlotData(string HeroId, int SlotIndex, string EquippedCardDefinitionId)
    : IPantheonBotSnapshotPantheonHeroSelectedCardSlotData;

public sealed record PantheonBotSnapshotPantheonUnitData(string DefinitionId,
    IReadOnlyList<IPantheonBotSnapshotPantheonUnitModifierSlotData> ModifierSlots) : IPantheonBotSnapshotPantheonUnitData;

public sealed record PantheonBotSnapshotPantheonUnitModifierSlotData(int SlotIndex, int Level, int State,
    string EquippedModifierDefinitionId, IReadOnlyList<IPantheonBotSnapshotPantheonUnitModifierData> Modifiers)
    : IPantheonBotSnapshotPantheonUnitModifierSlotData;

public sealed record PantheonBotSnapshotPantheonUnitModifierData(string DefinitionId, int State)
    : IPantheonBotSnapshotPantheonUnitModifierData;

public sealed record PantheonBotSnapshotPantheonUnitSlotData(string DefinitionId, string EquippedUnitDefinitionId)
    : IPantheonBotSnapshotPantheonUnitSlotData;
