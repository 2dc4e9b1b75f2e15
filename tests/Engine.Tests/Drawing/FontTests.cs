/*
 * Checks that the display and body fonts can draw what the game's texts and its players write, and
 * that shaping keeps the order of characters. The fonts come from the generated folder below the
 * content folder. Clusters are indices into the UTF-16 string, which is how the tests trace a
 * glyph back to its letter.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Tests.Drawing;

public sealed class FontTests
{
    static readonly ContentFolder Content = ContentFolder.Locate();
    static readonly string Folder = Path.Combine(Content.Generated, "fonts");

    readonly FontLibrary _fonts = new(Folder);

    [Fact]
    public void EveryLetterOfEveryTextHasAGlyph()
    {
        Assert.SkipUnless(File.Exists(Path.Combine(Folder, "complete-2")), "Without npm there is only Roboto.");
        var texts = string.Concat(Content.Files("texts", "*.tsv").Select(File.ReadAllText)) + "ßœñã¿続戏戲계";

        // Tabs and line ends of the .tsv files lie below the blank and need no glyph.
        var letters = texts.EnumerateRunes().Distinct().Where(letter => letter.Value >= ' ');

        Assert.Equal("", string.Concat(letters.Where(letter => !_fonts.Display.Has(letter) || !_fonts.Body.Has(letter))));
    }

    /// <summary>
    /// Glyphs without advance are left out of the check.
    /// </summary>
    [Theory]
    [InlineData("محمد")]
    [InlineData("สมชาย")]
    [InlineData("\U0001F98A\U0001F451")]
    [InlineData("\U00012000\u16A0")]
    public void WhateverPlayersWriteIsSeen(string name) => Assert.All([_fonts.Display, _fonts.Body], font => Assert.All(
        font.Shape(name).Glyphs.Where(glyph => glyph.Advance > 0), glyph => Assert.True(glyph.Face.IsDrawn(glyph.Id))));

    [Fact]
    public void WordsFromRightToLeftKeepTheirOrder()
    {
        var clusters = _fonts.Body.Shape("ab משה, כהן").Glyphs.Select(glyph => glyph.Cluster);
        // The Hebrew part, comma and blank included, covers indices 3 to 10 and comes out
        // reversed, while "ab " before it keeps its order.
        Assert.Equal([0, 1, 2, 10, 9, 8, 7, 6, 5, 4, 3], clusters);
    }

    [Fact]
    public void MixedScriptsFollowEachOtherAndKnowTheirCharacters()
    {
        var run = _fonts.Body.Shape("fi勝𠮷b");

        // The fourth character is a surrogate pair at 3 and 4, so the b after it has cluster 5.
        // The f and i must stay two glyphs.
        Assert.Equal([0, 1, 2, 3, 5], run.Glyphs.Select(glyph => glyph.Cluster));
        Assert.Equal(run.Glyphs.Select(glyph => glyph.X).Order(), run.Glyphs.Select(glyph => glyph.X));
        Assert.Equal(run.Glyphs.Sum(glyph => glyph.Advance), run.Width, 0.001f);
    }
}
