/*
 * Pauses a battle with cheat buttons enabled, opens the page from there and checks its text on
 * quests and perks.
 */
using Brimvale.Common.Cheats;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Screens.Tests.Battle;

public sealed class GuildDeedsPageTests
{
    [Fact]
    public void APausedBattleTellsDevelopersOfTheGuild()
    {
        using var game = new TestGame().InChapter(3);
        game.Get<ICheatsService>().SetCheatButtonsEnabled(true);
        // The automatic player is disposed before the buttons are pressed, so it cannot play on
        // during the pause.
        using (var player = new AutoPlayer(game)) player.PlayUntil<FightState>(wave: 1);
        game.Player.PressWhenReady("pause");
        game.Player.PressWhenReady("open");
        game.World.Run(0.5f);
        game.World.Snap("guild-deeds");
        Assert.Contains(game.Player.VisibleTexts, text => text.Contains("=== QUESTS ===") && text.Contains("(no active perks)"));
        game.ThrowOnErrors();
    }
}
