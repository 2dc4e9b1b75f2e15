using System.Numerics;

namespace Brimvale.Engine.Physics;

/// <summary>One of the many equal round bodies that a <see cref="DiscSolver"/> moves.</summary>
public class Disc
{
    public Vector2 Position;

    /// <summary>Where it was a step ago, so that it can be drawn between the two.</summary>
    public Vector2 PreviousPosition;

    public Vector2 Velocity;

    /// <summary>A held disc neither moves nor meets anything, and keeps its velocity for later.</summary>
    public bool IsHeld;

    /// <summary>The obstacle that it met hardest in the last step, if any.</summary>
    public Obstacle? Touched { get; internal set; }

    /// <summary>How fast it ran into <see cref="Touched"/>.</summary>
    public float ImpactSpeed { get; internal set; }

    public void PlaceAt(Vector2 position) => PreviousPosition = Position = position;
}
