using System.Globalization;

namespace Brimvale.Engine;

/// <summary>A point of a <see cref="Curve"/> and how steep the curve is there.</summary>
public readonly record struct CurveKey(float Time, float Value, float Slope = 0);

/// <summary>
/// A smooth line through keys that designers write: "0 0, 0.5 1, 1 0". A third number is the slope; without it a key is flat.
/// </summary>
public sealed class Curve
{
    readonly CurveKey[] _keys;

    public Curve(params IEnumerable<CurveKey> keys)
    {
        _keys = [.. keys.OrderBy(key => key.Time)];
        if (_keys.Length == 0) throw new ArgumentException("A curve needs at least one key.");
    }

    public static Curve Parse(string text) => new(text.Split(',').Select(ParseKey));

    /// <summary>Before the first and after the last key the value holds.</summary>
    public float Evaluate(float time)
    {
        var next = 0;
        while (next < _keys.Length && _keys[next].Time <= time) next++;
        if (next == 0) return _keys[0].Value;
        if (next == _keys.Length) return _keys[^1].Value;

        var (from, to) = (_keys[next - 1], _keys[next]);
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        return float.Lerp(from.Value, to.Value, t * t * (3 - 2 * t)) + span * t * (1 - t) * (from.Slope * (1 - t) - to.Slope * t);
    }

    static CurveKey ParseKey(string text)
    {
        var numbers = text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(word => float.Parse(word, CultureInfo.InvariantCulture));
        return numbers.ToArray() switch
        {
            [var time, var value] => new CurveKey(time, value),
            [var time, var value, var slope] => new CurveKey(time, value, slope),
            _ => throw new FormatException($"'{text.Trim()}' is no key of a curve; write 'time value' or 'time value slope'"),
        };
    }
}
