using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>The colours and the lettering of what is drawn over a unit's head.</summary>
static class UnitPalette
{
    public static readonly Color Ink = Color.FromRgb(0x2A1845);
    public static readonly Color Hollow = Color.FromRgb(0x453A86);

    static readonly TextInk Letters = new(Color.White, Color.White, 0.095f, Ink, 0.06f, 0.035f);

    public static void DrawNumber(Painter painter, Font font, string text, float size, Vector2 middle)
    {
        var run = font.Shape(text);
        painter.DrawText(run, size, middle + new Vector2(-run.WidthAt(size, Letters.Spacing), font.CapHeight * size) / 2, Letters);
    }
}
