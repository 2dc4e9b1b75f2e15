/*
 * Connects a chapter's battle to the campaign. It picks the states the battle runs through, marks
 * the chapter as in progress once the battle is set up, and clears that mark when the player
 * leaves. InitializeBattle starts listening for the game being quit and OnDestroyed stops, so a
 * quit in between is reported as a broken-off movie or a lost wave. CreateGameMovieState keeps the
 * state it makes, because ReportQuitting asks it first. A hero lent for the story is given back
 * both in GotoMainMenu and in OnDestroyed.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The root of a chapter's battle.</summary>
public sealed class LevelBehaviour : AWaveLevelBehaviour
{
    const int StoryChapter = 16;
    const string StoryHero = "VUZ Hero Archer OLD";

    IMainChapterService _chapters;
    IGameFlowService _gameFlow;
    IMainChapterAnalytics _analytics;
    /// <summary>
    /// Null until a movie state has been created, which ReportQuitting has to allow for.
    /// </summary>
    ChapterMovieState? _movieState;

    public override string LeaveWarningKey =>
        Services.Resolve<PurpleStarDropBehaviour>().StarsDropped > 0 ? "pause.leave.stars" : base.LeaveWarningKey;

    void Construct(IMainChapterService chapters, IGameFlowService gameFlow, IMainChapterAnalytics analytics) =>
        (_chapters, _gameFlow, _analytics) = (chapters, gameFlow, analytics);

    public override void LeaveBattle()
    {
        _chapters.SetIsChapterLevelInProgress(false);
        _chapters.LeaveMainChapter();
        base.LeaveBattle();
    }

    public override void GotoWinStateImmediate()
    {
        // Indexes count from 0, so the first chapter fills up to 3 stars, the second to 5 and
        // later ones to 8. This goes before the base call because FillPurpleStars does nothing
        // once the battle is won or lost.
        FillPurpleStars(Battle.GetChapterIndex() switch { 0 => 3, 1 => 5, _ => 8 });
        base.GotoWinStateImmediate();
    }

    public override void GotoLoseStateImmediate()
    {
        FillPurpleStars(2);
        base.GotoLoseStateImmediate();
    }

    protected override void InitializeBattle()
    {
        var isStory = Services.Resolve<GameConfig>().NarrationConfig.UseNewScenario && _chapters.GetSelectedChapterLevel() == StoryChapter;
        // The hero is swapped for a resumed story as well as a fresh one, and before either path
        // sets the battle up.
        if (isStory) _chapters.SetTemporaryScenarioHero(StoryHero);
        if (isStory && !Battle.HasBattleToResume())
        {
            // Only a running story lifts its hero's level, so it must run before his stats are fixed.
            _chapters.SetIsChapterLevelInProgress(true);
            Battle.InitializeBattle(false);
        }
        else
        {
            base.InitializeBattle();
        }

        _chapters.SetIsChapterLevelInProgress(true);
        World.Application.Quitting += ReportQuitting;
    }

    protected override void OnDestroyed()
    {
        // Pairs with the subscription in InitializeBattle; without it a quit after the battle is
        // gone would still be reported from here.
        World.Application.Quitting -= ReportQuitting;
        _chapters.RestoreEquippedHeroAfterTemporary();
        base.OnDestroyed();
    }

    protected override void GotoMainMenu()
    {
        _chapters.RestoreEquippedHeroAfterTemporary();
        _gameFlow.GoToMainMenuFromBattle();
    }

    protected override ResultState CreateWinState() => Services.Create<WinState>();

    protected override ResultState CreateLoseState() => Services.Create<LoseState>();

    protected override FightState CreateFightState() => Services.Create<ChapterFightState>();

    protected override SelectSkillState CreateSelectSkillState() => Services.Create<ChapterSelectSkillState>();

    protected override GameMovieState CreateGameMovieState() => _movieState = Services.Create<ChapterMovieState>();

    protected override RunningState CreateRunningState()
    {
        var running = base.CreateRunningState();
        running.HoldsBossBack = true;
        AddTutorialStats(running);
        return running;
    }

    protected override ReviveState CreateReviveState()
    {
        var revive = base.CreateReviveState();
        revive.IsReviveForDiamondsAvailableInGameMode = true;
        return revive;
    }

    // One game is open at a time, a movie or a wave. Guarded, because the saves are still to hear of the quitting.
    void ReportQuitting() => World.Log.Guard(() =>
    {
        if (CurrentState == null) return;
        // A missing movie state and one with nothing to report both fall through to the wave. A
        // battle already won or lost is left out, since LoseState logs its own lost wave and a won
        // one has none.
        if (_movieState?.TryReportQuitting() != true && !IsWinOrLoseState) _analytics.LogWaveLose();
    });

    // A player who reaches the third boss without any growth is meant to learn that he needs some.
    void AddTutorialStats(RunningState running)
    {
        var hasGrown = Services.Resolve<IBlueStarsService>().GetAmount() > 0;
        // Index 2 is the third chapter. Any blue stars, or a win in that chapter before, leave the
        // enemies as they are.
        if (hasGrown || Battle.GetChapterIndex() != 2 || _chapters.GetTopCompletedChapter() > 2) return;

        var doubled = new StatModifier(100, StatModType.PercentAdd);
        running.AddModifiersToEnemies([new TutorialStatsModifier(Level: 14, SA.Defense, doubled)]);
    }

    /// <summary>
    /// Tops the wallet up to the amount and never takes from it: with 5 stars and an amount of 8 it
    /// adds 3, with 9 it adds none.
    /// </summary>
    void FillPurpleStars(int amount)
    {
        var wallet = Services.Resolve<IPurpleStarsWalletService>();
        if (!IsWinOrLoseState && amount > wallet.CurrentBalance) wallet.Add(amount - wallet.CurrentBalance, RefreshMode.Instant);
    }
}
