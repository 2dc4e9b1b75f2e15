/*
 * Finds unit definitions for the barracks and for battles. Lookups for the barracks search its own
 * list alone, while lookups by unit definition id also cover the units known to battles. Lookups
 * return null when nothing fits, and loading fails with a FormatException when two barracks units
 * share an id.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonUnitDefinitionsProvider : Definition, IPantheonUnitDefinitionsProvider
{
    /// <summary>The troops of the barracks.</summary>
    List<PantheonUnitDefinition> _pantheonUnitDefinitions = [];

    /// <summary>Units that only battles know, such as the parts that another falls into.</summary>
    List<PantheonUnitDefinition> _nonBarracksUnitDefinitions = [];

    public IReadOnlyList<IPantheonUnitDefinition> GetPantheonUnitDefinitions() => _pantheonUnitDefinitions;

    public IPantheonUnitDefinition? GetPantheonUnitDefinition(string definitionId) =>
        _pantheonUnitDefinitions.Find(unit => unit.GetDefinitionId() == definitionId);

    /// <summary>
    /// Ignores case, unlike the lookup above, and searches the barracks first, so its unit wins if
    /// both lists hold the id.
    /// </summary>
    public IPantheonUnitDefinition? GetPantheonUnitDefinitionByUnitDefinitionId(string unitDefinitionId) =>
        _pantheonUnitDefinitions.Concat(_nonBarracksUnitDefinitions)
            .FirstOrDefault(unit => unit.GetDefinitionId().Equals(unitDefinitionId, StringComparison.OrdinalIgnoreCase));

    public bool IsPantheonDefinedUnit(string unitDefinitionId) => GetPantheonUnitDefinitionByUnitDefinitionId(unitDefinitionId) != null;

    /// <summary>
    /// Grade, attack and the unlocked flag must all fit; of several such units the first in the
    /// list is returned.
    /// </summary>
    public IPantheonUnitDefinition? GetPantheonUnitDefinition(
        UnitGradeType gradeType, UnitAttackType attackType, bool isUnlockedByDefault) =>
        _pantheonUnitDefinitions.Find(unit => (unit.UnitGradeType, unit.UnitAttackType) == (gradeType, attackType)
            && unit.IsUnlockedByDefault == isUnlockedByDefault);

    protected override void OnLoaded() => Duplicates.Refuse(_pantheonUnitDefinitions, nameof(PantheonUnitDefinitionsProvider));
}
