namespace Brimvale.Features.Battle.Projectiles;

/// <summary>A smooth way through two or more points: a line, an arc or a loop.</summary>
public sealed class FlightPath(params Vector2[] points)
{
    const float LowestArcShare = 0.4f;

    /// <summary>The straight distances between the points, added up.</summary>
    public float Length { get; } = points.Zip(points.Skip(1), Vector2.Distance).Sum();

    /// <summary>Half the distance, but no higher than <paramref name="parabolaHeight"/> and never flat.</summary>
    public static float ArcHeight(Vector2 from, Vector2 to, float parabolaHeight) =>
        parabolaHeight <= 0 ? 0 : Math.Clamp(Vector2.Distance(from, to) / 2, LowestArcShare * parabolaHeight, parabolaHeight);

    public static FlightPath Arc(Vector2 from, Vector2 to, float height) =>
        height > 0 ? new(from, (from + to) / 2 + new Vector2(0, height), to) : new(from, to);

    /// <summary>The place at a share of the way, from 0 to 1, on a Catmull-Rom spline.</summary>
    public Vector2 At(float share)
    {
        if (points.Length == 2) return Vector2.Lerp(points[0], points[1], share);

        var scaled = share * (points.Length - 1);
        var index = Math.Clamp((int)scaled, 0, points.Length - 2);
        var t = scaled - index;
        var (a, b, c, d) = (Point(index - 1), points[index], points[index + 1], Point(index + 2));
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    // Beyond its ends the path goes on as a parabola, which makes three points a true throw.
    Vector2 Point(int index) =>
        index < 0 ? 3 * (points[0] - points[1]) + points[2]
        : index == points.Length ? 3 * (points[^1] - points[^2]) + points[^3]
        : points[index];
}
