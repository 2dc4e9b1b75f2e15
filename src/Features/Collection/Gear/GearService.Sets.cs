/*
 * Sorts the configured definitions by set and slot for quick lookup, and finds the set that is
 * worn in enough pieces for its bonus. The constructor fills AllSetDefinitions before it calls
 * SortIntoSets for each grade, because that method reads the list. Lookups use the number of the
 * slot type as an array index, so slot numbers have to run from 0 without gaps and each set needs
 * one piece for each of them.
 */
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

// What there is to own. A set has one ordinary and one S-grade piece for each slot.
public sealed partial class GearService
{
    readonly Dictionary<IGearSetDefinition, IGearDefinition[]> _regularDefinitionsBySet;
    readonly Dictionary<IGearSetDefinition, ISGradeGearDefinition[]> _sGradeDefinitionsBySet;

    public IReadOnlyList<IGearRarityDefinition> AllRarityDefinitions => _config.RarityDefinitionsProvider.GetDefinitions();
    public IReadOnlyList<IGearSetDefinition> AllSetDefinitions { get; }
    public IReadOnlyList<IGearSlotDefinition> AllSlotDefinitions => _config.GearSlotDefinitionsProvider.GetDefinitions();
    public IReadOnlyList<IGearDefinition> RegularGearDefinitions => _config.GearDefinitionsProvider.Definitions;
    public IReadOnlyList<ISGradeGearDefinition> SGradeGearDefinitions => _config.GearDefinitionsProvider.SGradeDefinitions;

    public IGearDefinition GetRandomRegularGearDefinition() => _random.Pick(RegularGearDefinitions);
    public ISGradeGearDefinition GetRandomSGradeGearDefinition() => _random.Pick(SGradeGearDefinitions);
    /// <summary>
    /// A set that is not among AllSetDefinitions throws here instead of giving an empty list.
    /// </summary>
    public IReadOnlyList<IGearDefinition> GetRegularDefinitionsForSet(IGearSetDefinition set) => _regularDefinitionsBySet[set];
    public IReadOnlyList<ISGradeGearDefinition> GetSGradeDefinitionsForSet(IGearSetDefinition set) => _sGradeDefinitionsBySet[set];

    public IGearDefinition GetDefinitionForSetAndSlot(IGearSetDefinition set, GearSlotType slotType) =>
        _regularDefinitionsBySet[set][(int)slotType];

    public ISGradeGearDefinition GetSGradeDefinitionForSetAndSlot(IGearSetDefinition set, GearSlotType slotType) =>
        _sGradeDefinitionsBySet[set][(int)slotType];

    /// <summary>
    /// Goes through the pieces in the order they were put on, so if two sets had enough pieces, the
    /// earlier one would win. With two pieces of one set, four of another and four needed for each,
    /// the second set is returned; with too few of each, null.
    /// </summary>
    public IGearSetDefinition? GetCurrentEquippedSetDefinition()
    {
        foreach (var item in _equippedItems)
        {
            var set = item.Definition.SetDefinition;
            if (GetNumberOfEquippedItemsInSet(set) >= set.GetNumberOfPiecesToGetSetBonus()) return set;
        }

        return null;
    }

    public int GetNumberOfEquippedItemsInSet(IGearSetDefinition set) => _equippedItems.Count(item => item.Definition.SetDefinition == set);

    /// <summary>
    /// A set without pieces of this grade gets an empty array, not a missing key. A piece whose set
    /// is not in AllSetDefinitions is left out.
    /// </summary>
    Dictionary<IGearSetDefinition, T[]> SortIntoSets<T>(IReadOnlyList<T> definitions) where T : IGearDefinition => AllSetDefinitions
        .ToDictionary(set => set, set => definitions.Where(gear => gear.SetDefinition == set).OrderBy(gear => gear.SlotType).ToArray());
}
