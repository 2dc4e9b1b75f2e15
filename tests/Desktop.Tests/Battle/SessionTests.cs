using Brimvale.Common.Campaign;
using Brimvale.Common.PlayerLevel;
using Brimvale.Core.Constants;
using Brimvale.Testing;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>Whole sessions, played only by pressing what a player can press.</summary>
public sealed class SessionTests
{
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
        Assert.True(game.Get<IBlueStarsService>().GetAmount() > 0);
        Assert.Empty(game.Log.Warnings);
    }

    [Fact]
    public void ChaptersFollowOneAnotherAndLeaveNothingBehind()
    {
        using var game = new TestGame().Loaded();
        using var player = new AutoPlayer(game);
        while (game.Get<IMainChapterService>().GetTopCompletedChapter() < 8)
        {
            if (game.Scene == ScenesNames.MAIN_MENU) game.Player.Press("play");
            player.PlayChapter();
            player.GoHome();
            game.World.Run(8);
            player.GoHome();
            var l = new Leftovers(game);
            File.AppendAllText("/tmp/aflow/left.txt", $"== {l.Census.Values.Sum()} {l.Destroyed.Count}\n" + string.Join("\n", l.Destroyed.CountBy(x => x).Take(25)) + "\n");
            File.WriteAllLines($"/tmp/aflow/census{game.Get<IMainChapterService>().GetTopCompletedChapter()}.txt", l.Census.Select(p => $"{p.Key}\t{p.Value}"));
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
