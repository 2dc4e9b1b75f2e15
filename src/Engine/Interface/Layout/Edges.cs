/*
 * Holds the four side distances used as margin and padding, and shrinks or enlarges rectangles by
 * them.
 */
using System.Globalization;
using System.Numerics;

namespace Brimvale.Engine.Interface;

/// <summary>A distance from each side of a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all) { }

    public Vector2 TopLeft => new(Left, Top);
    public Vector2 Total => new(Left + Right, Top + Bottom);

    /// <summary>Reads "all", "sideways upright" or "left top right bottom".</summary>
    public static Edges Parse(string text)
    {
        // "10 20" gives 10 left and right, 20 top and bottom. Empty text yields no words and
        // throws like three numbers do. The invariant culture keeps the point as decimal separator
        // on every system.
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return Array.ConvertAll(words, word => float.Parse(word, CultureInfo.InvariantCulture)) switch
        {
            [var all] => new Edges(all),
            [var x, var y] => new Edges(x, y, x, y),
            [var left, var top, var right, var bottom] => new Edges(left, top, right, bottom),
            _ => throw new FormatException($"'{text}' must be one, two or four numbers."),
        };
    }

    /// <summary>
    /// Edges wider than the rectangle leave a side of 0, never a negative one, though the corner
    /// still moves in by the full distance.
    /// </summary>
    public Rect Inside(Rect rect) =>
        new(rect.X + Left, rect.Y + Top, Math.Max(0, rect.Width - Left - Right), Math.Max(0, rect.Height - Top - Bottom));

    public Rect Around(Rect rect) => new(rect.X - Left, rect.Y - Top, rect.Width + Left + Right, rect.Height + Top + Bottom);
}
