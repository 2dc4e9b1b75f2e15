using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

/// <summary>One glyph or picture of a text, with its place once the lines are broken.</summary>
struct Letter
{
    /// <summary>Its own place counts from <see cref="Position"/>.</summary>
    public Glyph Glyph;

    public Sprite? Picture;
    public LetterStyle Style;
    public char Character;

    /// <summary>Where the letter stands among the text's characters without tags.</summary>
    public int Index;

    /// <summary>Size and advance before the text is shrunk.</summary>
    public float Size, Advance;

    public bool MayStartLine;

    /// <summary>Whether a line that starts here splits no word, as far as the letters tell.</summary>
    public bool StartsWord;

    /// <summary>Here a line may begin without cutting a Chinese word in two.</summary>
    public bool StartsPhrase;

    /// <summary>The left end of the letter on its baseline, from the upper left corner of its line's block.</summary>
    public Vector2 Position;

    public int Line;

    public readonly bool IsBlank => Character == '\n' || LineBreaks.IsSpace(Character);
}
