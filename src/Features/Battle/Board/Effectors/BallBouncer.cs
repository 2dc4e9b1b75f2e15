using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>
/// One round bumper in each of its columns. It throws a ball up once, to fall through the gates again; then the ball rolls off.
/// </summary>
[Element("Bouncer")]
public sealed class BallBouncer : BallEffector
{
    const float Radius = 0.4f;

    // Wider than the solid disc, so that a ball is thrown before it is stopped.
    const float Reach = Radius + BoardField.BallRadius + 0.12f;

    public float Velocity = 9;

    /// <summary>Balls fly towards the point so high over the bouncer, in the middle of the board.</summary>
    public float TargetPointYOffset = 10;

    /// <summary>Degrees to either side.</summary>
    public float AngleRandom = 15;

    /// <summary>Columns from one bumper to the next.</summary>
    public float Spacing = 1;

    string _drawing = "board-bouncer";
    readonly List<Vector2> _bumpers = [];

    public BallBouncer() => (_touchSound, _touchEffect, UIPunchScaleAmount) = ("ball-bouncer", "ball-bounce", 0.15f);

    public override bool Covers(Vector2 point)
    {
        if (point.Y < Center.Y || point.Y > Center.Y + Reach) return false;
        foreach (var bumper in _bumpers)
        {
            if (Vector2.DistanceSquared(point, Center + bumper) < Reach * Reach) return true;
        }
        return false;
    }

    public override void ApplyEffect(BallBehaviour ball)
    {
        base.ApplyEffect(ball);
        var direction = (new Vector2(0, Center.Y + TargetPointYOffset) - ball.Position).Normalized();
        ball.Velocity = direction.Rotated(World.Random.Range(-AngleRandom, AngleRandom)) * Velocity;
        ball.ClearUsedEffectors();
    }

    protected override void OnLaidOut()
    {
        for (var column = Columns.First; column <= Columns.Last; column += Spacing)
        {
            var bumper = PointAt(column, Row);
            _bumpers.Add(bumper - Center);
            Level.AddObstacle(Radius, 0.3f).MoveTo(bumper, bumper);
        }
    }

    protected override void DrawEffector(Painter painter)
    {
        foreach (var bumper in _bumpers) BoardPaint.Centered(painter, World.Art.Get(_drawing), BoardPaint.Pixels(bumper), Swell);
    }
}
