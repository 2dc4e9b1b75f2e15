/*
 * Adds one sloping obstacle on each side of the level and draws it as a bar with a pin at its
 * upper end. Collision and drawing mirror the same two points through On, so they stay in line.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>The two slopes that lead from the sides of the crate into the tub.</summary>
[Element]
public sealed class BoardChute : BoardPiece
{
    const float Radius = 0.1f;

    static readonly Vector2 Top = new(3.6f, -5.72f);
    static readonly Vector2 Foot = new(1.5f, -6.45f);

    string _pinDrawing;

    protected override void OnLaidOut()
    {
        // Replaces the centre taken from the row; DrawPiece subtracts it again, because the
        // painter already stands there.
        Center = new Vector2(0, Foot.Y);
        for (var side = -1; side <= 1; side += 2) Level.AddObstacle(Radius, 0.2f).MoveTo(On(side, Top), On(side, Foot));
    }

    protected override void DrawPiece(Painter painter)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            var (top, foot) = (BoardPaint.Pixels(On(side, Top) - Center), BoardPaint.Pixels(On(side, Foot) - Center));
            BoardPaint.Bar(painter, top, foot, Radius * Camera.PixelsPerUnit, Level.ChuteColor);
            BoardPaint.Centered(painter, World.Art.Get(_pinDrawing), top, 1.35f);
        }
    }

    static Vector2 On(int side, Vector2 point) => point with { X = point.X * side };
}
