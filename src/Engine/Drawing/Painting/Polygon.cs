/*
 * Cuts by one side at a time, each pass working on the corners the last one left, so the span
 * needs room beyond count.
 */
using System.Numerics;

namespace Brimvale.Engine.Drawing;

static class Polygon
{
    /// <summary>Cuts a convex polygon to a rectangle, in place, and returns how many corners it has now: up to four more.</summary>
    public static int Cut(Span<Vector2> points, int count, Rect rect)
    {
        count = Cut(points, count, Vector2.UnitX, rect.X);
        // Negating both sides turns x <= Right into -x >= -Right, which the shared test
        // understands.
        count = Cut(points, count, -Vector2.UnitX, -rect.Right);
        count = Cut(points, count, Vector2.UnitY, rect.Y);
        return Cut(points, count, -Vector2.UnitY, -rect.Bottom);
    }

    static int Cut(Span<Vector2> points, int count, Vector2 inwards, float edge)
    {
        // Writing can overtake reading, hence the copy.
        Span<Vector2> before = stackalloc Vector2[count];
        points[..count].CopyTo(before);
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var (from, to) = (before[i], before[(i + 1) % count]);
            var (fromDepth, toDepth) = (Vector2.Dot(from, inwards) - edge, Vector2.Dot(to, inwards) - edge);
            if (fromDepth >= 0) points[kept++] = from;
            // Depths 3 and -1 cross at 3/4; a corner at depth 0 adds no crossing.
            if (fromDepth * toDepth < 0) points[kept++] = Vector2.Lerp(from, to, fromDepth / (fromDepth - toDepth));
        }

        return kept;
    }
}
