using System.Numerics;

namespace Brimvale.Engine;

/// <summary>
/// Where an object stands. Positive degrees turn x towards y: counter-clockwise in the world, clockwise in the interface.
/// </summary>
public sealed class Transform
{
    Matrix3x2 _matrix;
    bool _isDirty = true;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }
    public Transform? Parent => Object.Parent?.Transform;

    public Vector2 LocalPosition { get; set => Change(ref field, value); }
    public Vector2 LocalScale { get; set => Change(ref field, value); } = Vector2.One;
    public float LocalRotation { get; set => Change(ref field, value); }

    /// <summary>What a layout adds to <see cref="LocalPosition"/>, so that an object can be tweened about the place it was given.</summary>
    public Vector2 LayoutOffset { get; set => Change(ref field, value); }

    /// <summary>From this object's space to the root's.</summary>
    public Matrix3x2 Matrix
    {
        get
        {
            if (!_isDirty) return _matrix;
            _matrix = Parent is { } parent ? LocalMatrix * parent.Matrix : LocalMatrix;
            _isDirty = false;
            return _matrix;
        }
    }

    /// <summary>From this object's space to its parent's.</summary>
    public Matrix3x2 LocalMatrix
    {
        get
        {
            var (sin, cos) = LocalRotation == 0 ? (0, 1) : MathF.SinCos(float.DegreesToRadians(LocalRotation));
            var (scale, at) = (LocalScale, LocalPosition + LayoutOffset);
            return new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, at.X, at.Y);
        }
    }

    public Vector2 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = (Parent?.ToLocal(value) ?? value) - LayoutOffset;
    }

    public float Rotation
    {
        get => LocalRotation + (Parent?.Rotation ?? 0);
        set => LocalRotation = value - (Parent?.Rotation ?? 0);
    }

    /// <summary>The product of all scales up to the root, whatever the rotations between them.</summary>
    public Vector2 Scale
    {
        get => LocalScale * (Parent?.Scale ?? Vector2.One);
        set
        {
            var outer = Parent?.Scale ?? Vector2.One;
            if (outer.X != 0 && outer.Y != 0) LocalScale = value / outer;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, Matrix);

    /// <summary>An object scaled to nothing has no space of its own: every point is then its origin.</summary>
    public Vector2 ToLocal(Vector2 world) => Matrix3x2.Invert(Matrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    internal void Invalidate()
    {
        if (_isDirty) return;
        _isDirty = true;
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++) children[i].Transform.Invalidate();
    }

    void Change<T>(ref T current, T value) where T : IEquatable<T>
    {
        if (current.Equals(value)) return;
        current = value;
        Invalidate();
    }
}
