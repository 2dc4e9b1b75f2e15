/*
 * Holds the pet builds and the shared build level that opens their slots. Once the repository has
 * loaded, pets without a saved build get one, the level is worked out and the items are built with
 * this service as their source of definitions and level. Stones spent later go to the repository
 * first, then through UpdatePetBuildLevel, which moves the ladder and the level and raises their
 * events. Definition lookups pass straight to the providers.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

public sealed class PetsBuildService(PetsBuildRepository repository, PetsBuildConfig config, IPetsDefinitionProvider pets,
    IPetsBuildStatDefinitionProvider stats, IPetsBuildStatGradeDefinitionProvider grades,
    IPetsBuildStatRollRarityDefinitionProvider rollRarities, PetBuildServiceItem.Factory itemFactory)
    : IPetsBuildService, IPetsBuildCheatsService
{
    List<IPetBuildServiceItem> _allPetBuilds = [];
    /// <summary>
    /// Where the total stood at the last level update. The spent and required amounts of the
    /// current level read it, so they change only there.
    /// </summary>
    LevelLadder _ladder;

    public event Action? OnPetsBuildLevelIncremented;
    public event Action? OnAnyNewPetBuildApplied;
    public event Action? OnPetsBuildTotalSpiritStonesSpentBuildingChanged;
    public event Action? OnPetBuildsListChanged;

    public IReadOnlyList<IPetBuildServiceItem> AllPetBuilds => _allPetBuilds;
    public int PetBuildLevel { get; private set; }
    public int MaxPetBuildLevel => config.MaxBuildLevel;
    public bool PetBuildLevelIsMaxed => PetBuildLevel >= MaxPetBuildLevel;
    public long TotalSpiritStonesSpentBuilding => repository.TotalSpiritStonesSpentBuilding;
    public long CurrentPetBuildLevelSpiritStonesSpentAmount => _ladder.Amount;
    public long CurrentPetBuildLevelRequiredSpiritStonesSpendAmount => _ladder.Required;
    public IReadOnlyList<IPetBuildStatDefinition> AllPetStatDefinitions => stats.GetPetBuildStatDefinitions();
    public IReadOnlyList<IPetBuildStatGradeDefinition> AllPetBuildStatGradeDefinitions => grades.GetPetBuildStatGradeDefinitions();

    public IReadOnlyList<IPetBuildStatRollRarityDefinition> AllPetBuildStatRollRarityDefinitions =>
        rollRarities.GetPetBuildStatRollRarityDefinitions();

    void Construct() => repository.WhenLoaded(OnPetsBuildRepositoryLoaded);

    public bool IsLoaded() => _allPetBuilds.Count > 0;

    public IPetBuildServiceItem? GetPetBuildServiceItem(string petDefinitionId) =>
        _allPetBuilds.Find(build => build.PetDefinitionId == petDefinitionId);

    public IPetBuildStatDefinition? GetPetBuildStatDefinition(string? id) => stats.GetPetBuildStatDefinition(id);
    public IPetBuildStatGradeDefinition? GetPetBuildStatGradeDefinition(string? id) => grades.GetPetBuildStatGradeDefinition(id);

    public IPetBuildStatRollRarityDefinition? GetPetBuildStatRollRarityDefinition(string? id) =>
        rollRarities.GetPetBuildStatRollRarityDefinition(id);

    /// <summary>
    /// Slots of the given pets count, and their percentages are added, not multiplied: 5 and 3 give
    /// 8.
    /// </summary>
    public BigFloat GetBasicBuildsAddPercentageStatValueFromPets(StatAttribute statAttribute, IReadOnlyList<IPetServiceItem> pets) =>
        _allPetBuilds.Where(build => pets.Any(pet => pet.PetDefinition.GetDefinitionId() == build.PetDefinitionId))
            .SelectMany(build => build.CurrentBuildSlots)
            .Aggregate(BigFloat.Zero, (sum, slot) => sum + slot.GetBasicBuildAddPercentageStatValue(statAttribute));

    public bool HasAnyStatOnAnyPetBuild() => _allPetBuilds.SelectMany(build => build.CurrentBuildSlots).Any(slot => slot.HasEquippedStat);

    public void ProcessSpiritSonesUsedForBuild(int spiritStonesSpent)
    {
        // The saved total must grow first, as the level is worked out from it.
        repository.AddSpiritStonesSpentAmount(spiritStonesSpent);
        UpdatePetBuildLevel();
    }

    /// <summary>The level that has been reached stays until the next start.</summary>
    public void ResetBuildLevel()
    {
        // Only the total goes to 0; PetBuildLevel and _ladder are left alone, so the events are
        // raised by hand below.
        repository.ResetTotalSpiritStonesSpentBuilding();
        OnPetsBuildTotalSpiritStonesSpentBuildingChanged?.Invoke();
        OnPetsBuildLevelIncremented?.Invoke();
    }

    /// <summary>
    /// Adds the whole sum on top of what is spent already, so the last level is reached whatever
    /// the total was.
    /// </summary>
    public void LevelUpToMaxPetsBuildLevel() => ProcessSpiritSonesUsedForBuild(config.TotalSpiritStonesRequiredForMaxBuildLevel());

    void OnPetsBuildRepositoryLoaded()
    {
        // Pet actors are left out and get no build.
        var collectible = pets.GetPetsDefinitions().Where(pet => !pet.IsPetActor()).Select(pet => pet.GetDefinitionId());
        foreach (var id in collectible.Except(repository.PetBuilds.Select(saved => saved.PetDefinitionId)).ToList())
        {
            repository.CreateAndAddPetBuildRepositoryItem(id);
        }

        UpdatePetBuildLevel();
        _allPetBuilds = [.. repository.PetBuilds.Select(saved => itemFactory.Create(saved, this))];
        foreach (var build in _allPetBuilds) build.OnNewBuildApplied += () => OnAnyNewPetBuildApplied?.Invoke();
        OnPetBuildsListChanged?.Invoke();
    }

    void UpdatePetBuildLevel()
    {
        // At the last level nothing moves any more: later stones still add to the saved total, but
        // raise no event.
        if (PetBuildLevelIsMaxed) return;

        // With 100 and 250 required, a total of 120 gives level 2 with 20 of 250.
        _ladder = config.PetBuildLevelForSpiritStonesSpent(TotalSpiritStonesSpentBuilding);
        // PetBuildLevel starts at 0 and the ladder at 1, so the first load raises the event too. A
        // lower level, as after a reset, is not taken over.
        if (_ladder.Level > PetBuildLevel)
        {
            PetBuildLevel = _ladder.Level;
            OnPetsBuildLevelIncremented?.Invoke();
        }

        OnPetsBuildTotalSpiritStonesSpentBuildingChanged?.Invoke();
    }
}
