/*
 * Builds the pet units of a new battle and describes them to the interface. CreateEquippedPetUnits
 * turns the equipped pets into units, which are then read back from the level, not from the pets
 * service. A level without pets reads as an empty list.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Pets;
using Brimvale.Common.Units;

namespace Brimvale.Common.Battle;

// The pets of a battle are fixed at its start, like its hero: what the player equips later waits for the next one.
public abstract partial class ABattleService
{
    Lazy<IPetsService> _pets;
    GameConfig _gameConfig;

    protected IPetsDefinitionProvider PetDefinitions { get; private set; }

    /// <summary>
    /// The pets service stays lazy: CreateEquippedPetUnits asks for it only when the config enables
    /// pets.
    /// </summary>
    void Construct(Lazy<IPetsService> pets, IPetsDefinitionProvider petDefinitions, GameConfig gameConfig) =>
        (_pets, PetDefinitions, _gameConfig) = (pets, petDefinitions, gameConfig);

    public IReadOnlyList<UnitWithStats> GetPetUnitsWithStats() => Level.PetUnitsWithStats ?? [];

    /// <summary>
    /// Units without a definition drop out and repeats merge before numbering, so units A, A, B
    /// give indexes 0 and 1.
    /// </summary>
    public virtual List<PetMetaData> GetEquippedPetsMetaData() =>
    [
        .. GetPetUnitsWithStats().Select(unit => PetDefinitions.GetPetDefinition(unit.UnitDefinitionId)).OfType<IPetDefinition>().Distinct()
            .Select((pet, index) => new PetMetaData(pet.GetPetIdScriptableObject(), pet.GetName(), pet.GetIcon(), index)),
    ];

    public virtual bool TryApplyBossLevelPetsAfterIntro() => false;

    /// <summary>The player's team, for <see cref="InitializeNewLevelData"/>.</summary>
    protected List<UnitWithStats> CreateEquippedPetUnits() => _gameConfig.PetsConfig.IsEnabled
        ? [.. _pets.Value.EquippedPets.Select(pet => CreatePetUnit(pet.PetDefinition, pet.GetMetaStatsContainer()))]
        : [];

    protected static UnitWithStats CreatePetUnit(IPetDefinition pet, IMetaStatsContainer metaStats)
    {
        var stats = metaStats.CreateRuntimeStatsContainer();
        stats.CollapseStatsIntoBaseValues();
        return new UnitWithStats(pet.GetDefinitionId(), stats);
    }
}
