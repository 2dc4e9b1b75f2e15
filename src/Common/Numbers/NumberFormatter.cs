/*
 * Turns a number into short text in one of two forms: in full while it is below a threshold, or as
 * a head with at most one decimal and a suffix from there on. The overloads only choose between
 * the two; WithSuffix does the shortening for each number type, taking the value as a BigFloat.
 * Monospace goes around the digits and leaves the suffix outside. FormatExact stands apart and
 * does not shorten. Nothing is kept between calls, and separators follow the current culture.
 */
using System.Numerics;
using Brimvale.Core.Constants;

namespace Brimvale.Common.Numbers;

/// <summary>Writes numbers of any size short enough for a button: 999, 1.5K, 2.3M.</summary>
public static class NumberFormatter
{
    public const int DefaultThreshold = 1000;
    /// <summary>
    /// The first value that FormatCompared shortens: 99,998 is written in full, while 99,999 rounds
    /// up to 100K, or gives 99.9K when truncated.
    /// </summary>
    public const int ComparedThreshold = 99_999;

    /// <summary>One text for each power of 1000.</summary>
    public static IReadOnlyList<string> Suffixes { get; } =
    [
        "", "K", "M", "B", "T", "Qa", "Qi", "Sx", "Sp", "Oc", "No",
        "De", "UnDe", "DuDe", "TrDe", "QaDe", "QiDe", "SxDe", "SpDe", "OcDe", "NoDe",
        "Vi", "UnVi", "DuVi", "TrVi", "QaVi", "QiVi", "SxVi", "SpVi", "OcVi", "NoVi",
        "Tr", "UnTr", "DuTr", "TrTr", "QaTr", "QiTr", "SxTr", "SpTr", "OcTr", "NoTr", "Qa",
    ];

    public static string Format(int value, int formatAfterValue = DefaultThreshold, bool forceTrailingZero = false,
        bool monospace = false) => Format((long)value, formatAfterValue, forceTrailingZero, monospace);

    /// <summary>
    /// Negative numbers lie below a positive threshold and so are written in full: -5000 stays
    /// -5000. From the threshold on, truncate cuts the further decimals off instead of rounding
    /// them.
    /// </summary>
    public static string Format(long value, int formatAfterValue = DefaultThreshold, bool forceTrailingZero = false,
        bool monospace = false, bool truncate = false) =>
        value < formatAfterValue ? Monospace(value.ToString(), monospace) : WithSuffix(value, forceTrailingZero, monospace, truncate);

    public static string Format(BigInteger value, int formatAfterValue = DefaultThreshold, bool forceTrailingZero = false,
        bool monospace = false) =>
        value < formatAfterValue ? Monospace(value.ToString(), monospace) : WithSuffix(value, forceTrailingZero, monospace, false);

    /// <summary>
    /// Below the threshold a fraction is kept, so 2.75 stays 2.75, whereas the BigFloat overload
    /// with a threshold writes whole digits there.
    /// </summary>
    public static string Format(float value, int formatAfterValue = DefaultThreshold, bool forceTrailingZero = false,
        bool monospace = false) =>
        value < formatAfterValue ? Monospace(value.ToString(), monospace) : WithSuffix(value, forceTrailingZero, monospace, false);

    public static string Format(double value, int formatAfterValue = DefaultThreshold, bool forceTrailingZero = false,
        bool monospace = false) =>
        value < formatAfterValue ? Monospace(value.ToString(), monospace) : WithSuffix(value, forceTrailingZero, monospace, false);

    /// <summary>Whole digits below <paramref name="formatAfterValue"/>, a suffix from there on.</summary>
    public static string Format(BigFloat value, int formatAfterValue, bool forceTrailingZero = false, bool monospace = false,
        bool truncate = false) => value < formatAfterValue
        ? Monospace(((long)value).ToString(), monospace)
        : WithSuffix(value, forceTrailingZero, monospace, truncate);

    /// <summary>The suffix form at every size, with at most one decimal.</summary>
    public static string Format(BigFloat value, bool forceTrailingZero = false, bool monospace = false, bool truncate = false) =>
        WithSuffix(value, forceTrailingZero, monospace, truncate);

    /// <summary>For numbers that are compared, such as a price and what is held: in full below 99,999.</summary>
    public static string FormatCompared(BigInteger value, bool truncate = false) =>
        value < ComparedThreshold ? value.ToString() : WithSuffix(value, forceTrailingZero: false, monospace: false, truncate);

    /// <summary>
    /// N0 groups the digits and drops decimals: 1234567 becomes 1,234,567 in an English culture.
    /// </summary>
    public static string FormatExact(int value) => value.ToString("N0");
    public static string FormatExact(long value) => value.ToString("N0");
    public static string FormatExact(BigInteger value) => value.ToString("N0");

    /// <summary>Gives every digit the same width, so that a counting number does not jitter.</summary>
    public static string Monospace(string text, bool monospace) =>
        monospace ? Texts.MONOSPACE_PREFIX + text + Texts.MONOSPACE_SUFFIX : text;

    static string WithSuffix(BigFloat value, bool forceTrailingZero, bool monospace, bool truncate)
    {
        // The index into Suffixes. Holding it at 0 or above keeps very small values from asking
        // for an entry before the first.
        var thousands = BigInteger.Max(value.n / 3, 0);
        var head = (decimal)new BigFloat(value.m, value.n - thousands * 3);
        // A value of 1,250 has a head of 1.25, which is shown as 1.3K, or as 1.2K with truncate.
        var shown = Math.Round(head, 1, truncate ? MidpointRounding.ToZero : MidpointRounding.AwayFromZero);
        // Past the end of the list a count takes over: index 41 is the last with a text, so 42
        // gives e+1 and 43 gives e+2.
        var suffix = thousands < Suffixes.Count ? Suffixes[(int)thousands] : $"e+{thousands - (Suffixes.Count - 1)}";
        return Monospace(shown.ToString(forceTrailingZero ? "0.0" : "0.#"), monospace) + suffix;
    }
}
