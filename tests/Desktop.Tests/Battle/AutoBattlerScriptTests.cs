/*
 * Checks the script language of the auto battler: how a line is cut into words, and what happens
 * to scripts with errors. An unknown command is caught while parsing and stops the whole script,
 * whereas a command that fails while running is logged and skipped.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Storage;
using Brimvale.Features.AutoBattler;
using Brimvale.Features.Cheats;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class AutoBattlerScriptTests
{
    /// <summary>
    /// The expected words are joined by bars. Quotes of either kind group words and allow escapes,
    /// a hash drops the rest of the line, and a quote that never closes stays as an ordinary
    /// character.
    /// </summary>
    [Theory]
    [InlineData("sethero \"Old Man\" x", "sethero|Old Man|x")]
    [InlineData("""A "say \"hi\"" 'it\'s'""", """A|say "hi"|it's""")]
    [InlineData("SetHero Nova # best", "SetHero|Nova|best")]
    [InlineData("A \"open end", "A|\"open|end")]
    public void ALineIsCutIntoWords(string line, string words) => Assert.Equal(words.Split('|'), new ScriptParser().Tokenize(line));

    [Fact]
    public void AScriptWithATypoRunsNothingThenOrLaterAndABadCommandIsSkipped()
    {
        using var game = new TestGame().AtHome(chaptersWon: 2);
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        var (service, stars) = (game.Get<IAutoBattlerService>(), game.Get<IBlueStarsService>());
        var before = stars.GetAmount();

        service.EnqueCommandsFromScript("SetBlueStar 77\nSetChaptr 3");
        Assert.Equal(["Unknown command 'SetChaptr' at line 2", "Command parsing failed. Aborting execution."], game.Log.Errors);
        // A script without commands would still start anything left queued from the aborted one,
        // so the unchanged star count covers both calls.
        service.EnqueCommandsFromScript("\n# nothing");
        game.Log.Clear();
        service.EnqueCommandsFromScript("SetHeroSkill 3\nSetChapterPower 1 2 3\nSetChapter 3");

        // Chapter 3 is selected although the two commands before it failed.
        Assert.Equal((before, 3), (stars.GetAmount(), game.Get<IMainChapterService>().GetSelectedChapterLevel()));
        Assert.Equal(
        [
            "Error executing 'SetHeroSkill' at line 1: Skill index must be less than or equal to 2",
            "Error executing 'SetChapterPower' at line 2: Invalid chapter power at line 2",
        ], game.Log.Errors);
        game.Log.Clear();
    }
}
