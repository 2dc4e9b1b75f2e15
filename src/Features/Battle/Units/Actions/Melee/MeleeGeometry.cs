namespace Brimvale.Features.Battle.Units;

public static class MeleeGeometry
{
    /// <summary>The point at that distance before the target, for someone who comes from <paramref name="from"/>.</summary>
    public static Vector2 PointBefore(Vector2 target, Vector2 from, float distance) => target - (target - from).Normalized() * distance;

    /// <summary>A point of the world as the local position that puts the transform there.</summary>
    public static Vector2 ToParentSpace(this Transform transform, Vector2 point) => transform.Parent?.ToLocal(point) ?? point;
}
