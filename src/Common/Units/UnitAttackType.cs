/*
 * One half of the pair by which UnitGradeContainer picks a template.
 */
namespace Brimvale.Common.Units;

public enum UnitAttackType { Melee, Ranged }
