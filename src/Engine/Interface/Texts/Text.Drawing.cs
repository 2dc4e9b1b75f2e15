/*
 * Paints the letters of _layout, the outlines of the whole text before any fill, so that no
 * outline covers a neighbour's face. It uses the layout as last fitted and doesn't settle it
 * first. BaselineOf gives a letter's resting place; drawing adds MotionOf to it, while CellOf
 * leaves the motion out.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

public partial class Text
{
    protected override void Paint(Painter painter)
    {
        // Letters may reach beyond the box, so the test is widened by the font size or the text's
        // excess width, whichever is more.
        if (!painter.IsVisible(Bounds.Grown(Math.Max(FontSize, _layout.Size.X - Bounds.Width)))) return;
        painter.Tint *= Color.White.WithAlpha(Color.A);
        if (_shapedStyle.Outline > 0) DrawLetters(painter, TextPass.Outline);
        DrawLetters(painter, TextPass.Fill);
    }

    void DrawLetters(Painter painter, TextPass pass)
    {
        foreach (ref readonly var letter in _layout.Letters)
        {
            if (letter.Index >= VisibleCharacters) return;
            var size = letter.Size * _layout.Scale;
            var at = BaselineOf(letter) + MotionOf(letter) * size;
            if (letter.Picture is null) DrawGlyph(painter, letter, at, size, pass);
            else if (pass == TextPass.Fill) painter.Draw(letter.Picture, PictureRect(letter, at, size), Color.White);
        }
    }

    void DrawGlyph(Painter painter, in Letter letter, Vector2 at, float size, TextPass pass)
    {
        var style = _shapedStyle;
        // The tint already carries the alpha of Color; keeping it here would count it twice,
        // turning 0.5 into 0.25.
        var top = letter.Style.Color ?? Color.WithAlpha(1);
        // The style's second colour applies only while neither a tag nor the text itself sets a
        // colour.
        var bottom = letter.Style.Color is null && _color is null ? style.BottomColor ?? top : top;
        var marks = letter.Style.Marks;
        if (pass == TextPass.Fill && (marks & (LetterMarks.Underline | LetterMarks.Strike)) != 0)
        {
            // Y grows downwards. The extra 0.04 is half the bar's thickness, which centres a
            // strike on half the capitals' height.
            var height = (marks & LetterMarks.Strike) != 0 ? -_layout.CapHeight / 2 - 0.04f : 0.1f;
            painter.Fill(new Rect(at.X, at.Y + height * size, letter.Advance * _layout.Scale, size * 0.08f), top);
        }

        // Blanks leave only now, so that bars run on between words.
        if (letter.IsBlank) return;
        // Outline is a part of the size, so small letters get a floor: at size 20 it is at least 3
        // / 20 = 0.15.
        var ink = style.Outline > 0
            ? new TextInk(top, bottom, Math.Max(style.Outline, ThinnestOutline / size), style.OutlineColor, style.Drop)
            : new TextInk(top, bottom);
        at += new Vector2(letter.Glyph.X, letter.Glyph.Y) * size;
        painter.DrawGlyph(letter.Glyph, size, at, ink, pass);
        if ((marks & LetterMarks.Bold) != 0) painter.DrawGlyph(letter.Glyph, size, at + new Vector2(size * 0.04f, 0), ink, pass);
    }

    Rect PictureRect(in Letter letter, Vector2 at, float size)
    {
        var middle = at + new Vector2(letter.Advance * _layout.Scale, -_layout.CapHeight * size) / 2;
        return Rect.Around(middle, letter.Picture!.Size * (size * TextLayout.PictureSize / letter.Picture.Size.Y));
    }

    /// <summary>How far a waving or shaking letter is from its place, as a part of its size.</summary>
    Vector2 MotionOf(in Letter letter)
    {
        // Wrapping each hour keeps the number small enough for a float to stay precise.
        var time = (float)(Clock.RealTime % 3600);
        if ((letter.Style.Marks & LetterMarks.Wave) != 0) return new Vector2(0, MathF.Sin(time * 7 - letter.Index * 0.7f) * 0.11f);
        if ((letter.Style.Marks & LetterMarks.Shake) == 0) return Vector2.Zero;
        var beat = MathF.Floor(time * 24) + letter.Index * 17;
        return new Vector2(MathF.Sin(beat * 12.9f), MathF.Sin(beat * 78.2f)) * 0.05f;
    }

    Vector2 BaselineOf(in Letter letter)
    {
        var inner = Inner;
        // Each line is aligned by its own width, but all of them by the height of the whole text.
        return inner.Min + (inner.Size - new Vector2(_layout.WidthOf(letter.Line), _layout.Size.Y)) * Align.Fraction() + letter.Position;
    }

    Rect CellOf(in Letter letter)
    {
        var size = letter.Size * _layout.Scale;
        return new Rect(BaselineOf(letter) - new Vector2(0, size * 0.9f), new Vector2(letter.Advance * _layout.Scale, size * 1.15f));
    }
}
