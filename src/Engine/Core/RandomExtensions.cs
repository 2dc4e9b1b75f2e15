/*
 * Builds picks, shuffles, float ranges and points in a disc on just the integer Range and the
 * Value of IRandom.
 */
namespace Brimvale.Engine;

public static class RandomExtensions
{
    /// <summary>A whole number from 0 up to, but without, <paramref name="count"/>.</summary>
    public static int Next(this IRandom random, int count) => random.Range(0, count);

    /// <summary>A number between the two, both possible.</summary>
    public static float Range(this IRandom random, float min, float max) => min + (max - min) * random.Value();

    public static T Pick<T>(this IRandom random, IReadOnlyList<T> items) => items[random.Next(items.Count)];

    /// <summary>
    /// Copies the sequence first, so it is walked only once; an empty one gives null without a
    /// draw.
    /// </summary>
    public static T? PickOrNone<T>(this IRandom random, IEnumerable<T> items) where T : class =>
        items.ToList() is { Count: > 0 } list ? random.Pick(list) : null;

    public static void Shuffle<T>(this IRandom random, IList<T> items)
    {
        // Next leaves out its bound, so i + 1 lets an item stay where it is, which keeps all
        // orders equally likely.
        for (var i = items.Count - 1; i > 0; i--)
        {
            var other = random.Next(i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }

    public static System.Numerics.Vector2 InsideUnitCircle(this IRandom random)
    {
        var (sin, cos) = MathF.SinCos(random.Value() * MathF.Tau);
        // The root spreads points evenly over the area: a draw of 0.25 gives radius 0.5, and that
        // inner disc holds a quarter of the area.
        return new System.Numerics.Vector2(cos, sin) * MathF.Sqrt(random.Value());
    }
}
