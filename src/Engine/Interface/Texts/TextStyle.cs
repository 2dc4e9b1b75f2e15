namespace Brimvale.Engine.Interface;

public enum Typeface { Display, Body }

/// <summary>What a text does when it is longer than its room.</summary>
public enum TextFit
{
    /// <summary>Shrinks to 80 %, then breaks the line, then shrinks further: for titles, labels and buttons.</summary>
    Shrink,

    /// <summary>Breaks lines at its full size and shrinks only when they don't fit: for sentences.</summary>
    Wrap,

    /// <summary>Only shrinks: for numbers and names.</summary>
    Line,

    /// <summary>Keeps its size and runs over.</summary>
    None,
}

/// <summary>A named look of texts. Outline, drop, spacing and line height are parts of the size.</summary>
public sealed record TextStyle
{
    public static TextStyle Default { get; } = new();

    public Typeface Typeface { get; init; } = Typeface.Body;
    public float Size { get; init; } = 34;

    /// <summary>A text that must be smaller than this, and than 80 % of its size, to fit counts as overflowing.</summary>
    public float SmallestSize { get; init; } = 26;

    public Color Color { get; init; } = Color.White;

    /// <summary>The colour at the baseline, for letters that change from top to bottom.</summary>
    public Color? BottomColor { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;
    public float Outline { get; init; }

    /// <summary>The outline is drawn once more this much lower.</summary>
    public float Drop { get; init; }

    public float Spacing { get; init; }
    public float LineHeight { get; init; } = 1.2f;
    public TextFit Fit { get; init; } = TextFit.Wrap;
}
