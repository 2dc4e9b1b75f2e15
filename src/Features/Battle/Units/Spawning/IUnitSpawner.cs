namespace Brimvale.Features.Battle.Units;

/// <summary>Makes units for summons and scenes; the caller places them.</summary>
public interface IUnitSpawner
{
    /// <summary>A unit with finished stats and no skills beyond its template's.</summary>
    UnitBehaviour SpawnUnit(Template template, UnitWithStats unitWithStats, UnitType unitType, UnitAttackType unitAttackType,
        bool destroyedOnDeath = true, bool setInUnitsContainer = true, bool setInAttackablesContainer = true);

    /// <summary>A unit with the stats and skills of its definition.</summary>
    UnitBehaviour SpawnUnit(Template template, UnitDefinition unitDefinition, UnitType unitType,
        bool destroyedOnDeath = true, bool setInUnitsContainer = true, bool setInAttackablesContainer = true);

    /// <summary>A unit with finished stats and the skills of a definition.</summary>
    UnitBehaviour SpawnUnit(Template template, UnitWithStats unitWithStats, UnitDefinition? unitDefinition, UnitType unitType,
        UnitAttackType unitAttackType, bool destroyedOnDeath = true, bool setInUnitsContainer = true,
        bool setInAttackablesContainer = true);
}
