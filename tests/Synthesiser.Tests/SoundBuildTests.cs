/*
 * Runs the sound build on three small recipes in a temporary folder and checks what it makes, what
 * it leaves alone and how it reports a broken recipe. The constructor writes the recipes afresh
 * for each test, and Build runs a new SoundBuild over the same folders. What one build knows of
 * the last can therefore come only from the disk.
 */
namespace Brimvale.Synthesiser.Tests;

public sealed class SoundBuildTests : IDisposable
{
    /// <summary>
    /// The line breaks count: the cases of ABrokenRecipeNamesFileLineAndCause name lines of these
    /// texts, such as 4 for the glass layer.
    /// </summary>
    const string Effects = """
        { "loudness": -25, "effects": {
          "tap": { "layers": [ { "source": "marimba", "decay": 0.1 } ] },
          "coin": { "steps": [0, 2], "layers": [
            { "source": "glass", "notes": "C6", "decay": 0.2 } ] } } }
        """;

    const string Song = """
        { "tempo": 240,
          "parts": { "melody": { "instrument": "harp" } },
          "sections": { "a": {
            "chords": "C | F",
            "play": { "melody": "1 3 5 8" } } },
          "order": "a" }
        """;

    const string Band = """
        { "harp": {
          "layers": [ { "source": "pluck" } ] } }
        """;

    readonly TemporaryFolder _folder = new();

    public SoundBuildTests()
    {
        _folder.Write("effects/small.json", Effects);
        _folder.Write("music/tune.json", Song);
        _folder.Write("music/instruments.json", Band);
    }

    string Output => Path.Combine(_folder.Path, "out");

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void OnlyWhatChangedIsMadeAgain()
    {
        // One sheet of effects and one tune make two, however many sound files come out of them.
        Assert.Equal(2, Build().Made.Count);
        Assert.Empty(Build().Made);

        _folder.Write("music/instruments.json", Band.Replace("pluck", "piano"));
        Assert.Equal(["music-tune"], Build().Made);

        _folder.Write("effects/small.json", Effects.Replace("tap", "knock"));
        Assert.Equal(["effects-small"], Build().Made);
        // The two steps of coin give two numbered files, and tap.flac must be gone since no recipe
        // names it now. GetFiles promises no order, hence the sorting.
        var files = Directory.GetFiles(Path.Combine(Output, "small")).Select(Path.GetFileName).Order();
        Assert.Equal(["coin-1.flac", "coin-2.flac", "knock.flac"], files);
    }

    [Fact]
    public void ALostFileComesBackTheSame()
    {
        Build();
        var tune = Path.Combine(Output, "music", "tune.flac");
        var bytes = File.ReadAllBytes(tune);
        File.Delete(tune);
        Build();
        // Equal bytes show that a sound depends on its recipe alone, not on chance or the time.
        Assert.Equal(bytes, File.ReadAllBytes(tune));
    }

    [Fact]
    public async Task BuildsSideBySideMakeEverythingOnce()
    {
        var builds = await Task.WhenAll(Enumerable.Range(0, 3).Select(_ => Task.Run(Build)));
        Assert.Equal(2, builds.Sum(build => build.Made.Count));
    }

    [Theory]
    [InlineData("effects/small.json", "\"notes\"", "\"note\"", 4, "note")]
    [InlineData("effects/small.json", "glass", "grass", 4, "no source 'grass'")]
    [InlineData("effects/small.json", "C6", "H6", 4, "'H6'")]
    [InlineData("effects/small.json", "0.2", "0", 4, "'decay'")]
    [InlineData("effects/small.json", "\"loudness\": -25,", "", 4, "loudness")]
    [InlineData("effects/small.json", "[0, 2],", "[0, 2]", 3, "invalid")]
    [InlineData("effects/small.json", "[0, 2]", "null", 3, "null")]
    [InlineData("music/tune.json", "harp", "horn", 2, "no instrument 'horn'")]
    [InlineData("music/tune.json", "C | F", "C | Fx", 4, "'Fx' is no chord")]
    [InlineData("music/tune.json", "1 3 5 8", "1 | 3 | 5", 5, "3 bars don't fit into 2")]
    [InlineData("music/instruments.json", "pluck", "plug", 2, "no source 'plug'")]
    public void ABrokenRecipeNamesFileLineAndCause(string file, string good, string bad, int line, string cause)
    {
        // GetFullPath also evens out the separators, so that the path can be compared with the
        // start of the message.
        var path = Path.GetFullPath(Path.Combine(_folder.Path, file));
        _folder.Write(file, File.ReadAllText(path).Replace(good, bad));

        var error = Assert.Single(Build().Errors);
        Assert.StartsWith($"{path}({line})", error);
        Assert.Contains(cause, error);
        // A failed build must not count as done, or the second one would skip the recipe and hide
        // its error.
        Assert.Single(Build().Errors);
    }

    SoundBuild Build()
    {
        var build = new SoundBuild(_folder.Path, Output);
        build.Run();
        return build;
    }
}
