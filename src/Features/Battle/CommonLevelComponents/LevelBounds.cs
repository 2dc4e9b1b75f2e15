using Brimvale.Common.Utilities;

namespace Brimvale.Features.Battle;

/// <summary>The area in which units may stand: it moves sideways with the camera.</summary>
public sealed class LevelBounds : Component
{
    const float CloseRangeShare = 0.2f;

    /// <summary>From the camera.</summary>
    RangeFloat _levelBoundsX = new();

    /// <summary>From this object.</summary>
    RangeFloat _levelBoundsY = new();

    public RangeFloat LevelBoundsX => new(_levelBoundsX.Min + World.Camera.Position.X, _levelBoundsX.Max + World.Camera.Position.X);

    public RangeFloat LevelBoundsY => new(_levelBoundsY.Min + Transform.Position.Y, _levelBoundsY.Max + Transform.Position.Y);

    public float GetCloseRangeRadius() => (_levelBoundsX.Max - _levelBoundsX.Min) * CloseRangeShare;

    /// <summary>The nearest point that lies at least the margin inside the bounds.</summary>
    public Vector2 Clamp(Vector2 point, Vector2 margin = default)
    {
        var (x, y) = (LevelBoundsX, LevelBoundsY);
        return Vector2.Clamp(point, new Vector2(x.Min, y.Min) + margin, new Vector2(x.Max, y.Max) - margin);
    }
}
