using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>Draws every ball of the board between its last two steps, and trails behind a few fast ones.</summary>
[Element]
public sealed class BallsRenderer : Drawable
{
    const int MostTrails = 40;
    const float SlowestTrail = 400;
    const float FullTrail = 900;
    const float SquashSeconds = 0.09f;

    static readonly Vector2 Squash = new(1.15f, 0.85f);
    static readonly Vector2 BallSize = new(60);
    static readonly Vector2 TrailOrigin = new(24, 126);

    BallsSpawner _spawner;
    string _ballDrawing;
    string _raceBallDrawing;
    string _trailDrawing;

    protected override void Draw(Painter painter)
    {
        if (_spawner.Balls.IsEmpty) return;
        var blend = Clock.PhysicsBlend;
        DrawTrails(painter, blend);
        var (normal, race) = (World.Art.Get(_ballDrawing), World.Art.Get(_raceBallDrawing));
        foreach (var ball in _spawner.Balls)
        {
            var size = BallSize * ball.Scale * (Clock.Time - ball.KnockedAt < SquashSeconds ? Squash : Vector2.One);
            painter.Draw(ball.BallType == BallType.Normal ? normal : race, Rect.Around(PlaceOf(ball, blend), size), Color.White);
        }
    }

    // The oldest balls come first in the list, so a ball keeps its trail from frame to frame.
    void DrawTrails(Painter painter, float blend)
    {
        var (trail, outer, drawn) = (World.Art.Get(_trailDrawing), painter.Matrix, 0);
        foreach (var ball in _spawner.Balls)
        {
            var velocity = BoardPaint.Pixels(ball.Velocity);
            var speed = velocity.Length();
            if (speed < SlowestTrail || ball.IsHeld) continue;
            var (down, at) = (velocity / speed, PlaceOf(ball, blend));
            var length = MathF.Min(speed / FullTrail, 1);
            painter.Matrix = new Matrix3x2(down.Y, -down.X, down.X * length, down.Y * length, at.X, at.Y) * outer;
            painter.Draw(trail, TrailOrigin, Color.White.WithAlpha(Maths.InverseLerp(SlowestTrail, SlowestTrail * 1.4f, speed)));
            if (++drawn == MostTrails) break;
        }
        painter.Matrix = outer;
    }

    static Vector2 PlaceOf(BallBehaviour ball, float blend) => BoardPaint.Pixels(Vector2.Lerp(ball.PreviousPosition, ball.Position, blend));
}
