using System.Numerics;

namespace Brimvale.Features.PetsWandering;

/// <summary>The rectangle of sky between two corners.</summary>
public sealed class FlyArea2D
{
    public Vector2 LeftBottom;
    public Vector2 RightTop;

    public Vector2 Min => Vector2.Min(LeftBottom, RightTop);
    public Vector2 Max => Vector2.Max(LeftBottom, RightTop);
}
