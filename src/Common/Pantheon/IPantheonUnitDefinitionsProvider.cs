using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;
using Brimvale.Common.Units;

namespace Brimvale.Common.Pantheon;

/// <summary>A troop of the league. It has the id of the enemy that it stands for.</summary>
public interface IPantheonUnitDefinition : IDisplayableUnitDefinition, IDefinitionIdProvider
{
    /// <summary>In the player's language.</summary>
    string Name { get; }

    bool IsUnlockedByDefault { get; }

    /// <summary>There is such an enemy.</summary>
    bool IsUnitDefinitionValid { get; }

    UnitGradeType UnitGradeType { get; }
    UnitAttackType UnitAttackType { get; }

    /// <summary>The league's own, in place of the enemy's.</summary>
    BaseStats UnitBaseStats { get; }

    /// <summary>What it counts for as a reward.</summary>
    int DiamondsValue { get; }

    float PantheonUnitScaleMultiplier { get; }

    /// <summary>The enemy that fights in battle.</summary>
    Task<UnitDefinition?> GetUnitDefinitionAsync();

    /// <summary>What is special about it, one line each.</summary>
    IReadOnlyList<string> GenerateDetailsLines(ILocalizationService? localizationService);
}

public interface IPantheonUnitDefinitionsProvider
{
    /// <summary>The troops of the barracks, in the designers' order.</summary>
    IReadOnlyList<IPantheonUnitDefinition> GetPantheonUnitDefinitions();

    /// <summary>A troop of the barracks.</summary>
    IPantheonUnitDefinition? GetPantheonUnitDefinition(string definitionId);

    /// <summary>A troop of the barracks, or a unit that only battles know. Capitals don't matter.</summary>
    IPantheonUnitDefinition? GetPantheonUnitDefinitionByUnitDefinitionId(string unitDefinitionId);

    bool IsPantheonDefinedUnit(string unitDefinitionId);
    IPantheonUnitDefinition? GetPantheonUnitDefinition(UnitGradeType gradeType, UnitAttackType attackType, bool isUnlockedByDefault);
}

/// <summary>A place among the player's troops, for one kind. A boss may attack in either way.</summary>
public interface IPantheonUnitSlotDefinition : IDefinitionIdProvider
{
    UnitGradeType GradeType { get; }
    UnitAttackType AttackType { get; }
}

public interface IPantheonUnitSlotDefinitionsProvider
{
    IReadOnlyList<IPantheonUnitSlotDefinition> GetPantheonUnitSlotDefinitions();
    IPantheonUnitSlotDefinition? GetPantheonUnitSlotDefinition(string definitionId);
}
