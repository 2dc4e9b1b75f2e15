/*
 * Moves a falling ball to the matching place in a twin portal. OnLaidOut finds the twin through
 * the enclosing BallTeleportLink; without one, a ball gets only the touch feedback and falls on.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>A portal: a ball that falls in comes out at the same place of its twin.</summary>
[Element("Teleport")]
public sealed class BallTeleport : BallEffector
{
    const int Ripples = 3;

    static readonly Color Light = Color.FromRgb(0xE9FFF8);

    string _drawing = "board-teleport";

    public BallTeleport() => (_touchSound, UIPunchScaleAmount) = ("board-teleport", 0.12f);

    public BallTeleport? Twin { get; private set; }

    /// <summary>
    /// The offset is scaled by the widths: a ball 0.5 right of the centre of a portal 2 wide leaves
    /// 0.75 right of the centre of one 3 wide.
    /// </summary>
    public Vector2 ExitFor(Vector2 entry) =>
        Twin == null ? entry : Twin.Center + new Vector2((entry.X - Center.X) / Width * Twin.Width, 0);

    public override void ApplyEffect(BallBehaviour ball)
    {
        base.ApplyEffect(ball);
        if (Twin == null) return;
        // The ball lands inside the twin, so the twin is marked as used first; otherwise it could
        // send the ball straight back.
        ball.AddEffector(Twin);
        ball.Teleport(ExitFor(ball.Position));
        Twin.PunchUIScale(UIPunchScaleAmount);
    }

    protected override void OnLaidOut() => Twin = GetComponentInParent<BallTeleportLink>()?.GetOtherTeleport(this);

    protected override void DrawEffector(Painter painter)
    {
        painter.Apply(Matrix3x2.CreateScale(Swell));
        painter.Draw(World.Art.Get(_drawing), Bar.Grown(4), Color.White);
        painter.Apply(Matrix3x2.CreateScale(1, 0.36f));
        for (var i = 0; i < Ripples; i++)
        {
            var share = (float)((Clock.Time * 0.8 + (double)i / Ripples) % 1);
            painter.Arc(Vector2.Zero, (1 - share) * Bar.Width * 0.36f, 8, Light.WithAlpha(MathF.Sin(share * MathF.PI)));
        }
    }
}
