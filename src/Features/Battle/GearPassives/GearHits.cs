using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>What gear asks of hits. A heal travels as a hit below zero, and some heroes wound themselves: neither sets gear off.</summary>
public static class GearHits
{
    /// <summary>The unit aims it at the other side.</summary>
    public static bool IsDealtBy(this DamageInstance hit, UnitBehaviour unit) =>
        hit.DamageSource == unit.GetAttackable() && hit.Target.UnitType != unit.UnitType && hit.Damage >= 0;

    /// <summary>It is aimed at the unit by the other side, or by nobody.</summary>
    public static bool IsAimedAt(this DamageInstance hit, UnitBehaviour unit) =>
        hit.Target == unit.GetAttackable() && hit.DamageSource?.UnitType != unit.UnitType && hit.Damage >= 0;

    /// <summary>From 0 to 100.</summary>
    public static BigFloat HealthPercent(this AttackableBehaviour unit) =>
        unit.GetMaxHealth() > 0 ? unit.GetHealth() / unit.GetMaxHealth() * 100 : 0;

    /// <summary>A stat that only some units have, read without giving it to the others.</summary>
    public static BigFloat Marker(this AttackableBehaviour unit, StatAttribute marker) =>
        unit.StatsContainer.GetStatDontCreate(marker)?.Value ?? 0;
}
