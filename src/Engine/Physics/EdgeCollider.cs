using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Brimvale.Engine.Physics;

/// <summary>A line through points. It has no thickness, so it holds only bodies that move less than their radius in a step.</summary>
public sealed class EdgeCollider : Collider
{
    public Vector2[] Points
    {
        get;
        set
        {
            if (value.Length < 2) throw new ArgumentException("A line needs at least two points.");
            Reshape(ref field, value);
        }
    } = [new(-0.5f, 0), new(0.5f, 0)];

    private protected override Rect LocalBounds => Rect.FromCorners(Points.Aggregate(Vector2.Min), Points.Aggregate(Vector2.Max));

    private protected override Shape? BuildShape(in Matrix3x2 matrix, Shape? existing) =>
        matrix.GetDeterminant() == 0 ? null : new ChainShape(Place(Points, matrix));
}
