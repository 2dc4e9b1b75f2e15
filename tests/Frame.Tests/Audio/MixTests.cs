/*
 * Guards the mix and the sound names. One test feeds broken mix text to MixReader and checks that
 * the error points to its place and cause. The other collects sound names from content and source
 * with two patterns and looks each one up in the loaded database.
 */
using System.Text.RegularExpressions;
using Brimvale.Engine.Audio;
using Brimvale.Features.Audio;

namespace Brimvale.Frame.Tests.Audio;

public sealed class MixTests : SoundWorld
{
    readonly ContentFolder _content = ContentFolder.Locate();

    [Theory]
    [InlineData("""{ "coins": { "cooldown": 1 } }""", "no sound 'coins'")]
    [InlineData("""{ "coin": { "coldown": 1 } }""", "coldown")]
    [InlineData("""{ "coin": { "priority": "Highest" } }""", "Highest")]
    [InlineData("""{ "coin": { "snapshot": "hush" } }""", "no snapshot 'hush'")]
    [InlineData("""{ "coin": { "pitch": 0 } }""", "pitch")]
    [InlineData("""{ "coin" { } }""", "Expected ':'")]
    public void ABrokenMixNamesFileLineAndCause(string sounds, string cause)
    {
        var reader = new MixReader(new SoundCatalog(_content), "mix.json");
        // The tested text is put on the third line, which is where the expected position
        // mix.json(3) comes from.
        var error = Assert.Throws<ContentException>(() => reader.Read($"{{\n\"sounds\":\n{sounds}\n}}"));
        Assert.StartsWith("mix.json(3)", error.Message);
        Assert.Contains(cause, error.Message);
    }

    // An unknown name is silent in the game, so this is where a misspelt one shows.
    [Fact]
    public void EverySoundThatCodeOrContentNamesExists()
    {
        // Matches an attribute or JSON key that ends in a sound word and takes the quoted name
        // after it.
        var inContent = new Regex("""\b_?\w*(?:[Ss]ound|Sfx|SFX|Music|[Aa]udio(?:Clip|Container))"?\s*[=:]\s*"([a-z][a-z0-9-]*)(?=")""");
        // This finds literal names alone; a name put together at run time is not checked.
        var inCode = new Regex("""\b(?:PlaySfx|PlayOneShotSFX|PlayMusicAsync)\("([^"]+)""");
        var files = _content.Files("", "*.xml").Concat(_content.Files("", "*.json")).Select(path => (path, pattern: inContent))
            .Concat(_content.Files("../src", "*.cs").Select(path => (path, pattern: inCode)));

        // A name may belong to either table, so it is unknown only if both lookups fail.
        var unknown =
            from file in files
            from match in file.pattern.Matches(File.ReadAllText(file.path))
            let name = match.Groups[1].Value
            where Database.GetSfx(name) == null && Database.GetMusic(name) == null
            select $"{_content.NameOf(file.path)}: {name}";

        // Comparing text instead of a count makes the failure list each file and name.
        Assert.Equal("", string.Join('\n', unknown));
    }
}
