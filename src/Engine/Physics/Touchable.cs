using System.Numerics;

namespace Brimvale.Engine.Physics;

/// <summary>Two solid colliders have met.</summary>
/// <param name="Other">The collider that was met.</param>
/// <param name="Point">Where, in the world.</param>
/// <param name="Normal">Points away from the other collider.</param>
/// <param name="Speed">How fast the two were closing in.</param>
public readonly record struct Impact(Collider Other, Vector2 Point, Vector2 Normal, float Speed);

enum TouchKind { TriggerEntered, TriggerExited, ContactBegan, ContactEnded }

/// <summary>
/// What hears of touches: a collider, and a body for all its colliders. The events come after the solver's step,
/// so a handler may move, switch, make and destroy anything.
/// </summary>
public abstract class Touchable : Component
{
    /// <summary>An overlap with another collider began, and one of the two is a trigger.</summary>
    public event Action<Collider>? TriggerEntered;

    /// <summary>Also raised when the other collider is switched off or destroyed.</summary>
    public event Action<Collider>? TriggerExited;

    public event Action<Impact>? ContactBegan;
    public event Action<Collider>? ContactEnded;

    internal void Raise(TouchKind kind, in Impact impact)
    {
        try
        {
            if (kind == TouchKind.ContactBegan) ContactBegan?.Invoke(impact);
            else if (kind == TouchKind.ContactEnded) ContactEnded?.Invoke(impact.Other);
            else if (kind == TouchKind.TriggerEntered) TriggerEntered?.Invoke(impact.Other);
            else TriggerExited?.Invoke(impact.Other);
        }
        catch (Exception failure)
        {
            Log.Error($"[{this}] {failure}");
        }
    }
}
