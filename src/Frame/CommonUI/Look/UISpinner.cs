/*
 * Draws a hopping ball and a turning ring from real time alone, so nothing is kept between frames.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Stands in for something that is still loading.</summary>
[Element("Spinner")]
public class UISpinner : Graphic
{
    const double TurnSeconds = 0.9;

    public UISpinner() => Size = new Vector2(160);

    protected override void Paint(Painter painter)
    {
        var turn = (float)(Clock.RealTime / TurnSeconds % 1);
        // The absolute sine peaks twice a turn, at 0.25 and 0.75.
        var hop = MathF.Abs(MathF.Sin(turn * MathF.Tau)) * Bounds.Height * 0.05f;
        painter.Draw(World.Art.Get("loading-spinner/ball"), Bounds with { Y = Bounds.Y - hop }, Color);
        // Set after the ball is drawn, so that only the ring turns.
        painter.Apply(Matrix3x2.CreateRotation(turn * MathF.Tau, Bounds.Center));
        painter.Draw(World.Art.Get("loading-spinner/ring"), Bounds, Color);
    }
}
