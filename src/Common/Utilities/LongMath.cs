/*
 * Rounds doubles to longs in a chosen direction, and limits and blends longs.
 */
namespace Brimvale.Common.Utilities;

public static class LongMath
{
    /// <summary>Halves go to the even neighbour.</summary>
    public static long RoundToLong(double value) => (long)Math.Round(value);

    public static long CeilToLong(double value) => (long)Math.Ceiling(value);
    public static long FloorToLong(double value) => (long)Math.Floor(value);
    public static long Clamp(long value, long min, long max) => Math.Min(Math.Max(value, min), max);
    /// <summary>
    /// The cast drops the fraction, so the result leans towards a: from 10 to 20 at 0.25 gives 12.
    /// </summary>
    public static long Lerp(long a, long b, float t) => a + (long)((b - a) * (double)t);
}
