using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Units;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GameMovies;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class StoryHeroTests
{
    const string Woodie = "VUZ Hero Archer OLD";

    [Fact]
    public void WoodiePlaysChapterSixteenAlsoAfterARestartAndThenGivesWay()
    {
        using var folder = new TemporaryFolder();
        using (var first = new TestGame(dataFolder: folder.Path).InChapter(16, hero: "Nova"))
        {
            Assert.Equal(Woodie, first.Get<GameMoviePlayer>().GetIntroMovieScenarioHeroId(15));
            using var player = new AutoPlayer(first);
            player.PlayUntil<ThrowBallsState>();
        }

        using var game = new TestGame(dataFolder: folder.Path).Loaded();
        game.Player.PressWhenReady("resume");
        game.RunUntil(() => game.Scene == ScenesNames.BATTLE && game.Get<ILevelBehaviour>() is LevelBehaviour { CurrentState: not null });
        Assert.Equal(Woodie, HeroInBattle(game).UnitDefinitionId);

        game.Get<ILevelBehaviour>().LeaveBattle();
        game.ArriveAt(ScenesNames.MAIN_MENU);
        Assert.Equal("Nova", game.Get<IMainChapterService>().GetEquippedHeroId());
        Assert.True(game.Get<IHeroesService>().IsHeroUnlocked(Woodie));
    }

    [Fact]
    public void TheStoryLiftsAnUntrainedWoodieToItsLevel()
    {
        using var planned = new TestGame().InChapter(16, heroLevel: 6, hero: Woodie);
        using var untrained = new TestGame().InChapter(16, heroLevel: 1, hero: Woodie);
        Assert.Equal(HeroInBattle(planned).StatsContainer[StatVocabulary.SA.Attack],
            HeroInBattle(untrained).StatsContainer[StatVocabulary.SA.Attack]);
    }

    static UnitWithStats HeroInBattle(TestGame game) => game.Get<IMainChaptersBattleService>().GetPlayerUnitWithStats()!;
}
