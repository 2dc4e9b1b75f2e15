using System.Numerics;

namespace Brimvale.Features.PetsWandering;

/// <summary>Straight flights inside an area. Without one, pets hover at this object.</summary>
public sealed class FlyNav2D : Component
{
    public FlyArea2D? FlyArea;

    public Vector2 RandomPointOnFlyArea(IRandom random) => FlyArea is { } area
        ? new Vector2(random.Range(area.Min.X, area.Max.X), random.Range(area.Min.Y, area.Max.Y))
        : Transform.Position;

    public List<PathStep> BuildPath(Vector2 goal) =>
        [new(MoveType.Fly, FlyArea is { } area ? Vector2.Clamp(goal, area.Min, area.Max) : goal)];
}
