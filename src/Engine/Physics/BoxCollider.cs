/*
 * Gives Collider a rectangle centred on its local origin; a new Size goes through Reshape, and
 * BuildBox turns it into the solver's shape.
 */
using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Brimvale.Engine.Physics;

/// <summary>A rectangle.</summary>
public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set => Reshape(ref field, value); } = Vector2.One;

    private protected override Rect LocalBounds => Rect.Around(Vector2.Zero, Size);

    private protected override Shape? BuildShape(in Matrix3x2 matrix, Shape? existing) => BuildBox(Size, matrix, existing);
}
