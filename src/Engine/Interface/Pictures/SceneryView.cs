using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Interface;

/// <summary>A scenery that fills its box.</summary>
[Element]
public class SceneryView : Graphic
{
    Backdrop? _backdrop;

    /// <summary>The scenery's name, such as <c>menu-hall</c>.</summary>
    public string? Drawing { get; set; }

    public float Zoom { get; set; } = 1;

    /// <summary>How far below the box's top feet stand. In a box higher than the reference it keeps its distance to the middle.</summary>
    public float FeetLine { get; set; } = Backdrop.FeetLine;

    /// <summary>The x of the drawing, from 0 to 1440, that stands in the middle of the box.</summary>
    public float Middle { get; set; } = Backdrop.Width / 2;

    /// <summary>How far the ground has moved to the left, in pixels of the drawing; the layers behind it move less.</summary>
    public float Scroll { get; set; }

    protected override void Paint(Painter painter)
    {
        if (string.IsNullOrEmpty(Drawing)) return;
        if (_backdrop?.Name != Drawing) _backdrop = new Backdrop(World.Art, Drawing);
        var top = Bounds.Top + Math.Max(0, Bounds.Height - Screen.ReferenceHeight) / 2;
        var feet = new Vector2(Bounds.Center.X + (Backdrop.Width / 2 - Middle) * Zoom, top + FeetLine);
        painter.Tint *= Color;
        _backdrop.Draw(painter, Bounds, feet, Zoom, Scroll, Clock.RealTime);
    }
}
