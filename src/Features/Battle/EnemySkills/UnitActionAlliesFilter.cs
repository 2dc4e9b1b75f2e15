/*
 * Keeps a table from filter key to a function that picks allies for a source unit. A skill finds
 * its key among its parameters with IsFilterMarker and hands it to GetFilteredAllies, which runs
 * the function and then settles whether the source belongs in the list. The container is queried
 * on each call, so the result reflects who is there at that moment.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Turns a filter key among a skill's parameters, such as IsAll or IsRat, into the allies that the skill works on.</summary>
public sealed class UnitActionAlliesFilter
{
    readonly AttackablesContainer _attackables;
    readonly ILog _log;
    /// <summary>
    /// Its keys also decide what IsFilterMarker accepts, so a new entry makes its stat a filter key
    /// at once.
    /// </summary>
    readonly Dictionary<StatAttribute, Func<UnitBehaviour, List<AttackableBehaviour>>> _filterHandlers;

    public UnitActionAlliesFilter(AttackablesContainer attackables, LevelBounds bounds, ILog log)
    {
        _attackables = attackables;
        _log = log;
        // Stat keys match above zero. IsNonHumanoid reads the IsHumanoid stat instead of one of
        // its own.
        _filterHandlers = new()
        {
            [SA.IsAll] = source => [.. attackables.GetAttackablesByType(source.UnitType)],
            [SA.IsClose] = source => [.. attackables.GetUnitsAround(source.GetAttackable(), bounds.GetCloseRangeRadius())],
            [SA.IsMelee] = Those(ally => ally.UnitAttackType == UnitAttackType.Melee),
            [SA.SwordAttack] = Those(ally => ally.UnitAttackType == UnitAttackType.Melee),
            [SA.IsRanged] = Those(ally => ally.UnitAttackType == UnitAttackType.Ranged),
            [SA.ProjectileAttack] = Those(ally => ally.UnitAttackType == UnitAttackType.Ranged),
            [SA.IsElite] = Those(ally => ally.GetStat(SA.IsElite) > 0),
            [SA.IsBoss] = Those(ally => ally.GetStat(SA.IsBoss) > 0),
            [SA.IsHumanoid] = Those(ally => ally.GetStat(SA.IsHumanoid) > 0),
            [SA.IsNonHumanoid] = Those(ally => ally.GetStat(SA.IsHumanoid) <= 0),
            [SA.IsHuman] = Those(ally => ally.GetStat(SA.IsHuman) > 0),
            [SA.IsRat] = Those(ally => ally.GetStat(SA.IsRat) > 0),
        };
    }

    public bool IsFilterMarker(StatAttribute? attribute) => attribute != null && _filterHandlers.ContainsKey(attribute);

    /// <summary>A new list in the order of arrival; a source that the filter itself leaves out is included at its end.</summary>
    public List<AttackableBehaviour> GetFilteredAllies(UnitBehaviour sourceUnit, StatAttribute? filterAttribute, bool includeSelf)
    {
        if (filterAttribute == null)
        {
            _log.Warning($"[UnitActionAlliesFilter] No filter attribute on {sourceUnit.Object.Name}. Use IsAll for all allies.");
            return [];
        }

        if (!_filterHandlers.TryGetValue(filterAttribute, out var handler))
        {
            _log.Error($"[UnitActionAlliesFilter] Unsupported filter '{filterAttribute.GetDefinitionId()}' on {sourceUnit.Object.Name}.");
            return [];
        }

        // Handlers must return a list of their own, because the source is added to or removed from
        // it below; the spreads and FindAll see to that.
        var allies = handler(sourceUnit);
        var self = sourceUnit.GetAttackable();
        // For example, a source that is no rat still ends up last in an IsRat list when
        // includeSelf is set.
        if (!includeSelf) allies.Remove(self);
        else if (!allies.Contains(self)) allies.Add(self);
        return allies;
    }

    /// <summary>
    /// Attackables without a unit behaviour drop out here, while IsAll keeps them.
    /// </summary>
    Func<UnitBehaviour, List<AttackableBehaviour>> Those(Predicate<UnitBehaviour> match) => source =>
        _attackables.GetAttackablesByType(source.UnitType).FindAll(each => each.TryGetUnitBehaviour(out var ally) && match(ally));
}
