using Brimvale.Common.Units;

namespace Brimvale.Common.Pets;

/// <summary>A battle in which pets fight beside the hero.</summary>
public interface IBattleWithPets
{
    IReadOnlyList<UnitWithStats> GetPetUnitsWithStats();

    /// <summary>Those of them that this build knows.</summary>
    List<PetMetaData> GetEquippedPetsMetaData();
}
