using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A bar that fills from the left, with its text, if it has one, in the middle.</summary>
[Element("ProgressBar")]
public class UIProgressBar : Text
{
    const float GlideRate = 12;

    Sprite? _fill;

    public UIProgressBar()
    {
        Size = new Vector2(320, 56);
        Fit = TextFit.Line;
        Padding = new Edges(16, 0, 16, 2);
    }

    /// <summary>The ramp of the fill: "leaf" for one's own, "red" for the enemy's, "gold" for progress.</summary>
    public string Ramp { get; set => (field, _fill) = (value, null); } = "gold";

    /// <summary>From 0 to 1.</summary>
    public float Amount
    {
        get;
        set
        {
            field = float.IsNaN(value) ? 0 : Maths.Clamp01(value);
            if (!Glides || !IsActiveAndEnabled) ShownAmount = field;
        }
    }

    /// <summary>The fill follows the amount smoothly instead of jumping.</summary>
    public bool Glides { get; set; }

    /// <summary>A drawing that rides on the end of the fill.</summary>
    public string? Marker { get; set; }

    public float ShownAmount { get; private set; }

    protected override bool IsUnseen => false;

    /// <summary>The share that is reached; more than 1 when there is more than required.</summary>
    public static float ComputeSliderValue(long current, long required) =>
        required < 1 ? (current >= 1 ? 1 : 0) : (float)current / required;

    public void SetProgress(long current, long required) => Amount = ComputeSliderValue(current, required);

    public void SetFullBar() => Amount = 1;

    protected override void OnUpdate() => ShownAmount = Math.Abs(Amount - ShownAmount) < 0.001f
        ? Amount
        : float.Lerp(Amount, ShownAmount, MathF.Exp(-GlideRate * Clock.RealDeltaTime));

    protected override void OnArranged()
    {
        if (Style == TextStyle.Default) Style = Bounds.Height >= 64 ? TextStyles.Label : TextStyles.Tiny;
        base.OnArranged();
    }

    protected override void Paint(Painter painter)
    {
        var fill = Bounds with { Width = float.Lerp(Bounds.Height, Bounds.Width, ShownAmount) };
        painter.DrawSliced(World.Art.Get("ui-progress/track"), Bounds, Color.White);
        if (ShownAmount > 0) painter.DrawSliced(_fill ??= World.Art.Get($"ui-progress/fill:{Ramp}"), fill, Color.White);
        if (!string.IsNullOrEmpty(Marker))
        {
            var middle = new Vector2(fill.Right - fill.Height / 2, fill.Center.Y);
            painter.Draw(World.Art.Get(Marker), Rect.Around(middle, new Vector2(fill.Height * 1.4f)), Color.White);
        }

        base.Paint(painter);
    }
}
