using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>The colours and the lettering of what is drawn over a unit's head.</summary>
static class UnitPalette
{
    public static readonly Color Ink = Color.FromRgb(0x2A1845);
    public static readonly Color Hollow = Color.FromRgb(0x453A86);

    static readonly TextInk Letters = new(Color.White, Color.White, 0.095f, Ink, 0.06f, 0.035f);

    /// <summary>Health and defence as players read them: whole and rounded up, so that nobody who lives shows 0.</summary>
    public static string Write(BigFloat value)
    {
        // What the arithmetic leaves over is no further point.
        const float noise = 0.001f;
        return NumberFormatter.Format(value > noise && value < 1000 ? (BigFloat)BigFloat.CeilToInt(value - noise) : value);
    }

    public static void DrawNumber(Painter painter, Font font, string text, float size, Vector2 middle)
    {
        var run = font.Shape(text);
        painter.DrawText(run, size, middle + new Vector2(-run.WidthAt(size, Letters.Spacing), font.CapHeight * size) / 2, Letters);
    }
}
