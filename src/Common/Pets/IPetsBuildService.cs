namespace Brimvale.Common.Pets;

/// <summary>The rolled stats of all pets, and the one build level that every spirit stone spent on them raises.</summary>
public interface IPetsBuildService
{
    event Action? OnPetsBuildLevelIncremented;
    event Action? OnAnyNewPetBuildApplied;
    event Action? OnPetsBuildTotalSpiritStonesSpentBuildingChanged;

    /// <summary>A save was loaded or merged: every build is a new object now.</summary>
    event Action? OnPetBuildsListChanged;

    IReadOnlyList<IPetBuildServiceItem> AllPetBuilds { get; }
    int PetBuildLevel { get; }
    int MaxPetBuildLevel { get; }
    bool PetBuildLevelIsMaxed { get; }
    long TotalSpiritStonesSpentBuilding { get; }
    long CurrentPetBuildLevelSpiritStonesSpentAmount { get; }
    long CurrentPetBuildLevelRequiredSpiritStonesSpendAmount { get; }
    IReadOnlyList<IPetBuildStatDefinition> AllPetStatDefinitions { get; }
    IReadOnlyList<IPetBuildStatGradeDefinition> AllPetBuildStatGradeDefinitions { get; }
    IReadOnlyList<IPetBuildStatRollRarityDefinition> AllPetBuildStatRollRarityDefinitions { get; }

    IPetBuildServiceItem? GetPetBuildServiceItem(string petDefinitionId);
    void ProcessSpiritSonesUsedForBuild(int spiritStonesSpent);
    IPetBuildStatDefinition? GetPetBuildStatDefinition(string? id);
    IPetBuildStatGradeDefinition? GetPetBuildStatGradeDefinition(string? id);
    IPetBuildStatRollRarityDefinition? GetPetBuildStatRollRarityDefinition(string? id);

    /// <summary>The sum of what these pets' builds in force have rolled of a stat.</summary>
    BigFloat GetBasicBuildsAddPercentageStatValueFromPets(StatAttribute statAttribute, IReadOnlyList<IPetServiceItem> pets);

    bool HasAnyStatOnAnyPetBuild();
    bool IsLoaded();
}
