/*
 * Damages one saved document at a time in a game without a server, restarts, and checks that the
 * damage is logged and the game stays playable. The setup saves twice, before and after a battle
 * begins, so an older copy can be told from the latest by its coins.
 */
using System.Text.RegularExpressions;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>The whole game on damaged files, without a server that could mend them.</summary>
public sealed class DamagedSaveTests : IDisposable
{
    readonly Machine _machine = new Machine(server: null).Start(chaptersWon: 1);

    public void Dispose() => _machine.Dispose();

    /// <summary>
    /// Each case rewrites the JSON with a regular expression. The last one matches an empty spot
    /// after the colon and so puts a 9 before the digits, turning a wave index of 3 into 93.
    /// </summary>
    [Theory]
    [InlineData("MainChapterData", "}$", "", "set aside")]
    [InlineData("CoinsData", "\"[0-9]+\"", "\"1O0\"", "set aside")]
    [InlineData("HeroesData", @"\[.*\]", "null", "set aside")]
    [InlineData("ChapterLevelData", "^.{40}", "", "set aside")]
    [InlineData("ChapterLevelData", @"(?<=""AcquiredSkillCards"":)\[.*?\]", "null", "set aside")]
    [InlineData("ChapterLevelData", "(?<=\"UnitDefinitionId\":\").", "#", "can't be resumed")]
    [InlineData("ChapterLevelData", "(?<=\"WaveIndex\":)", "9", "can't be resumed")]
    public void TheDamageIsReportedAndThePlayerPlaysOn(string key, string pattern, string replacement, string report)
    {
        _machine.Coins.AddAmount(70);
        _machine.PlayToBoard(wave: 2);
        _machine.Coins.AddAmount(30);
        _machine.Chapters.IncrementWinStreak();
        _machine.Damage(key, json => Regex.Replace(json, pattern, replacement));

        _machine.Start();

        Assert.Contains(_machine.Game.Log.Messages, message => message.Contains(report));
        Assert.All(_machine.Game.Log.Errors, error => Assert.Contains("[Storage]", error));
        Assert.Equal(1, _machine.Chapters.GetTopCompletedChapter());
        // With damaged coins the game falls back to the copy of 70, losing the later 30; otherwise
        // all 100 remain.
        Assert.Equal(key == "CoinsData" ? 70 : 100, _machine.Coins.GetAmount());
        _machine.Start().PlayToBoard(wave: 1);
    }

    [Fact]
    public void AnOlderCopyOfTheCampaignDoesNotBringAnEndedBattleBack()
    {
        _machine.PlayToBoard(wave: 2);
        _machine.EndBattle(isWon: false);
        _machine.Damage("MainChapterData", _ => "");

        _machine.Start();

        // An older campaign copy may date from before the defeat, yet the ended battle must not be
        // offered again.
        Assert.False(_machine.Game.Player.CanPress("resume"));
    }
}
