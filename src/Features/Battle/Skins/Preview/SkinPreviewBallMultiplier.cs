/*
 * A gate that adds copies of each ball passing through it: the base class decides the swelling,
 * the ball makes its own copies, and this class supplies the number and draws it on the gate.
 */
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.Skins;

[Element]
public sealed class SkinPreviewBallMultiplier : ASkinPreviewBallEffector
{
    const float LabelSize = 48;

    /// <summary>How many balls leave for each that enters.</summary>
    int multiplier = 2;

    string _drawing;
    /// <summary>
    /// Built at the first draw and then kept, so no string is made per frame; a multiplier changed
    /// later would not show.
    /// </summary>
    string? _label;

    protected override void ApplyEffectImpl(SkinPreviewBallBehaviour ball) => ball.GetMultiplied(multiplier);

    protected override void Draw(Painter painter)
    {
        painter.DrawSliced(World.Art.Get(_drawing), Rect.Around(Vector2.Zero, Size * Camera.PixelsPerUnit), Color.White);
        BoardPaint.Label(painter, World.Fonts.Display, _label ??= $"x{multiplier}", LabelSize, Vector2.Zero);
    }
}
