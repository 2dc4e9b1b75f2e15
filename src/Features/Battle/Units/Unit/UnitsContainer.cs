using Brimvale.Common.Cheats;

namespace Brimvale.Features.Battle.Units;

/// <summary>Lists the units of a battle in the order of arrival; a unit stays listed until its object is destroyed.</summary>
public sealed class UnitsContainer : Component
{
    IHeroRuntimeStatsAccessor? _heroStats;

    public List<UnitBehaviour> Units { get; } = [];

    public List<UnitBehaviour> EnemyUnits { get; } = [];

    public List<UnitBehaviour> PlayerUnits { get; } = [];

    // Bound only when the developer tools are installed.
    void Construct(IHeroRuntimeStatsAccessor? heroStats = null) => _heroStats = heroStats;

    public void RegisterUnit(UnitBehaviour unit)
    {
        Units.Add(unit);
        GetUnits(unit.UnitType).Add(unit);
        FollowHero();
    }

    public void UnregisterUnit(UnitBehaviour unit)
    {
        if (!Units.Remove(unit)) return;

        GetUnits(unit.UnitType).Remove(unit);
        FollowHero();
    }

    /// <summary>Also true for a side without units.</summary>
    public bool AreAllUnitsDead(UnitType unitType) => GetUnits(unitType).TrueForAll(unit => unit.GetAttackable().isDead);

    // He comes first; his shadows and summons come and go.
    void FollowHero()
    {
        if (PlayerUnits is [var hero, ..]) _heroStats?.SetCurrentHeroStats(hero.Stats);
        else _heroStats?.Clear();
    }

    List<UnitBehaviour> GetUnits(UnitType unitType) => unitType == UnitType.Enemy ? EnemyUnits : PlayerUnits;
}
