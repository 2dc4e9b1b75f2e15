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
    (Vector2 From, Vector2 To)? _ends;

    /// <summary>Puts it upright on a point of the board, off the grid.</summary>
    internal void Stand(Vector2 foot, float length) => _ends = (foot, foot + new Vector2(0, length));

    protected override void OnLaidOut()
    {
        Span(_ends ?? (PointAt(From.X, From.Y), PointAt(To.X, To.Y)));
        _obstacle = Level.AddObstacle(Thickness / 2, Bounce);
    }

    protected override void Advance(float seconds)
    {
        if (_ends is { } ends) Span(ends);
        _obstacle.MoveTo(Center - _half, Center + _half);
    }

    protected override void DrawPiece(Painter painter) =>
        BoardPaint.Bar(painter, BoardPaint.Pixels(-_half), BoardPaint.Pixels(_half), Thickness / 2 * Camera.PixelsPerUnit, Level.WallColor);

    void Span((Vector2 From, Vector2 To) ends) =>
        (Center, _half, Width) = ((ends.From + ends.To) / 2, (ends.To - ends.From) / 2, MathF.Abs(ends.To.X - ends.From.X));
}
