using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Brimvale.Engine.Physics;

/// <summary>A bar with round ends, along the longer side of its size.</summary>
public sealed class CapsuleCollider : Collider
{
    const float CoreThickness = 0.01f;

    public Vector2 Size { get; set => Reshape(ref field, value); } = new(0.5f, 1);

    private protected override Rect LocalBounds => Rect.Around(Vector2.Zero, Size);

    // A thin box with a thick skin: one shape, so that a rolling ball finds no seam between the ends and the middle.
    private protected override Shape? BuildShape(in Matrix3x2 matrix, Shape? existing)
    {
        var scale = ScaleOf(matrix);
        var size = Size * scale;
        var skin = Math.Min(size.X, size.Y) - CoreThickness;
        if (skin <= 0) return null;
        var shape = BuildBox((size - new Vector2(skin)) / scale, matrix, existing);
        shape?.Radius = skin / 2;
        return shape;
    }
}
