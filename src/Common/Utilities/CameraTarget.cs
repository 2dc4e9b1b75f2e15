using System.Numerics;

namespace Brimvale.Common.Utilities;

/// <summary>Follows another object after everything else has moved.</summary>
public sealed class CameraTarget : Component
{
    public Transform? Target;

    /// <summary>The share of the remaining way that is covered each frame, on each axis.</summary>
    public Vector2 LerpPosition = Vector2.One;

    public bool LockX;
    public bool LockY;
    public bool FollowRotation;

    protected override void OnLateUpdate()
    {
        if (Target is not { Object.IsDestroyed: false }) return;
        var share = Vector2.Clamp(LerpPosition, Vector2.Zero, Vector2.One) * new Vector2(LockX ? 0 : 1, LockY ? 0 : 1);
        Transform.Position += (Target.Position - Transform.Position) * share;
        if (FollowRotation) Transform.Rotation = Target.Rotation;
    }
}
