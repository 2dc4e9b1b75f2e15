/*
 * Opens the cheat overlay over a running battle, a card choice and a league match, and presses its
 * buttons. Start prepares a chapter with cheats allowed in the stored settings, and AutoPlayer
 * brings the game to the state a test needs. Each test ends with ThrowOnErrors, so errors
 * collected on the way fail it even where nothing else is asserted.
 */
using Brimvale.Common.Cheats;
using Brimvale.Engine.Storage;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Cheats;

namespace Brimvale.Screens.Tests.Cheats;

public sealed class BattleCheatTests
{
    [Fact]
    public void ABattlesCheatsLieOverItAndWork()
    {
        using var game = Start();
        // Declared after the game, so it is disposed before the game it plays.
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>(wave: 1);
        game.Player.PressWhenReady("cheats");
        game.World.Run(1);
        game.World.Snap("cheats/battle");
        var cheats = game.Get<IBattleCheatsService>();

        game.Player.PressWhenReady("stats");
        game.World.Run(0.5f);
        // Read after half a second, when the statistics have stopped the game clock. Running the
        // world for another second must leave this time unchanged until they are hidden.
        var stoppedAt = game.World.Clock.Time;
        game.World.Run(1);
        game.World.Snap("cheats/battle-stats");
        Assert.Equal(stoppedAt, game.World.Clock.Time, 0.001);
        game.Player.PressWhenReady("hideStats");
        game.World.Run(1);
        Assert.True(game.World.Clock.Time > stoppedAt);

        // A tap 190 units to the right of the slider's centre stands for a fight speed of 4.
        game.Player.Tap(game.Player.Find("fightSlider").ScreenRect.Center + new System.Numerics.Vector2(190, 0));
        Assert.Equal(4, cheats.FightSpeed);
        game.Player.PressWhenReady("bossWave");
        game.Player.PressWhenReady("kill");
        game.Player.PressWhenReady("win");
        game.RunUntil(() => player.State is WinState);
        game.ThrowOnErrors();
    }

    [Fact]
    public void ADeveloperTakesAnyCard()
    {
        using var game = Start();
        using var player = new AutoPlayer(game);
        player.PlayUntil<SelectSkillState>();
        game.Player.PressWhenReady("cheatCards");
        game.World.Run(0.5f);
        game.World.Snap("cheats/cards");
        game.Player.PressWhenReady("cheatOdds");
        Assert.Contains(game.Log.Messages, message => message.EndsWith('%'));
        game.ThrowOnErrors();
    }

    [Fact]
    public void ALanesCheatsLieOverItsMatch()
    {
        using var game = new TestGame().AtChapter(13);
        // Cheats are allowed before the match begins, as this test does not use Start.
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        game.InLeagueMatch();
        game.Player.PressWhenReady("cheats", withinSeconds: 60);
        game.World.Run(1);
        game.World.Snap("cheats/lane");
        game.Player.PressWhenReady("stats");
        game.World.Run(0.3f);
        game.Player.PressWhenReady("hideStats");
        game.Player.PressWhenReady("kill");
        game.World.Run(1);
        game.ThrowOnErrors();
    }

    static TestGame Start()
    {
        var game = new TestGame().InChapter(3);
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        return game;
    }
}
