/*
 * Runs a pasted batch of battles from the menu to its end and checks both the report and the
 * clean-up. The script enters through the clipboard, and the results come back through it.
 * Afterwards the cheats that sped up the batch must be off, so that a normal battle can follow.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.PanelService;
using Brimvale.Core.Constants;
using Brimvale.Engine.Storage;
using Brimvale.Features.Cheats;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class AutoBattlerTests
{
    [Fact]
    public void ABatchRunsUnattendedLeavesALineForEachBattleAndTheNextRealOneIsNormal()
    {
        using var game = Start();
        game.Get<IPanelService>().Open<IUIAutoBattlerInputPopUp>();
        // Mixed line endings, a comment and a lower-case command name are all part of what the
        // parser has to accept.
        game.World.Device.Clipboard = "# the batch\r\nsethero \"Nova\"\nSetHeroLevel 20\nSetHeroPower 900\n"
            + "SetChapterPower 40\nAddTag a\nPlayBatch 3\nLog done";
        game.Player.PressWhenReady("paste");
        game.Player.PressWhenReady("run");
        game.ArriveAt(ScenesNames.AUTO_BATTLE);
        game.RunUntil(() => game.Scene == ScenesNames.MAIN_MENU, withinSeconds: 3000);

        var lines = game.World.Device.Clipboard.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // One heading and one line for each of the three battles.
        Assert.Equal(4, lines.Length);
        Assert.All(lines[1..], line => Assert.Matches(@"^\S.*_a,(Win|Lose),\d+,\d+", line));
        Assert.Contains("Running test: done", game.Log.Messages);

        var (cheats, chapters) = (game.Get<IBattleCheatsService>(), game.Get<IMainChapterService>());
        // Normal speed, balls enabled and no chapter left in progress; the power set by the script
        // must not outlive it either.
        Assert.Equal((1f, false, false), (cheats.FightSpeed, cheats.NoBallsEnabled, chapters.IsChapterLevelInProgress()));
        Assert.False(game.Get<IChapterStatsCheatsService>().OverridePower);
    }

    static TestGame Start()
    {
        var game = new TestGame().AtHome(chaptersWon: 3);
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        return game;
    }
}
