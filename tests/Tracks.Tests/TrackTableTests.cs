/*
 * Checks two things that a track's table may hold: points given as a sheet, and bonuses that a
 * card lends while it runs. Each test has With put one more member into the text of a table, and
 * starts a game on that content.
 */
using Brimvale.Common.GiftCards;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine;
using Brimvale.Engine.Templates;

namespace Brimvale.Tracks.Tests;

/// <summary>What the tables of the long tracks may hold, and those of the game don't.</summary>
public sealed class TrackTableTests
{
    [Fact]
    public void ASeasonsPointsMayComeFromASheet()
    {
        // The backslashes reach the file as they stand and are read as JSON escapes, which gives
        // the sheet both kinds of line ends.
        using var game = With("season-pass", "\"endOfSeasonXPStep\"", """ "_xpCsvSource": "Index,Requirement\n1,0\r\n2,100\n3,250" """);
        var pass = game.Get<ISeasonPassService>();

        // Level 4 isn't in the sheet and starts one end step later, at 250 + 25.
        Assert.Equal([0, 0, 100, 250, 275], Enumerable.Range(0, 5).Select(pass.GetLevelStartXP));
        // Far beyond the sheet the last step still holds: 250 - 100.
        Assert.Equal(150, pass.GetLevelUpXP(7));
    }

    [Fact]
    public void ACardsBonusHoldsWhileTheCardRuns()
    {
        using var game = With("gift-cards", "\"CardRewardsValue\"",
            """ "PassiveBonuses": [{ "_modifiers": ["NormalDamage Flat 1 PlusPercent"] }] """);
        var cards = game.Get<IGiftCardsService>();
        List<int> bonuses = [];
        var stats = cards.GetMetaStatsProvider();
        // Counts at the moment of each event, so the list also proves that there was one at the
        // start and one at the end.
        stats.OnStatsChanged += () => bonuses.Add(stats.GetMetaStatAttributeModifiers().Count());

        cards.GetGiftCardItem("diamonds")!.ActivateFromReward();
        game.MoveClock(days: 30);

        Assert.Equal([1, 0], bonuses);
    }

    /// <summary>The game with one more member in a table, before each that has the name given.</summary>
    static TestGame With(string table, string before, string member)
    {
        var (folder, file) = (ContentFolder.Locate(), $"data/tracks/{table}.json");
        // The member goes before each place with that name. If the name isn't found, the table
        // stays as it was.
        var data = File.ReadAllText(folder.PathOf(file)).Replace(before, $"{member}, {before}");
        return new TestGame(content: ContentCatalog.Of(folder).With(file, data)).SavesLoaded();
    }
}
