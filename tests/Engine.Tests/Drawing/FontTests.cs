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
        Assert.SkipUnless(File.Exists(Path.Combine(Folder, "complete")), "Without npm there is only Roboto.");
        var texts = string.Concat(Content.Files("texts", "*.tsv").Select(File.ReadAllText)) + "ßœñã¿続戏戲계";

        var letters = texts.EnumerateRunes().Distinct().Where(letter => letter.Value >= ' ');

        Assert.Equal("", string.Concat(letters.Where(letter => !_fonts.Display.Has(letter) || !_fonts.Body.Has(letter))));
    }

    [Fact]
    public void MixedScriptsFollowEachOtherAndKnowTheirCharacters()
    {
        var run = _fonts.Body.Shape("fi勝𠮷b");

        Assert.Equal([0, 1, 2, 3, 5], run.Glyphs.Select(glyph => glyph.Cluster));
        Assert.Equal(run.Glyphs.Select(glyph => glyph.X).Order(), run.Glyphs.Select(glyph => glyph.X));
        Assert.Equal(run.Glyphs.Sum(glyph => glyph.Advance), run.Width, 0.001f);
    }
}
