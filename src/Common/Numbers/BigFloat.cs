using System.Numerics;

namespace Brimvale.Common.Numbers;

/// <summary>A number that never overflows: about seven significant digits times a power of ten of any size.</summary>
public partial struct BigFloat : IComparable, IComparable<BigFloat>, IEquatable<BigFloat>
{
    public const float CompTolerance = 1e-6f;
    public const int CompTolerancei = 6;

    // Two exponents within this bound can be added or subtracted in an int.
    const int MaxSmallExponent = 1_000_000_000;

    // Arithmetic works on the mantissa times a million, where every seven-digit decimal is a whole number.
    const int DigitsShift = 6;

    static readonly double[] PowersOfTen = [.. Enumerable.Range(0, 309).Select(power => double.Parse($"1e{power}"))];

    public static readonly BigFloat Zero = default;
    public static readonly BigFloat One = 1;
    public static readonly BigFloat IntMax = int.MaxValue;

    /// <summary>The mantissa: 0, or at least 1 and below 10 in magnitude.</summary>
    public float m;

    // An exponent beyond the bound is boxed in _hugeExponent, and _exponent then stands just outside the bound on the same side.
    int _exponent;
    object? _hugeExponent;

    public BigFloat(float m, BigInteger n) => this = Normalize(Finite(m), n);
    public BigFloat(float value) => this = Normalize(Finite(value), 0);
    public BigFloat(double value) => this = Normalize(Finite(value), 0);
    public BigFloat(int value) => this = Normalize(value, 0);
    public BigFloat(uint value) => this = Normalize(value, 0);
    public BigFloat(long value) => this = Normalize(value, 0);
    public BigFloat(ulong value) => this = Normalize(value, 0);
    public BigFloat(decimal value) => this = Normalize((double)value, 0);
    public BigFloat(string value) => this = Parse(value);
    public BigFloat(BigFloat other) => this = other;

    public BigFloat(BigInteger value)
    {
        const int keptDigits = 17;
        var dropped = value.GetBitLength() < 1000 ? 0 : (int)BigInteger.Log10(BigInteger.Abs(value)) - keptDigits;
        this = Normalize((double)(dropped == 0 ? value : value / BigInteger.Pow(10, dropped)), dropped);
    }

    /// <summary>The decimal exponent, exact at any size.</summary>
    public readonly BigInteger n => _hugeExponent is BigInteger huge ? huge : _exponent;

    readonly bool IsHuge => _hugeExponent != null;

    // A float holds 5.3 as 5.3000002. Reading it back as the decimal it stands for keeps 100 - 99 at exactly 1,
    // so that counters and prices of up to seven digits never drift.
    readonly double Digits
    {
        get
        {
            var exact = m * 1e6;
            var whole = Math.Round(exact);
            return (float)(whole * 1e-6) == m ? whole : exact;
        }
    }

    public readonly int CompareTo(BigFloat other)
    {
        if (m == 0) return other._exponent < -CompTolerancei ? 0 : -Sign(other);
        if (other.m == 0) return Sign(this);

        var gap = ExponentGap(this, other);
        if (gap > 1) return Sign(this);
        if (gap < -1) return -Sign(other);

        // One unit of Digits is the tolerance; the margin keeps a difference of exactly one unit on the unequal side.
        var difference = Digits - Shift(other.Digits, -gap);
        return Math.Abs(difference) < 0.9999 ? 0 : Math.Sign(difference);
    }

    public readonly int CompareTo(object? other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return other is BigFloat number ? CompareTo(number) : throw new ArgumentException("other is not a BiggerFloat");
    }

    /// <summary>Equal within the comparison tolerance.</summary>
    public readonly bool Equals(BigFloat other) => CompareTo(other) == 0;

    /// <summary>Equal in the stored digits, without tolerance, as the hash code requires.</summary>
    public override readonly bool Equals(object? other) => other is BigFloat number && m == number.m && n == number.n;

    public override readonly int GetHashCode() => HashCode.Combine(m, n);

    public static int Compare(BigFloat left, BigFloat right) => left.CompareTo(right);
    public static bool operator ==(BigFloat left, BigFloat right) => left.CompareTo(right) == 0;
    public static bool operator !=(BigFloat left, BigFloat right) => left.CompareTo(right) != 0;
    public static bool operator <(BigFloat left, BigFloat right) => left.CompareTo(right) < 0;
    public static bool operator <=(BigFloat left, BigFloat right) => left.CompareTo(right) <= 0;
    public static bool operator >(BigFloat left, BigFloat right) => left.CompareTo(right) > 0;
    public static bool operator >=(BigFloat left, BigFloat right) => left.CompareTo(right) >= 0;

    static int ExponentGap(in BigFloat left, in BigFloat right) => left.IsHuge || right.IsHuge
        ? (int)BigInteger.Clamp(left.n - right.n, -MaxSmallExponent, MaxSmallExponent)
        : left._exponent - right._exponent;

    static double Finite(double value) => double.IsFinite(value) ? value : throw new FormatException($"{value} is not a finite number.");

    // Dividing by an exact power of ten rounds correctly where multiplying by its inverse would not.
    static double Shift(double value, int places) => places switch
    {
        > 308 or < -308 => value * Math.Pow(10, places / 2) * Math.Pow(10, places - places / 2),
        >= 0 => value * PowersOfTen[places],
        _ => value / PowersOfTen[-places],
    };

    static BigFloat Normalize(double value, int exponent)
    {
        if (value == 0) return default;

        // The binary exponent tells the decimal one or the one below it, without a logarithm.
        var places = (int)Math.Floor(Math.ILogB(value) * 0.30102999566398120);
        var mantissa = Shift(value, -places);
        if (Math.Abs((float)mantissa) >= 10)
        {
            places++;
            mantissa = Math.CopySign(Math.Max(1, Math.Abs(mantissa) / 10), mantissa);
        }

        var total = (long)exponent + places;
        return Math.Abs(total) <= MaxSmallExponent
            ? new BigFloat { m = (float)mantissa, _exponent = (int)total }
            : WithExponent((float)mantissa, total);
    }

    static BigFloat Normalize(double value, BigInteger exponent)
    {
        var normal = Normalize(value, 0);
        return normal.m == 0 ? default : WithExponent(normal.m, exponent + normal._exponent);
    }

    static BigFloat WithExponent(float mantissa, BigInteger exponent) => BigInteger.Abs(exponent) <= MaxSmallExponent
        ? new BigFloat { m = mantissa, _exponent = (int)exponent }
        : new BigFloat { m = mantissa, _exponent = exponent.Sign * (MaxSmallExponent + 1), _hugeExponent = exponent };
}
