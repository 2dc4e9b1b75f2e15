/*
 * Converts between BigFloat and the other number types. Numbers come in implicitly through the
 * constructors, text explicitly through Parse. On the way out, the casts to float, double, int,
 * decimal and long check their range in Within and throw OverflowException, while the Clamp
 * methods settle for the nearest bound. The rounding methods work on a double as long as FitsInt
 * holds, and otherwise leave the value as it is or use the BigInteger cast.
 */
using System.Numerics;

namespace Brimvale.Common.Numbers;

public partial struct BigFloat
{
    public static implicit operator BigFloat(byte value) => new((int)value);
    public static implicit operator BigFloat(sbyte value) => new((int)value);
    public static implicit operator BigFloat(short value) => new((int)value);
    public static implicit operator BigFloat(ushort value) => new((int)value);
    public static implicit operator BigFloat(int value) => new(value);
    public static implicit operator BigFloat(uint value) => new(value);
    public static implicit operator BigFloat(long value) => new(value);
    public static implicit operator BigFloat(ulong value) => new(value);
    public static implicit operator BigFloat(decimal value) => new(value);
    public static implicit operator BigFloat(float value) => new(value);
    public static implicit operator BigFloat(double value) => new(value);
    public static implicit operator BigFloat(BigInteger value) => new(value);
    public static explicit operator BigFloat(string value) => Parse(value);

    public static explicit operator float(BigFloat value) => (float)value.Within(float.MinValue, float.MaxValue, "float");
    public static explicit operator double(BigFloat value) => value.Within(double.MinValue, double.MaxValue, "double");
    /// <summary>
    /// The fraction is cut off, not rounded: 2.9 gives 2 and -2.9 gives -2.
    /// </summary>
    public static explicit operator int(BigFloat value) => (int)value.Within(int.MinValue, int.MaxValue, "Int32");

    public static explicit operator decimal(BigFloat value)
    {
        // The double nearest to the largest decimal lies just above it.
        var limit = Math.BitDecrement((double)decimal.MaxValue);
        return (decimal)value.Within(-limit, limit, "decimal");
    }

    public static explicit operator long(BigFloat value)
    {
        // Called only for its range check; the result itself comes from the BigInteger cast.
        value.Within(long.MinValue, long.MaxValue, "Int64");
        return long.CreateSaturating((BigInteger)value);
    }

    /// <summary>Truncates toward zero; beyond the range of an int only the first six digits are kept.</summary>
    public static explicit operator BigInteger(BigFloat value)
    {
        if (value.FitsInt) return (int)value;
        // BigInteger.Pow takes its exponent as an int, so a larger one cannot be carried out.
        if (value.n - 5 > int.MaxValue) throw new OverflowException("value is too large");
        // 1.234567e12 has the Digits 1234567, which are cut to 123456 and multiplied by 10^7.
        return (int)(value.Digits / 10) * BigInteger.Pow(10, (int)(value.n - 5));
    }

    public static float Clamp01(BigFloat value) => (float)Math.Clamp(value.Approximation, 0, 1);
    /// <summary>
    /// A value too large for a double arrives as infinity and is clamped to the bound, so nothing
    /// is thrown.
    /// </summary>
    public static float ClampToFloat(BigFloat value) => (float)Math.Clamp(value.Approximation, float.MinValue, float.MaxValue);
    public static double ClampToDouble(BigFloat value) => Math.Clamp(value.Approximation, double.MinValue, double.MaxValue);

    /// <summary>
    /// Rounds down, so -1.5 gives -2; beyond the int range seven digits leave no fraction to
    /// remove.
    /// </summary>
    public static BigFloat Floor(BigFloat value) => value.FitsInt ? Math.Floor(value.Approximation) : value;
    public static BigInteger FloorToInt(BigFloat value) => value.FitsInt ? new(Math.Floor(value.Approximation)) : (BigInteger)value;
    public static BigInteger CeilToInt(BigFloat value) => value.FitsInt ? new(Math.Ceiling(value.Approximation)) : (BigInteger)value;

    /// <summary>The nearest whole number; an exact half rounds toward zero.</summary>
    public static BigInteger RoundToInt(BigFloat value) =>
        value.FitsInt ? new(Sign(value) * Math.Ceiling(Math.Abs(value.Approximation) - 0.5)) : (BigInteger)value;

    /// <summary>
    /// An exponent below 9 means a magnitude below a billion, which spares the comparison.
    /// </summary>
    readonly bool FitsInt => _exponent < 9 || Abs(this) <= IntMax;

    // Infinite where a double cannot hold the value.
    readonly double Approximation => Shift(Digits, _exponent - DigitsShift);

    readonly double Within(double min, double max, string typeName)
    {
        var value = Approximation;
        // Both tests must fail before it throws, since the second one has a tolerance:
        // 2,147,484,000 counts as equal to int.MaxValue and is clamped to it.
        if (value < min && this < min) throw new OverflowException($"value is less than System.{typeName}.MinValue.");
        if (value > max && this > max) throw new OverflowException($"value is greater than System.{typeName}.MaxValue.");
        return Math.Clamp(value, min, max);
    }
}
