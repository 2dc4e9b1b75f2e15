/*
 * Takes value from falling balls until its number reaches zero, then switches its object off.
 * Initialize sets the number from the starting balls; ApplyEffect lowers it and clears the cached
 * label, which is rebuilt when next read.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>A toll: it swallows balls until its number is paid, and is then gone.</summary>
[Element("Toll")]
public sealed class BallSubtractor : BallEffector
{
    /// <summary>What it takes for each ball that the hand holds.</summary>
    public float ValueFromStartBalls = 0.5f;

    public int Value = 10;

    string _paidEffect = "ball-bounce";
    Sprite? _sprite;
    string? _label;

    public BallSubtractor() => _touchSound = "ball-lost";

    protected override string Label => _label ??= $"-{Value}";

    /// <summary>
    /// Math.Round sends halves to the even number: at 0.5, 25 balls give 12.5 and so 12. The toll
    /// is at least 1.
    /// </summary>
    public void Initialize(int startBallsCount) =>
        (Value, _label) = (Math.Max(1, (int)Math.Round((double)ValueFromStartBalls * startBallsCount)), null);

    public override void ApplyEffect(BallBehaviour ball)
    {
        if (Value <= 0) return;
        base.ApplyEffect(ball);
        // A ball worth 3 at a toll of 2 loses only 2.
        var taken = MathF.Min(ball.GetBallValue(), Value);
        ball.GetPopped(taken);
        (Value, _label) = (Value - (int)MathF.Round(taken), null);
        if (Value > 0) return;

        Audio.PlaySfx(_touchSound);
        for (var i = -2; i <= 2; i++) PlayEffect(_paidEffect, Center + new Vector2(i * Width / 5, 0));
        Object.SetActive(false);
    }

    protected override void DrawEffector(Painter painter) => DrawBar(painter, _sprite ??= World.Art.Get(_barDrawing).Recoloured("red"));
}
