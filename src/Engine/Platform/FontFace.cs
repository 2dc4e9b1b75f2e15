using System.Numerics;
using Brimvale.Engine.Drawing;
using HarfBuzzSharp;
using SkiaSharp;

namespace Brimvale.Engine.Platform;

/// <summary>One font file: places letters and paints them. Measures are shares of the text size.</summary>
sealed class FontFace
{
    readonly SKTypeface _typeface;
    readonly HarfBuzzSharp.Font _shaper;
    readonly float _unitsPerEm;

    public FontFace(string path)
    {
        // Not Blob.FromFile, which reads nothing on Windows where a folder's name has letters outside the system's code page.
        var file = SKData.Create(path) ?? throw new ContentException(path, 0, "this file can't be read");
        _typeface = SKTypeface.FromData(file) ?? throw new ContentException(path, 0, "this is not a font");
        using var blob = new Blob(file.Data, (int)file.Size, MemoryMode.ReadOnly, file.Dispose);
        using var face = new Face(blob, 0);
        _unitsPerEm = face.UnitsPerEm;
        _shaper = new HarfBuzzSharp.Font(face);
        _shaper.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        CapHeight = _shaper.TryGetNominalGlyph('H', out var capital) && _shaper.TryGetGlyphExtents(capital, out var extents)
            ? extents.YBearing / _unitsPerEm
            : 0.7f;
    }

    public float CapHeight { get; }

    /// <summary>It draws a box, or the like, for what it lacks.</summary>
    public bool MarksGaps => IsDrawn(0);

    public bool Has(int codePoint) => _shaper.TryGetNominalGlyph(codePoint, out _);

    public bool IsDrawn(ushort glyph)
    {
        using var font = new SKFont(_typeface, 100);
        using var path = font.GetGlyphPath(glyph);
        return path is { IsEmpty: false };
    }

    /// <summary>Appends the glyphs of a stretch of the text, starting at x, and returns where the next would stand.</summary>
    public float Shape(string text, int start, int length, float x, List<Glyph> glyphs)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text, start, length);
        buffer.GuessSegmentProperties();

        // Without ligatures, letters can be spaced out, typed one by one and edited.
        _shaper.Shape(buffer, new Feature(new Tag('l', 'i', 'g', 'a'), 0));
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var advance = places[i].XAdvance / _unitsPerEm;
            glyphs.Add(new Glyph(x + places[i].XOffset / _unitsPerEm, -places[i].YOffset / _unitsPerEm, advance, (int)infos[i].Cluster)
            {
                Face = this,
                Id = (ushort)infos[i].Codepoint,
            });
            x += advance;
        }

        return x;
    }

    /// <summary>
    /// Paints a glyph in white, thickened by the outline and once more lower by the drop.
    /// The area is in pixels from its origin on the baseline.
    /// </summary>
    public Pixels Paint(ushort id, float size, float outline, float drop, float shift, out Rect area)
    {
        using var font = new SKFont(_typeface, size) { Hinting = SKFontHinting.None };
        using var path = font.GetGlyphPath(id);
        if (path == null || path.IsEmpty)
        {
            area = default;
            return Pixels.Paint(1, 1, _ => { });
        }

        var bounds = path.Bounds;
        var min = new Vector2(MathF.Floor(bounds.Left - outline) - 1, MathF.Floor(bounds.Top - outline + Math.Min(0, drop)) - 1);
        var max = new Vector2(MathF.Ceiling(bounds.Right + outline + shift), MathF.Ceiling(bounds.Bottom + outline + Math.Max(0, drop)));
        area = Rect.FromCorners(min, max + Vector2.One);
        return Pixels.Paint((int)area.Width, (int)area.Height, surface =>
        {
            surface.Translate(shift - min.X, -min.Y);
            Draw(surface, path, outline);
            if (drop == 0) return;
            surface.Translate(0, drop);
            Draw(surface, path, outline);
        });
    }

    static void Draw(SKCanvas surface, SKPath path, float outline)
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        surface.DrawPath(path, paint);
        if (outline <= 0) return;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = outline * 2;
        surface.DrawPath(path, paint);
    }
}
