/*
 * Holds the list of unit slot definitions, each pairing a grade type with an attack type, and
 * hands it out whole or one by id. Once loaded, the list is passed to Duplicates.Refuse.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonUnitSlotDefinition : ScriptableObjectWithId, IPantheonUnitSlotDefinition
{
    UnitGradeType _gradeType;
    UnitAttackType _attackType;

    public UnitGradeType GradeType => _gradeType;
    public UnitAttackType AttackType => _attackType;
}

public sealed class PantheonUnitSlotDefinitionsProvider : Definition, IPantheonUnitSlotDefinitionsProvider
{
    List<PantheonUnitSlotDefinition> _pantheonUnitSlotDefinitions = [];

    public IReadOnlyList<IPantheonUnitSlotDefinition> GetPantheonUnitSlotDefinitions() => _pantheonUnitSlotDefinitions;

    /// <summary>
    /// Gives the first match, or null when no slot has the id, so callers must handle a missing
    /// slot.
    /// </summary>
    public IPantheonUnitSlotDefinition? GetPantheonUnitSlotDefinition(string definitionId) =>
        _pantheonUnitSlotDefinitions.Find(slot => slot.GetDefinitionId() == definitionId);

    protected override void OnLoaded() => Duplicates.Refuse(_pantheonUnitSlotDefinitions, nameof(PantheonUnitSlotDefinitionsProvider));
}
