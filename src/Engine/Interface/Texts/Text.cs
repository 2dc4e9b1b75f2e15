using System.Numerics;

namespace Brimvale.Engine.Interface;

/// <summary>
/// Words, given as they stand or by their key. The box is the text's room, and a text always fits it; without a size the box is as
/// large as the text, but no wider than its parent.
/// </summary>
[Element]
public partial class Text : Graphic
{
    const float ThinnestOutline = 3;

    readonly TextLayout _layout = new();
    TextLayout? _ruler;
    string _value = "";
    string? _key;
    object?[] _arguments = [];
    TextStyle _shapedStyle = TextStyle.Default;
    Color? _color;
    float? _fontSize;
    TextFit? _fit;
    bool _isShaped;
    int _shapedVersion;

    /// <summary>The text with its tags. Setting it forgets <see cref="Key"/>.</summary>
    public string Value
    {
        get => _key is null ? _value : Translated();
        set
        {
            Reword(ref _key, null);
            Reword(ref _value, value ?? "");
        }
    }

    /// <summary>The key of a text that follows the player's language.</summary>
    public string? Key
    {
        get => _key;
        set => SetKey(value);
    }

    public TextStyle Style { get; set => Reword(ref field, value); } = TextStyle.Default;

    /// <summary>That of the style unless set; its alpha also fades outline and pictures.</summary>
    public override Color Color
    {
        get => _color ?? Style.Color;
        set => _color = value;
    }

    /// <summary>That of the style unless set.</summary>
    public float FontSize
    {
        get => _fontSize ?? Style.Size;
        set => Reword(ref _fontSize, value);
    }

    /// <summary>That of the style unless set.</summary>
    public TextFit Fit
    {
        get => _fit ?? Style.Fit;
        set => Change(ref _fit, value);
    }

    /// <summary>Where the lines stand in the box.</summary>
    public Anchor Align { get; set; } = Anchor.Center;

    /// <summary>The most lines that the text may break into; 0 for two when it shrinks first, and for any number when it wraps.</summary>
    public int Lines { get; set => Change(ref field, value); }

    public bool Capitals { get; set => Reword(ref field, value); }

    /// <summary>When off, tags are shown as written: for what players type.</summary>
    public bool Rich { get; set => Reword(ref field, value); } = true;

    /// <summary>Only so many characters are drawn, each where it stands in the whole text.</summary>
    public int VisibleCharacters { get; set; } = int.MaxValue;

    /// <summary>The text without its tags; a picture counts as one character.</summary>
    public string PlainText => Shaped().PlainText;

    public int CharacterCount => PlainText.Length;
    public int LineCount => Settled().LineCount;

    /// <summary>The size of the letters after shrinking.</summary>
    public float ShownSize => FontSize * Settled().Scale;

    /// <summary>Whether the text fits only by being smaller than its style allows.</summary>
    public bool Overflows => Settled().Overflows;

    /// <summary>The part of the window that capitals would take, which may be much less than the box.</summary>
    public Rect LettersRect
    {
        get
        {
            Rect? taken = null;
            foreach (ref readonly var letter in Settled().Letters)
            {
                var height = _layout.CapHeight * letter.Size * _layout.Scale;
                var cell = new Rect(BaselineOf(letter) - new Vector2(0, height), new Vector2(letter.Advance * _layout.Scale, height));
                taken = taken?.Union(cell) ?? cell;
            }

            return (taken ?? default).Transformed(ScreenMatrix);
        }
    }

    protected internal override bool GivesWay => Size.X == 0;

    /// <summary>Makes a player's words safe to put into a text with tags.</summary>
    public static string Escape(string words) => words.Replace("<", "<lt>");

    /// <summary>Shows a text by its key, with values for its {0}, {1} and so on, and keeps it in the player's language.</summary>
    public void SetKey(string? key, params object?[] arguments)
    {
        if (key == _key && arguments.AsSpan().SequenceEqual(_arguments)) return;
        (_key, _arguments, _value, _isShaped) = (string.IsNullOrEmpty(key) ? null : key, arguments, "", false);
        MarkDirty();
    }

    /// <summary>How high this text would be with other words, broken to fit a width.</summary>
    public float HeightOf(string words, float width)
    {
        _ruler ??= new TextLayout();
        _ruler.Shape(World, words, FontSize == Style.Size ? Style : Style with { Size = FontSize }, Rich, Capitals);
        _ruler.Fit(new Vector2(width, 0), Fit, Lines);
        return _ruler.Size.Y;
    }

    /// <summary>The identifier of the link at a point of the window.</summary>
    public string? LinkAt(Vector2 point)
    {
        var local = FromScreen(point);
        foreach (ref readonly var letter in Settled().Letters)
        {
            if (letter.Style.Link != null && CellOf(letter).Grown(4).Contains(local)) return letter.Style.Link;
        }

        return null;
    }

    /// <summary>The left edge of a character, or the right edge of the last one, measured from the pivot.</summary>
    internal float EdgeOf(int index)
    {
        var letters = Settled().Letters;
        foreach (ref readonly var letter in letters)
        {
            if (letter.Index >= index) return CellOf(letter).Left;
        }

        return letters.IsEmpty ? Align.PointOf(Inner).X : CellOf(letters[^1]).Right;
    }

    /// <summary>The right edge of a character that is drawn, measured from the pivot.</summary>
    internal float EndOf(int index)
    {
        foreach (ref readonly var letter in Settled().Letters)
        {
            if (letter.Index == index) return CellOf(letter).Right;
        }

        return EdgeOf(index);
    }

    protected override Vector2 MeasureContent(Vector2 known, Vector2 room)
    {
        var layout = Shaped();
        layout.Fit(room, Fit, Lines);
        return layout.Size;
    }

    protected override void OnArranged()
    {
        // A box that took its size from the text keeps the lines that gave it that size.
        var room = Inner.Size;
        var layout = Shaped();
        var wasMeasured = layout.IsFitted && (Size.X == 0 || Size.Y == 0);
        if (!wasMeasured || Vector2.DistanceSquared(room, layout.Size) > 0.01f) layout.Fit(room, Fit, Lines);
    }

    TextLayout Settled()
    {
        RootCanvas?.UpdateLayout();
        if (!Shaped().IsFitted) _layout.Fit(Size, Fit, Lines);
        return _layout;
    }

    TextLayout Shaped()
    {
        if (_isShaped && _shapedVersion == World.Interface.TextsVersion) return _layout;
        (_isShaped, _shapedVersion) = (true, World.Interface.TextsVersion);
        _shapedStyle = FontSize == Style.Size ? Style : Style with { Size = FontSize };
        _layout.Shape(World, Value, _shapedStyle, Rich, Capitals);
        return _layout;
    }

    string Translated()
    {
        var words = Object?.World.Interface.Texts?.Lookup(_key!) ?? _key!;
        if (_arguments.Length == 0) return words;
        try
        {
            return string.Format(words, _arguments);
        }
        catch (FormatException)
        {
            Log.Error($"[Text] The text '{_key}' doesn't go with {_arguments.Length} values: \"{words}\".");
            return words;
        }
    }

    void Reword<T>(ref T field, T value) => _isShaped &= !Change(ref field, value);
}
