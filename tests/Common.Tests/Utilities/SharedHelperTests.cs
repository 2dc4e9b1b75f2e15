/*
 * Checks small helpers that share no state with each other: CSV parsing, weighted picking, the
 * percentage of health lost, wave power scaling and the file log. The inputs lean towards edge
 * cases such as short rows, zero weights, zero health and a file that does not exist yet.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Platform;
using Brimvale.Engine.Storage;

namespace Brimvale.Common.Tests;

public sealed class SharedHelperTests
{
    [Fact]
    public void ASheetFromOutsideLosesOnlyItsWrongRows()
    {
        var log = new MemoryLog();
        var warnings = new List<string>();
        log.Written += (_, message) => warnings.Add(message);
        // The text mixes both line endings, pads its cells and ends in a newline; only the short
        // row may cost a warning.
        var sheet = CsvParser.Parse("a, b\r\n1, 2 \r\n3\n", log);
        Assert.Equal(new() { ["a"] = "1", ["b"] = "2" }, Assert.Single(sheet.Rows));
        Assert.Equal(["Row 2 in CSV has a length different from the header."], warnings);
    }

    [Fact]
    public void PicksByWeightAmongTheEnabledEntries()
    {
        var list = new WeightedList<string>();
        // Zero weight and a disabled entry with a large weight are two separate reasons for not
        // being picked.
        foreach (var (value, weight) in new[] { ("never", 0f), ("rare", 1), ("off", 50), ("often", 3) }) list.Add(value, weight);
        list[2].Enabled = false;

        var random = new SeededRandom(7);
        var picks = Enumerable.Range(0, 4000).CountBy(_ => list.Pick(random)!).ToDictionary();
        Assert.Equal(["often", "rare"], picks.Keys.Order());
        // Weights 1 and 3 give "rare" a quarter of 4000 picks, about 1000; the fixed seed keeps
        // the count repeatable.
        Assert.InRange(picks["rare"], 900, 1100);

        // Only the entry of weight zero stays enabled, which counts as having nothing to pick.
        list[1].Enabled = list[3].Enabled = false;
        Assert.Null(list.Pick(random));
    }

    /// <summary>
    /// The result has a floor of 0 but no ceiling at 100, and a maximum health of 0 yields 0.
    /// </summary>
    [Theory]
    [InlineData(25, 100, 25)]
    [InlineData(12.5, 100, 12)]
    [InlineData(300, 100, 300)]
    [InlineData(-5, 100, 0)]
    [InlineData(25, 0, 0)]
    public void ReportsTheShareOfHealthLost(double damage, int maxHealth, int percent)
    {
        var tracker = new HeroWaveDamageTracker();
        tracker.AddDamageTaken(damage);
        Assert.Equal(percent, tracker.GetDamageTakenPercent(maxHealth));
    }

    /// <summary>
    /// Each try multiplies the power by 2.25, and a negative one divides by it: 100 / 2.25 = 44.44.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(1, 225)]
    [InlineData(-1, 44.44444)]
    [InlineData(5, 5766.504)]
    public void WavePowerGrowsWithEveryTry(float tries, double expected) =>
        Assert.Equal(expected, (double)WaveDifficultyStep.PowerScale(100, 1, tries), 0.01);

    [Fact]
    public void TheFileLogAppendsAndSurvivesAMissingFile()
    {
        using var folder = new TemporaryFolder();
        var (device, log) = (new Device(), new MemoryLog());
        var logger = new FileLogger(new DataFolder(folder.Path), device, log) { IsEnabled = true };
        // Reading before the first write returns empty text and logs one error instead of
        // throwing.
        Assert.Equal("", logger.GetLog());
        Assert.StartsWith("[FileLogger] read failed: ", Assert.Single(log.Errors));

        logger.Log("one");
        logger.Log("two");
        logger.CopyToClipboard();
        Assert.Matches(@"^\S+Z \| one\n\S+Z \| two\n$", device.Clipboard);
    }
}
