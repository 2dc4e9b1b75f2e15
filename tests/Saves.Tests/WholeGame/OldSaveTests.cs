using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Saves.Tests.WholeGame;

public sealed class OldSaveTests
{
    [Theory]
    [InlineData(null)]
    [InlineData("cm_feet")]
    public void ASaveOfTheFirstVersionKeepsItsProgressAndItsBattle(string? takenButNotInTheDeck)
    {
        var documents = SavedGame.FirstVersion();
        if (takenButNotInTheDeck != null) documents["ChapterLevelData"]!["AcquiredSkillCards"]![0]!["SkillCardId"] = takenButNotInTheDeck;
        using var saved = new SavedGame(documents);
        using var game = saved.Start().Loaded();

        Assert.Equal(4, game.Get<IMainChapterService>().GetTopCompletedChapter());
        Assert.Equal(3, game.Get<IHeroesService>().GetHeroServiceItem("Yasuhiro")!.GetLevel());
        Assert.Equal(900, (int)game.Get<ICoinsService>().GetAmount());
        Assert.Equal(54, game.Get<IBlueStarsService>().GetAmount());

        using var player = new AutoPlayer(game);
        game.RunUntil(() =>
        {
            player.MoveOn();
            return player.State is FightState;
        });
        Assert.Equal(2, game.Get<IMainChaptersBattleService>().GetWaveIndex());
        Assert.Empty(game.Log.Warnings);
        Assert.Empty(game.Log.Errors);
    }
}
