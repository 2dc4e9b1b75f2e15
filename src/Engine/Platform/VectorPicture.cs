/*
 * Parses an SVG once into a recorded picture and replays it into pixels at whatever size is asked
 * for. The constructor ends with a survey, a small trial painting that yields the bounds and edge
 * colours. The scaled Paint then uses those bounds to leave out empty margins, while both Paint
 * methods share Draw, which works in the drawing's own units and applies the look.
 */
using System.Numerics;
using System.Xml.Linq;
using Brimvale.Engine.Drawing;
using SkiaSharp;

namespace Brimvale.Engine.Platform;

/// <summary>A parsed SVG that can be painted at any size, on any thread.</summary>
sealed class VectorPicture
{
    /// <summary>
    /// Longest side of the survey in pixels; smaller drawings are not enlarged.
    /// </summary>
    const float SurveySize = 360;

    readonly SKPicture _picture;
    readonly Vector2 _size;

    public VectorPicture(string svgText, Vector2 size)
    {
        _size = size;
        _picture = SvgRecorder.Record(XElement.Parse(svgText), SKRect.Create(size.X, size.Y));
        // Comes last, as it paints with both the size and the picture.
        Survey();
    }

    /// <summary>The part of the canvas that has any paint on it.</summary>
    public Rect Bounds { get; private set; }

    /// <summary>The usual colour of the uppermost row.</summary>
    public Color TopColor { get; private set; }

    /// <summary>The usual colour of the lowest row.</summary>
    public Color BottomColor { get; private set; }

    /// <summary>Paints what lies inside the bounds, and says exactly which area of the canvas the pixels cover.</summary>
    public Pixels Paint(float scale, Look look, out Rect area)
    {
        // The canvas ends on whole pixels, so that pictures which repeat meet without a seam.
        var canvas = Vector2.Max(Vector2.One, Vector2.Round(_size * scale));
        // Rounding makes this differ slightly from the scale, and by axis: a width of 10.3 at
        // scale 2 becomes 21 pixels, a factor of about 2.04.
        var factor = canvas / _size;
        var bounds = look.HasFlag(Look.Whole) ? new Rect(0, 0, _size.X, _size.Y) : Bounds;
        // Leaves a margin around the bounds, kept within the canvas: edges at 10.7 and 50.4 give
        // pixels 8 to 53. An unpainted drawing has empty bounds and still gets at least one pixel
        // each way.
        var left = (int)Math.Max(0, bounds.X * factor.X - 2);
        var top = (int)Math.Max(0, bounds.Y * factor.Y - 2);
        var width = Math.Max(1, (int)Math.Min(canvas.X, bounds.Right * factor.X + 3) - left);
        var height = Math.Max(1, (int)Math.Min(canvas.Y, bounds.Bottom * factor.Y + 3) - top);
        // Computed back from the whole pixels, not from the bounds, so that it includes margin and
        // rounding.
        area = new Rect(left / factor.X, top / factor.Y, width / factor.X, height / factor.Y);
        return Pixels.Paint(width, height, surface =>
        {
            // Must precede Scale: the offset is in pixels and would otherwise be multiplied by the
            // factor.
            surface.Translate(-left, -top);
            surface.Scale(factor.X, factor.Y);
            Draw(surface, look);
        });
    }

    /// <summary>Paints the whole canvas.</summary>
    public Pixels Paint(int width, int height) => Pixels.Paint(width, height, surface =>
    {
        surface.Scale(width / _size.X, height / _size.Y);
        Draw(surface, Look.Plain);
    });

    void Draw(SKCanvas surface, Look look)
    {
        if (look.HasFlag(Look.Round))
        {
            using var oval = new SKRoundRect(SKRect.Create(_size.X, _size.Y), _size.X / 2, _size.Y / 2);
            surface.ClipRoundRect(oval, antialias: true);
        }

        // Only one filter applies, White before Locked before Grey. SrcIn keeps the drawing's
        // alpha and replaces its colours with white.
        using var filter = look.HasFlag(Look.White) ? SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn)
            : look.HasFlag(Look.Locked) ? Faded(colour: 0.15f, brightness: 0.62f)
            : look.HasFlag(Look.Grey) ? Faded(colour: 0, brightness: 1)
            : null;
        using var paint = filter == null ? null : new SKPaint { ColorFilter = filter };
        surface.DrawPicture(_picture, paint);
    }

    static SKColorFilter Faded(float colour, float brightness)
    {
        // The weights add up to 1, so white comes out at exactly the brightness: for Locked, 0.85
        // * 0.62 + 0.15 * 0.62 = 0.62.
        var grey = new Vector3(0.3f, 0.59f, 0.11f) * (1 - colour) * brightness;
        var own = colour * brightness;
        return SKColorFilter.CreateColorMatrix(
        [
            grey.X + own, grey.Y, grey.Z, 0, 0,
            grey.X, grey.Y + own, grey.Z, 0, 0,
            grey.X, grey.Y, grey.Z + own, 0, 0,
            0, 0, 0, 1, 0,
        ]);
    }

    void Survey()
    {
        var small = Vector2.Max(Vector2.One, Vector2.Round(_size * Math.Min(1, SurveySize / Math.Max(_size.X, _size.Y))));
        // This overload does not read Bounds, which are not known yet.
        using var pixels = Paint((int)small.X, (int)small.Y);
        var min = small;
        var max = Vector2.Zero;
        for (var y = 0; y < pixels.Height; y++)
        {
            var row = pixels.Row(y);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            min = Vector2.Min(min, new Vector2(first, y));
            // The far corner is exclusive, hence the + 1; max therefore stays zero only if no row
            // has paint.
            max = Vector2.Max(max, new Vector2(row.LastIndexOfAnyExcept(0u) + 1, y + 1));
        }

        var unit = _size / small;
        Bounds = max == Vector2.Zero ? default : Rect.FromCorners(min * unit, max * unit);
        // Median sorts the row in place, so it has to wait until the bounds are found.
        TopColor = Median(pixels.Row(0));
        BottomColor = Median(pixels.Row(pixels.Height - 1));
    }

    static Color Median(Span<uint> row)
    {
        // A colour that fills more than half of the row always covers its middle after sorting: 3
        // 9 0 9 9 becomes 0 3 9 9 9, giving 9.
        row.Sort();
        return Pixels.ToColor(row[row.Length / 2]);
    }
}
