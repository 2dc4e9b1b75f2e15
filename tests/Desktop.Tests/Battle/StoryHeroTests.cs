/*
 * Checks the hero whom the story puts into chapter 16 in the place of the player's own. He has to
 * play the battle even after a restart, reach the same strength at whatever level he stands, and
 * leave the equipped hero unchanged. HeroInBattle reads the unit from the battle service, and
 * Strength turns three of its stats into a text that two games can be compared by.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.Units;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GameMovies;
using Brimvale.Features.Cheats;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class StoryHeroTests
{
    const string Woodie = "VUZ Hero Archer OLD";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WoodiePlaysChapterSixteenAlsoAfterARestartAndThenGivesWay(bool isKilled)
    {
        // One folder keeps the saves of a game that was closed in order. The other gets a copy
        // made while the game still ran, as if it had been killed.
        using var closed = new TemporaryFolder();
        using var killed = new TemporaryFolder();
        using (var first = new TestGame(dataFolder: closed.Path).InChapter(16, hero: "Nova"))
        {
            // The movie player counts chapters from 0, so 15 is chapter 16.
            Assert.Equal(Woodie, first.Get<GameMoviePlayer>().GetIntroMovieScenarioHeroId(15));
            using var player = new AutoPlayer(first);
            player.PlayUntil<ThrowBallsState>();

            // The copy waits until a local save has been reported, so that it holds the battle. It
            // has to be made before the block ends, as disposing the game may write more.
            var isSaved = false;
            first.Get<IDataHandler>().WhenSavedLocally(() => isSaved = true);
            first.World.RunUntil(first.World.Scheduler.Until(() => isSaved));
            foreach (var file in Directory.GetFiles(closed.Path, "*", SearchOption.AllDirectories))
                killed.Write(Path.GetRelativePath(closed.Path, file), File.ReadAllText(file));
        }

        using var game = new TestGame(dataFolder: (isKilled ? killed : closed).Path).Loaded();
        game.Player.PressWhenReady("resume");
        // The level is asked for only in the battle scene, and the hero is read once the level has
        // a state.
        game.RunUntil(() => game.Scene == ScenesNames.BATTLE && game.Get<ILevelBehaviour>() is LevelBehaviour { CurrentState: not null });
        Assert.Equal(Woodie, HeroInBattle(game).UnitDefinitionId);

        game.Get<ILevelBehaviour>().LeaveBattle();
        game.ArriveAt(ScenesNames.MAIN_MENU);
        // Nova stayed equipped all along, and Woodie is unlocked even though the battle was left.
        Assert.Equal("Nova", game.Get<IMainChapterService>().GetEquippedHeroId());
        Assert.True(game.Get<IHeroesService>().IsHeroUnlocked(Woodie));
    }

    [Fact]
    public void APlayerWhoNeverHadWoodieFightsAtThePlannedStrengthAndHasHisOwnHeroAfterTheWin()
    {
        // This game sets the measure: Woodie in chapter 16 as InChapter prepares him.
        using var planned = new TestGame().InChapter(16, hero: Woodie);
        var strength = Strength(planned);

        using var game = new TestGame().AtHome(chaptersWon: 15);
        var (own, woodie) = (game.Get<IMainChapterService>().GetEquippedHeroId(), game.Get<IHeroesService>().GetHeroServiceItem(Woodie)!);
        game.Get<PlannedGrowth>().SetSaveToPlanBefore(16);
        // The level is set after the plan, which could otherwise raise it again. He is then both
        // untrained and locked.
        woodie.SetLevel(1);
        Assert.False(woodie.IsUnlocked());

        game.Get<IGameFlowService>().GoToBattleSceneLoader();
        game.ArriveAt(ScenesNames.BATTLE);
        Assert.Equal(strength, Strength(game));

        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>();
        // The outcome is forced, as the test is about the hero after the win and not about the
        // fight.
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
        player.GoHome();
        Assert.Equal(own, game.Get<IMainChapterService>().GetEquippedHeroId());
    }

    [Fact]
    public void TheStoryLiftsAnUntrainedWoodieToItsLevel()
    {
        using var planned = new TestGame().InChapter(16, heroLevel: 6, hero: Woodie);
        using var untrained = new TestGame().InChapter(16, heroLevel: 1, hero: Woodie);
        // Levels 6 and 1 must give the same three stats.
        Assert.Equal(Strength(planned), Strength(untrained));
    }

    static string Strength(TestGame game) =>
        string.Join(' ', new[] { SA.Attack, SA.Health, SA.Defense }.Select(stat => HeroInBattle(game).StatsContainer.GetStat(stat).Value));

    /// <summary>
    /// Needs a battle with a hero in it, as the service can return null without one.
    /// </summary>
    static UnitWithStats HeroInBattle(TestGame game) => game.Get<IMainChaptersBattleService>().GetPlayerUnitWithStats()!;
}
