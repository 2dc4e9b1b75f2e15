/*
 * Reads event values by way of text: a value is written in the invariant culture and then parsed
 * as the wanted type, so a number and the same number in quotes give one result, whatever the
 * device's language.
 */
using System.Globalization;

namespace Zarnok.Ombra.Internal;

/// <summary>Reads the values of an event. Whatever is missing or malformed is the default.</summary>
public static class OmbraSdkUtils
{
    public static string? GetStringFromDictionary(Dictionary<string, object?>? dictionary, string key, string? defaultValue = null) =>
        dictionary?.GetValueOrDefault(key) is { } value ? ToInvariantString(value) : defaultValue;

    public static double GetDoubleFromDictionary(Dictionary<string, object?>? dictionary, string key, double defaultValue = 0) =>
        double.TryParse(GetStringFromDictionary(dictionary, key), NumberStyles.Any, CultureInfo.InvariantCulture, out var number)
            ? number
            : defaultValue;

    /// <summary>
    /// A number outside the range of int, or with a fraction such as 1.5, does not parse and gives
    /// the default.
    /// </summary>
    public static int GetIntFromDictionary(Dictionary<string, object?>? dictionary, string key, int defaultValue = 0) =>
        int.TryParse(GetStringFromDictionary(dictionary, key), NumberStyles.Any, CultureInfo.InvariantCulture, out var number)
            ? number
            : defaultValue;

    /// <summary>
    /// Takes true and false in any letter case; 1 and 0 give the default.
    /// </summary>
    public static bool GetBoolFromDictionary(Dictionary<string, object?>? dictionary, string key, bool defaultValue = false) =>
        bool.TryParse(GetStringFromDictionary(dictionary, key), out var flag) ? flag : defaultValue;

    public static string ToInvariantString(object obj) => string.Create(CultureInfo.InvariantCulture, $"{obj}");
}
