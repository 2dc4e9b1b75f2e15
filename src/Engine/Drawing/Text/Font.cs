using System.Globalization;
using System.Text;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

/// <summary>
/// Shapes and measures text, in shares of its size, without a window. What one file lacks comes from the next, and what all lack is a box:
/// nobody has a name that can't be seen.
/// </summary>
public sealed class Font
{
    const int RunsKept = 4000;

    readonly Dictionary<string, GlyphRun> _runs = [];
    readonly List<Glyph> _glyphs = [];
    Lazy<FontFace>[] _faces;

    internal Font(Lazy<FontFace>[] faces) => _faces = faces;

    public float CapHeight => _faces[0].Value.CapHeight;

    public float Measure(string text, float size, float spacing = 0) => Shape(text).WidthAt(size, spacing);

    /// <summary>Whether any of the files has this character.</summary>
    public bool Has(Rune character) => FaceFor(character) != null;

    /// <summary>Places the letters of one line.</summary>
    public GlyphRun Shape(string text) => _runs.TryGetValue(text, out var known) ? known : ShapeAnew(text);

    /// <summary>The same for a piece of a text, which is only copied the first time.</summary>
    public GlyphRun Shape(ReadOnlySpan<char> text) =>
        _runs.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out var known) ? known : ShapeAnew(text.ToString());

    internal void Use(Lazy<FontFace>[] faces)
    {
        _faces = faces;
        _runs.Clear();
    }

    GlyphRun ShapeAnew(string text)
    {
        if (_runs.Count >= RunsKept) _runs.Clear();
        _glyphs.Clear();
        FontFace? face = null;
        var (start, end, x) = (0, 0, 0f);
        var isBackwards = false;
        foreach (var character in text.EnumerateRunes())
        {
            // Hebrew and Arabic words stand in their order only if the blanks and commas between them are of the same stretch.
            var isBetween = !Rune.IsLetterOrDigit(character);
            var next = isBetween && isBackwards && face!.Has(character.Value) ? face : FaceFor(character) ?? FaceForMissing(character);
            if (!isBetween) isBackwards = character.Value is >= 0x0590 and < 0x0900;
            if (face != null && next != face)
            {
                x = face.Shape(text, start, end - start, x, _glyphs);
                start = end;
            }

            face = next;
            end += character.Utf16SequenceLength;
        }

        if (face != null) x = face.Shape(text, start, end - start, x, _glyphs);
        return _runs[text] = new GlyphRun([.. _glyphs], x);
    }

    FontFace? FaceFor(Rune character)
    {
        foreach (var face in _faces)
            if (face.Value.Has(character.Value)) return face.Value;
        return null;
    }

    FontFace FaceForMissing(Rune character)
    {
        var isSeen = Rune.GetUnicodeCategory(character) is not (UnicodeCategory.Control or UnicodeCategory.Format
            or UnicodeCategory.SpaceSeparator or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator
            or UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark);
        return (isSeen ? _faces.FirstOrDefault(face => face.Value.MarksGaps) ?? _faces[0] : _faces[0]).Value;
    }
}
