/*
 * Stores a rectangle as corner and size and derives edges, corners and centre from them whenever
 * they are asked for. Operations return new values and mostly work on corners or on the centre,
 * then convert back.
 */
using System.Numerics;

namespace Brimvale.Engine;

/// <summary>An upright rectangle from its corner with the smallest coordinates.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y) { }

    public float Left => X;
    public float Top => Y;
    public float Right => X + Width;
    public float Bottom => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(Right, Bottom);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => Min + Size / 2;
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static Rect FromCorners(Vector2 min, Vector2 max) => new(min, max - min);
    public static Rect Around(Vector2 center, Vector2 size) => new(center - size / 2, size);

    /// <summary>
    /// Points on an edge count as inside, whereas Overlaps is strict: rectangles that only touch do
    /// not overlap.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Bottom;
    public bool Overlaps(Rect other) => other.X < Right && X < other.Right && other.Y < Bottom && Y < other.Bottom;
    /// <summary>
    /// Both sides move, hence twice the amount; a negative one shrinks, and -3 on a width of 4
    /// leaves -2, which IsEmpty reports as empty.
    /// </summary>
    public Rect Grown(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);
    public Rect Union(Rect other) => FromCorners(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>The part from one height to a greater one; either may be infinite.</summary>
    public Rect Between(float minY, float maxY)
    {
        // With Y 10 and Height 20, 0 to 15 gives Y 10 and Height 5, while 40 to 50 gives Y 30 and
        // Height 0.
        var from = Math.Clamp(minY, Y, Y + Height);
        return this with { Y = from, Height = Math.Clamp(maxY, from, Y + Height) - from };
    }

    public Rect Intersect(Rect other)
    {
        // The outer Max below keeps the size from going negative: rectangles that lie apart give a
        // size of zero on that axis.
        var min = Vector2.Max(Min, other.Min);
        return FromCorners(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    /// <summary>The upright rectangle around this one after a transformation.</summary>
    public Rect Transformed(in Matrix3x2 matrix)
    {
        // Adds up how far each transformed side extends along x and y: 4x2 turned by 90 degrees
        // gives (0,4) + (2,0), so 2x4.
        var reach = Vector2.Abs(new Vector2(matrix.M11, matrix.M12) * Width) + Vector2.Abs(new Vector2(matrix.M21, matrix.M22) * Height);
        return Around(Vector2.Transform(Center, matrix), reach);
    }

    public override string ToString() => FormattableString.Invariant($"{X},{Y} {Width}x{Height}");
}
