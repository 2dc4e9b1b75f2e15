using System.Numerics;

namespace Brimvale.Engine.Physics;

/// <summary>A bar with round ends that stops discs; with both ends in one place it is a peg. Moving its ends pushes the discs.</summary>
public sealed class Obstacle(float radius, float bounce)
{
    Vector2 _lastFrom;
    Vector2 _lastTo;
    bool _isPlaced;

    public Vector2 From { get; private set; }
    public Vector2 To { get; private set; }
    public float Radius => radius;

    /// <summary>0 stops dead, 1 keeps all speed.</summary>
    public float Bounce => bounce;

    public bool IsPeg => From == To;

    internal Vector2 FromVelocity { get; private set; }
    internal Vector2 ToVelocity { get; private set; }

    public void MoveTo(Vector2 from, Vector2 to)
    {
        (From, To) = (from, to);
        if (!_isPlaced) (_lastFrom, _lastTo, _isPlaced) = (from, to, true);
    }

    /// <summary>Works out how fast the ends have moved since the last step.</summary>
    internal void BeginStep(float seconds)
    {
        (FromVelocity, ToVelocity) = ((From - _lastFrom) / seconds, (To - _lastTo) / seconds);
        (_lastFrom, _lastTo) = (From, To);
    }
}
