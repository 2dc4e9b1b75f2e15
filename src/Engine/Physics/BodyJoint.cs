using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Brimvale.Engine.Physics;

/// <summary>Ties the body of its object to another, or to the world. Its settings are read in the first step after it is enabled.</summary>
public abstract class BodyJoint : Component
{
    Joint? _joint;
    PhysicsBody? _own;
    Body? _ground;

    /// <summary>The body at the other end; without one, the world.</summary>
    public PhysicsBody? Other { get; set; }

    /// <summary>Where it holds, in its object's space.</summary>
    public Vector2 Anchor { get; set; }

    /// <summary>Whether the two bodies still collide with each other.</summary>
    public bool BodiesCollide { get; set; }

    private protected abstract Joint Build(Body other, Body own, Vector2 worldAnchor);

    protected override void OnEnabled() => World.Physics.Joints.Add(this);

    protected override void OnDisabled()
    {
        World.Physics.Joints.Remove(this);
        Release();
    }

    internal void BeforeStep()
    {
        if (_joint != null) return;
        _own = GetComponentInParent<PhysicsBody>();
        if (_own is not { IsActiveAndEnabled: true } || Other is { IsActiveAndEnabled: false }) return;

        var solver = World.Physics.Solver;
        _joint = Build(Other?.Raw ?? (_ground = solver.CreateBody()), _own.Raw, Transform.ToWorld(Anchor));
        _joint.CollideConnected = BodiesCollide;
        solver.Add(_joint);
    }

    internal void Release(PhysicsBody leaving)
    {
        if (leaving == _own || leaving == Other) Release();
    }

    void Release()
    {
        if (_joint != null) World.Physics.Solver.Remove(_joint);
        if (_ground != null) World.Physics.Solver.Remove(_ground);
        (_joint, _ground) = (null, null);
    }
}
