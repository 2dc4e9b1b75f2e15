using Brimvale.Engine.Drawing;
using Brimvale.Engine.Physics;

namespace Brimvale.Features.Battle.Board;

/// <summary>A straight wall in the chapter's colour.</summary>
[Element("Wall")]
public sealed class LevelWallBuilder : BoardPiece
{
    const float Bounce = 0.25f;

    /// <summary>Column and row of one end.</summary>
    public Vector2 From;

    /// <summary>Column and row of the other end.</summary>
    public Vector2 To;

    public float Thickness = 0.18f;

    Obstacle _obstacle;
    Vector2 _half;

    protected override void OnLaidOut()
    {
        var (from, to) = (PointAt(From.X, From.Y), PointAt(To.X, To.Y));
        (Center, _half, Width) = ((from + to) / 2, (to - from) / 2, MathF.Abs(to.X - from.X));
        _obstacle = Level.AddObstacle(Thickness / 2, Bounce);
    }

    protected override void Advance(float seconds) => _obstacle.MoveTo(Center - _half, Center + _half);

    protected override void DrawPiece(Painter painter) =>
        BoardPaint.Bar(painter, BoardPaint.Pixels(-_half), BoardPaint.Pixels(_half), Thickness / 2 * Camera.PixelsPerUnit, Level.WallColor);
}
