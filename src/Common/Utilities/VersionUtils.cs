/*
 * Compares version texts by their numbers, so 1.10.0 ranks above 1.9.0. Both texts are split and
 * parsed part by part, and a malformed one is reported in the result instead of thrown.
 */
using System.Globalization;

namespace Brimvale.Common.Utilities;

/// <summary>Versions of the form major.minor.patch, with an optional build number as a fourth part.</summary>
public static class VersionUtils
{
    public enum VersionComparisonResult { Higher, Lower, Equal, ParsingErrorOnVersionA, ParsingErrorOnVersionB }

    public static VersionComparisonResult IsHigherVersionThan(string? versionA, string? versionB)
    {
        // A is parsed first, so when both are malformed the result names A.
        if (!TryParseStrictSemVer(versionA, out var a)) return VersionComparisonResult.ParsingErrorOnVersionA;
        if (!TryParseStrictSemVer(versionB, out var b)) return VersionComparisonResult.ParsingErrorOnVersionB;
        return a > b ? VersionComparisonResult.Higher : a < b ? VersionComparisonResult.Lower : VersionComparisonResult.Equal;
    }

    /// <summary>A missing build number counts as 0.</summary>
    public static bool TryParseStrictSemVer(string? text, out Version version)
    {
        version = new Version();
        if (text?.Split('.') is not { Length: 3 or 4 } parts) return false;
        var numbers = new int[4];
        for (var i = 0; i < parts.Length; i++)
        {
            if (!TryParseNumericPart(parts[i], out numbers[i])) return false;
        }
        version = new Version(numbers[0], numbers[1], numbers[2], numbers[3]);
        return true;
    }

    /// <summary>
    /// NumberStyles.None admits digits alone: signs, spaces and empty parts fail, as does a number
    /// above int.MaxValue.
    /// </summary>
    public static bool TryParseNumericPart(string? part, out int value) =>
        int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out value);
}
