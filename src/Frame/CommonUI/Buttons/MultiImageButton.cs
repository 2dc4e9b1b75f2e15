using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A button that tints the graphics of the <see cref="MultiImageTargetGraphics"/> on its object by its state.</summary>
public class MultiImageButton : UIButton
{
    public Color NormalColor { get; set; } = Color.White;
    public Color HighlightedColor { get; set; } = Color.White;
    public Color PressedColor { get; set; } = Palette.Quiet;
    public Color DisabledColor { get; set; } = Color.FromRgb(0xA3AFC9);
    public float FadeDuration { get; set; } = 0.1f;

    protected override void OnEnabled() => Tint(0);

    protected override void OnStateChanged()
    {
        base.OnStateChanged();
        if (IsActiveAndEnabled) Tint(FadeDuration);
    }

    void Tint(float seconds)
    {
        var color = !Interactable ? DisabledColor : IsPressed ? PressedColor : IsHovered ? HighlightedColor : NormalColor;
        foreach (var graphic in GetComponent<MultiImageTargetGraphics>()?.TargetGraphics ?? []) graphic.TintTo(color, seconds);
    }
}

/// <summary>The graphics that a <see cref="MultiImageButton"/> tints. A list inside another adds its graphics to that one.</summary>
public sealed class MultiImageTargetGraphics : Component
{
    public List<Graphic> TargetGraphics { get; set; } = [];

    public void AddGraphics(IEnumerable<Graphic> graphics) => TargetGraphics.AddRange(graphics);

    protected override void OnCreated()
    {
        for (var above = Object.Parent; above != null; above = above.Parent)
            above.GetComponent<MultiImageTargetGraphics>()?.AddGraphics(TargetGraphics);
    }
}
