using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Brimvale.Engine.Physics;

/// <summary>A pin about which a body turns.</summary>
public sealed class Hinge : BodyJoint
{
    /// <summary>The least and the greatest angle in degrees, counted from the pose at the start; both 0 for a free turn.</summary>
    public Vector2 Limits { get; set; }

    /// <summary>Degrees a second that the motor tries to reach.</summary>
    public float MotorSpeed { get; set; }

    /// <summary>The motor's greatest torque; 0 for no motor.</summary>
    public float MotorTorque { get; set; }

    private protected override Joint Build(Body other, Body own, Vector2 pin) => new RevoluteJoint(other, own, pin.ToSolver(), true)
    {
        LimitEnabled = Limits != Vector2.Zero,
        LowerLimit = float.DegreesToRadians(Limits.X),
        UpperLimit = float.DegreesToRadians(Limits.Y),
        MotorEnabled = MotorTorque > 0,
        MotorSpeed = float.DegreesToRadians(MotorSpeed),
        MaxMotorTorque = MotorTorque,
    };
}
