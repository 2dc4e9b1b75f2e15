using System.Numerics;
using nkast.Aether.Physics2D;
using Solver = nkast.Aether.Physics2D.Dynamics.World;

namespace Brimvale.Engine.Physics;

/// <summary>The physics of a world. One unit is a metre. While no body is enabled, nothing is stepped.</summary>
public sealed class Simulation
{
    public static readonly Vector2 EarthGravity = new(0, -9.81f);

    readonly GameClock _clock;
    readonly TouchQueue _touches = new();

    // Sweeping every ball against every wall costs several times the step itself; thick walls and a speed limit do the same job.
    static Simulation() => Settings.ContinuousPhysics = false;

    internal Simulation(World world)
    {
        _clock = world.Clock;
        Solver.ContactManager.BeginContact = _touches.Begin;
        Solver.ContactManager.EndContact = _touches.End;
        world.PhysicsStepped.Add(Step);
        world.Updating.Add(ShowBetweenSteps);
    }

    public Vector2 Gravity
    {
        get => Solver.Gravity.ToVector();
        set => Solver.Gravity = value.ToSolver();
    }

    public CollisionLayers Layers { get; } = new();

    internal Solver Solver { get; } = new(EarthGravity.ToSolver());
    internal List<PhysicsBody> Bodies { get; } = [];
    internal List<Collider> Colliders { get; } = [];
    internal List<BodyJoint> Joints { get; } = [];

    void Step()
    {
        if (Bodies.Count > 0)
        {
            var seconds = _clock.PhysicsStepSeconds;
            foreach (var body in Bodies) body.BeforeStep(seconds);
            foreach (var collider in Colliders) collider.BeforeStep(seconds);
            foreach (var joint in Joints) joint.BeforeStep();
            Solver.Step(seconds);
            foreach (var body in Bodies) body.AfterStep();
        }
        _touches.Deliver();
    }

    void ShowBetweenSteps()
    {
        var blend = _clock.PhysicsBlend;
        foreach (var body in Bodies) body.Show(blend);
    }
}
