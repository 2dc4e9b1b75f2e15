/*
 * Loads and spawns the equipped pets one after another, then hands them to the hero together. A
 * pet that can't be made is left out and doesn't stop the others. Each loaded template is held
 * until its pet's object is destroyed.
 */
using Brimvale.Common.Addressable;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Battle.Units;

/// <summary>Gives a hero the pets of his battle. They begin outside the picture, as he does.</summary>
public sealed class PetSpawner(IBattleWithPets battle, UnitSpawnerBehaviour spawner, IPetsDefinitionProvider definitions,
    IPetPrefabLoader loader, IAddressableService addressables, ILog log)
{
    /// <param name="isChapterLevelInProgress">The cooldowns are then the saved ones.</param>
    public async Task InitializePetsBehavioursAsync(UnitBehaviour hero, bool isChapterLevelInProgress)
    {
        var equipped = battle.GetEquippedPetsMetaData();
        List<PetBehaviour> pets = [];
        foreach (var each in equipped)
        {
            // Each spawn is given the pets made so far, which is why they are awaited in turn and
            // not all at once.
            if (await SpawnPetUnitAsync(each, battle.GetPetUnitsWithStats(), hero, pets) is { } pet) pets.Add(pet);
        }

        // After a failure pets is shorter than equipped, so the same index may mean different pets
        // in the two lists.
        hero.InitializePetsBehaviours(pets, equipped, isChapterLevelInProgress);
    }

    public async Task<PetBehaviour?> SpawnPetUnitAsync(PetMetaData petMetaData, IReadOnlyList<UnitWithStats> petUnitsWithStats,
        UnitBehaviour hero, List<PetBehaviour> petBehaviours)
    {
        var id = petMetaData.IdObject.GetDefinitionId();
        if (definitions.GetPetDefinition(id) is not { } definition || await loader.LoadPetPrefabAsync(definition) is not { } template)
        {
            log.Error($"Failed to load pet prefab for {id}");
            return null;
        }

        // First throws when no entry has this id, so each pet to be spawned needs its stats in the
        // list.
        var stats = petUnitsWithStats.First(unit => unit.UnitDefinitionId == id).StatsContainer;
        var pet = spawner.SpawnPetUnit(template, petMetaData, stats, hero, petBehaviours);
        // Without a pet there is no object whose end could release the template, so it is released
        // here.
        if (pet == null) addressables.Release(template);
        else pet.Object.Destroyed += () => addressables.Release(template);
        return pet;
    }
}
