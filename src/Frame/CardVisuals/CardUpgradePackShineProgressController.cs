using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Cards;

/// <summary>A slanting band of light on its way across a card.</summary>
[Element("Shine")]
public sealed class CardUpgradePackShineProgressController : Graphic
{
    /// <summary>Half the band's width, as a share of the box's.</summary>
    const float Breadth = 0.22f;

    const float Slant = 0.6f;

    /// <summary>From 0, before the upper left corner, to 1, past the lower right one.</summary>
    public float ShineProgressValue;

    /// <summary>Multiplies its brightness.</summary>
    public float Strength = 1;

    /// <summary>Of the box's corners.</summary>
    public float Radius;

    /// <summary>Real seconds in which it crosses by itself, starting when it appears; 0 leaves the moving to others.</summary>
    public float SweepSeconds;

    public float PauseSeconds = 1.5f;

    double _shownAt;

    protected override bool IsUnseen => base.IsUnseen || Strength <= 0 || ShineProgressValue is <= 0 or >= 1;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _shownAt = Clock.RealTime;
    }

    protected override void OnUpdate()
    {
        if (SweepSeconds > 0) ShineProgressValue = (float)((Clock.RealTime - _shownAt) % (SweepSeconds + PauseSeconds)) / SweepSeconds;
    }

    protected override void Paint(Painter painter)
    {
        var (half, lean) = (Breadth * Bounds.Width, Slant * Bounds.Height);
        var x = float.Lerp(Bounds.X - half, Bounds.Right + lean + half, ShineProgressValue);
        var (top, bottom, side) = (new Vector2(x, Bounds.Y), new Vector2(x - lean, Bounds.Bottom), new Vector2(half, 0));
        var (light, none) = (Color.WithAlpha(Color.A * Strength), Color.WithAlpha(0));

        painter.PushClip(Bounds);
        painter.BeginLayer();
        painter.Mesh(
            [new(top - side, none), new(top, light), new(top + side, none),
             new(bottom - side, none), new(bottom, light), new(bottom + side, none)],
            [0, 1, 3, 1, 4, 3, 1, 2, 4, 2, 5, 4]);
        painter.EndLayer(1, Bounds, Radius);
        painter.PopClip();
    }
}
