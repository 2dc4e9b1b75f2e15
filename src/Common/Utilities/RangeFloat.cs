/*
 * Pairs two limits with a way to draw a value from them. RangeFloat does this for floats, and also
 * reads its limits from text and clamps to them.
 */
using System.Globalization;

namespace Brimvale.Common.Utilities;

public abstract class Range<TValue>(TValue min, TValue max)
{
    public TValue Min = min;
    public TValue Max = max;

    public abstract TValue GetRandom(IRandom random);
}

/// <summary>Two limits, both included; designers write them as "0.5 2".</summary>
public sealed class RangeFloat(float min, float max) : Range<float>(min, max)
{
    public RangeFloat() : this(0, 0) { }

    public static RangeFloat Parse(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var min, var max]
        ? new RangeFloat(float.Parse(min, CultureInfo.InvariantCulture), float.Parse(max, CultureInfo.InvariantCulture))
        : throw new FormatException($"'{text}' is no range: write two numbers.");

    /// <summary>
    /// With limits 0.5 and 2, 3 gives 2 and 0.1 gives 0.5; NaN fails both tests and comes back
    /// unchanged.
    /// </summary>
    public float Clamp(float value) => value < Min ? Min : value > Max ? Max : value;
    public override float GetRandom(IRandom random) => random.Range(Min, Max);
}
