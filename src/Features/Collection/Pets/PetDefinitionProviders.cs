/*
 * Serves the pet, rarity and build definitions, as lists or by id. Lookups return null for an id
 * that is not there, which is how a build slot spots a stale id in the save. The providers with a
 * list check it for duplicate ids in OnLoaded through the shared RefuseDuplicates; the rarity
 * provider holds named fields instead and has no such check.
 */
using Brimvale.Common.Pets;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pets;

public sealed class PetsDefinitionProvider : Definition, IPetsDefinitionProvider
{
    List<PetDefinition> _pets = [];

    public IReadOnlyList<IPetDefinition> GetPetsDefinitions() => _pets;
    public IPetDefinition? GetPetDefinition(string? id) => _pets.Find(pet => pet.Id == id);

    protected override void OnLoaded()
    {
        // Find returns the first match, so a second pet with the same id could never be looked up.
        this.RefuseDuplicates(_pets);
        // Sorts by rarity value, lowest first. The sort is stable, so pets of equal value keep
        // their order from the list.
        _pets = [.. _pets.OrderBy(pet => pet.GetRarityDefinition().Value)];
    }
}

public sealed class PetsRarityDefinitionProvider : Definition, IPetsRarityDefinitionProvider
{
    PetRarityDefinition _commonPetRarityDefinition, _greatPetRarityDefinition, _rarePetRarityDefinition, _epicPetRarityDefinition,
        _legendaryPetRarityDefinition, _mythicPetRarityDefinition, _immortalPetRarityDefinition;

    /// <summary>
    /// The lookup searches this array, so a rarity added as a field must be added here too, or its
    /// id gives null.
    /// </summary>
    PetRarityDefinition[] All =>
    [
        _commonPetRarityDefinition, _greatPetRarityDefinition, _rarePetRarityDefinition, _epicPetRarityDefinition,
        _legendaryPetRarityDefinition, _mythicPetRarityDefinition, _immortalPetRarityDefinition,
    ];

    public IPetRarityDefinition? GetPetRarityDefinition(string? definitionId) => Array.Find(All, rarity => rarity.Id == definitionId);
}

public sealed class PetsBuildStatDefinitionProvider : Definition, IPetsBuildStatDefinitionProvider
{
    List<PetBuildStatDefinition> _petBuildStats = [];

    public IReadOnlyList<IPetBuildStatDefinition> GetPetBuildStatDefinitions() => _petBuildStats;
    /// <summary>
    /// A null makes a build slot count as empty, and the slot clears itself if that is so when it
    /// is created.
    /// </summary>
    public IPetBuildStatDefinition? GetPetBuildStatDefinition(string? definitionId) => _petBuildStats.Find(stat => stat.Id == definitionId);

    protected override void OnLoaded() => this.RefuseDuplicates(_petBuildStats);
}

public sealed class PetsBuildStatGradeDefinitionProvider : Definition, IPetsBuildStatGradeDefinitionProvider
{
    List<PetBuildStatGradeDefinition> _petBuildStatGrades = [];

    public IReadOnlyList<IPetBuildStatGradeDefinition> GetPetBuildStatGradeDefinitions() => _petBuildStatGrades;

    /// <summary>
    /// A slot whose grade id gives null counts as having no stat, even if its stat id is still
    /// known.
    /// </summary>
    public IPetBuildStatGradeDefinition? GetPetBuildStatGradeDefinition(string? definitionId) =>
        _petBuildStatGrades.Find(grade => grade.Id == definitionId);

    protected override void OnLoaded() => this.RefuseDuplicates(_petBuildStatGrades);
}

public sealed class PetsBuildStatRollRarityDefinitionProvider : Definition, IPetsBuildStatRollRarityDefinitionProvider
{
    List<PetBuildStatRollRarityDefinition> _petBuildStatRollRarities = [];

    public IReadOnlyList<IPetBuildStatRollRarityDefinition> GetPetBuildStatRollRarityDefinitions() => _petBuildStatRollRarities;

    public IPetBuildStatRollRarityDefinition? GetPetBuildStatRollRarityDefinition(string? definitionId) =>
        _petBuildStatRollRarities.Find(rarity => rarity.Id == definitionId);

    protected override void OnLoaded() => this.RefuseDuplicates(_petBuildStatRollRarities);
}

file static class ProviderChecks
{
    public static void RefuseDuplicates(this Definition provider, IEnumerable<Definition> entries)
    {
        // Reports the first id that occurs more than once: a, b, a throws with a. An empty list
        // passes.
        if (entries.GroupBy(entry => entry.Id).FirstOrDefault(same => same.Count() > 1) is not { } twice) return;
        throw new FormatException($"Duplicate id {twice.Key} found in {provider.GetType().Name}");
    }
}
