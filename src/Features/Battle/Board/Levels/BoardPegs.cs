/*
 * Gives the level one fixed obstacle for each entry in At and draws a peg at the same point; an
 * empty list leaves the row bare.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>Steel pegs along one row.</summary>
[Element("Pegs")]
public sealed class BoardPegs : BoardPiece
{
    const float Radius = 0.11f;
    const float Bounce = 0.4f;

    /// <summary>The column of each peg.</summary>
    public List<float> At = [];

    string _drawing = "board-peg";

    protected override void OnLaidOut()
    {
        // Both ends are the same point, so the obstacle has no length, only its radius.
        foreach (var column in At) Level.AddObstacle(Radius, Bounce).MoveTo(PointAt(column, Row), PointAt(column, Row));
    }

    protected override void DrawPiece(Painter painter)
    {
        var peg = World.Art.Get(_drawing);
        foreach (var column in At) BoardPaint.Centered(painter, peg, BoardPaint.Pixels(PointAt(column, Row) - Center));
    }
}
