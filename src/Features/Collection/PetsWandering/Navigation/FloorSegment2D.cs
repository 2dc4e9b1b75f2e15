using System.Numerics;

namespace Brimvale.Features.PetsWandering;

/// <summary>A floor between two points of the world; it is level, at their mean height.</summary>
public sealed class FloorSegment2D
{
    public Vector2 A;
    public Vector2 B;

    public float Length => MaxX - MinX;
    public float Y => (A.Y + B.Y) / 2;
    public float MinX => Math.Min(A.X, B.X);
    public float MaxX => Math.Max(A.X, B.X);

    /// <summary>The point of the floor that is nearest to an x.</summary>
    public Vector2 PointAt(float x) => new(Math.Clamp(x, MinX, MaxX), Y);
}
