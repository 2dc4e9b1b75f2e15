/*
 * Ranks units for the choice of template; for Object, UnitGradeContainer gives null.
 */
namespace Brimvale.Common.Units;

public enum UnitGradeType { Normal, Elite, Boss, Object }
