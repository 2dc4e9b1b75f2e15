using System.Numerics;

namespace Brimvale.Engine.Drawing;

/// <summary>A box of plain colour in the world, centred on its object.</summary>
[Element]
public sealed class ShapeRenderer : Drawable
{
    /// <summary>In units.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The corners' radius in units.</summary>
    public float Radius { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>Whether it reaches both sides of the window, however wide that is.</summary>
    public bool FillsWidth { get; set; }

    protected override void Draw(Painter painter)
    {
        var rect = Rect.Around(Vector2.Zero, Size * Camera.PixelsPerUnit);
        if (FillsWidth) rect = painter.VisibleArea with { Y = rect.Y, Height = rect.Height };
        if (Radius > 0) painter.RoundedBox(rect, Radius * Camera.PixelsPerUnit, Color);
        else painter.Fill(rect, Color);
    }
}
