/*
 * Wraps the saved slots of pet builds. Reads go straight to the saved data, and writes hand the
 * field by reference to the repository's Set, so changes should be made through these methods and
 * not on the data itself.
 */
namespace Brimvale.Features.Pets;

/// <summary>One pet's two saved rows; a slot's place in its row is its index.</summary>
public sealed record PetBuildRepositoryItem(string PetDefinitionId, IReadOnlyList<PetBuildSlotRepositoryItem> PetBuildCurrentSlots,
    IReadOnlyList<PetBuildSlotRepositoryItem> PetBuildNewSlots);

/// <summary>One saved slot of a build.</summary>
public sealed class PetBuildSlotRepositoryItem(PetBuildSlotData data, PetsBuildRepository repository)
{
    public int BuildSlotIndex => data.BuildSlotIndex;
    public string? EquippedBuildStatId => data.EquippedBuildStatId;
    public string? EquippedBuildStatGradeId => data.EquippedBuildStatGradeId;
    /// <summary>
    /// Keeps a saved value within 0 to 1: 1.4 reads as 1 and -0.2 as 0. NaN fails the comparison
    /// and reads as 0 as well.
    /// </summary>
    public float EquippedBuildStatPercentile => data.EquippedBuildStatPercentile > 0 ? Math.Min(data.EquippedBuildStatPercentile, 1) : 0;
    public bool LockedForRebuilding => data.LockedForRebuilding;

    public void SetStat(string? statId, string? gradeId, float percentile)
    {
        repository.Set(ref data.EquippedBuildStatId, statId);
        repository.Set(ref data.EquippedBuildStatGradeId, gradeId);
        repository.Set(ref data.EquippedBuildStatPercentile, percentile);
    }

    public void SetBuildSlotLockedForRebuilding(bool isLocked) => repository.Set(ref data.LockedForRebuilding, isLocked);
}
