/*
 * Gives the sideways strip a push towards its machine and draws two mirrored waves running into
 * the magnet. The base class applies Push to balls and prepares the painter, with the machine on
 * the origin and the strip to its right.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>Pulls balls towards its side.</summary>
[Element("Magnet")]
public sealed class BallEffectorMagnet : SidewaysEffector
{
    const int WavePoints = 48;
    const float WaveHeight = 20;
    const float WaveLength = 110;

    static readonly Color Field = Color.FromRgb(0xFF9C9C);

    BoardSide magnetSide;

    /// <summary>Units a second.</summary>
    float attractionForce = 4;

    /// <summary>Waves a second.</summary>
    float waveAnimationSpeed = 2;

    string _drawing = "board-magnet";

    public BallEffectorMagnet() => _touchSound = "board-magnet";

    public override Vector2 Push => new(MachineEnd * attractionForce, 0);

    protected override BoardSide MachineSide => magnetSide;

    protected override void DrawMachine(Painter painter, float length)
    {
        // Allocated once outside the loop and refilled for each of the two waves, so the stack
        // does not grow with them.
        Span<LinePoint> wave = stackalloc LinePoint[WavePoints];
        for (var side = -1; IsOn && side <= 1; side += 2)
        {
            for (var i = 0; i < WavePoints; i++)
            {
                var share = i / (WavePoints - 1f);
                var x = float.Lerp(MachineRadius / 2, length - 12, share);
                // Adding time to the phase moves the crests towards the origin, at 2 * 110 = 220
                // pixels a second with the default speed.
                var y = side * WaveHeight * MathF.Sin((x / WaveLength + RunningTime * waveAnimationSpeed) * MathF.Tau);
                wave[i] = new LinePoint(new Vector2(x, y), 7, Field.WithAlpha(1 - 0.7f * share));
            }
            painter.Line(wave);
        }
        BoardPaint.Centered(painter, World.Art.Get(_drawing), Vector2.Zero, 0.9f * Swell);
    }
}
