/*
 * Plays the first four waves of chapter 2 and compares the name of each board with the expected
 * order.
 */
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class PlayedBoardTests
{
    // The battle counts its waves from 0 and the pools count their boards from 1.
    [Fact]
    public void AFirstAttemptMeetsItsChaptersBoardsFromTheFirstOnInOrder()
    {
        using var game = new TestGame().InChapter(2, heroLevel: 5);
        using var player = new AutoPlayer(game);
        var board = game.Get<BallsGameplayBehaviour>();

        foreach (var level in (string[])["bl_stairs", "bl_swing", "bl_fork", "bl_toll"])
        {
            player.PlayUntil(() => board.Level != null);
            Assert.Equal(level, board.Level!.Object.Name);
            // The fight has to have cleared the level, or the next turn would read the old board's
            // name.
            player.PlayUntil<FightState>();
        }
    }
}
