using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Dynamics;
using Vector2 = System.Numerics.Vector2;

namespace Brimvale.Engine.Physics;

/// <summary>
/// A shape that bodies meet. It belongs to the nearest <see cref="PhysicsBody"/> at or above its object. Without one it is a wall
/// that goes where its transform goes and pushes what is in its way. It follows its object's scale and layer.
/// </summary>
public abstract class Collider : Touchable
{
    // A wall that changes more than this in one step was put somewhere else; sweeping it there would fling the balls about.
    const float LongestSweep = 0.5f;
    const float WidestTurn = 0.5f;
    const float Tolerance = 1e-3f;

    Fixture? _fixture;
    Body? _wall;
    Matrix3x2 _shapedFor;
    bool _isShapeStale;
    string? _layer;
    int _layersVersion;

    /// <summary>A trigger reports overlaps and stops nothing. It must be thicker than the fastest body moves in a step.</summary>
    public bool IsTrigger { get; set => Rebuild(ref field, value); }

    /// <summary>The middle of the shape in its object's space.</summary>
    public Vector2 Offset { get; set => Reshape(ref field, value); }

    public float Friction { get; set => Rebuild(ref field, value); } = 0.4f;

    /// <summary>0 stops dead, 1 keeps all speed; of two colliders the higher counts. Nothing bounces below 1 unit a second.</summary>
    public float Bounce { get; set => Rebuild(ref field, value); }

    public float Density { get; set => Rebuild(ref field, value); } = 1;

    /// <summary>The body it belongs to since the last step, or null for a wall.</summary>
    public PhysicsBody? Body { get; private set; }

    /// <summary>The upright box around it, in the world.</summary>
    public Rect Bounds => LocalBounds.Transformed(Matrix3x2.CreateTranslation(Offset) * Transform.Matrix);

    private protected abstract Rect LocalBounds { get; }

    /// <summary>
    /// The shape as the matrix leaves it, or null if too little of it is left. Changes <paramref name="existing"/> if it can.
    /// </summary>
    private protected abstract Shape? BuildShape(in Matrix3x2 matrix, Shape? existing);

    private protected static Vector2 ScaleOf(in Matrix3x2 matrix) =>
        new(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());

    private protected static Vertices Place(ReadOnlySpan<Vector2> points, in Matrix3x2 matrix)
    {
        var vertices = new Vertices(points.Length);
        foreach (var point in points) vertices.Add(Vector2.Transform(point, matrix).ToSolver());
        return vertices;
    }

    private protected PolygonShape? BuildPolygon(ReadOnlySpan<Vector2> points, in Matrix3x2 matrix, Shape? existing)
    {
        const float smallestArea = 1e-6f;
        var vertices = Place(points, matrix);
        if (vertices.GetArea() < smallestArea) return null;
        if (existing is not PolygonShape polygon) return new PolygonShape(vertices, Density);
        polygon.Vertices = vertices;
        return polygon;
    }

    private protected PolygonShape? BuildBox(Vector2 size, in Matrix3x2 matrix, Shape? existing)
    {
        var half = size / 2;
        return BuildPolygon([-half, new Vector2(half.X, -half.Y), half, new Vector2(-half.X, half.Y)], matrix, existing);
    }

    private protected void Reshape<T>(ref T current, T value)
    {
        _isShapeStale |= !EqualityComparer<T>.Default.Equals(current, value);
        current = value;
    }

    protected override void OnEnabled() => World.Physics.Colliders.Add(this);

    protected override void OnDisabled()
    {
        World.Physics.Colliders.Remove(this);
        Detach();
    }

    internal void Detach()
    {
        _fixture?.Body.Remove(_fixture);
        _wall?.World.Remove(_wall);
        (_fixture, _wall) = (null, null);
    }

    internal void BeforeStep(float seconds)
    {
        if (_fixture == null) Body = GetComponentInParent<PhysicsBody>();
        if (Body is { IsActiveAndEnabled: false }) return;
        if (Body == null) MoveWall(seconds);

        var owner = Body?.Transform ?? Transform;
        var matrix = owner == Transform ? Matrix3x2.CreateScale(Transform.Scale) : Transform.Matrix * InverseOfPose(owner);
        if (_fixture == null || _isShapeStale || !IsNear(matrix, _shapedFor)) UpdateShape(matrix);

        var layers = World.Physics.Layers;
        if (_fixture == null || (_layer == Object.Layer && _layersVersion == layers.Version)) return;
        (_layer, _layersVersion) = (Object.Layer, layers.Version);
        layers.Apply(_layer, _fixture);
        WakeNeighbours(_fixture.Body);
    }

    void MoveWall(float seconds)
    {
        var (position, angle) = (Transform.Position, float.DegreesToRadians(Transform.Rotation));
        _wall ??= World.Physics.Solver.CreateBody(position.ToSolver(), angle);
        var (move, turn) = (position - _wall.Position.ToVector(), SolverMaths.TurnBetween(_wall.Rotation, angle));
        var rests = move.Length() < Tolerance && Math.Abs(turn) < Tolerance;
        if (rests && _wall.BodyType == BodyType.Static) return;

        var jumps = move.Length() > LongestSweep || Math.Abs(turn) > WidestTurn;
        if (jumps)
        {
            WakeNeighbours(_wall);
            _wall.SetTransform(position.ToSolver(), angle);
        }
        else
        {
            _wall.BodyType = BodyType.Kinematic;
        }
        _wall.LinearVelocity = (jumps || rests ? Vector2.Zero : move / seconds).ToSolver();
        _wall.AngularVelocity = jumps || rests ? 0 : turn / seconds;
    }

    void UpdateShape(in Matrix3x2 matrix)
    {
        (_shapedFor, _isShapeStale) = (matrix, false);
        var body = _wall ?? Body!.Raw;
        var shape = BuildShape(Matrix3x2.CreateTranslation(Offset) * matrix, _fixture?.Shape);
        if (shape != null && shape == _fixture?.Shape)
        {
            // Changing the shape in place keeps its touches, so a breathing gate isn't entered anew in every step.
            body.ResetMassData();
            body.SetTransform(body.Position, body.Rotation);
            WakeNeighbours(body);
            return;
        }

        if (_fixture != null) body.Remove(_fixture);
        (_fixture, _layer) = (null, null);
        if (shape == null) return;
        _fixture = new Fixture(shape) { Tag = this, IsSensor = IsTrigger, Friction = Friction, Restitution = Bounce };
        body.Add(_fixture);
    }

    void Rebuild<T>(ref T current, T value)
    {
        if (EqualityComparer<T>.Default.Equals(current, value)) return;
        current = value;
        Detach();
    }

    static void WakeNeighbours(Body body)
    {
        for (var edge = body.ContactList; edge != null; edge = edge.Next) edge.Other.Awake = true;
    }

    static Matrix3x2 InverseOfPose(Transform transform) =>
        Matrix3x2.CreateTranslation(-transform.Position) * Matrix3x2.CreateRotation(float.DegreesToRadians(-transform.Rotation));

    static bool IsNear(in Matrix3x2 a, in Matrix3x2 b)
    {
        var d = a - b;
        return Math.Abs(d.M11) + Math.Abs(d.M12) + Math.Abs(d.M21) + Math.Abs(d.M22) + Math.Abs(d.M31) + Math.Abs(d.M32) < Tolerance;
    }
}
