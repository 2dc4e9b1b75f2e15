using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.Engine.Effects;

/// <summary>Art is measured in reference pixels with y down. So are canvases; the world has units and y up.</summary>
static class PixelSpace
{
    public static bool IsInCanvas(SceneObject owner) => Canvas.RootOf(owner) != null;

    /// <summary>One pixel of art in an object's own space.</summary>
    public static Vector2 PixelSizeAt(SceneObject owner) => IsInCanvas(owner) ? Vector2.One : new Vector2(1, -1) / Camera.PixelsPerUnit;

    /// <summary>A point in the root space of <paramref name="owner"/> as pixels from that object.</summary>
    public static Vector2 ToPixels(SceneObject owner, Vector2 point) => owner.Transform.ToLocal(point) / PixelSizeAt(owner);

    /// <summary>
    /// Where another object is seen, as pixels from <paramref name="owner"/>; either may be in the world or in any canvas.
    /// </summary>
    public static Vector2 ToPixels(SceneObject owner, Transform other)
    {
        var (own, foreign) = (Canvas.RootOf(owner), Canvas.RootOf(other.Object));
        if (own == foreign) return ToPixels(owner, other.Position);

        owner.World.Interface.UpdateLayout();
        var camera = owner.World.Camera;
        var onScreen = foreign?.ScreenMatrixOf(other.Object).Translation ?? camera.WorldToScreen(other.Position);
        if (own == null) return ToPixels(owner, camera.ScreenToWorld(onScreen));
        return Matrix3x2.Invert(own.ScreenMatrixOf(owner), out var inverse) ? Vector2.Transform(onScreen, inverse) : Vector2.Zero;
    }
}
