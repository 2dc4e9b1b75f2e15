using Brimvale.Common.Data;

namespace Brimvale.Features.Pets;

/// <summary>Other players' games read this document too. Of two copies, the one with more spirit stones spent wins whole.</summary>
public sealed class PetsBuildData : BaseData
{
    /// <summary>The build level follows from it.</summary>
    public long TotalSpiritStonesSpentBuilding;

    public List<PetBuildData> PetBuilds = [];

    public override void MergeWith(BaseData data)
    {
        var other = (PetsBuildData)data;
        if (other.TotalSpiritStonesSpentBuilding <= TotalSpiritStonesSpentBuilding) return;
        TotalSpiritStonesSpentBuilding = other.TotalSpiritStonesSpentBuilding;
        PetBuilds = other.PetBuilds.ConvertAll(build => build.Clone());
    }
}

public sealed class PetBuildData(string petDefinitionId)
{
    public string PetDefinitionId = petDefinitionId;
    public List<PetBuildSlotData> CurrentBuildSlots = [];

    /// <summary>Rolled, and not applied yet.</summary>
    public List<PetBuildSlotData> NewBuildSlots = [];

    public PetBuildData Clone() => new(PetDefinitionId)
    {
        CurrentBuildSlots = CurrentBuildSlots.ConvertAll(slot => slot.Clone()),
        NewBuildSlots = NewBuildSlots.ConvertAll(slot => slot.Clone()),
    };
}

public sealed class PetBuildSlotData(int buildSlotIndex)
{
    public int BuildSlotIndex = buildSlotIndex;
    public string? EquippedBuildStatId;
    public string? EquippedBuildStatGradeId;
    public float EquippedBuildStatPercentile;
    public bool LockedForRebuilding;

    public PetBuildSlotData Clone() => (PetBuildSlotData)MemberwiseClone();
}
