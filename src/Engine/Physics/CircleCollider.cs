/*
 * Builds the solver's circle for the base class, which keeps the fixture and its touches when the
 * same shape object comes back.
 */
using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Brimvale.Engine.Physics;

/// <summary>A circle; under an uneven scale it takes the larger one.</summary>
public sealed class CircleCollider : Collider
{
    public float Radius { get; set => Reshape(ref field, value); } = 0.5f;

    private protected override Rect LocalBounds => Rect.Around(Vector2.Zero, new Vector2(2 * Radius));

    private protected override Shape? BuildShape(in Matrix3x2 matrix, Shape? existing)
    {
        var scale = ScaleOf(matrix);
        // Radius 0.5 under a scale of (2, 1) gives 1.
        var radius = Radius * Math.Max(scale.X, scale.Y);
        // Null leaves the collider without a fixture.
        if (radius <= 0) return null;
        var circle = existing as CircleShape ?? new CircleShape(radius, Density);
        (circle.Radius, circle.Position) = (radius, matrix.Translation.ToSolver());
        return circle;
    }
}
