/*
 * Pauses a chapter battle, plays a second mode in the demo scene, and checks that the campaign
 * comes back as it was. The first test puts PracticeInstaller.Scene in the place of the demo scene
 * and has an AutoPlayer play it; the second uses UnattendedLevelBehaviour.Scene and lets the level
 * run without one. Both go through the main menu between the two battles. Describe turns the
 * campaign's state into text before and after, and End brings the practice battle to the wanted
 * outcome.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PurpleStars;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Templates;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class OtherModeTests
{
    static readonly ContentCatalog Content =
        ContentCatalog.Of(ContentFolder.Locate()).With("scenes/DemoBattle.xml", PracticeInstaller.Scene);

    [Theory]
    [InlineData("won")]
    [InlineData("lost")]
    [InlineData("left")]
    public void AnotherModeIsPlayedToItsEndAndLeavesTheCampaignsPausedBattleAlone(string end)
    {
        using var game = new TestGame(content: Content).InChapter(2, heroLevel: 6);
        using var player = new AutoPlayer(game);
        // The campaign's service is taken here, before the demo scene loads. The same request
        // inside that scene gives the practice service, so this reference has to be kept for the
        // comparison.
        var (campaign, flow) = (game.Get<IMainChaptersBattleService>(), game.Get<IGameFlowService>());
        player.PlayUntil<ThrowBallsState>(wave: 2);
        flow.GoToMainMenuFromBattle();
        game.ArriveAt(ScenesNames.MAIN_MENU);
        var before = Describe(game, campaign);

        flow.GoToDemoBattleSceneLoader();
        // Waves count from 0 and the practice stage has three, so wave 2 is its last.
        player.PlayUntil<FightState>(wave: 2);
        Assert.True(game.Player.Sees("Boss wave"));
        var practice = game.Get<IMainChaptersBattleService>();
        Assert.Equal(2, practice.GetEquippedCardsData().Count);
        Assert.InRange(practice.GetExperienceBalls(), 0, 50);
        // On wave 2 the practice service asks for chapter definition 2 + 3 = 5, whose drawing
        // begins with "05-".
        Assert.StartsWith("05-", game.World.Find<Scenery>()!.Drawing);
        End(game, player, end);
        game.ArriveAt(ScenesNames.MAIN_MENU);

        Assert.Equal(before, Describe(game, campaign));
        game.Player.PressWhenReady("fightTab");
        game.Player.PressWhenReady("resume");
        player.PlayUntil<ThrowBallsState>();
        // Both numbers count from 0: chapter 2 has index 1, and wave 2 is the one that was left.
        Assert.Equal((1, 2), (campaign.GetChapterIndex(), campaign.GetWaveIndex()));
    }

    [Fact]
    public void AModeWithoutAPlayerChoosesAndFightsByItself()
    {
        using var game = new TestGame(content: ContentCatalog.Of(ContentFolder.Locate())
            .With("scenes/DemoBattle.xml", UnattendedLevelBehaviour.Scene)).InChapter(2, heroLevel: 6);
        // The player is disposed as soon as the chapter has reached a fight, so no AutoPlayer is
        // there to press anything in the demo battle.
        using (var player = new AutoPlayer(game)) player.PlayUntil<FightState>();
        var flow = game.Get<IGameFlowService>();
        flow.GoToMainMenuFromBattle();
        game.ArriveAt(ScenesNames.MAIN_MENU);

        flow.GoToDemoBattleSceneLoader();
        game.ArriveAt(ScenesNames.DEMO_BATTLE);
        var level = (UnattendedLevelBehaviour)game.Get<ILevelBehaviour>();
        // IsWon stays null until the battle is decided.
        game.RunUntil(() => level.IsWon != null);

        Assert.True(level.IsWon);
        Assert.Equal([true, false, false, false], level.Choices);
    }

    /// <summary>
    /// Leaving goes through the pause menu and never meets a result. A loss comes from killing the
    /// hero, and as practice offers no revive, play runs on to the lose state.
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
        Assert.Equal(end == "won", player.State is PracticeWinState);
        game.Player.PressWhenReady("continue");
    }

    /// <summary>
    /// One string lets two moments be compared by value. The battle service is passed in, since
    /// what the container gives for it depends on the scene.
    /// </summary>
    static string Describe(TestGame game, IMainChaptersBattleService battle)
    {
        var chapters = game.Get<IMainChapterService>();
        return game.Get<IJsonSerializer>().Serialize(new object[]
        {
            battle.HasBattleToResume(), battle.GetWaveIndex(), battle.GetResumePoint(), battle.GetPlayerUnitWithStats(),
            battle.GetExperienceBalls(), battle.GetAcquiredSkillCardIds(), battle.GetBallsLevelsData()!, chapters.GetTopCompletedWave(),
            chapters.GetTopCompletedChapter(), chapters.GetLoseStreak(daily: false), game.Get<IPurpleStarsWalletService>().CurrentBalance,
        });
    }
}
