using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>How skills bring units onto the field.</summary>
static class Summoning
{
    const float Scatter = 0.5f;

    /// <summary>A new unit on the summoner's side, not yet placed; null for a definition without a template.</summary>
    /// <param name="isScaled">It gets the strength of the chapter, as the summoner did.</param>
    public static UnitBehaviour? Summon(this UnitBehaviour summoner, UnitDefinition definition, bool isScaled)
    {
        if (!definition.TryGetUnitPrefab(out var template)) return null;

        var unit = summoner.UnitSpawner.SpawnUnit(template, definition, summoner.UnitType);
        if (isScaled) summoner.ScaleSummonedUnit(unit);
        return unit;
    }

    /// <summary>Lets new units run out from a point to places near it.</summary>
    public static List<AttackableBehaviour> SummonAround(this UnitBehaviour summoner, Vector2 origin, UnitDefinition definition, int count,
        bool isScaled)
    {
        var summoned = new List<AttackableBehaviour>();
        while (summoned.Count < count && summoner.Summon(definition, isScaled) is { } unit)
        {
            unit.RunOut(origin, origin + summoner.World.Random.InsideUnitCircle() * Scatter);
            summoned.Add(unit.GetAttackable());
        }

        return summoned;
    }

    /// <summary>Puts a new unit at the origin and lets it run to its place, or to the nearest one where it can be seen.</summary>
    public static void RunOut(this UnitBehaviour unit, Vector2 origin, Vector2 place)
    {
        unit.Transform.Position = origin;
        var room = unit.Footing.FindRoom(place);
        unit.SpawnPointPosition = room - unit.World.Camera.Position with { Y = 0 };
        unit.Footing.RunTo(room, rulePosition: place);
    }
}
