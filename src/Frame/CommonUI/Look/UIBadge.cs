using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>The red mark of something new or ready, on the upper right corner of its parent. It pops up when it is switched on.</summary>
[Element("Badge")]
public class UIBadge : Text
{
    const float PopSeconds = 0.25f;

    double _shownAt;

    public UIBadge()
    {
        Size = new Vector2(56);
        Anchor = Anchor.TopRight;
        At = new Vector2(-12, 12);
        Loose = true;
        Padding = new Edges(5, 0, 5, 2);
        Style = TextStyles.Small;
        Fit = TextFit.Line;
        Value = "!";
    }

    /// <summary>A drawing that is the whole badge, such as "ply-badge-up", in place of the red mark and its text.</summary>
    public string? Sprite { get; set; }

    /// <summary>The ramp of the mark. Red calls the player, so a plain count takes another.</summary>
    public string? Ramp { get; set; }

    /// <summary>Shows a number in place of the "!", and switches the badge off at 0.</summary>
    public void ShowCount(int count)
    {
        Value = count > 9 ? "9+" : count.ToString();
        Object.SetActive(count > 0);
    }

    protected override void OnEnabled() => _shownAt = Clock.RealTime;

    protected override void Paint(Painter painter)
    {
        var share = (float)(Clock.RealTime - _shownAt) / PopSeconds;
        if (share < 1) painter.Apply(Matrix3x2.CreateScale(Ease.EaseOutBack.Evaluate(share), Bounds.Center));
        painter.Draw(World.Art.Get(Sprite ?? (Ramp is null ? "ui-badge" : $"ui-badge:{Ramp}")), Bounds, Color.White);
        if (Sprite == null) base.Paint(painter);
    }
}
