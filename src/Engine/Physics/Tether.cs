using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Brimvale.Engine.Physics;

/// <summary>A rod or spring that keeps two points as far apart as they were at the start.</summary>
public sealed class Tether : BodyJoint
{
    /// <summary>The far end, in the other body's space, or in the world's when there is none.</summary>
    public Vector2 OtherAnchor { get; set; }

    /// <summary>Swings a second; 0 for a stiff rod.</summary>
    public float Frequency { get; set; }

    /// <summary>0 swings for ever, 1 comes to rest without swinging.</summary>
    public float Damping { get; set; }

    private protected override Joint Build(Body other, Body own, Vector2 worldAnchor)
    {
        var farEnd = Other?.Transform.ToWorld(OtherAnchor) ?? OtherAnchor;
        return new DistanceJoint(other, own, farEnd.ToSolver(), worldAnchor.ToSolver(), true)
        {
            Frequency = Frequency,
            DampingRatio = Damping,
        };
    }
}
