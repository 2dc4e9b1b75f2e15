/*
 * Small conversions called as extension methods; the AddIfNotNull overloads for text, enums and
 * value types first settle what to store, then leave the null test to the overload that takes an
 * object.
 */
using System.Globalization;
using Brimvale.Engine.Platform;

namespace Zarnok;

public static class BoolExtensions
{
    public static int ToInt(this bool value) => value ? 1 : 0;
    /// <summary>
    /// Null stays null and does not become 0.
    /// </summary>
    public static int? ToInt(this bool? value) => value?.ToInt();
}

public static class DateTimeExtension
{
    /// <summary>Writes the value as it stands; the "Z" is only a letter.</summary>
    public static string ToIsoFormat(this DateTime value, IFormatProvider? culture = null) =>
        value.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", culture ?? CultureInfo.InvariantCulture);
}

/// <summary>For filling a fresh map: a key that is there already throws.</summary>
public static class DictionaryExtension
{
    public static void AddIfNotNull(this IDictionary<string, object> map, string key, object? value)
    {
        if (value != null) map.Add(key, value);
    }

    /// <summary>
    /// An empty text counts as missing and gives way to the fallback, and if that is null nothing
    /// is added. The cast picks the object overload; without it the method would call itself
    /// without end.
    /// </summary>
    public static void AddIfNotNull(this IDictionary<string, object> map, string key, string? value, string? fallback = null) =>
        map.AddIfNotNull(key, (object?)(string.IsNullOrEmpty(value) ? fallback : value));

    public static void AddIfNotNull(this IDictionary<string, object> map, string key, Enum? value, string? fallback = null) =>
        map.AddIfNotNull(key, (object?)(value?.ToString() ?? fallback));

    /// <summary>
    /// Boxing an empty nullable gives null, so it is skipped. An enum is stored by its name, as in
    /// the overload above; a number or bool goes in as itself.
    /// </summary>
    public static void AddIfNotNull<T>(this IDictionary<string, object> map, string key, T? value) where T : struct =>
        map.AddIfNotNull(key, value is Enum named ? named.ToString() : (object?)value);
}

public static class StringExtension
{
    public static void CopyToClipboard(this string text, Device device) => device.Clipboard = text;
}
