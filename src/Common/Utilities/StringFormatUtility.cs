using System.Text.RegularExpressions;

namespace Brimvale.Common.Utilities;

public static partial class StringFormatUtility
{
    /// <summary>The largest N among the plain {N} placeholders of a text, or -1; "{0:F2}" does not count.</summary>
    public static int GetMaxPlaceholderIndex(string? input) =>
        PlainPlaceholder().Matches(input ?? "").Select(match => int.Parse(match.Groups[1].ValueSpan)).DefaultIfEmpty(-1).Max();

    [GeneratedRegex(@"\{([0-9]{1,9})\}")]
    private static partial Regex PlainPlaceholder();
}
