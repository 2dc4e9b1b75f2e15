/*
 * Prepares what a lane needs of pets: the bonuses of the team for its hero, a unit with stats for
 * each pet, and the data to show the team. StatesOf and SlotsOf test the same flag, so levels and
 * team places come from one player, the snapshot's if it has remote pets. Builds follow a flag of
 * their own.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.Units;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>Makes the pets of a lane. Pets and their builds may come from different players.</summary>
public sealed class PantheonPetUnitsFactory(IPetsService pets, IPetsBuildService builds, IPetsDefinitionProvider definitions,
    IPetsBuildStatDefinitionProvider buildStats)
{
    /// <summary>What the team gives its hero; nothing for the player's own.</summary>
    public IMetaStatsProvider? TryCreateTeamProvider(IPantheonBotSnapshot? snapshot) =>
        snapshot is { Pets.HasRemoteData: true } or { PetsBuild.HasRemoteData: true }
            ? new PantheonCompositePetsMetaStatsProvider(StatesOf(snapshot), SlotsOf(snapshot),
                snapshot.PetsBuild.HasRemoteData ? PantheonPetStates.Of(snapshot.PetsBuild) : PantheonPetStates.Of(builds),
                definitions, buildStats)
            : null;

    /// <summary>One for each pet that is owned, and for each that is in the team.</summary>
    public List<UnitWithStats> CreateUnits(IPantheonBotSnapshot? snapshot)
    {
        // The states serve twice: they tell which pets are owned, and later give the level of
        // those that are only in the team.
        var states = StatesOf(snapshot);
        var owned = states.Where(pet => pet.State == EPetState.Owned).Select(pet => pet.DefinitionId);
        var inTheTeam = SlotsOf(snapshot).Select(slot => slot.EquippedPetDefinitionId);
        // Distinct keeps a pet that is both owned and in the team from becoming two units. Its
        // level comes from the chosen states, then from the player's own pet, then it is 1: a team
        // pet missing from the snapshot's list, which the player has at level 7, gets 7.
        return
        [
            .. from id in owned.Concat(inTheTeam).Distinct()
            let definition = definitions.GetPetDefinition(id)
            where definition != null
            let level = states.Find(pet => pet.DefinitionId == id)?.Level ?? pets.GetPetServiceItem(id)?.Level ?? 1
            let skill = new PantheonFixedPetSkillMetaStatsProvider(definition, level)
            select new UnitWithStats(id, PantheonBotBuildSources.CollectStats([skill])),
        ];
    }

    /// <summary>
    /// Places without a known pet are left out but the others keep their index: pets in places 0
    /// and 2 give two entries, numbered 0 and 2.
    /// </summary>
    public List<PetMetaData> CreateMetaData(IPantheonBotSnapshot? snapshot) =>
    [
        .. from slot in SlotsOf(snapshot)
        let pet = definitions.GetPetDefinition(slot.EquippedPetDefinitionId)
        where pet != null
        select new PetMetaData(pet.GetPetIdScriptableObject(), pet.GetName(), pet.GetIcon(), slot.SlotIndex),
    ];

    List<PantheonPetState> StatesOf(IPantheonBotSnapshot? snapshot) =>
        snapshot is { Pets.HasRemoteData: true } ? PantheonPetStates.Of(snapshot.Pets) : PantheonPetStates.Of(pets);

    List<PantheonPetSlotState> SlotsOf(IPantheonBotSnapshot? snapshot) =>
        snapshot is { Pets.HasRemoteData: true } ? PantheonPetStates.SlotsOf(snapshot.Pets) : PantheonPetStates.SlotsOf(pets);
}
