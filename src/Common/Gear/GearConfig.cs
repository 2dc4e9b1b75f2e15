/*
 * Gathers the gear, slot, rarity and trigger lists together with the merge rules, which readers
 * reach through IGearConfig. The providers can be set only during initialisation, and the lowest
 * S-grade rarity is read from a private field.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Gear;

/// <summary>All that there is of gear, and what a merge takes.</summary>
public interface IGearConfig
{
    GearDefinitionsProvider GearDefinitionsProvider { get; }
    GearSlotDefinitionsProvider GearSlotDefinitionsProvider { get; }
    GearRarityDefinitionsProvider RarityDefinitionsProvider { get; }
    TriggerDefinitionsProvider TriggerDefinitionsProvider { get; }
    int ItemsCountToMerge { get; }
    int MaxRarityItemsCountToMergeToSGrade { get; }
    IGearRarityDefinition MinSGradeRarity { get; }
}

public sealed class GearConfig : Definition, IGearConfig
{
    GearRarityDefinition _minSGradeRarity;

    public GearDefinitionsProvider GearDefinitionsProvider { get; init; }
    public GearSlotDefinitionsProvider GearSlotDefinitionsProvider { get; init; }
    public GearRarityDefinitionsProvider RarityDefinitionsProvider { get; init; }
    public TriggerDefinitionsProvider TriggerDefinitionsProvider { get; init; }
    public int ItemsCountToMerge => 3;
    /// <summary>
    /// A merge to S grade counts 2 items, against 3 in ItemsCountToMerge. Both are constants in
    /// code, so loaded data cannot change them.
    /// </summary>
    public int MaxRarityItemsCountToMergeToSGrade => 2;
    public IGearRarityDefinition MinSGradeRarity => _minSGradeRarity;
}
