/*
 * Checks the number of points and leaves the rest to the base class, which places them by the
 * matrix and gives no shape when their area is below 1e-6.
 */
using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Brimvale.Engine.Physics;

/// <summary>The convex outline around three to eight points. Build hollow shapes from several.</summary>
public sealed class PolygonCollider : Collider
{
    const int MostPoints = 8;

    public Vector2[] Points
    {
        get;
        set
        {
            if (value.Length is < 3 or > MostPoints)
            {
                throw new ArgumentException($"A polygon has 3 to {MostPoints} points, not {value.Length}.");
            }
            // Arrays compare by reference, so assigning another one marks the shape stale, but
            // writing into this one doesn't.
            Reshape(ref field, value);
        }
    } = [new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0, 0.5f)];

    private protected override Rect LocalBounds => Rect.FromCorners(Points.Aggregate(Vector2.Min), Points.Aggregate(Vector2.Max));

    private protected override Shape? BuildShape(in Matrix3x2 matrix, Shape? existing) => BuildPolygon(Points, matrix, existing);
}
