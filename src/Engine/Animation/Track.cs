/*
 * Holds keys in order of time and interpolates between them. Read checks the JSON and leaves it to
 * readValue to pack each key's numbers into a Vector3; Sample finds the two keys around a time and
 * eases between them.
 */
using System.Numerics;
using System.Runtime.Intrinsics;

namespace Brimvale.Engine.Animation;

/// <summary>A value of up to three numbers that changes over time, as clips and effect recipes write it.</summary>
sealed class Track
{
    /// <summary>
    /// Never empty and never falling in time; Sample relies on both.
    /// </summary>
    readonly Key[] _keys;

    Track(Key[] keys) => _keys = keys;

    enum Arrival { InOut, Linear, In, Out }

    public static Track Constant(Vector3 value) => new([new Key(0, value, Arrival.Linear)]);

    /// <summary>
    /// Reads keys of the form [time, value, easing]; <paramref name="readValue"/> gets the one or two items in the middle.
    /// </summary>
    public static Track Read(JsonSource source, Func<JsonSource[], Vector3> readValue)
    {
        var keys = new List<Key>();
        foreach (var key in source.Items)
        {
            var items = key.Items;
            // [0.5, 10, "in"] has one value and an easing, [0.5, 10, 20] two values and none. An
            // empty key gives a count of -1 and is refused below.
            var eased = items.Length > 2 && items[^1].IsText;
            var valueCount = items.Length - (eased ? 2 : 1);
            if (valueCount is < 1 or > 2) throw key.Error($"a key of '{source.Name}' is [time, value] or [time, value, easing]");

            var time = items[0].Number;
            // Equal times are allowed and make the value jump.
            if (keys.Count > 0 && time < keys[^1].Time) throw key.Error($"the keys of '{source.Name}' must be in order of time");
            keys.Add(new Key(time, readValue(items[1..(1 + valueCount)]), eased ? ReadArrival(items[^1]) : Arrival.InOut));
        }
        return keys.Count > 0 ? new Track([.. keys]) : throw source.Error($"'{source.Name}' has no keys");
    }

    public Vector3 Sample(float time)
    {
        // Stops at the first key later than time, so of several keys at the same time the last one
        // counts, and the division below never meets a zero span.
        var next = 0;
        while (next < _keys.Length && _keys[next].Time <= time) next++;
        if (next == 0) return _keys[0].Value;
        if (next == _keys.Length) return _keys[^1].Value;

        var (from, to) = (_keys[next - 1], _keys[next]);
        var t = (time - from.Time) / (to.Time - from.Time);
        // The easing belongs to the key being approached, so the first key's is never used.
        // Halfway, "in" gives 0.25 and "out" 0.75.
        return Vector3.Lerp(from.Value, to.Value, to.Arrival switch
        {
            Arrival.Linear => t,
            Arrival.In => t * t,
            Arrival.Out => t * (2 - t),
            _ => t * t * (3 - 2 * t),
        });
    }

    public Vector2 SamplePair(float time) => Sample(time).AsVector128().AsVector2();

    static Arrival ReadArrival(JsonSource source) => source.Text switch
    {
        "linear" => Arrival.Linear,
        "in" => Arrival.In,
        "out" => Arrival.Out,
        "in-out" => Arrival.InOut,
        var word => throw source.Error($"unknown easing '{word}'; known are linear, in, out, in-out"),
    };

    readonly record struct Key(float Time, Vector3 Value, Arrival Arrival);
}
