using System.Numerics;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.HexCards;

/// <summary>How a trail bends on its way.</summary>
public sealed class HexCardAnimationTrailPathSettings : Definition
{
    Curve _pathCurve = new(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0));
    float _pathScale;

    public HexCardAnimationTrailPathSettings() { }

    public HexCardAnimationTrailPathSettings(float pathScale, Curve? pathCurve = null) =>
        (_pathScale, _pathCurve) = (pathScale, pathCurve ?? _pathCurve);

    /// <summary>The bend over the flight, from 0 to 1.</summary>
    public Curve PathCurve => _pathCurve;

    /// <summary>The bend as a share of the distance; its sign chooses the side, 0 flies straight.</summary>
    public float PathScale => _pathScale;

    public static Vector2 EvaluatePosition(Vector2 start, Vector2 end, HexCardAnimationTrailPathSettings? settings, float t)
    {
        t = Maths.Clamp01(t);
        var way = end - start;
        var bend = settings == null ? 0 : settings.PathCurve.Evaluate(t) * settings.PathScale;
        return Vector2.Lerp(start, end, t) + new Vector2(-way.Y, way.X) * bend;
    }

    /// <summary>Whether a bent path leaves the rectangle, whose far edges count as outside.</summary>
    public static bool WouldExitBounds(
        Vector2 start, Vector2 end, HexCardAnimationTrailPathSettings? settings, Rect canvasBounds, int samples = 10)
    {
        if (settings == null || settings.PathScale == 0) return false;
        for (var i = 0; i <= samples; i++)
        {
            var point = EvaluatePosition(start, end, settings, i / (float)Math.Max(1, samples));
            if (!canvasBounds.Contains(point) || point.X == canvasBounds.Right || point.Y == canvasBounds.Bottom) return true;
        }
        return false;
    }

    public static HexCardAnimationTrailPathSettings CreateFlipped(HexCardAnimationTrailPathSettings source) =>
        new(-source.PathScale, source.PathCurve);

    public static HexCardAnimationTrailPathSettings Lerp(
        HexCardAnimationTrailPathSettings a, HexCardAnimationTrailPathSettings b, float t) =>
        new(float.Lerp(a.PathScale, b.PathScale, Maths.Clamp01(t)), a.PathCurve);
}
