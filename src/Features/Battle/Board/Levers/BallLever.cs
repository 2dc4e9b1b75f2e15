using Brimvale.Engine.Drawing;
using Brimvale.Engine.Physics;

namespace Brimvale.Features.Battle.Board;

/// <summary>A solid bar that turns about a pin and pushes balls aside.</summary>
public abstract class BallLever : BoardPiece
{
    const float Radius = 0.1f;

    /// <summary>In columns.</summary>
    public float Length = 1;

    /// <summary>Degrees at the start: 0 points right, 90 up.</summary>
    public float Angle;

    string _pinDrawing = "board-peg";

    Obstacle _obstacle;
    float _previousTurn;

    /// <summary>Degrees by which it has turned from <see cref="Angle"/>, before any mirroring.</summary>
    public float Turn { get; private set; }

    /// <summary>Where along the bar the pin sits, from 0 to 1.</summary>
    protected abstract float PinShare { get; }

    protected abstract float NextTurn(float seconds);

    protected override void OnLaidOut() => _obstacle = Level.AddObstacle(Radius, 0.2f);

    protected override void Advance(float seconds)
    {
        (_previousTurn, Turn) = (Turn, NextTurn(seconds));
        var bar = BarAt(Turn);
        _obstacle.MoveTo(Center - bar * PinShare, Center + bar * (1 - PinShare));
    }

    protected override void DrawPiece(Painter painter)
    {
        var bar = BoardPaint.Pixels(BarAt(float.Lerp(_previousTurn, Turn, Clock.PhysicsBlend)));
        BoardPaint.Bar(painter, -bar * PinShare, bar * (1 - PinShare), Radius * Camera.PixelsPerUnit, BoardPaint.Lever);
        BoardPaint.Centered(painter, World.Art.Get(_pinDrawing), Vector2.Zero, 1.35f);
    }

    Vector2 BarAt(float turn) => Vector2.UnitX.Rotated(Angle + turn) * new Vector2(Side, 1) * Level.EnvData.GetEffectorWidth(Length);
}
