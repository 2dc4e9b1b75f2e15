namespace Brimvale.Testing;

/// <summary>A unit's numbers as floats rounded to hundredths, which compare and print well in a test.</summary>
public static class UnitReadings
{
    public static float Health(this UnitBehaviour unit) => unit.GetCurrentHealth().Rounded();

    public static float Shield(this UnitBehaviour unit) => unit.GetAttackable().GetShield().Rounded();

    public static float Value(this UnitBehaviour unit, StatAttribute attribute) => unit.GetStat(attribute).Rounded();

    public static bool IsDead(this UnitBehaviour unit) => unit.GetAttackable().isDead;

    public static float Rounded(this BigFloat value) => MathF.Round((float)value, 2);
}
