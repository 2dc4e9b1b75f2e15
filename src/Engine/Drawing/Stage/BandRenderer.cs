using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimvale.Engine.Drawing;

/// <summary>What lines and trails share: a band whose width and colour change from its start to its end.</summary>
public abstract class BandRenderer : Drawable
{
    readonly List<LinePoint> _band = [];

    /// <summary>In units.</summary>
    public float Width { get; set; } = 0.1f;

    /// <summary>The width at the end, if it differs.</summary>
    public float? EndWidth { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>The colour at the end, if it differs.</summary>
    public Color? EndColor { get; set; }

    /// <summary>A drawing that is stretched along the band.</summary>
    public string? Drawing { get; set; }

    /// <summary>The units after which the drawing comes again; zero stretches it once.</summary>
    public float RepeatLength { get; set; }

    /// <summary>Units a second that a repeated drawing moves towards the end.</summary>
    public float Scroll { get; set; }

    /// <summary>Whether it adds light instead of covering.</summary>
    public bool Additive { get; set; }

    protected sealed override void Draw(Painter painter)
    {
        _band.Clear();
        Trace(painter);
        painter.Additive |= Additive;
        var points = CollectionsMarshal.AsSpan(_band);
        var sprite = string.IsNullOrEmpty(Drawing) ? null : World.Art.Get(Drawing);
        if (sprite == null || RepeatLength <= 0)
        {
            painter.Line(points, sprite);
            return;
        }

        var scrolled = (float)(Clock.Time * Scroll % RepeatLength);
        painter.RepeatingLine(points, sprite, RepeatLength * Camera.PixelsPerUnit, scrolled * Camera.PixelsPerUnit);
    }

    /// <summary>Adds the band's points, from start to end.</summary>
    protected abstract void Trace(Painter painter);

    /// <summary>Adds a point, in units, that lies a share of the way from start to end.</summary>
    protected void AddToBand(Vector2 position, float share) => _band.Add(new LinePoint(
        Vector2.Transform(position, Camera.UnitsToPixels),
        float.Lerp(Width, EndWidth ?? Width, share) * Camera.PixelsPerUnit,
        Color.Lerp(Color, EndColor ?? Color, share)));
}
