/*
 * Sums up a troop by grade and attack type, for comparison and for ranking; as a record struct,
 * two kinds with the same pair are equal.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Troops of a kind stand together; the more important kinds choose their places first.</summary>
public readonly record struct PantheonUnitKind(UnitGradeType Grade, UnitAttackType AttackType)
{
    const int RangedFirst = 3;

    /// <summary>
    /// Melee gives 1, 2 or 3 and ranged 4, 5 or 6, so a normal ranged troop goes before a melee
    /// boss.
    /// </summary>
    public int Priority => (Grade switch { UnitGradeType.Boss => 3, UnitGradeType.Elite => 2, _ => 1 })
        + (AttackType == UnitAttackType.Ranged ? RangedFirst : 0);

    public static PantheonUnitKind Of(IPantheonUnitDefinition definition) => new(definition.UnitGradeType, definition.UnitAttackType);

    /// <summary>
    /// Boss is tested first, so a unit with both stats above zero is a boss.
    /// </summary>
    public static PantheonUnitKind Of(UnitBehaviour unit) => new(
        unit.GetStat(SA.IsBoss) > 0 ? UnitGradeType.Boss : unit.GetStat(SA.IsElite) > 0 ? UnitGradeType.Elite : UnitGradeType.Normal,
        unit.UnitAttackType);
}
