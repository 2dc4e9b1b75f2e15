using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

/// <summary>A ring along the inside of its box, drawn clockwise from the top as far as its amount.</summary>
[Element]
public class Ring : Graphic
{
    public float Thickness { get; set; } = 16;
    public float Amount { get; set; } = 1;

    protected override void Paint(Painter painter)
    {
        if (Amount > 0) painter.Arc(Bounds.Center, (Bounds.Width - Thickness) / 2, Thickness, Color, 0, Math.Min(Amount, 1) * 360);
    }
}
