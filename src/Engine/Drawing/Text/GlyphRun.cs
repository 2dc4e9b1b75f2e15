using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

/// <summary>A placed letter. Measures are shares of the text size; the cluster is the index of its first character in the text.</summary>
public readonly record struct Glyph(float X, float Y, float Advance, int Cluster)
{
    internal FontFace Face { get; init; }

    internal ushort Id { get; init; }
}

/// <summary>The letters of one line, placed for a text size of 1.</summary>
public sealed record GlyphRun(Glyph[] Glyphs, float Width)
{
    /// <summary>The width at a size, with a share of that size added after every letter.</summary>
    public float WidthAt(float size, float spacing = 0) => (Width + spacing * Glyphs.Length) * size;
}
