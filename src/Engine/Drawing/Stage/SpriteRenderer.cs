using System.Numerics;

namespace Brimvale.Engine.Drawing;

/// <summary>Shows a drawing in the world.</summary>
[Element]
public sealed class SpriteRenderer : Drawable
{
    Sprite? _sprite;

    /// <summary>The drawing's address, such as <c>board-multiplier:gold</c>.</summary>
    public string? Drawing
    {
        get;
        set
        {
            field = value;
            _sprite = null;
        }
    }

    public Sprite? Sprite
    {
        get => _sprite ??= string.IsNullOrEmpty(Drawing) ? null : World.Art.Get(Drawing);
        set
        {
            Drawing = value?.Address;
            _sprite = value;
        }
    }

    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>The size in units; without one the drawing has its own. A drawing with slices stretches only its middle.</summary>
    public Vector2? Size { get; set; }

    /// <summary>The point that stands on the object, in shares of the canvas from its upper left; without one the drawing's root.</summary>
    public Vector2? Pivot { get; set; }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    public Look Look { get; set; }

    /// <summary>Whether the drawing is repeated over the size instead of stretched.</summary>
    public bool Tiled { get; set; }

    /// <summary>Whether it adds light instead of covering.</summary>
    public bool Additive { get; set; }

    /// <summary>How much white lies over it, from 0 to 1.</summary>
    public float Flash { get; set; }

    protected override void Draw(Painter painter)
    {
        if (Sprite is not { } sprite) return;
        var size = Size * Camera.PixelsPerUnit ?? sprite.Size;
        var rect = new Rect(-size * (Pivot ?? sprite.Root / sprite.Size), size);
        if (FlipX || FlipY) painter.Apply(Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1));
        painter.Additive |= Additive;
        Draw(painter, sprite, rect, Color, Look);
        if (Flash > 0) Draw(painter, sprite, rect, Color.White.WithAlpha(Flash * Color.A), Look | Look.White);
    }

    void Draw(Painter painter, Sprite sprite, Rect rect, Color color, Look look)
    {
        if (Tiled) painter.DrawTiled(sprite, rect, color, look);
        else if (Size != null) painter.DrawSliced(sprite, rect, color, look);
        else painter.Draw(sprite, rect, color, look);
    }
}
