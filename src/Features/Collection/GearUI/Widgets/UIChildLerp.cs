/*
 * Moves the first child a share of the remaining way in each late update, so it starts fast and
 * slows down as it arrives.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

/// <summary>Pulls its first child to its own middle and size, wherever that has been put.</summary>
public sealed class UIChildLerp : Component
{
    const float NearEnough = 0.25f;

    public float Speed = 5;
    public bool StretchToParent = true;

    protected override void OnLateUpdate()
    {
        if (Object.Children is not [var child, ..]) return;
        // At speed 5 a frame of 0.02 s covers a tenth of the way; from 0.2 s on, the child arrives
        // at once.
        var share = Maths.Clamp01(Speed * Clock.RealDeltaTime);
        child.Transform.LocalPosition = Approach(child.Transform.LocalPosition, Vector2.Zero, share);
        if (StretchToParent && child.GetComponent<Box>() is { } inner && GetComponent<Box>() is { } outer)
            inner.Size = Approach(inner.Size, outer.Size, share);
    }

    /// <summary>
    /// Compares squared distances, so the snap comes within half a unit.
    /// </summary>
    static Vector2 Approach(Vector2 from, Vector2 to, float share) =>
        Vector2.DistanceSquared(from, to) < NearEnough ? to : Vector2.Lerp(from, to, share);
}
