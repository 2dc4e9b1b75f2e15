/*
 * Copies this object's position and zoom to the world's camera on enabling and whenever FrameEnded
 * fires, until disabling resets it.
 */
using System.Numerics;

namespace Brimvale.Engine.Drawing;

/// <summary>While it is enabled, the world's camera stands where this object does.</summary>
[Element]
public sealed class SceneCamera : Component
{
    public float Zoom { get; set; } = 1;

    protected override void OnEnabled()
    {
        World.FrameEnded.Add(Aim);
        Aim();
    }

    protected override void OnDisabled()
    {
        World.FrameEnded.Remove(Aim);
        World.Camera.Position = Vector2.Zero;
        World.Camera.Zoom = 1;
        // Aim leaves Tremble alone, so one set elsewhere ends here.
        World.Camera.Tremble = 0;
    }

    void Aim()
    {
        World.Camera.Position = Transform.Position;
        World.Camera.Zoom = Zoom;
    }
}
