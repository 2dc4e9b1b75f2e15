namespace Brimvale.Engine.Drawing;

/// <summary>Makes an object and its descendants one thing in the order of drawing, which can be tinted and faded as a whole.</summary>
public sealed class SortingGroup : Drawable
{
    public float Alpha { get; set; } = 1;

    public Color Tint { get; set; } = Color.White;

    protected override bool DrawsChildren => Enabled;

    protected override void Draw(Painter painter)
    {
        var alpha = Alpha * Tint.A;
        if (alpha <= 0) return;
        painter.Tint *= Tint.WithAlpha(1);

        // Faded one by one, the parts would show through each other.
        if (alpha < 1) painter.BeginLayer();
        World.Stage.DrawTree(painter, Object);
        if (alpha < 1) painter.EndLayer(alpha);
    }
}
