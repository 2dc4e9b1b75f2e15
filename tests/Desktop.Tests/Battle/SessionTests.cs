using Brimvale.Common.Campaign;
using Brimvale.Common.PlayerLevel;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Cheats;
using Brimvale.Features.GameModes.MainChapters;
using Brimvale.Features.Tutorial;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>Whole sessions, played only by pressing what a player can press.</summary>
public sealed class SessionTests
{
    const int MostBattles = 20;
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
        // The shop and its offers stay shut, so that both counts are of the same hub.
        game.Get<DefinitionLibrary>().Get<TutorialConfig>().chapterIndexForShop = int.MaxValue;
        var early = PlayOnUntilWon(chapter: 2);
        var late = PlayOnUntilWon(chapter: 5);

        Assert.Empty(late.Destroyed);
        Assert.All((Type[])[typeof(SceneObject), typeof(Tween), typeof(Routine), typeof(Action)], kind =>
            Assert.InRange(late.Count(kind), 0, early.Count(kind) + RoomForPools));
        Assert.Empty(game.Log.Warnings);

        Leftovers PlayOnUntilWon(int chapter)
        {
            for (var battles = 0; game.Get<IMainChapterService>().GetTopCompletedChapter() < chapter; battles++)
            {
                Assert.True(battles < MostBattles, $"Chapter {chapter} is out of reach.");
                if (game.Scene == ScenesNames.MAIN_MENU) game.Player.Press("play");
                player.PlayChapter();
                player.GoHome();
                game.Get<PlannedGrowth>().SetSaveToPlanBefore(game.Get<IMainChapterService>().GetTopCompletedChapter() + 1);
                game.World.Run(SecondsForRewardsToFly);
                player.GoHome();
            }

            return new Leftovers(game);
        }
    }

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
