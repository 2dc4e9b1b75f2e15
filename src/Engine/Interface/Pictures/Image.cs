using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

public enum ImageMode
{
    /// <summary>Sliced if the drawing has slices, else whole.</summary>
    Auto,

    /// <summary>As large as fits, in its own shape.</summary>
    Whole,

    /// <summary>In its own shape, as small as covers the box; the rest is cut off.</summary>
    Cover,

    Stretched,

    /// <summary>Its borders keep their size. An amount below 1 makes it shorter, with both ends whole: the fill of a bar.</summary>
    Sliced,

    Tiled,

    /// <summary>Cut off at its amount.</summary>
    Filled,

    /// <summary>Shown as far as a clock's hand has swept at its amount.</summary>
    Radial,
}

/// <summary>A drawing. Without a size it has the drawing's; with one side given it keeps the drawing's shape.</summary>
[Element]
public class Image : Graphic
{
    Sprite? _drawing;
    bool _isLookedUp = true;

    /// <summary>"name", "name/part" or "name:ramp"; nothing shows nothing.</summary>
    public string? Sprite { get; set => _isLookedUp &= !Change(ref field, value); }

    public ImageMode Mode { get; set; }
    public Look Look { get; set; }

    /// <summary>How much of a sliced, filled or radial image shows, from 0 to 1.</summary>
    public float Amount { get; set; } = 1;

    public FillFrom FillFrom { get; set; }

    /// <summary>The size of slices' borders and of tiles, as a part of the size they were drawn at.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>Moves the tiles.</summary>
    public Vector2 TileOffset { get; set; }

    public Sprite? Drawing
    {
        get
        {
            if (_isLookedUp) return _drawing;
            _isLookedUp = true;
            _drawing = null;
            if (!string.IsNullOrEmpty(Sprite) && !World.Art.TryGet(Sprite, out _drawing))
                Log.Error($"[{this}] There is no drawing '{Sprite}'.");
            return _drawing;
        }
    }

    protected override Vector2 MeasureContent(Vector2 known, Vector2 room)
    {
        if (Drawing is not { Size: var size } drawing) return known;
        if (Mode is ImageMode.Tiled or ImageMode.Cover) return Sizes.Or(room, size);
        if (!drawing.Slices.IsEmpty) return Hug == Axes.None ? size : base.MeasureContent(known, room);
        return size * (known.X > 0 ? known.X / size.X : known.Y > 0 ? known.Y / size.Y : 1);
    }

    protected override void Paint(Painter painter)
    {
        if (Drawing is not { } drawing || Amount <= 0) return;
        var ratio = Bounds.Size / drawing.Size;
        switch (Mode)
        {
            case ImageMode.Auto or ImageMode.Sliced when !drawing.Slices.IsEmpty:
                painter.DrawSliced(drawing, Shortened(drawing), Color, Look, Zoom);
                break;
            case ImageMode.Auto or ImageMode.Whole:
                painter.Draw(drawing, Rect.Around(Bounds.Center, drawing.Size * Math.Min(ratio.X, ratio.Y)), Color, Look);
                break;
            case ImageMode.Cover:
                painter.Draw(drawing, Rect.Around(drawing.Size / 2, Bounds.Size / Math.Max(ratio.X, ratio.Y)), Bounds, Color, Look);
                break;
            case ImageMode.Tiled:
                painter.DrawTiled(drawing, Bounds, Color, Look, Zoom, TileOffset);
                break;
            case ImageMode.Radial:
                painter.DrawRadial(drawing, Bounds, Amount, Color, look: Look);
                break;
            default:
                painter.DrawFilled(drawing, Bounds, Amount, Color, FillFrom, Look);
                break;
        }
    }

    Rect Shortened(Sprite drawing)
    {
        if (Amount >= 1) return Bounds;
        var ends = (drawing.Slices.Left + drawing.Slices.Right) * Bounds.Height / drawing.Size.Y;
        var width = Math.Min(Bounds.Width, Math.Max(ends, Bounds.Width * Amount));
        return Bounds with { X = FillFrom == FillFrom.Right ? Bounds.Right - width : Bounds.X, Width = width };
    }
}
