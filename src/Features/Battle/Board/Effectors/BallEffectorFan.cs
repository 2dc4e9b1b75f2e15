/*
 * Gives the sideways strip a push away from its machine and draws the fan with its gusts. The base
 * class decides when it is on, replaces a ball's velocity with Push, and mirrors the painter
 * before DrawMachine, so the drawing here is laid out only for a machine on the left.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>Blows balls away from its side.</summary>
[Element("Fan")]
public sealed class BallEffectorFan : SidewaysEffector
{
    const int Gusts = 6;
    const float GustLength = 110;

    static readonly Color Air = Color.FromRgb(0xC9EAFF);

    BoardSide fanSide;

    /// <summary>Units a second.</summary>
    float airSpeed = 6;

    /// <summary>Degrees a second.</summary>
    float fanRotationSpeed = 720;

    string _drawing = "board-fan";
    string _gustDrawing = "speed-line";

    public BallEffectorFan() => _touchSound = "board-fan";

    public override Vector2 Push => new(-MachineEnd * airSpeed, 0);

    protected override BoardSide MachineSide => fanSide;

    protected override void DrawMachine(Painter painter, float length)
    {
        for (var i = 0; IsOn && i < Gusts; i++)
        {
            // RunningTime stands still while the fan rests, so gusts resume where they stopped.
            // One gust crosses in 1 / 1.6 = 0.625 seconds.
            var share = (RunningTime * 1.6f + i * 0.382f) % 1;
            var gust = new Rect(share * (length - GustLength), i % 3 * 20 - 27, GustLength, 14);
            // The sine is zero at both ends of the way, which hides the wrap.
            painter.Draw(World.Art.Get(_gustDrawing), gust, Air.WithAlpha(MathF.Sin(share * MathF.PI)));
        }
        var fan = World.Art.Get(_drawing);
        var blades = fan.Part("blades");
        painter.Apply(Matrix3x2.CreateScale(0.85f * Swell));
        painter.Draw(fan.Part("base"), blades.Pivot, Color.White);
        painter.Apply(Matrix3x2.CreateRotation(float.DegreesToRadians(RunningTime * fanRotationSpeed)));
        painter.Draw(blades, blades.Pivot, Color.White);
    }
}
