using Brimvale.Common.Definitions;

namespace Brimvale.Common.Pets;

public enum EPetState { NotOwned, Owned }

public interface IPetRarityDefinition : IDefinitionIdProvider
{
    /// <summary>1 for the commonest.</summary>
    int Value { get; }
}

public interface IPetDefinition : IDefinitionIdProvider
{
    int StartLevel { get; }

    IPetRarityDefinition? GetRarityDefinition();
}

/// <summary>The player's collection of pets.</summary>
public interface IPetsService
{
    IReadOnlyList<IPetServiceItem> AllPets { get; }
    IReadOnlyList<IPetServiceItem> EquippedPets { get; }
    IMetaStatsProvider MetaStatsProvider { get; }
}

/// <summary>One pet of the player's collection.</summary>
public interface IPetServiceItem
{
    IPetDefinition PetDefinition { get; }
    EPetState State { get; }
    int Level { get; }
    bool IsMaxLevel { get; }

    /// <summary>The first copy makes the pet the player's.</summary>
    void AddCopies(int amount);

    void DEBUG_LevelUpToMax();
}

/// <summary>The rerollable stats of all pets.</summary>
public interface IPetsBuildService
{
    IReadOnlyList<IPetBuildServiceItem> AllPetBuilds { get; }
    int PetBuildLevel { get; }
}

/// <summary>The rerollable stats of one pet.</summary>
public interface IPetBuildServiceItem
{
    string PetDefinitionId { get; }

    void TryApplyNewBuild();
    void DEBUG_GenerateNewMaxedBuild();
}
