/*
 * Copies pets, team places and pet builds into plain records, so that code which works out pet
 * bonuses reads one shape, whoever owns the pets. Each conversion has two overloads, one for
 * another player's snapshot and one for the player's own services. The results are new lists and
 * dictionaries of immutable values, so a later change in the services doesn't reach them.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pantheon.Opponents;

// A collection of pets, the player's or another's.

public sealed record PantheonPetState(string DefinitionId, int Level, EPetState State);

/// <param name="EquippedPetDefinitionId">Empty for an empty place.</param>
public sealed record PantheonPetSlotState(int SlotIndex, string EquippedPetDefinitionId);

public sealed record PantheonPetBuildSlotState(int BuildSlotIndex, string EquippedBuildStatId, string EquippedBuildStatGradeId,
    float EquippedBuildStatPercentile);

static class PantheonPetStates
{
    /// <summary>
    /// The cast doesn't check the number: one that the enum doesn't name goes through and equals
    /// none of its named states.
    /// </summary>
    public static List<PantheonPetState> Of(PantheonBotSnapshotPetsData pets) =>
        [.. pets.Pets.Select(pet => new PantheonPetState(pet.DefinitionId, pet.Level, (EPetState)pet.State))];

    public static List<PantheonPetState> Of(IPetsService pets) =>
        [.. pets.AllPets.Select(pet => new PantheonPetState(pet.PetDefinition.GetDefinitionId(), pet.Level, pet.State))];

    public static List<PantheonPetSlotState> SlotsOf(PantheonBotSnapshotPetsData pets) =>
        [.. pets.Slots.Select(slot => new PantheonPetSlotState(slot.SlotIndex, slot.EquippedPetDefinitionId))];

    /// <summary>
    /// A place without a pet gets an empty string, since the record's id can't be null.
    /// </summary>
    public static List<PantheonPetSlotState> SlotsOf(IPetsService pets) =>
    [
        .. pets.AllSlots.Select(slot =>
            new PantheonPetSlotState(slot.SlotIndex, slot.EquippedPet?.PetDefinition.GetDefinitionId() ?? "")),
    ];

    /// <summary>
    /// Builds are keyed by pet, so two builds for the same pet make ToDictionary throw.
    /// </summary>
    public static Dictionary<string, IReadOnlyList<PantheonPetBuildSlotState>> Of(PantheonBotSnapshotPetsBuildData builds) =>
        builds.PetBuilds.ToDictionary(build => build.PetDefinitionId, IReadOnlyList<PantheonPetBuildSlotState> (build) =>
        [
            .. build.CurrentBuildSlots.Select(slot => new PantheonPetBuildSlotState(
                slot.BuildSlotIndex, slot.EquippedBuildStatId, slot.EquippedBuildStatGradeId, slot.EquippedBuildStatPercentile)),
        ]);

    /// <summary>
    /// Slots with no stat or grade stay in the list with empty ids, so their indices aren't lost.
    /// </summary>
    public static Dictionary<string, IReadOnlyList<PantheonPetBuildSlotState>> Of(IPetsBuildService builds) =>
        builds.AllPetBuilds.ToDictionary(build => build.PetDefinitionId, IReadOnlyList<PantheonPetBuildSlotState> (build) =>
        [
            .. build.CurrentBuildSlots.Select(slot => new PantheonPetBuildSlotState(slot.BuildSlotIndex, slot.EquippedBuildStatId ?? "",
                slot.EquippedBuildStatGradeId ?? "", slot.EquippedBuildStatPercentile)),
        ]);
}
