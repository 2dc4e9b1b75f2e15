using System.Collections;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Battle.Units;

// The pets that stand beside a hero and act in his turn.
public sealed partial class UnitBehaviour
{
    /// <summary>Where pets stand, from the hero's feet.</summary>
    List<Vector2> _petSpawnPoints = [];

    readonly List<PetSkillBehaviour> _petSkills = [];

    public List<PetBehaviour> PetBehaviours { get; private set; } = [];

    public void InitializePetsBehaviours(List<PetBehaviour> petBehaviours, List<PetMetaData> equippedPetsMetaData,
        bool isChapterLevelInProgress)
    {
        PetBehaviours = petBehaviours;
        _petSkills.Clear();
        foreach (var pet in petBehaviours)
        {
            var isEquipped = equippedPetsMetaData.Exists(meta => meta.IdObject == pet.PetIdObject);
            if (!isEquipped || pet.GetComponent<PetSkillBehaviour>() is not { } skill) continue;

            skill.Initialize(this, pet);
            if (!isChapterLevelInProgress) skill.InitializeCooldown();
            _petSkills.Add(skill);
        }
    }

    /// <summary>The first spot that none of these pets has taken, or -1.</summary>
    public int GetNextAvailablePetSpawnPointIndex(List<PetBehaviour> petBehaviours) =>
        Enumerable.Range(0, _petSpawnPoints.Count).FirstOrDefault(index => !petBehaviours.Exists(pet => pet.SpawnPointIndex == index), -1);

    public Vector2 GetPetSpawnPoint(int spawnPointIndex) => SpawnPointPositionUninfluenced + _petSpawnPoints[spawnPointIndex];

    /// <param name="camera">Where the camera will stand when they arrive.</param>
    public void RunPetsToTheirPlaces(Vector2 camera, float seconds, Ease ease)
    {
        foreach (var pet in PetBehaviours) pet.PlayRunAnimation(pet.SpawnPointPosition + camera, seconds, ease);
    }

    /// <summary>Starts every pet skill that is ready, all at once, and waits for them.</summary>
    public IEnumerator ActivatePetSkillsCoroutine(Action? onComplete)
    {
        var running = 0;
        foreach (var skill in _petSkills)
        {
            if (!HasOpponents) break;
            if (skill.IsOnCooldown()) continue;

            running++;
            skill.StartRoutine(skill.StartActionCoroutine(() => running--));
        }

        while (running > 0) yield return null;
        onComplete?.Invoke();
    }

    public void ReducePetSkillsCooldowns()
    {
        foreach (var skill in _petSkills) skill.CurrentCooldown--;
    }
}
