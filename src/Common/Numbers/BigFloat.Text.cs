/*
 * Turns BigFloat into text and back. Parse reads mantissa and exponent apart, so that the exponent
 * may have any size, and TryParse wraps it for input that may be malformed. ToString leaves the
 * players' form to NumberFormatter, while ToHumanFriendlyString writes in the invariant culture
 * that parsing uses too.
 */
using System.Globalization;
using System.Numerics;

namespace Brimvale.Common.Numbers;

public partial struct BigFloat
{
    static CultureInfo Invariant => CultureInfo.InvariantCulture;

    /// <summary>The form that players see, such as 1.5K.</summary>
    public override readonly string ToString() => NumberFormatter.Format(this);

    /// <summary>Reads "1500", "1,500.5" or "1.5e30", whatever the player's culture.</summary>
    public static BigFloat Parse(string value)
    {
        ArgumentNullException.ThrowIfNull(value);
        var text = value.Trim().Replace(",", "");
        var split = text.IndexOf('e', StringComparison.OrdinalIgnoreCase);
        if (split >= 0) return Normalize(ParseDouble(text[..split]), ParseInteger(text[(split + 1)..]));
        // Without a point the text is read as a BigInteger, so even 400 digits are accepted, which
        // as a double would be infinite.
        return text.Contains('.') ? new BigFloat(ParseDouble(text)) : new BigFloat(ParseInteger(text));
    }

    public static bool TryParse(string? value, out BigFloat result)
    {
        // Failure leaves Zero in the result, and null gives false where Parse would throw.
        result = Zero;
        if (value == null) return false;
        try
        {
            result = Parse(value);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    /// <summary>Mantissa and exponent for logs, with fewer decimals where a length is given.</summary>
    public readonly string ToHumanFriendlyString(int? maxLength = null)
    {
        var exponent = n.ToString(Invariant);
        if (maxLength is not { } length) return $"{m.ToString("F10", Invariant)}e{exponent}";

        if (BigInteger.Abs(n) < length)
        {
            var plain = Approximation.ToString("0.######", Invariant);
            // Surplus characters are cut, not rounded: 1234.5 at length 5 becomes "1234." and then
            // "1234".
            return plain.Length <= length ? plain : plain[..length].TrimEnd('.');
        }

        var decimals = (int)BigInteger.Clamp(length - n - 3, 0, 10);
        return $"{m.ToString($"F{decimals}", Invariant)}e{exponent}";
    }

    /// <summary>
    /// An infinite result becomes a FormatException, which TryParse turns into false.
    /// </summary>
    static double ParseDouble(string text) => Finite(double.Parse(text, NumberStyles.Float, Invariant));
    static BigInteger ParseInteger(string text) => BigInteger.Parse(text, NumberStyles.Integer, Invariant);
}
