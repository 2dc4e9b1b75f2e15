/*
 * Draws a bar between two points and makes the physics obstacle from the same points and radius,
 * so that balls bounce where the wall is seen.
 */
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Physics;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.Skins;

/// <summary>A wall of the preview, in the skin's colour.</summary>
[Element]
public sealed class SkinPreviewWallColorSetter : Drawable
{
    const float Radius = 0.1f;
    const float Bounce = 0.25f;

    public Vector2 From;
    public Vector2 To;

    Color _color = Color.White;

    public void SetColor(Color color) => _color = color;

    /// <summary>
    /// Takes the ends as they are at the call; a later change to them would shift the drawing but
    /// not the obstacle.
    /// </summary>
    internal Obstacle MakeObstacle()
    {
        var wall = new Obstacle(Radius, Bounce);
        wall.MoveTo(From, To);
        return wall;
    }

    protected override void Draw(Painter painter) =>
        BoardPaint.Bar(painter, BoardPaint.Pixels(From), BoardPaint.Pixels(To), Radius * Camera.PixelsPerUnit, _color);
}
