using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

/// <summary>A plain box of colour, with round corners and a line around it if asked for.</summary>
[Element]
public class Shape : Graphic
{
    /// <summary>Of the corners; half the height or more makes a pill or a disc.</summary>
    public float Radius { get; set; }

    /// <summary>The colour at the lower edge, for a shape that changes from top to bottom.</summary>
    public Color? BottomColor { get; set; }

    /// <summary>The width of a line along the inside of the edge.</summary>
    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = Color.White;

    protected override bool IsUnseen => Color.A <= 0 && Outline <= 0 && BottomColor is null;

    protected override void Paint(Painter painter)
    {
        var radius = Math.Min(Radius, Math.Min(Bounds.Width, Bounds.Height) / 2);
        if (radius <= 0) painter.Gradient(Bounds, Color, BottomColor ?? Color);
        else painter.RoundedBox(Bounds, radius, Color, BottomColor ?? Color);
        if (Outline > 0) painter.RoundedOutline(Bounds, radius, Outline, OutlineColor);
    }
}
