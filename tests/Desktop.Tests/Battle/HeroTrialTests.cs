/*
 * Checks the trial battle with a hero the player has not unlocked. The first test sets up a joined
 * contest and a paused battle, plays a trial to one of three ends, and compares the saved
 * documents from before and after. The second goes by way of the menu buttons into a trial and
 * back. Belongings turns the saves into comparable text, and End brings the trial to its chosen
 * close.
 */
using System.Text.Json;
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class HeroTrialTests
{
    [Theory]
    [InlineData("won")]
    [InlineData("lost")]
    [InlineData("left")]
    public void ATrialChangesNothingOfThePlayersAndLeavesHisPausedBattleAlone(string end)
    {
        using var game = new TestGame(bind: HighScoreRound.Bind).InChapter(6);
        var contest = game.Get<ITolvatHighScoreService>();
        // The contest has to be ongoing before its round can be joined, so this count is set first
        // and the game is run until the contest reports it.
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(contest.UnlockingChapter);
        game.RunUntil(() => contest.IsOngoing);
        game.World.RunUntil(contest.JoinRound());
        using var player = new AutoPlayer(game);
        player.PlayUntil<ThrowBallsState>(wave: 1);
        var flow = game.Get<IGameFlowService>();
        // Leaving in the middle of wave 1 creates the paused battle that must still be there at
        // the end.
        flow.GoToMainMenuFromBattle();
        game.ArriveAt(ScenesNames.MAIN_MENU);
        var hero = game.Get<IHeroesService>().GetHeroServiceItems().First(hero => !hero.IsUnlocked());
        game.Get<IMainChapterService>().EquipDemoHero(hero.GetDefinitionId());
        // Taken after the demo hero is equipped, so that this choice does not count as a change
        // made by the trial.
        var before = Belongings(game);

        flow.GoToDemoBattleSceneLoader();
        player.PlayUntil<FightState>(wave: 1);
        // Asked for while the trial runs, so the answers must be the trial's own: the locked hero
        // and chapter index 1, not the paused battle in chapter 6.
        var trial = game.Get<IMainChaptersBattleService>();
        Assert.Equal((hero.GetDefinitionId(), 1), (trial.GetPlayerUnitWithStats().UnitDefinitionId, trial.GetChapterIndex()));
        Assert.NotEmpty(trial.GetAcquiredSkillCardIds());
        End(game, player, end);
        game.ArriveAt(ScenesNames.MAIN_MENU);

        Assert.Equal(before, Belongings(game));
        Assert.True(game.Get<IMainChaptersBattleService>().HasBattleToResume());
    }

    [Fact]
    public void TryOnALockedHeroLeadsIntoABattleAndBackToHim()
    {
        using var game = new TestGame().AtHome(chaptersWon: 4);
        game.Get<IPlayerLevelService>().SetPlayerLevel(3);
        game.Player.PressWhenReady("heroesTab");
        game.Player.PressWhenReady("previousHero");
        game.Player.PressWhenReady("tryHero");
        game.ArriveAt(ScenesNames.DEMO_BATTLE);
        foreach (var button in (string[])["pause", "leave", "confirm"]) game.Player.PressWhenReady(button);
        game.ArriveAt(ScenesNames.MAIN_MENU);

        // This button was reached through the heroes tab, so being able to press it shows that the
        // menu has reopened there.
        game.RunUntil(() => game.Player.CanPress("previousHero"));
    }

    // Time passes, and the first look at a hero's deck gives him an entry there.
    static Dictionary<string, string> Belongings(TestGame game)
    {
        var documents = JsonSerializer.Deserialize<Dictionary<string, string>>(game.Get<IDataHandler>().SerializeDataToJson())!;
        // Remove must find both names. Should one of these documents be renamed, the test fails
        // here and not with a puzzling difference later.
        foreach (var name in (string[])["DateTimeData", "DeckBuildingDatas"]) Assert.True(documents.Remove(name));
        return documents;
    }

    /// <summary>
    /// Leaving goes through the pause menu and shows no result. For a loss the hero is killed
    /// first, for a win the play simply goes on, and both then pass through the result screen,
    /// where DemoWinState must appear for a win and not for a loss.
    /// </summary>
    static void End(TestGame game, AutoPlayer player, string end)
    {
        if (end == "left")
        {
            foreach (var button in (string[])["pause", "leave", "confirm"]) game.Player.PressWhenReady(button);
            return;
        }

        if (end == "lost") game.Get<UnitsContainer>().PlayerUnits[0].GetAttackable().Die(shouldApplyDeathEffects: false);
        player.PlayUntil<ResultState>();
        Assert.Equal(end == "won", player.State is DemoWinState);
        game.Player.PressWhenReady("continue");
    }
}
