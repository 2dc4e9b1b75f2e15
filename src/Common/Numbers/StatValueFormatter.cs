/*
 * Writes a stat value by choosing a template for its kind, working out the number and joining the
 * two. The overload for StatValueFormatType handles scale, optional sign and decimals itself,
 * while those for modifiers and stat types go through FormatNumber, which puts a plus on anything
 * not negative. Both ways round values of 1 or more before shortening them, and leave smaller ones
 * alone so that a fraction does not vanish.
 */
namespace Brimvale.Common.Numbers;

/// <summary>Writes stat values with their sign and their percent or multiplier mark.</summary>
public static class StatValueFormatter
{
    public const string FlatValueTemplate = "{0}";
    public const string PercentAddValueTemplate = "{0}%";
    public const string PercentMultiplyValueTemplate = "{0}%";
    public const string ChangeBaseValueTemplate = "{0}";
    public const string FlatXValueTemplate = "{0}x";

    /// <summary>
    /// Kinds without an arm in the switch, such as Interval, throw. With PercentAsX, 300 is scaled
    /// by 0.01 and comes out as 3x.
    /// </summary>
    public static string FormatValue(BigFloat value, StatValueFormatType valueType, int decimalPlaces = 0)
    {
        var (template, showsPlus, scale) = valueType switch
        {
            StatValueFormatType.Flat => (FlatValueTemplate, false, 1f),
            StatValueFormatType.PlusFlat => (FlatValueTemplate, true, 1f),
            StatValueFormatType.Percent => (PercentAddValueTemplate, false, 1f),
            StatValueFormatType.PlusPercent => (PercentAddValueTemplate, true, 1f),
            StatValueFormatType.PlusFlatX => (FlatXValueTemplate, true, 1f),
            StatValueFormatType.PercentX100 => (PercentAddValueTemplate, false, 100f),
            StatValueFormatType.PlusPercentX100 => (PercentAddValueTemplate, true, 100f),
            StatValueFormatType.PercentAsX => (FlatXValueTemplate, false, 0.01f),
            StatValueFormatType.PlusPercentAsX => (FlatXValueTemplate, true, 0.01f),
            StatValueFormatType.FlatAsX => (FlatXValueTemplate, false, 1f),
            _ => throw new ArgumentOutOfRangeException(nameof(valueType), valueType, null),
        };

        // Zero gets no plus here, unlike in FormatNumber, and a negative number brings its own
        // minus. The scales are positive, so testing before scaling gives the same sign.
        var sign = showsPlus && value > 0 ? "+" : "";
        value *= scale;
        if (value >= 1)
        {
            // Shifts the wanted decimals in front of the point, rounds, and shifts back: 2.346
            // with two places becomes 234.6, then 235, then 2.35.
            var factor = BigFloat.Pow(10, decimalPlaces);
            value = Round(value * factor) / factor;
        }

        // The short form keeps one decimal, which would turn a small value into 0.
        var number = decimalPlaces > 1 && BigFloat.Abs(value) < NumberFormatter.DefaultThreshold
            ? ((decimal)value).ToString("0." + new string('#', decimalPlaces))
            : NumberFormatter.Format(value);
        return string.Format(template, sign + number);
    }

    /// <summary>
    /// Zero counts as a gain and is written +0. From 1 on the number is rounded to a whole one, so
    /// 12.6 gives +13, while 0.25 skips that step and gives +0.3.
    /// </summary>
    public static string FormatNumber(BigFloat number) =>
        (number >= 0 ? "+" : "") + NumberFormatter.Format(number < 1 ? number : Round(number));

    public static string FormatValue(BigFloat value, StatModType modType) => string.Format(modType switch
    {
        StatModType.ChangeBaseValue => ChangeBaseValueTemplate,
        StatModType.Flat => FlatValueTemplate,
        StatModType.PercentAdd => PercentAddValueTemplate,
        StatModType.PercentMult => PercentMultiplyValueTemplate,
        _ => throw new ArgumentOutOfRangeException(nameof(modType), modType, null),
    }, FormatNumber(value));

    public static string FormatValue(BigFloat value, StatValueType valueType) => string.Format(valueType switch
    {
        StatValueType.Flat => FlatValueTemplate,
        StatValueType.Percent => PercentAddValueTemplate,
        _ => throw new ArgumentOutOfRangeException(nameof(valueType), valueType, null),
    }, FormatNumber(value));

    /// <summary>
    /// The plain form needs both arguments to be Flat; any other pair gets a percent sign, even a
    /// Flat modifier on a Percent stat.
    /// </summary>
    public static string FormatValue(BigFloat value, StatValueType valueType, StatModType modType) =>
        FormatValue(value, modType == StatModType.Flat && valueType == StatValueType.Flat ? StatValueType.Flat : StatValueType.Percent);

    // Large values have no decimals left, and writing one out as an integer would take as many digits as its exponent says.
    static BigFloat Round(BigFloat value) => value < BigFloat.IntMax ? BigFloat.RoundToInt(value) : value;
}
