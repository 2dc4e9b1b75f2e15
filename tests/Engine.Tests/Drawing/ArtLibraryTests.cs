/*
 * Checks the art library against the drawings in the content folder and against small broken ones
 * written to a temporary folder. The sweeping tests collect the offenders into one list, so a
 * failure names them together. The address tests rely on the form drawing/part:colour. xUnit
 * builds the class anew for each test case, so no case sees drawings another has loaded into its
 * library.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Tests.Drawing;

public sealed class ArtLibraryTests
{
    readonly ArtLibrary _art = new(ContentFolder.Locate());

    [Fact]
    public void EveryDrawingAndEveryPartShowsSomething()
    {
        // Prepend adds the drawing itself ahead of its parts, so an empty whole is reported as
        // well as an empty part.
        var sprites = _art.Names.Select(_art.Get).SelectMany(sprite => sprite.Parts.Prepend(sprite));

        Assert.Empty(sprites.AsParallel().Where(sprite => sprite.Bounds.IsEmpty).Select(sprite => sprite.Address).ToList());
    }

    [Fact]
    public void EveryDrawingThatATemplateOrDataFileNamesExists()
    {
        var content = ContentFolder.Locate();
        // Takes the value from both spellings, so sprite="lock" and "icon": "lock" each give lock.
        // A value containing a dollar sign does not match. Trim removes the blank that keeps the
        // pattern's last quote apart from the closing quotes of the raw string.
        var mention = new Regex("""\w*(?:sprite|icon|drawing)"?\s*[=:]\s*"([a-z0-9][^"$]*)" """.Trim(), RegexOptions.IgnoreCase);
        string[] files = [.. content.Files("templates", "*.xml"), .. content.Files("scenes", "*.xml"), .. content.Files("data", "*.json")];

        // A name also counts as present when only its "-1-far" drawing exists.
        var missing = files.SelectMany(file => mention.Matches(File.ReadAllText(file))
            .Select(match => match.Groups[1].Value)
            .Where(name => name is not ("true" or "false") && !_art.Contains(name) && !_art.Contains(name + "-1-far"))
            .Select(name => $"{content.NameOf(file)}: {name}"));

        Assert.True(!missing.Any(), string.Join('\n', missing));
    }

    [Fact]
    public void APartKnowsItsPlaceInTheDrawing()
    {
        var weapon = _art.Get("yasuhiro/weapon");

        Assert.Equal(("arm-back", new Vector2(230, 246), new Vector2(160, 296)), (weapon.ParentName, weapon.Pivot, weapon.Root));
        Assert.True(weapon.Bounds.Contains(weapon.Pivot) && !weapon.Bounds.Contains(weapon.Root));
        // Both ways to a colour must end at one shared instance, not at two equal ones.
        Assert.Same(weapon.Recoloured("gold"), _art.Get("yasuhiro/weapon:gold"));
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("yasuhiro/tail")]
    [InlineData("yasuhiro:mauve")]
    public void AWrongAddressNamesTheWrongWord(string address)
    {
        Assert.False(_art.Contains(address));
        // The message must quote the last word of the address: 'tail' for yasuhiro/tail, 'mauve'
        // for yasuhiro:mauve.
        Assert.Contains($"'{address.Split('/', ':')[^1]}'", Assert.Throws<KeyNotFoundException>(() => _art.Get(address)).Message);
    }

    [Theory]
    [InlineData("<g>", 3, "'g'")]
    [InlineData("<use href='#lost'/>", 2, "lost")]
    [InlineData("<rect fill='url(#lost)'/>", 2, "lost")]
    [InlineData("<rect fill='#12345'/>", 2, "not a colour")]
    [InlineData("<path d='M0 0 oops'/>", 2, "not a path")]
    [InlineData("<text>Hello</text>", 2, "<text>")]
    [InlineData("<g id='arm' data-pivot='12'/>", 2, "data-pivot")]
    [InlineData("<g id='arm' data-parent='torso'/>", 2, "torso")]
    public void ABrokenDrawingNamesFileLineAndCause(string element, int line, string cause)
    {
        using var folder = new TemporaryFolder();
        folder.Write("art/broken.svg", $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 8'>\n{element}\n</svg>");

        var error = Assert.Throws<ContentException>(() => new ArtLibrary(new ContentFolder(folder.Path)).Get("broken"));

        Assert.Equal(("content/art/broken.svg", line), (error.File, error.Line));
        Assert.Contains(cause, error.Cause);
    }
}
