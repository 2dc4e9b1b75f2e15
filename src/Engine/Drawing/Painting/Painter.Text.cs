using System.Numerics;

namespace Brimvale.Engine.Drawing;

public sealed partial class Painter
{
    const float PlacesInAPixel = 3;

    /// <summary>Draws a line of letters from the left end of its baseline.</summary>
    public void DrawText(GlyphRun run, float size, Vector2 baseline, in TextInk ink, TextPass pass = TextPass.Both)
    {
        if (!IsVisible(new Rect(baseline.X, baseline.Y - size, run.WidthAt(size, ink.Spacing), size).Grown(size))) return;
        if (pass == TextPass.Both)
        {
            DrawText(run, size, baseline, ink, TextPass.Outline);
            pass = TextPass.Fill;
        }

        for (var i = 0; i < run.Glyphs.Length; i++)
        {
            ref readonly var glyph = ref run.Glyphs[i];
            DrawGlyph(glyph, size, baseline + new Vector2(glyph.X + ink.Spacing * (i + 0.5f), glyph.Y) * size, ink, pass);
        }
    }

    /// <summary>Draws one letter with its origin at a point of the baseline; the glyph's own place in its run is not added.</summary>
    public void DrawGlyph(in Glyph glyph, float size, Vector2 at, in TextInk ink, TextPass pass = TextPass.Both)
    {
        if (size <= 0 || Tint.A <= Invisible || !IsVisible(new Rect(at.X - size / 2, at.Y - size * 1.5f, size * 2.5f, size * 2.5f))) return;
        if ((pass & TextPass.Outline) != 0 && ink.Outline > 0 && Shows(ink.OutlineColor))
        {
            // Outlines overlap each other and lie under the letters, so they must fade faster to seem to fade evenly.
            var color = Mix(ink.OutlineColor) * Math.Min(1, Tint.A * Math.Max(ink.Top.A, ink.Bottom.A));
            DrawGlyph(glyph, size, ink.Outline, ink.Drop, at, color, color);
        }

        if ((pass & TextPass.Fill) != 0) DrawGlyph(glyph, size, 0, 0, at, Mix(ink.Top), Mix(ink.Bottom));
    }

    void DrawGlyph(in Glyph glyph, float size, float outline, float drop, Vector2 at, Vector4 top, Vector4 bottom)
    {
        var matrix = Matrix;
        var paintedSize = Math.Max(1, MathF.Round(size));
        var stretch = size / paintedSize;
        var shift = 0f;
        if (IsUpright && Math.Abs(matrix.M11 / _baseScale - 1) < 0.002f && Math.Abs(matrix.M22 / _baseScale - 1) < 0.002f)
        {
            // Text at rest sits on whole pixels, painted at one of a few places between them, and so stays sharp.
            var pixel = Vector2.Transform(at, matrix);
            var x = MathF.Round(pixel.X * PlacesInAPixel);
            var whole = MathF.Floor(x / PlacesInAPixel);
            shift = (x - whole * PlacesInAPixel) / PlacesInAPixel;
            Matrix = Matrix3x2.CreateScale(_baseScale) * Matrix3x2.CreateTranslation(whole, MathF.Round(pixel.Y));
        }
        else
        {
            Apply(Matrix3x2.CreateScale(stretch) * Matrix3x2.CreateTranslation(at));
        }

        var source = new GlyphPaintable(
            glyph.Face, glyph.Id, paintedSize, ToQuarters(outline * paintedSize), ToQuarters(drop * paintedSize), shift);
        var painting = _glyphs.Get(source, PixelScale);
        var area = painting.Area;
        if (area.Width > 0)
        {
            // The colours run over the height of a capital, whatever the letter.
            var capital = glyph.Face.CapHeight * paintedSize;
            var upper = Vector4.Lerp(bottom, top, Math.Clamp(-area.Y / capital, 0, 1));
            var lower = Vector4.Lerp(bottom, top, Math.Clamp(-area.Bottom / capital, 0, 1));
            Quad(painting.Page.Texture, area, painting.Uv, upper, lower);
        }

        Matrix = matrix;
    }

    static float ToQuarters(float pixels) => MathF.Round(pixels * 4) / 4;
}
