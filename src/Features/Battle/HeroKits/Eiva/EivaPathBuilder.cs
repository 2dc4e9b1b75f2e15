using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>One orbit of the wisps: a Catmull-Rom spline through a few points around Eiva.</summary>
public sealed class EivaPathBuilder : Component
{
    /// <summary>The wisps on it face the other way.</summary>
    public bool FlipRotation;

    /// <summary>From her feet; the last should be the first again.</summary>
    List<Vector2> _points = [];

    /// <summary>The stretches, from and to a share of the path, that lie behind her.</summary>
    List<Vector2> _trajectoriesFromRightToLeftPercents = [];

    /// <summary>The point of the world at a share of the path.</summary>
    public Vector2 GetPointOnPath(float t)
    {
        if (_points.Count < 2) return Transform.Position;

        var scaled = (_points.Count - 1) * t;
        var index = Math.Clamp((int)scaled, 0, _points.Count - 2);
        return Transform.ToWorld(GetSplinePoint(index, scaled - index));
    }

    public bool IsWispBehindHero(float percent)
    {
        foreach (var range in _trajectoriesFromRightToLeftPercents)
        {
            if (range.X <= percent && percent <= range.Y) return true;
        }

        return false;
    }

    Vector2 GetSplinePoint(int index, float t) => CatmullRomSpline.GetCatmullRomPosition(
        t, _points[Math.Max(index - 1, 0)], _points[index], _points[index + 1], _points[Math.Min(index + 2, _points.Count - 1)]);
}
