/*
 * Checks the texts made for display: numbers shortened with suffixes, stat values with their signs
 * and units, and dialogue markup turned into rich or plain text.
 */
using System.Globalization;
using Brimvale.Common.Utilities;

namespace Brimvale.Common.Tests;

public sealed class FormattingTests
{
    /// <summary>
    /// Runs before every case, so the expected decimal points do not depend on the machine's
    /// language.
    /// </summary>
    public FormattingTests() => CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

    /// <summary>
    /// The suffix is chosen before rounding, so 999960 becomes 1000K and not 1M. Truncating cuts
    /// 1.06 to 1.0, shown as 1K. A value that rounds to zero loses its minus sign. Beyond Qa, the
    /// number after e+ counts further thousands: 1e126 is 1e+1.
    /// </summary>
    [Theory]
    [InlineData("999", "999", "999.0", "999")]
    [InlineData("1000", "1K", "1.0K", "1K")]
    [InlineData("1060", "1.1K", "1.1K", "1K")]
    [InlineData("1150", "1.2K", "1.2K", "1.1K")]
    [InlineData("1999", "2K", "2.0K", "1.9K")]
    [InlineData("2300", "2.3K", "2.3K", "2.3K")]
    [InlineData("999960", "1000K", "1000.0K", "999.9K")]
    [InlineData("-1234567", "-1.2M", "-1.2M", "-1.2M")]
    [InlineData("0.5", "0.5", "0.5", "0.5")]
    [InlineData("-0.005", "0", "0.0", "0")]
    [InlineData("1e123", "1Qa", "1.0Qa", "1Qa")]
    [InlineData("1e126", "1e+1", "1.0e+1", "1e+1")]
    [InlineData("1e30000000000", "1e+9999999959", "1.0e+9999999959", "1e+9999999959")]
    public void WritesSuffixes(string number, string plain, string withTrailingZero, string truncated)
    {
        var value = BigFloat.Parse(number);
        Assert.Equal(plain, value.ToString());
        Assert.Equal(withTrailingZero, NumberFormatter.Format(value, forceTrailingZero: true));
        Assert.Equal(truncated, NumberFormatter.Format(value, truncate: true));
    }

    [Fact]
    public void WritesPlainDigitsBelowTheThreshold()
    {
        // A whole number given without a threshold is written out in full. Below a threshold,
        // decimals are cut, so 53.9 reads 53. The spacing tag encloses the digits but not the
        // suffix.
        Assert.Equal("-5000", NumberFormatter.Format(-5000));
        Assert.Equal("12345", NumberFormatter.Format(12345, 100000));
        Assert.Equal("53", NumberFormatter.Format((BigFloat)53.9f, 1000));
        Assert.Equal("<mspace=0.58em>12.3</mspace>K", NumberFormatter.Format(12345, 10000, true, true));
        Assert.Equal("1,234,567", NumberFormatter.FormatExact(1234567));
    }

    /// <summary>
    /// 0.5 keeps its decimal although none was asked for, and 0 gets no plus sign. For the x forms,
    /// 250 percent is 2.5 and shows as +2x, while 2500 is shortened before the x is added.
    /// </summary>
    [Theory]
    [InlineData(12.46, StatValueFormatType.PlusPercent, 0, "+12%")]
    [InlineData(12.46, StatValueFormatType.PlusPercent, 1, "+12.5%")]
    [InlineData(0.5, StatValueFormatType.PlusPercent, 0, "+0.5%")]
    [InlineData(-8, StatValueFormatType.PlusFlat, 0, "-8")]
    [InlineData(0, StatValueFormatType.PlusFlat, 0, "0")]
    [InlineData(1.5, StatValueFormatType.PercentX100, 0, "150%")]
    [InlineData(250, StatValueFormatType.PlusPercentAsX, 0, "+2x")]
    [InlineData(2500, StatValueFormatType.FlatAsX, 0, "2.5Kx")]
    public void WritesStatValues(double value, StatValueFormatType format, int decimals, string expected) =>
        Assert.Equal(expected, StatValueFormatter.FormatValue(value, format, decimals));

    /// <summary>
    /// Only paired marks become links. A lone one stays in the rich text, whereas plain text drops
    /// every tilde and asterisk, which leaves two spaces between 2 and 3.
    /// </summary>
    [Theory]
    [InlineData("~hi~ *you*", "<link=wave>hi</link> <link=shake>you</link>", "hi you")]
    [InlineData("<1>Bob</> and <2>Rat</>", "Bob and <color=#f00>Rat</color>", "Bob and Rat")]
    [InlineData("~~a~", "~<link=wave>a</link>", "a")]
    [InlineData("2 * 3 < 7", "2 * 3 < 7", "2  3 < 7")]
    public void ConvertsDialogueMarkup(string phrase, string rich, string plain)
    {
        Assert.Equal(rich, new DialogueMarkupConverter { EvilColorRef = "#f00" }.ToRichText(phrase));
        Assert.Equal(plain, DialogueMarkupConverter.ToPlainText(phrase));
    }
}
