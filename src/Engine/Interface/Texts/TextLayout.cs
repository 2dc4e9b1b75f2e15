using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

/// <summary>Shapes a text once, then breaks and shrinks it to fit a room as often as layout asks, without allocating.</summary>
sealed class TextLayout
{
    /// <summary>A picture in a line is this much higher than the letters' size.</summary>
    public const float PictureSize = 1.25f;

    const float ScaleBeforeBreaking = 0.8f;
    const float ScaleBeforeBreakingWords = 0.6f;
    const float ScaleStep = 0.04f;
    const float LeastScale = 0.3f;
    const float Slack = 0.5f;

    /// <summary>In sizes of a letter: a paragraph doesn't end in a line of one syllable.</summary>
    const float ShortestLastLine = 3.2f;

    /// <summary>Nor in a single word, where lines end between phrases.</summary>
    const float ShortestLastPhrase = 5;

    /// <summary>Nor in a line this much shorter than the others, where one word looks forgotten.</summary>
    const float ShortestLastShare = 0.3f;

    /// <summary>A line that is at least so full ends before a word rather than within one.</summary>
    const float FullEnough = 0.5f;

    readonly RichText _rich = new();
    readonly List<(int End, float Width, float Size)> _lines = [];
    Letter[] _letters = [];
    int _count;
    TextStyle _style = TextStyle.Default;
    float _capHeight;
    bool _brokeAWord;

    /// <summary>Some of its lines might end within a phrase: it is Chinese or Japanese.</summary>
    bool _hasPhrases;

    /// <summary>Lines end between phrases rather than anywhere in a Chinese sentence.</summary>
    bool _keepsPhrases;

    /// <summary>How many lines end within a phrase.</summary>
    int _cutPhrases;

    /// <summary>Somebody typed it, perhaps without a single blank.</summary>
    bool _isTyped;

    (Vector2 Room, TextFit Fit, int Lines)? _fittedFor;

    public ReadOnlySpan<Letter> Letters => _letters.AsSpan(0, _count);
    public string PlainText => _rich.Letters;
    public int LineCount => _lines.Count;
    public bool IsFitted => _fittedFor != null;
    public Vector2 Size { get; private set; }

    /// <summary>How much the text had to shrink.</summary>
    public float Scale { get; private set; } = 1;

    public bool Overflows { get; private set; }

    /// <summary>Kept free at both ends of a line for the outline.</summary>
    float Rim => _style.Outline * _style.Size * Scale;

    public float CapHeight => _capHeight;

    public float WidthOf(int line) => _lines[line].Width;

    public void Shape(World world, string text, TextStyle style, bool readsTags, bool capitals)
    {
        _style = style;
        _isTyped = !readsTags;
        _count = 0;
        _hasPhrases = false;
        _fittedFor = null;
        _rich.Read(text, readsTags);
        var font = FontOf(world, style);
        _capHeight = font.CapHeight;
        foreach (var span in _rich.Spans)
        {
            var size = Math.Max(1, style.Size * span.Style.Scale + span.Style.ExtraSize);
            var letter = new Letter { Style = span.Style, Size = size, Index = span.Start, Character = RichText.PictureLetter };
            var words = _rich.Letters.Substring(span.Start, span.Length);
            if (span.Picture is null) AddGlyphs(font, capitals ? words.ToUpperInvariant().Replace("ß", "SS") : words, letter);
            else if (world.Art.TryGet(span.Picture, out var picture)) AddPicture(picture, letter);
            else world.Log.Error($"[Text] There is no drawing '{span.Picture}' for the text \"{text}\".");
        }
    }

    static Font FontOf(World world, TextStyle style) => style.Typeface == Typeface.Display ? world.Fonts.Display : world.Fonts.Body;

    /// <summary>Finds the largest size at which the text fits; a side of 0, or 0 lines, is no limit.</summary>
    public void Fit(Vector2 room, TextFit fit, int maxLines)
    {
        if (_fittedFor == (room, fit, maxLines)) return;
        _fittedFor = (room, fit, maxLines);
        _keepsPhrases = false;
        room = Sizes.Or(room, Sizes.Endless);
        if (maxLines == 0) maxLines = fit == TextFit.Shrink ? 2 + PlainText.AsSpan().Count('\n') : int.MaxValue;

        if (fit == TextFit.None) Break(1, float.MaxValue);
        else if (fit == TextFit.Line) Shrink(1, LeastScale, room, wraps: false, int.MaxValue);
        else if (fit == TextFit.Wrap)
        {
            Shrink(1, LeastScale, room, wraps: true, maxLines);
            KeepPhrases(room.X);
            var (_, width, size) = _lines[^1];
            var shortest = Math.Max((_keepsPhrases ? ShortestLastPhrase : ShortestLastLine) * size, ShortestLastShare * Size.X);
            if (width < shortest && !_isTyped && !PlainText.Contains('\n')) EvenOutLines();
        }
        else if (!Shrink(1, ScaleBeforeBreaking, room, wraps: false, int.MaxValue))
        {
            Shrink(ScaleBeforeBreaking, LeastScale, room, wraps: true, maxLines);
            KeepPhrases(room.X);
            EvenOutLines();
        }

        Overflows = Scale < Math.Min(ScaleBeforeBreaking, _style.SmallestSize / _style.Size) - ScaleStep;
        PlaceLetters();
    }

    void AddGlyphs(Font font, string text, Letter letter)
    {
        var start = letter.Index;
        var pen = 0f;
        foreach (var glyph in font.Shape(text.Replace('\n', ' ')).Glyphs)
        {
            var margin = letter.Style.FixedWidth > 0 ? letter.Style.FixedWidth - glyph.Advance : _style.Spacing;
            letter.Glyph = glyph with { X = glyph.X - pen + margin / 2 };
            pen += glyph.Advance;
            letter.Character = text[glyph.Cluster];
            letter.Index = start + glyph.Cluster;
            letter.Advance = (glyph.Advance + margin) * letter.Size;
            Add(letter);
        }
    }

    void AddPicture(Sprite picture, Letter letter)
    {
        letter.Picture = picture;
        letter.Advance = letter.Size * (PictureSize * picture.Size.X / picture.Size.Y + 0.06f);
        Add(letter);
    }

    void Add(Letter letter)
    {
        if (_count > 0 && _letters[_count - 1] is var before)
        {
            var isJoined = before.Index == letter.Index || (before.Style.Marks & letter.Style.Marks & LetterMarks.NoBreak) != 0;
            letter.MayStartLine = !isJoined && LineBreaks.IsAllowed(before.Character, letter.Character);
            var earlier = _count > 1 ? _letters[_count - 2].Character : ' ';
            letter.StartsWord = LineBreaks.IsBetweenWords(earlier, before.Character, letter.Character);
            letter.StartsPhrase = LineBreaks.IsBetweenPhrases(earlier, before.Character, letter.Character);
            _hasPhrases |= letter.MayStartLine && !letter.StartsPhrase;
        }

        if (_count == _letters.Length) Array.Resize(ref _letters, Math.Max(8, Math.Max(_count * 2, PlainText.Length)));
        _letters[_count++] = letter;
    }

    bool Shrink(float from, float to, Vector2 room, bool wraps, int maxLines)
    {
        for (var scale = from; scale > to - 0.001f; scale -= ScaleStep)
        {
            Break(scale, wraps ? room.X : float.MaxValue);

            // The room above the first line's capitals and below the last line's tails may stick out.
            var height = Size.Y - (_style.LineHeight - 0.85f) * _style.Size * scale;
            var isWhole = !_brokeAWord || scale < ScaleBeforeBreakingWords || (_isTyped && _fittedFor is { Fit: TextFit.Wrap });
            if (isWhole && Size.X <= room.X + Slack && height <= room.Y + Slack && _lines.Count <= maxLines) return true;
        }

        return false;
    }

    /// <summary>Ends lines between phrases if that takes no further line.</summary>
    void KeepPhrases(float width)
    {
        if (_lines.Count < 2 || !_hasPhrases || _brokeAWord) return;
        var lines = _lines.Count;
        _keepsPhrases = true;
        Break(Scale, width);
        if (_lines.Count <= lines) return;
        _keepsPhrases = false;
        Break(Scale, width);
    }

    /// <summary>Narrows a broken text as far as it keeps its number of lines, so that no word is left alone on the last.</summary>
    void EvenOutLines()
    {
        const int halvings = 6;
        if (_lines.Count < 2 || _brokeAWord) return;
        var (lines, cuts, tooNarrow, enough) = (_lines.Count, _cutPhrases, Size.X / 2, Size.X);
        for (var i = 0; i < halvings; i++)
        {
            var width = (tooNarrow + enough) / 2;
            Break(Scale, width);
            if (_lines.Count == lines && _cutPhrases <= cuts && !_brokeAWord) enough = width;
            else tooNarrow = width;
        }

        Break(Scale, enough);
    }

    void Break(float scale, float width)
    {
        Scale = scale;
        Size = Vector2.Zero;
        _brokeAWord = false;
        _cutPhrases = 0;
        _lines.Clear();
        for (var start = 0; start < _count || _lines.Count == 0; start = _lines[^1].End)
        {
            var end = EndOfLine(start, (width + Slack - 2 * Rim) / scale);
            if (end < _count && _letters[end - 1].Character != '\n' && !_letters[end].StartsPhrase) _cutPhrases++;
            float length = 0, inked = 0, size = start < end ? 0 : _style.Size;
            for (var i = start; i < end; i++)
            {
                length += _letters[i].Advance;
                if (!_letters[i].IsBlank) inked = length;
                size = Math.Max(size, _letters[i].Size);
            }

            _lines.Add((end, inked > 0 ? inked * scale + 2 * Rim : 0, size * scale));
            Size = new Vector2(Math.Max(Size.X, _lines[^1].Width), Size.Y + size * scale * _style.LineHeight);
        }
    }

    int EndOfLine(int start, float width)
    {
        var length = 0f;
        var (lastBreak, lastWord) = (0, 0);
        for (var i = start; i < _count; i++)
        {
            ref var letter = ref _letters[i];
            if (letter.Character == '\n') return i + 1;
            if (letter.MayStartLine && i > start)
            {
                lastBreak = i;
                if ((_keepsPhrases ? letter.StartsPhrase : letter.StartsWord) && length > width * FullEnough) lastWord = i;
            }
            length += letter.Advance;
            if (length <= width || letter.IsBlank || i == start) continue;
            _brokeAWord |= lastBreak == 0;
            return lastWord > 0 ? lastWord : lastBreak > 0 ? lastBreak : i;
        }

        return _count;
    }

    void PlaceLetters()
    {
        var top = 0f;
        var index = 0;
        for (var line = 0; line < _lines.Count; line++)
        {
            var (end, _, size) = _lines[line];
            var pen = new Vector2(Rim, top + size * (_style.LineHeight + _capHeight) / 2);
            for (; index < end; index++)
            {
                _letters[index].Position = pen;
                _letters[index].Line = line;
                pen.X += _letters[index].Advance * Scale;
            }

            top += size * _style.LineHeight;
        }
    }
}
