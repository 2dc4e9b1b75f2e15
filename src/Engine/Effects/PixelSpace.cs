using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Effects;

/// <summary>Art is measured in reference pixels with y down. So are canvases; the world has units and y up.</summary>
static class PixelSpace
{
    public static bool IsInCanvas(SceneObject owner) => owner.GetComponentInParent<Drawable>() is { IgnoresCamera: true };

    /// <summary>One pixel of art in an object's own space.</summary>
    public static Vector2 PixelSizeAt(SceneObject owner) => IsInCanvas(owner) ? Vector2.One : new Vector2(1, -1) / Camera.PixelsPerUnit;

    /// <summary>A point in the root space of <paramref name="owner"/> as pixels from that object.</summary>
    public static Vector2 ToPixels(SceneObject owner, Vector2 point) => owner.Transform.ToLocal(point) / PixelSizeAt(owner);

    public static Vector2 ToPixels(SceneObject owner, Transform other) => ToPixels(owner, other.Position);
}
