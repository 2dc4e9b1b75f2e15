using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

/// <summary>A soft round light as wide as its box.</summary>
[Element]
public class Glow : Graphic
{
    protected override void Paint(Painter painter) => painter.Glow(Bounds.Center, Bounds.Width / 2, Color);
}
