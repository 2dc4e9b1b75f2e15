using System.Diagnostics.CodeAnalysis;

namespace Brimvale.Features.Battle.Units;

// The target queries. Kits rely on their order: of two equally good targets the one that arrived first is chosen.
public sealed partial class AttackablesContainer
{
    public int GetAirUnitCount() => AliveEnemyAttackables.Count(enemy => enemy.TryGetUnitBehaviour(out var unit) && unit.IsAir);

    public bool AnyAliveOpposingAttackablesLeft(UnitType unitType) => GetOpposingAttackablesByType(unitType).Count > 0;

    public AttackableBehaviour? GetFirstOpposingAttackable(UnitType unitType) => GetOpposingAttackablesByType(unitType).FirstOrDefault();

    /// <summary>The nearest opponent, though a priority target comes before any other.</summary>
    public AttackableBehaviour? GetClosestOpposingAttackable(UnitType unitType, Vector2 position)
    {
        var opponents = GetOpposingAttackablesByType(unitType);
        return TryGetPriorityOpposingAttackable(position, opponents, out var priority) ? priority : Closest(opponents, position);
    }

    public AttackableBehaviour? GetClosestOpposingAttackable(UnitType unitType, Transform transform) =>
        GetClosestOpposingAttackable(unitType, transform.Position);

    public bool TryGetPriorityOpposingAttackable(Vector2 position, IEnumerable<AttackableBehaviour> attackables,
        [NotNullWhen(true)] out AttackableBehaviour? result)
    {
        result = Closest(attackables.Where(each => each.StatsContainer.GetStatDontCreate(SA.PriorityTarget)?.Value > 0), position);
        return result != null;
    }

    public AttackableBehaviour? GetFurthestOpposingAttackable(UnitType unitType, Vector2 position) =>
        GetOpposingAttackablesByType(unitType).MaxBy(each => SquaredDistance(each, position));

    public AttackableBehaviour? GetHighestHealthOpposingAttackable(UnitType unitType) =>
        GetOpposingAttackablesByType(unitType).MaxBy(each => each.GetHealth());

    public AttackableBehaviour? GetClosestOpposingRangedAttackble(UnitType unitType, Transform transform) =>
        Closest(GetOpposingAttackablesByType(unitType).Where(each => each.GetStat(SA.ProjectileAttack) > 0), transform.Position);

    /// <summary>The closest opponent when none is skipped, else the first in the list that is not skipped.</summary>
    public AttackableBehaviour? GetTargetFiltered(ICollection<AttackableBehaviour> targetsToSkip, UnitType unitType, Transform transform) =>
        targetsToSkip.Count == 0
            ? GetClosestOpposingAttackable(unitType, transform)
            : GetOpposingAttackablesByType(unitType).Find(each => !targetsToSkip.Contains(each));

    /// <summary>The attackable's living allies within the radius, without itself.</summary>
    public AttackableBehaviour[] GetUnitsAround(AttackableBehaviour attackable, float radius) =>
        [.. GetUnitsInsideACircle(attackable.UnitType, attackable.Transform.Position, radius).Where(each => each != attackable)];

    public AttackableBehaviour[] GetOpposingUnitsAround(AttackableBehaviour attackable, float radius) =>
        [.. GetUnitsInsideACircle(UnitBehaviour.GetOppositeUnitType(attackable.UnitType), attackable.Transform.Position, radius)];

    /// <summary>Up to <paramref name="count"/> units of that very side, nearest first, without <paramref name="unit"/>.</summary>
    public AttackableBehaviour[] GetClosestAttackables(UnitType unitType, AttackableBehaviour? unit, Vector2 center, int count) =>
        [.. GetAttackablesByType(unitType).Where(each => each != unit).OrderBy(each => SquaredDistance(each, center)).Take(count)];

    /// <summary>The units of that very side within the radius.</summary>
    public List<AttackableBehaviour> GetUnitsInsideACircle(UnitType unitType, Vector2 center, float radius) =>
        GetAttackablesByType(unitType).FindAll(each => Vector2.Distance(each.Transform.Position, center) <= radius);

    internal static AttackableBehaviour? Closest(IEnumerable<AttackableBehaviour> candidates, Vector2 position) =>
        candidates.MinBy(each => SquaredDistance(each, position));

    static float SquaredDistance(AttackableBehaviour attackable, Vector2 position) =>
        Vector2.DistanceSquared(attackable.Transform.Position, position);
}
