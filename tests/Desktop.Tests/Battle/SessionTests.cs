/*
 * Plays sessions over several scenes and checks that progress arrives and nothing piles up. The
 * first test goes from a new save to the second chapter. The second completes five chapters and
 * then compares counts of live objects between two visits home. The third hands a chapter to
 * RoughSession, which adds wild presses, restarts or both.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.PlayerLevel;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Features.Cheats;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>Whole sessions, played only by pressing what a player can press.</summary>
public sealed class SessionTests
{
    /// <summary>
    /// A lost chapter is played again, so the number of battles up to chapter 5 is open. This bound
    /// ends a run that makes no progress.
    /// </summary>
    const int MostBattles = 20;
    /// <summary>
    /// The later count may exceed the earlier one by this much, as pools can still grow a little.
    /// </summary>
    const int RoomForPools = 8;
    const float SecondsForRewardsToFly = 8;

    [Fact]
    public void ANewPlayerWinsTheFirstChapterAndComesHomeToTheSecond()
    {
        using var game = new TestGame().Loaded();
        using var player = new AutoPlayer(game);
        Assert.Equal(ScenesNames.BATTLE, game.Scene);

        Assert.True(player.PlayChapter().IsWon);
        player.GoHome();

        Assert.Equal(ScenesNames.MAIN_MENU, game.Scene);
        Assert.Equal(2, game.Get<IMainChapterService>().GetSelectedChapterLevel());
        Assert.Equal(0, game.Get<IBlueStarsService>().GetAmount());
        Assert.Empty(game.Log.Warnings);
    }

    [Fact]
    public void ChaptersFollowOneAnotherAndLeaveNothingBehind()
    {
        using var game = new TestGame().Loaded();
        using var player = new AutoPlayer(game);
        var chapters = game.Get<IMainChapterService>();
        for (var battles = 0; chapters.GetTopCompletedChapter() < 5; battles++)
        {
            Assert.True(battles < MostBattles, "Chapter 5 is out of reach.");
            Play(chapters.GetTopCompletedChapter() + 1);
        }

        // Replays open no feature, so both counts are of the same hub.
        Play(chapter: 2);
        var early = new Leftovers(game);
        // The round ends on chapter 2 again, so both counts follow the same chapter.
        foreach (var chapter in (int[])[1, 3, 2]) Play(chapter);
        var late = new Leftovers(game);

        Assert.Empty(late.Destroyed);
        Assert.All((Type[])[typeof(SceneObject), typeof(Tween), typeof(Routine)], kind =>
            Assert.InRange(late.Count(kind), 0, early.Count(kind) + RoomForPools));
        Assert.True(late.Count(typeof(Action)) <= early.Count(typeof(Action)) + RoomForPools,
            string.Join('\n', late.DelegatesGainedSince(early)));
        Assert.Empty(game.Log.Warnings);

        // The very first battle is already open after loading, so the menu is used only when the
        // game is there. Each battle ends at home, with the save set to the plan for the next
        // chapter. The second GoHome comes after the rewards have flown and deals with what they
        // may have opened.
        void Play(int chapter)
        {
            if (game.Scene == ScenesNames.MAIN_MENU)
            {
                chapters.SetSelectedChapterLevel(chapter);
                game.Player.Press("play");
            }

            player.PlayChapter();
            player.GoHome();
            game.Get<PlannedGrowth>().SetSaveToPlanBefore(chapters.GetTopCompletedChapter() + 1);
            game.World.Run(SecondsForRewardsToFly);
            player.GoHome();
        }
    }

    /// <summary>
    /// Infinity switches a disturbance off: the first case has only the pressing, the second only
    /// the restarts, and the third has both.
    /// </summary>
    [Theory]
    [InlineData(1, 15, float.PositiveInfinity)]
    [InlineData(2, float.PositiveInfinity, 90)]
    [InlineData(5, 15, 90)]
    public void NeitherWildPressingNorClosingTheWindowBreaksASession(int chapter, float betweenFrenzies, float betweenRestarts)
    {
        using var session = new RoughSession(chapter, seed: chapter)
        {
            SecondsBetweenFrenzies = betweenFrenzies,
            SecondsBetweenRestarts = betweenRestarts,
        };
        session.Play(battles: 1);
    }
}
