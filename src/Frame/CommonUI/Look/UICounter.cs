using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A number on a dark pill, with an icon over its left end. It is a text, so any field that takes one takes a counter.</summary>
[Element("Counter")]
public class UICounter : Text
{
    const float DrawnHeight = 72;
    const float CountSeconds = 0.45f;
    const float SwellSeconds = 0.16f;

    BigFloat _shown;
    Tween? _counting;
    double _swellStart = double.MinValue;

    public UICounter()
    {
        Size = new Vector2(228, DrawnHeight);
        Style = TextStyles.Label;
        Fit = TextFit.Line;
    }

    public string? Icon { get; set => Change(ref field, value); }

    /// <summary>Shows a plus at the right end; the button around the counter opens the shop.</summary>
    public bool Plus { get; set => Change(ref field, value); }

    /// <summary>The middle of the icon in window coordinates: where rewards fly to.</summary>
    public Vector2 IconPosition => Transform.ToWorld(new Vector2(Rect.Left + 30 * Zoom, Rect.Center.Y));

    protected override bool IsUnseen => false;

    float Zoom => Bounds.Height / DrawnHeight;

    /// <summary>Shows an amount at once.</summary>
    public void Show(BigFloat amount, string? text = null)
    {
        _counting?.Kill();
        _shown = amount;
        Value = text ?? NumberFormatter.Format(amount);
    }

    /// <summary>Swells and counts up to a larger amount; a smaller one shows at once.</summary>
    /// <param name="text">What stands there in the end, if not the amount's usual form.</param>
    /// <param name="formatAfterValue">Amounts from this one on are shortened on the way.</param>
    public void CountTo(BigFloat amount, string? text = null, int formatAfterValue = NumberFormatter.DefaultThreshold)
    {
        if (amount <= _shown || !IsActiveAndEnabled)
        {
            Show(amount, text);
            return;
        }

        var from = _shown;
        Swell();
        _counting?.Kill();
        _counting = World.Tweens.Over(CountSeconds, ShowOnTheWay).InRealTime().BoundTo(this).OnComplete(() => Show(amount, text));

        void ShowOnTheWay(float share)
        {
            _shown = BigFloat.Lerp(from, amount, share);
            Value = NumberFormatter.Format(BigFloat.Floor(_shown), formatAfterValue);
        }
    }

    /// <summary>Grows for a moment, as when something has arrived.</summary>
    public void Swell() => _swellStart = Clock.RealTime;

    protected override void OnArranged()
    {
        Padding = new Edges((string.IsNullOrEmpty(Icon) ? 18 : 72) * Zoom, 0, (Plus ? 68 : 18) * Zoom, 2);
        base.OnArranged();
    }

    protected override void Paint(Painter painter)
    {
        var swell = (Clock.RealTime - _swellStart) / SwellSeconds;
        if (swell < 1) painter.Apply(Matrix3x2.CreateScale(1 + 0.15f * MathF.Sin((float)swell * MathF.PI), Bounds.Center));

        painter.DrawSliced(World.Art.Get("ui-pill"), Bounds, Color.White);
        if (!string.IsNullOrEmpty(Icon)) painter.Draw(World.Art.Get(Icon), Square(Bounds.Left + 30 * Zoom, 78), Color.White);
        if (Plus)
        {
            var plus = Square(Bounds.Right - 34 * Zoom, 62);
            painter.DrawSliced(World.Art.Get("ui-button-positive"), plus, Color.White);
            painter.Draw(World.Art.Get("plus"), plus.Grown(-12 * Zoom) with { Y = plus.Y + 10 * Zoom }, Color.White);
        }

        base.Paint(painter);
    }

    Rect Square(float x, float side) => Rect.Around(new Vector2(x, Bounds.Center.Y), new Vector2(side * Zoom));
}
