/*
 * Draws the camera's picture into the box's bounds, tinted by the graphic's colour; without a
 * camera it draws nothing.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

/// <summary>Shows what a <see cref="PictureCamera"/> sees.</summary>
[Element]
public class CameraView : Graphic
{
    public PictureCamera? Camera { get; set; }

    public float Radius { get; set; }

    protected override void Paint(Painter painter)
    {
        painter.Tint *= Color;
        Camera?.DrawInto(painter, Bounds, Radius);
    }
}
