/*
 * Holds the drawing helpers and colours for board pieces. Pixels turns board units, where Y grows
 * upwards, into drawing pixels, where it grows downwards; Bar, Label and Centered expect pixels
 * already.
 */
using Brimvale.Engine.Drawing;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Board;

/// <summary>The strokes that the pieces of the board share.</summary>
static class BoardPaint
{
    public const float Outline = 6;

    public static readonly Color Steel = Color.FromRgb(0xC9D6EE);
    public static readonly Color Lever = Color.FromRgb(0xE88A1A);

    static readonly TextInk Letters = new(Color.White, Color.White, 0.1f, Palette.Ink, 0.06f, 0.035f);

    public static Vector2 Pixels(Vector2 units) => new Vector2(units.X, -units.Y) * Camera.PixelsPerUnit;

    /// <summary>An outlined bar with round ends and a sheen, between two points in pixels; its outline is where balls touch.</summary>
    public static void Bar(Painter painter, Vector2 from, Vector2 to, float radius, Color color)
    {
        // Keeps the bar pointing right so that the sheen stays on its upper side. The one pixel of
        // tolerance stops a nearly upright bar from flipping.
        if (to.X < from.X - 1) (from, to) = (to, from);
        var outer = painter.Matrix;
        painter.Apply(Matrix3x2.CreateRotation(MathF.Atan2(to.Y - from.Y, to.X - from.X)) * Matrix3x2.CreateTranslation(from));
        var length = Vector2.Distance(from, to);
        // The outline straddles the radius: with radius 20 the ink reaches 23 from the axis and
        // the colour 17.
        var bar = new Rect(0, 0, length, 0).Grown(radius + Outline / 2);
        painter.RoundedBox(bar, bar.Height / 2, Palette.Ink);
        painter.RoundedBox(bar.Grown(-Outline), bar.Height / 2 - Outline, color);
        painter.RoundedBox(new Rect(0, -radius / 2, length, radius * 0.45f), radius * 0.22f, Color.Lerp(color, Color.White, 0.55f));
        painter.Matrix = outer;
    }

    public static void Label(Painter painter, Font font, string text, float size, Vector2 middle)
    {
        var run = font.Shape(text);
        // Moves the text left by half its width, letter spacing included, and down by half a
        // capital's height, which centres capitals and digits on the point.
        painter.DrawText(run, size, middle + new Vector2(-run.WidthAt(size, Letters.Spacing), font.CapHeight * size) / 2, Letters);
    }

    public static void Centered(Painter painter, Sprite sprite, Vector2 middle, float scale = 1) =>
        painter.Draw(sprite, Rect.Around(middle, sprite.Size * scale), Color.White);
}
