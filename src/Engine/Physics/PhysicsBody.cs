using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;

namespace Brimvale.Engine.Physics;

/// <summary>What moves a body.</summary>
public enum BodyKind
{
    /// <summary>Gravity and collisions.</summary>
    Dynamic,

    /// <summary>Only its own velocity; it pushes dynamic bodies and nothing pushes it.</summary>
    Kinematic,
}

/// <summary>Lets physics move an object, with the colliders on and below it. Setting the transform's place puts the body there.</summary>
public sealed class PhysicsBody : Touchable
{
    Vector2 _previousPosition;
    float _previousAngle;
    Vector2 _shownPosition;
    float _shownRotation;
    Vector2? _targetPosition;
    float? _targetRotation;

    public BodyKind Kind
    {
        get => Raw.BodyType == BodyType.Dynamic ? BodyKind.Dynamic : BodyKind.Kinematic;
        set => Raw.BodyType = value == BodyKind.Dynamic ? BodyType.Dynamic : BodyType.Kinematic;
    }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity
    {
        get => Raw.LinearVelocity.ToVector();
        set => Raw.LinearVelocity = value.ToSolver();
    }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float Spin
    {
        get => float.RadiansToDegrees(Raw.AngularVelocity);
        set => Raw.AngularVelocity = float.DegreesToRadians(value);
    }

    public float GravityScale { get; set; } = 1;

    /// <summary>A ball stays out of a wall while a step moves it less than its radius plus half the wall: 11 suits 0.1 and 0.25.</summary>
    public float MaxSpeed { get; set; } = 11;

    public float Drag { get => Raw.LinearDamping; set => Raw.LinearDamping = value; }
    public float SpinDrag { get => Raw.AngularDamping; set => Raw.AngularDamping = value; }
    public bool KeepsUpright { get => Raw.FixedRotation; set => Raw.FixedRotation = value; }

    /// <summary>Where the last step left it. Rules read this; the transform shows a place between the last two steps.</summary>
    public Vector2 Position
    {
        get
        {
            FollowTransform();
            return Raw.Position.ToVector();
        }
        set
        {
            Transform.Position = value;
            Place(value, Raw.Rotation);
        }
    }

    public float Rotation
    {
        get
        {
            FollowTransform();
            return float.RadiansToDegrees(Raw.Rotation);
        }
    }

    internal Body Raw { get; } = new() { BodyType = BodyType.Dynamic };

    /// <summary>Moves a kinematic body there during the next step, pushing what is in its way.</summary>
    public void MoveTo(Vector2 position) => _targetPosition = position;

    /// <summary>Turns a kinematic body to that angle during the next step, pushing what is in its way.</summary>
    public void TurnTo(float degrees) => _targetRotation = degrees;

    public void Push(Vector2 impulse) => Raw.ApplyLinearImpulse(impulse.ToSolver());

    /// <summary>Acts during the next step only.</summary>
    public void ApplyForce(Vector2 force) => Raw.ApplyForce(force.ToSolver());

    protected override void OnEnabled()
    {
        if (Raw.World == null) World.Physics.Solver.Add(Raw);
        Place(Transform.Position, float.DegreesToRadians(Transform.Rotation));
        Raw.Enabled = true;
        World.Physics.Bodies.Add(this);
    }

    protected override void OnDisabled()
    {
        World.Physics.Bodies.Remove(this);
        Raw.Enabled = false;
        Raw.ResetDynamics();
        (_targetPosition, _targetRotation) = (null, null);
    }

    protected override void OnDestroyed()
    {
        foreach (var joint in World.Physics.Joints) joint.Release(this);
        while (Raw.FixtureList.Count > 0) ((Collider)Raw.FixtureList[0].Tag).Detach();
        Raw.World?.Remove(Raw);
    }

    internal void BeforeStep(float seconds)
    {
        FollowTransform();
        (_previousPosition, _previousAngle) = (Raw.Position.ToVector(), Raw.Rotation);
        if (_targetPosition is { } position) Velocity = (position - _previousPosition) / seconds;
        if (_targetRotation is { } degrees)
        {
            Raw.AngularVelocity = SolverMaths.TurnBetween(_previousAngle, float.DegreesToRadians(degrees)) / seconds;
        }
        if (Kind != BodyKind.Dynamic || !Raw.Awake) return;

        Raw.IgnoreGravity = GravityScale == 0;
        if (GravityScale is not (0 or 1)) Velocity += World.Physics.Gravity * (GravityScale - 1) * seconds;
        if (Velocity.LengthSquared() > MaxSpeed * MaxSpeed) Velocity = Vector2.Normalize(Velocity) * MaxSpeed;
    }

    internal void AfterStep()
    {
        if (_targetPosition != null) Velocity = Vector2.Zero;
        if (_targetRotation != null) Spin = 0;
        (_targetPosition, _targetRotation) = (null, null);
        Write(1);
    }

    internal void Show(float blend)
    {
        FollowTransform();
        Write(blend);
    }

    void Write(float blend)
    {
        Transform.Position = Vector2.Lerp(_previousPosition, Raw.Position.ToVector(), blend);
        Transform.Rotation = float.RadiansToDegrees(float.Lerp(_previousAngle, Raw.Rotation, blend));
        (_shownPosition, _shownRotation) = (Transform.Position, Transform.Rotation);
    }

    void FollowTransform()
    {
        var (moved, turned) = (Transform.Position != _shownPosition, Transform.Rotation != _shownRotation);
        if (!moved && !turned) return;
        Place(moved ? Transform.Position : Raw.Position.ToVector(), turned ? float.DegreesToRadians(Transform.Rotation) : Raw.Rotation);
    }

    void Place(Vector2 position, float angle)
    {
        if (Raw.World == null) (Raw.Position, Raw.Rotation) = (position.ToSolver(), angle);
        else Raw.SetTransform(position.ToSolver(), angle);
        Raw.Awake = true;
        (_previousPosition, _previousAngle) = (position, angle);
        (_shownPosition, _shownRotation) = (Transform.Position, Transform.Rotation);
    }
}
