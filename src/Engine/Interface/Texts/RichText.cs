/*
 * Splits tagged text into plain letters and a list of styled spans that index into them. Read
 * walks the text once and offers whatever stands between a '<' and the next '>' to ReadTag; what
 * ReadTag refuses is copied as letters. The open tags wait in _open, and _style is their combined
 * result. EndSpan has to run before _style changes, because it books the letters gathered so far
 * under the current style.
 */
using System.Globalization;
using System.Text;

namespace Brimvale.Engine.Interface;

[Flags]
enum LetterMarks : byte { None = 0, Bold = 1, Underline = 2, Strike = 4, NoBreak = 8, Wave = 16, Shake = 32 }

/// <summary>How a stretch of rich text looks. Its size is <c>Scale</c> times the text's, plus <c>ExtraSize</c>.</summary>
readonly record struct LetterStyle(Color? Color, float Scale, float ExtraSize, float FixedWidth, LetterMarks Marks, string? Link)
{
    /// <summary>
    /// Start from this rather than from default, whose Scale of 0 would drop the text's own size.
    /// </summary>
    public static LetterStyle Plain => new(null, 1, 0, 0, LetterMarks.None, null);
}

/// <summary>A stretch of <see cref="RichText.Letters"/> in one style, or one picture.</summary>
readonly record struct TextSpan(int Start, int Length, LetterStyle Style, string? Picture);

/// <summary>Takes a text with tags apart into its letters and their styles. Anything that is no known tag is shown as written.</summary>
sealed class RichText
{
    public const char PictureLetter = '\uFFFC';

    readonly StringBuilder _letters = new();
    readonly List<(string Name, string Value)> _open = [];
    LetterStyle _style;
    int _spanStart;

    public string Letters { get; private set; } = "";
    public List<TextSpan> Spans { get; } = [];

    public void Read(string text, bool readsTags)
    {
        // The list is reused, so spans from an earlier Read are gone after this.
        Spans.Clear();
        if (!readsTags || !text.Contains('<'))
        {
            Letters = text;
            Spans.Add(new TextSpan(0, text.Length, LetterStyle.Plain, null));
            return;
        }

        _letters.Clear();
        _open.Clear();
        _style = LetterStyle.Plain;
        _spanStart = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            // A refused tag gives up only its '<', and the scan goes on right behind it: in "a < b
            // <b>c" the piece " b <b" is unknown, yet the "<b>" inside it is still found.
            if (end > 0 && ReadTag(text[(i + 1)..end])) i = end;
            else _letters.Append(text[i]);
        }

        EndSpan();
        Letters = _letters.ToString();
    }

    bool ReadTag(string tag)
    {
        // A short form such as <#ff0000> is stored under the name "color", so </color> closes it.
        if (tag.StartsWith('#')) tag = "color=" + tag;
        var equals = tag.IndexOf('=');
        var name = (equals < 0 ? tag : tag[..equals]).Trim().ToLowerInvariant();
        // Trimming the slash too lets <sprite="coin"/> give "coin".
        var value = equals < 0 ? "" : tag[(equals + 1)..].Trim(' ', '"', '\'', '/');
        switch (name)
        {
            case "br" or "br/":
                _letters.Append('\n');
                return true;
            case "lt":
                _letters.Append('<');
                return true;
            case "sprite" or "sprite name" or "icon":
                // The first call ends the letters before the picture, the second gives its
                // placeholder letter a span of its own.
                EndSpan();
                _letters.Append(PictureLetter);
                EndSpan(value);
                return true;
            case ['/', .. var closed]:
                return Close(closed);
        }

        // Nothing has changed yet when Apply returns null, so the tag can still be shown as
        // written.
        if (Apply(_style, name, value) is not { } style) return false;
        EndSpan();
        _open.Add((name, value));
        _style = style;
        return true;
    }

    bool Close(string name)
    {
        var index = _open.FindLastIndex(tag => tag.Name == name);
        if (index < 0) return false;

        // Tags needn't close in order, so the style is made anew from those still open.
        EndSpan();
        _open.RemoveAt(index);
        _style = LetterStyle.Plain;
        foreach (var tag in _open) _style = Apply(_style, tag.Name, tag.Value) ?? _style;
        return true;
    }

    void EndSpan(string? picture = null)
    {
        if (_letters.Length > _spanStart) Spans.Add(new TextSpan(_spanStart, _letters.Length - _spanStart, _style, picture));
        _spanStart = _letters.Length;
    }

    /// <summary>
    /// Null means no known tag or an unreadable value. Sizes replace each other instead of
    /// multiplying: in a text of size 34, "50%" gives 17, "+4" gives 38 and "40" gives 40. The tag
    /// "i" is accepted but changes nothing.
    /// </summary>
    static LetterStyle? Apply(LetterStyle style, string name, string value) => name switch
    {
        "color" => ReadColor(value) is { } color ? style with { Color = color } : null,
        "size" when value.EndsWith('%') => Number(value[..^1]) is { } part ? style with { Scale = part / 100, ExtraSize = 0 } : null,
        "size" when value is ['+' or '-', ..] => Number(value) is { } more ? style with { Scale = 1, ExtraSize = more } : null,
        "size" => Number(value) is { } size ? style with { Scale = 0, ExtraSize = size } : null,
        "mspace" => Number(value.Replace("em", "")) is { } width ? style with { FixedWidth = width } : null,
        "link" => style with { Link = value, Marks = style.Marks | (value is "wave" or "shake" ? MarkOf(value) : LetterMarks.None) },
        "i" => style,
        _ => MarkOf(name) is var mark and not LetterMarks.None ? style with { Marks = style.Marks | mark } : null,
    };

    static LetterMarks MarkOf(string name) => name switch
    {
        "b" => LetterMarks.Bold,
        "u" => LetterMarks.Underline,
        "s" => LetterMarks.Strike,
        "nobr" => LetterMarks.NoBreak,
        "wave" => LetterMarks.Wave,
        "shake" => LetterMarks.Shake,
        _ => LetterMarks.None,
    };

    static Color? ReadColor(string value) => Color.TryParse(value, out var color) ? color : null;

    static float? Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
