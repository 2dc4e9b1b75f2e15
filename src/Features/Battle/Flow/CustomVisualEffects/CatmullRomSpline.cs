/*
 * Samples a Catmull-Rom curve segment by segment, so that it passes through each control point.
 */
namespace Brimvale.Features.Battle.Flow;

/// <summary>A smooth curve through given points.</summary>
public static class CatmullRomSpline
{
    /// <summary>
    /// Needs at least one control point, and two separate lists, as the output is cleared. Four
    /// points at subdivision 5 give 16 points, or 21 looped, the last repeating the first.
    /// </summary>
    public static void Smooth(List<Vector2> controlPoints, List<Vector2> outSplinePoints, int subdivision, bool loop)
    {
        var count = controlPoints.Count;
        outSplinePoints.Clear();
        outSplinePoints.Add(controlPoints[0]);
        for (var k = 0; k < (loop ? count : count - 1); k++)
        {
            for (var i = 1; i <= subdivision; i++)
                outSplinePoints.Add(GetCatmullRomPosition((float)i / subdivision, At(k - 1), At(k), At(k + 1), At(k + 2)));
        }

        // For four points, index -1 becomes 3 in a loop and otherwise 0.
        Vector2 At(int index) => controlPoints[loop ? (index + count) % count : Math.Clamp(index, 0, count - 1)];
    }

    public static Vector2 GetCatmullRomPosition(float t, Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3) =>
        0.5f * (2 * p1 + (p2 - p0) * t + (2 * p0 - 5 * p1 + 4 * p2 - p3) * t * t + (3 * p1 - p0 - 3 * p2 + p3) * t * t * t);
}
