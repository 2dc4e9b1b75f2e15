namespace Brimvale.Common.Numbers;

/// <summary>Two whole numbers; whoever reads them says whether the upper one counts.</summary>
public readonly record struct IntRange(int Min, int Max)
{
    /// <summary>The short form for files: "90 140".</summary>
    public static IntRange Parse(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var min, var max]
        ? new IntRange(int.Parse(min), int.Parse(max))
        : throw new FormatException($"'{text}' is no range: write it as in '90 140'.");
}
