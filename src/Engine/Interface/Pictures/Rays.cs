using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

/// <summary>Slowly turning wedges of light, as wide as their box, that fade outwards.</summary>
[Element]
public class Rays : Graphic
{
    public int Count { get; set; } = 16;

    /// <summary>Real seconds for one turn; 0 stands still.</summary>
    public float TurnSeconds { get; set; } = 40;

    protected override void Paint(Painter painter)
    {
        var turn = TurnSeconds == 0 ? 0 : (float)(Clock.RealTime / TurnSeconds % 1 * 360);
        painter.Rays(Bounds.Center, Bounds.Width / 2, Color, Count, turn);
    }
}
