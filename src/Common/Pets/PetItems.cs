namespace Brimvale.Common.Pets;

/// <summary>One pet of the player's collection.</summary>
public interface IPetServiceItem;

/// <summary>The rerollable stats of one pet.</summary>
public interface IPetBuildServiceItem
{
    string PetDefinitionId { get; }
}
