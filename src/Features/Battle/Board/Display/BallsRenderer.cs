using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Skins;

namespace Brimvale.Features.Battle.Board;

/// <summary>Draws every ball of the board between its last two steps, and trails behind a few fast ones.</summary>
[Element]
public sealed class BallsRenderer : Drawable
{
    const int MostTrails = 40;
    const float SquashSeconds = 0.09f;

    static readonly Vector2 Squash = new(1.15f, 0.85f);

    BallsSpawner _spawner;
    BallsLevelBallSkinSetter _skinSetter;

    /// <summary>Race balls keep their look on every board.</summary>
    ABallSkin _raceSkin;

    protected override void Draw(Painter painter)
    {
        var (blend, trails) = (Clock.PhysicsBlend, 0);

        // The oldest balls come first in the list, so a ball keeps its trail from frame to frame.
        foreach (var ball in _spawner.Balls)
        {
            if (ball.IsHeld || !SkinOf(ball).DrawTrail(painter, PlaceOf(ball, blend), BoardPaint.Pixels(ball.Velocity))) continue;
            if (++trails == MostTrails) break;
        }
        foreach (var ball in _spawner.Balls)
        {
            var scale = ball.Scale * (Clock.Time - ball.KnockedAt < SquashSeconds ? Squash : Vector2.One);
            SkinOf(ball).DrawBall(painter, PlaceOf(ball, blend), scale);
        }
    }

    ABallSkin SkinOf(BallBehaviour ball) => ball.BallType == BallType.Normal ? _skinSetter.Skin : _raceSkin;

    static Vector2 PlaceOf(BallBehaviour ball, float blend) => BoardPaint.Pixels(Vector2.Lerp(ball.PreviousPosition, ball.Position, blend));
}
