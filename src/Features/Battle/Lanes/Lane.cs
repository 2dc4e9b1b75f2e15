namespace Brimvale.Features.Battle.Lanes;

/// <summary>
/// One of two battlefields that share a scene, one above the other; its object stands on its feet line. It stays where it is, since
/// walks, shots and effects aim at points of the world: a change of layout moves the camera and the edges.
/// </summary>
public sealed class Lane : Component
{
    /// <summary>The lane of the player's opponent: it is heard at half the volume, shakes nothing and counts for nothing.</summary>
    public bool IsRival { get; set; }

    /// <summary>Where its scenery ends, in units above its feet line.</summary>
    public float LowerEdge { get; set; } = float.NegativeInfinity;

    public float UpperEdge { get; set; } = float.PositiveInfinity;

    /// <summary>The lower edge as a height in the world.</summary>
    public float Bottom => Transform.Position.Y + LowerEdge;

    public float Top => Transform.Position.Y + UpperEdge;

    protected override void OnEnabled()
    {
        if (IsRival) World.Camera.IsCalmAt = point => point.Y >= Bottom && point.Y <= Top;
    }

    protected override void OnDisabled()
    {
        if (IsRival) World.Camera.IsCalmAt = null;
    }
}
