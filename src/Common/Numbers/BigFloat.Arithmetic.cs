/*
 * Does the arithmetic of BigFloat. Sums, products and quotients are worked out in doubles on
 * Digits, while the exponents are handled apart, as ints or, once an operand is huge, as
 * BigIntegers. Normalize then brings the mantissa back into its range. Subtraction, remainder and
 * powers are built on these three operators, and the named methods forward to the operators or to
 * the static forms.
 */
using System.Numerics;

namespace Brimvale.Common.Numbers;

// Operators and static forms leave their operands alone; the instance forms that are not readonly change the value they are called on.
public partial struct BigFloat
{
    /// <summary>
    /// A mantissa has about seven digits, so a term more than twenty powers of ten smaller cannot
    /// change the sum: 1e21 + 1 stays 1e21.
    /// </summary>
    const int MaxAddedGap = 20;
    const int MaxDirectPower = 256;

    public static BigFloat operator +(BigFloat left, BigFloat right)
    {
        // Zero has exponent 0, so without these two exits 0 + 1e-30 would see a gap of 30 and
        // return 0.
        if (left.m == 0) return right;
        if (right.m == 0) return left;

        var gap = ExponentGap(left, right);
        if (gap < 0) (left, right, gap) = (right, left, -gap);
        if (gap > MaxAddedGap) return left;

        // The larger number is expressed in the unit of the smaller: for 1500 + 2 the gap is 3,
        // 1.5e9 + 2e6 gives 1.502e9, and exponent 0 - 6 makes it 1502.
        var sum = Shift(left.Digits, gap) + right.Digits;
        return right.IsHuge ? Normalize(sum, right.n - DigitsShift) : Normalize(sum, right._exponent - DigitsShift);
    }

    public static BigFloat operator *(BigFloat left, BigFloat right)
    {
        var product = left.Digits * right.Digits;
        // Both factors carry a million, so twelve places come off: 3e6 * 2e6 = 6e12 gives 6.
        return left.IsHuge || right.IsHuge
            ? Normalize(product, left.n + right.n - 2 * DigitsShift)
            : Normalize(product, left._exponent + right._exponent - 2 * DigitsShift);
    }

    public static BigFloat operator /(BigFloat left, BigFloat right)
    {
        if (right.m == 0) throw new DivideByZeroException("other");

        var quotient = left.Digits / right.Digits;
        // The two millions cancel out, so no shift is taken off the exponent.
        return left.IsHuge || right.IsHuge ? Normalize(quotient, left.n - right.n) : Normalize(quotient, left._exponent - right._exponent);
    }

    /// <summary>
    /// The quotient is cut toward zero, so the result takes the sign of the left operand: -7 % 3 is
    /// -7 + 2 * 3 = -1.
    /// </summary>
    public static BigFloat operator %(BigFloat left, BigFloat right) => left - (BigFloat)(BigInteger)(left / right) * right;
    public static BigFloat operator -(BigFloat left, BigFloat right) => left + -right;
    public static BigFloat operator -(BigFloat value) => value.m == 0 ? value : value with { m = -value.m };

    /// <summary>The absolute value, not the value unchanged.</summary>
    public static BigFloat operator +(BigFloat value) => Abs(value);

    public static BigFloat operator ++(BigFloat value) => value + One;
    public static BigFloat operator --(BigFloat value) => value - One;
    /// <summary>
    /// C# binds ^ more loosely than * and +, so 2 * x ^ 2 means (2 * x) ^ 2; put the power in
    /// parentheses.
    /// </summary>
    public static BigFloat operator ^(BigFloat value, int exponent) => Pow(value, exponent);

    public static BigFloat Add(BigFloat left, BigFloat right) => left + right;
    public static BigFloat Subtract(BigFloat left, BigFloat right) => left - right;
    public static BigFloat Multiply(BigFloat left, BigFloat right) => left * right;
    public static BigFloat Divide(BigFloat left, BigFloat right) => left / right;
    public static BigFloat Remainder(BigFloat left, BigFloat right) => left % right;
    public static BigFloat Negate(BigFloat value) => -value;
    public static BigFloat Abs(BigFloat value) => value with { m = Math.Abs(value.m) };

    /// <summary>
    /// The result is a copy of the changed value, so in a.Add(b).Add(c) only b reaches a.
    /// </summary>
    public BigFloat Add(BigFloat other) => this += other;
    public BigFloat Subtract(BigFloat other) => this -= other;
    public BigFloat Multiply(BigFloat other) => this *= other;
    public BigFloat Divide(BigFloat other) => this /= other;
    public BigFloat Pow(int exponent) => this = Pow(this, exponent);
    public BigFloat Pow(BigInteger exponent) => this = Pow(this, exponent);
    public BigFloat Abs() => this = Abs(this);
    public BigFloat Negate() => this = -this;
    public readonly BigFloat Remainder(BigFloat other) => this % other;

    public static BigFloat Pow(BigFloat value, int exponent) => Pow(value, (BigInteger)exponent);

    /// <summary>As the other powers, except that every exponent below 1 gives <see cref="One"/>.</summary>
    public static BigFloat Pow(BigFloat value, long exponent) => exponent < 1 ? One : Pow(value, (BigInteger)exponent);

    public static BigFloat Pow(BigFloat value, BigInteger exponent)
    {
        // Pow(2, -2) becomes 1 / 4; a zero base throws DivideByZeroException here.
        if (exponent.Sign < 0) return One / Pow(value, -exponent);

        // A double holds the mantissa's power up to MaxDirectPower; larger exponents are worked off digit by digit in that base.
        var result = One;
        while (true)
        {
            // For exponent 600 the digits are 88 and 2: the result takes value^88, then the square
            // of value^256. Exponent 0 gives One, even for a zero base.
            exponent = BigInteger.DivRem(exponent, MaxDirectPower, out var digit);
            result *= DirectPower(value, (int)digit);
            if (exponent.IsZero) return result;
            value = DirectPower(value, MaxDirectPower);
        }
    }

    static BigFloat DirectPower(BigFloat value, int exponent) => Normalize(Math.Pow(value.Digits / 1e6, exponent), value.n * exponent);

    public static BigFloat Max(BigFloat left, BigFloat right) => left > right ? left : right;
    public static BigFloat Min(BigFloat left, BigFloat right) => left < right ? left : right;
    public static BigFloat Clamp(BigFloat value, BigFloat min, BigFloat max) => value < min ? min : value > max ? max : value;
    public static int Sign(BigFloat value) => Math.Sign(value.m);

    /// <summary>Not clamped: a <paramref name="t"/> above 1 goes past <paramref name="b"/>.</summary>
    public static BigFloat Lerp(BigFloat a, BigFloat b, float t) => a + (b - a) * t;

    public static double NaturalLog(BigFloat value) => Math.Log(value.m) + (double)value.n * Math.Log(10);
    public static BigFloat Log10(BigFloat value) => value.Log10();
    public static BigFloat Log(BigFloat value, double baseValue) => value.Log(baseValue);
    /// <summary>
    /// Zero and negative numbers throw FormatException here, because their logarithm is not finite,
    /// while NaturalLog returns negative infinity or NaN.
    /// </summary>
    public readonly BigFloat Log10() => new BigFloat(Math.Log10(m)) + n;
    public readonly BigInteger Log10i() => n;
    public readonly BigFloat Log(double baseValue) => Log10() / Math.Log10(baseValue);
}
