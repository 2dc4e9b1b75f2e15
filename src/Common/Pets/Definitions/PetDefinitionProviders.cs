namespace Brimvale.Common.Pets;

// The lists of the pets' definitions, in the designers' order. An unknown identifier gives null.

public interface IPetsDefinitionProvider
{
    /// <summary>By rising rarity, the story's actors included.</summary>
    IReadOnlyList<IPetDefinition> GetPetsDefinitions();

    IPetDefinition? GetPetDefinition(string? id);
}

public interface IPetsRarityDefinitionProvider
{
    IPetRarityDefinition? GetPetRarityDefinition(string? definitionId);
}

public interface IPetsBuildStatDefinitionProvider
{
    IReadOnlyList<IPetBuildStatDefinition> GetPetBuildStatDefinitions();
    IPetBuildStatDefinition? GetPetBuildStatDefinition(string? definitionId);
}

public interface IPetsBuildStatGradeDefinitionProvider
{
    IReadOnlyList<IPetBuildStatGradeDefinition> GetPetBuildStatGradeDefinitions();
    IPetBuildStatGradeDefinition? GetPetBuildStatGradeDefinition(string? definitionId);
}

public interface IPetsBuildStatRollRarityDefinitionProvider
{
    IReadOnlyList<IPetBuildStatRollRarityDefinition> GetPetBuildStatRollRarityDefinitions();
    IPetBuildStatRollRarityDefinition? GetPetBuildStatRollRarityDefinition(string? definitionId);
}
