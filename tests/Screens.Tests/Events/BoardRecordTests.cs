/*
 * Plays a battle while the high score contest is running and checks when a board counts as a
 * record. InChapterWithRecord unlocks and joins the contest, stores a record and enters the
 * battle; an AutoPlayer then brings the fight to the throwing of balls. The two tests differ in
 * the record they start from: one within reach, one far beyond it.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PurpleStars;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Screens.Tests.Events;

public sealed class BoardRecordTests
{
    [Fact]
    public void ARecordBurnsIsSavedBeforeTheCheeringAndHoldsTheBattleUntilAClick()
    {
        using var game = InChapterWithRecord(100);
        using var player = new AutoPlayer(game);
        var (contest, battle) = (game.Get<ITolvatHighScoreService>(), game.Get<IMainChaptersBattleService>());
        player.PlayUntil<ThrowBallsState>();
        game.World.Run(0.5f);
        var (before, isOver) = (battle.GetExperienceBalls(), false);
        battle.OnBallsCollectEnded += () => isOver = true;

        // Lifts the board past the record of 100 in one go. Waiting for more than 205 then makes
        // sure that balls really caught afterwards count as well.
        battle.SetExperienceBalls(before + 200);
        game.RunUntil(() => battle.GetExperienceBalls() > before + 205);
        Assert.True(game.Player.Sees("flames"));
        game.World.Snap("record-flames");
        game.RunUntil(() => isOver);
        // The contest scores what this board has gained, not the whole stock, hence the
        // subtraction of the balls held before.
        Assert.Equal(battle.GetExperienceBalls() - before, contest.GetLocalScore());
        // The saved battle is already at the card choice, although the state checked below is
        // still the throwing of balls. Leaving during the cheering would thus lose nothing.
        Assert.Equal(EBattlePhase.CardChoice, battle.GetResumePoint().Phase);

        game.World.Run(5);
        game.World.Snap("record-cheer");
        // Five seconds without a click must not move the battle on. PlayUntil then gets it to the
        // next state.
        Assert.IsType<ThrowBallsState>(player.State);
        player.PlayUntil<SelectSkillState>();
        Assert.False(game.Player.Sees("plate"));
    }

    [Fact]
    public void ABoardBelowTheRecordChangesNothing()
    {
        using var game = InChapterWithRecord(100_000);
        using var player = new AutoPlayer(game);

        player.PlayUntil<ThrowBallsState>();
        game.RunUntil(() => player.State is SelectSkillState);

        Assert.Equal(100_000, game.Get<ITolvatHighScoreService>().GetLocalScore());
    }

    /// <summary>
    /// The order is needed: enough packs unlock the contest, it has to be ongoing before the round
    /// is joined, and the record is set in the joined round, before the battle loads.
    /// </summary>
    static TestGame InChapterWithRecord(long record)
    {
        var game = new TestGame(bind: HighScoreRound.Bind).AtChapter(8);
        var contest = game.Get<ITolvatHighScoreService>();
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(contest.UnlockingChapter);
        game.RunUntil(() => contest.IsOngoing);
        game.World.RunUntil(contest.JoinRound());
        contest.SetLocalScore(record, syncServer: true);
        game.Get<IGameFlowService>().GoToBattleSceneLoader();
        game.ArriveAt(ScenesNames.BATTLE);
        return game;
    }
}
