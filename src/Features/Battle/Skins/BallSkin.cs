/*
 * Draws a ball and its trail from two sprites, each fetched at its first use and then kept. The
 * trail's direction, length and opacity come from the velocity alone, and DrawTrail returns
 * whether it drew one.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Skins;

/// <summary>A drawing that is never turned, and behind it a trail as long as the ball is fast.</summary>
public sealed class BallSkin : ABallSkin
{
    const float SlowestTrail = 400;
    const float FullTrail = 900;

    static readonly Vector2 BallSize = new(60);
    static readonly Vector2 TrailOrigin = new(24, 126);

    string _ballDrawing;
    string _trailDrawing;
    Sprite? _ball;
    Sprite? _trail;

    public override string BallDrawing => _ballDrawing;

    public override void DrawBall(Painter painter, Vector2 middle, Vector2 scale) =>
        painter.Draw(_ball ??= World.Art.Get(_ballDrawing), Rect.Around(middle, BallSize * scale), Color.White);

    public override bool DrawTrail(Painter painter, Vector2 middle, Vector2 velocity)
    {
        var speed = velocity.Length();
        // This also keeps a resting ball from a division by zero below.
        if (speed < SlowestTrail) return false;
        // At a speed of 450 the trail has half its length, from 900 on all of it.
        var (outer, down, length) = (painter.Matrix, velocity / speed, MathF.Min(speed / FullTrail, 1));
        // Fades in between 400 and 560, so the trail does not pop up at once.
        var alpha = Maths.InverseLerp(SlowestTrail, SlowestTrail * 1.4f, speed);
        // Turns the drawing's downward axis into the direction of flight and stretches it along
        // that axis only.
        painter.Matrix = new Matrix3x2(down.Y, -down.X, down.X * length, down.Y * length, middle.X, middle.Y) * outer;
        painter.Draw(_trail ??= World.Art.Get(_trailDrawing), TrailOrigin, Color.White.WithAlpha(alpha));
        // Later drawing uses the same painter, so its matrix has to be put back.
        painter.Matrix = outer;
        return true;
    }
}
