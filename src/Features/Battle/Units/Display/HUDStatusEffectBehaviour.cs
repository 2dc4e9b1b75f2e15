/*
 * Draws a status icon as stacked discs with an optional number, and swells it whenever it appears
 * or changes. Initialize sets the icon, ring and number and grows it from nothing; ChangeValue
 * replaces just the number and pops it again. Both end in Pop, which settles the scale at 1.
 */
using System.Globalization;
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>One icon of a status row, ringed by whether it is good or bad for the unit, with its stacks or its countdown.</summary>
[Element]
public sealed class HUDStatusEffectBehaviour : Drawable
{
    const float Radius = 25;
    const float IconSize = 36;
    const float TextSize = 26;

    static readonly Vector2 NumberPlace = new(16, -17);

    Color _negativeEffectColor = Color.FromRgb(0xFF5468);
    Color _positiveEffectColor = Color.FromRgb(0x3D9EFF);

    string? _icon;
    Color _ring;

    /// <summary>The number in its corner; null while none is shown.</summary>
    public string? ValueText { get; private set; }

    public void Initialize(string? icon, float value, EffectPolarity effectPolarity, bool isVisible)
    {
        _icon = icon;
        _ring = effectPolarity == EffectPolarity.Negative ? _negativeEffectColor : _positiveEffectColor;
        SetValue(value, isVisible);
        // Set before the tween runs, so that the icon grows from nothing.
        Transform.LocalScale = Vector2.Zero;
        Pop(Transform.ScaleTo(1.1f, 0.45f).Eased(Ease.EaseOutBack), settleSeconds: 0.25f);
    }

    public void ChangeValue(float value, bool isVisible)
    {
        SetValue(value, isVisible);
        // Ends a pop still under way before the next tween is made, so that two do not drive the
        // same scale.
        Transform.KillTweens(complete: true);
        Pop(Transform.ScaleTo(1.4f, 0.17f).Eased(Ease.EaseInQuad), settleSeconds: 0.33f);
    }

    protected override void Draw(Painter painter)
    {
        if (_icon != null)
        {
            painter.Circle(Vector2.Zero, Radius, UnitPalette.Ink);
            // Each smaller disc covers the last: radii 25, 21.5 and 17.5 leave a dark rim of 3.5
            // and a coloured ring of 4.
            painter.Circle(Vector2.Zero, Radius - 3.5f, _ring);
            painter.Circle(Vector2.Zero, Radius - 7.5f, UnitPalette.Hollow);
            painter.Draw(World.Art.Get(_icon), Rect.Around(Vector2.Zero, new Vector2(IconSize)), Color.White);
        }

        if (ValueText != null) UnitPalette.DrawNumber(painter, World.Fonts.Display, ValueText, TextSize, NumberPlace);
    }

    /// <summary>
    /// The cast drops the fraction, so 2.9 reads as 2.
    /// </summary>
    void SetValue(float value, bool isVisible) => ValueText = isVisible ? ((int)value).ToString(CultureInfo.InvariantCulture) : null;

    void Pop(Tween swell, float settleSeconds) =>
        World.Tweens.Sequence().Then(swell).Then(Transform.ScaleTo(1, settleSeconds).Eased(Ease.EaseOutQuad)).BoundTo(Transform);
}
