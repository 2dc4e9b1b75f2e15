/*
 * Keeps the saved pet builds and the total of spirit stones spent, and wraps each build record in
 * an item. Loading rebuilds the wrappers from the data and fills in missing slots, while a new
 * build goes into the data and the wrapper list together. Set opens the same Change path to other
 * types in the assembly.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Pets;

public sealed class PetsBuildRepository(IDataHandler handler, PetsBuildData data, PetsBuildConfig config)
    : DataRepository<PetsBuildData>(handler, data)
{
    readonly List<PetBuildRepositoryItem> _petBuilds = [];

    public long TotalSpiritStonesSpentBuilding => _data.TotalSpiritStonesSpentBuilding;
    public IReadOnlyList<PetBuildRepositoryItem> PetBuilds => _petBuilds;

    /// <summary>
    /// Negative amounts count as 0, and the sum is taken in Int128 so that it stops at
    /// long.MaxValue instead of wrapping round.
    /// </summary>
    public void AddSpiritStonesSpentAmount(int amount) => Change(ref _data.TotalSpiritStonesSpentBuilding,
        long.CreateSaturating((Int128)TotalSpiritStonesSpentBuilding + Math.Max(amount, 0)));

    public void ResetTotalSpiritStonesSpentBuilding() => Change(ref _data.TotalSpiritStonesSpentBuilding, 0);

    public PetBuildRepositoryItem CreateAndAddPetBuildRepositoryItem(string petDefinitionId)
    {
        if (_data.PetBuilds.Exists(build => build.PetDefinitionId == petDefinitionId))
        {
            throw new ArgumentException("Pet Build with this definition id already exists");
        }

        _data.PetBuilds.Add(new PetBuildData(petDefinitionId));
        _petBuilds.Add(Wrap(_data.PetBuilds[^1]));
        Save();
        return _petBuilds[^1];
    }

    internal void Set<T>(ref T field, T value) => Change(ref field, value);

    protected override void OnDataFound()
    {
        _petBuilds.Clear();
        // Of several saved builds for one pet, only the first gets a wrapper.
        _petBuilds.AddRange(_data.PetBuilds.DistinctBy(build => build.PetDefinitionId).Select(Wrap));
    }

    PetBuildRepositoryItem Wrap(PetBuildData build) => new(build.PetDefinitionId, Row(build.CurrentBuildSlots), Row(build.NewBuildSlots));

    /// <summary>
    /// Gives one item per index, in order. With a count of 5 and slots 0 and 2 saved, slots 1, 3
    /// and 4 are added; a saved slot 7 gets no item.
    /// </summary>
    List<PetBuildSlotRepositoryItem> Row(List<PetBuildSlotData> saved) =>
        [.. Enumerable.Range(0, config.MaxBuildSlotsCount).Select(index => new PetBuildSlotRepositoryItem(FindOrAdd(saved, index), this))];

    PetBuildSlotData FindOrAdd(List<PetBuildSlotData> saved, int index)
    {
        if (saved.Find(slot => slot.BuildSlotIndex == index) is { } found) return found;
        saved.Add(new PetBuildSlotData(index));
        Save();
        return saved[^1];
    }
}
