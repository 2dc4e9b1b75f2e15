/*
 * Builds the states once and wires their exits to methods that save where needed and enter the
 * next state. A wave goes from the run to the board, the card choice and the fight; a cleared
 * subwave leads through collecting stars and balls back to the run, and the last one to the outro
 * and the win. A resumed battle joins this circle according to its saved phase. Changes of state
 * pass through Enter, which refuses them once a result is current.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.FSM;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PlayerLevel;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

// The states of a chapter, the ways between them, and the points at which it is saved.
public sealed partial class LevelBehaviour
{
    /// <summary>
    /// Unset until InitializeStateMachine has run; after that the same instances serve the whole
    /// battle, so whatever is set on a state stays until it is set again.
    /// </summary>
    BattleCheckpoints _checkpoints;
    BattleStartState _battleStartState;
    GameMovieState _gameMovieState;
    PickSkillsOnStartState _pickSkillsOnStartState;
    RunningState _runningState;
    ThrowBallsState _throwBallsState;
    SelectSkillState _selectSkillState;
    BossIntroState _bossIntroState;
    FightState _fightState;
    CollectPurpleStarsState _collectPurpleStarsState;
    CollectBallsState _collectBallsState;
    ReviveState _reviveState;
    WinState _winState;
    LoseState _loseState;

    EBattlePhase SavedPhase => _battle.GetResumePoint().Phase;

    void InitializeStateMachine()
    {
        _stateMachine = new FiniteStateMachine(World);
        _checkpoints = _services.Resolve<BattleCheckpoints>();
        _battleStartState = _services.Create<BattleStartState>();
        _gameMovieState = _services.Create<GameMovieState>();
        _selectSkillState = _services.Create<SelectSkillState>();
        _selectSkillState.OnOffered += SaveOffer;
        _collectPurpleStarsState = _services.Create<CollectPurpleStarsState>();

        _pickSkillsOnStartState = _services.Create<PickSkillsOnStartState>();
        // The card choice comes back to this state, so picks repeat until it takes its exit
        // instead. IsExtraPick is asked at each pick, not once during the setup.
        _pickSkillsOnStartState.SetPickSkillTransition(() =>
            GotoSelectSkillState(_pickSkillsOnStartState.IsExtraPick(), GotoPickSkillsOnStartState));
        _pickSkillsOnStartState.SetExitTransition(() => SaveThen(EBattlePhase.Fight, GotoRunningState));

        _runningState = _services.Create<RunningState>();
        _runningState.SetSubwaveTransition(OnSubwaveTransition);
        _runningState.SetNewWaveTransition(OnNewWaveTransition);
        _runningState.HoldsBossBack = true;
        AddTutorialStats();

        _throwBallsState = _services.Create<ThrowBallsState>();
        _throwBallsState.SetExitTransition(() => SaveThen(EBattlePhase.CardChoice, GotoSelectSkillStateAndFight));

        _bossIntroState = _services.Create<BossIntroState>();
        _bossIntroState.SetExitTransition(OnSubwaveTransition);

        _fightState = _services.Create<FightState>();
        _fightState.SetExitTransition(OnSubwaveCleared);
        _fightState.SetReviveTransition(() => Enter(_reviveState));
        _fightState.SetWinTransition(OnLastWaveCleared);

        _collectBallsState = _services.Create<CollectBallsState>();
        _collectBallsState.SetExitTransition(OnBallsCollected);

        _reviveState = _services.Create<ReviveState>();
        _reviveState.IsReviveForDiamondsAvailableInGameMode = true;
        // Saved before the player has decided, so a battle closed during the offer comes back to
        // it. Paying moves the save on to Fight, so a resumed battle does not ask for the revive
        // again.
        _reviveState.OnDefeated += () => _checkpoints.Save(EBattlePhase.Revive);
        _reviveState.OnRevivePaid += () => _checkpoints.Save(EBattlePhase.Fight);
        _reviveState.SetExitRevivedTransition(GotoFightState);
        _reviveState.SetExitSkipReviveTransition(() => EnterCollectStarsThen(() => Enter(_loseState), fastExit: false));

        var goToMainMenu = _services.Resolve<IGameFlowService>().GoToMainMenuFromBattle;
        _winState = _services.Create<WinState>();
        _winState.SetExitTransition(goToMainMenu);
        _loseState = _services.Create<LoseState>();
        _loseState.SetExitTransition(goToMainMenu);
    }

    // A player who reaches the third boss without any growth is meant to learn that he needs some.
    void AddTutorialStats()
    {
        var hasGrown = _services.Resolve<IBlueStarsService>().GetAmount() > 0;
        // Chapters count from 0 here, so index 2 is the third. A single blue star is enough to
        // leave the enemies as they are.
        if (hasGrown || _battle.GetChapterIndex() != 2 || _chapters.GetTopCompletedChapter() > 2) return;

        var doubled = new StatModifier(100, StatModType.PercentAdd);
        _runningState.AddModifiersToEnemies([new TutorialStatsModifier(Level: 14, SA.Defense, doubled)]);
    }

    // Nothing follows a result, so a battle reports it once, whatever still calls back.
    void Enter(IState state)
    {
        if (!IsWinOrLoseState) _stateMachine!.SetCurrentState(state, forceRestart: true);
    }

    /// <summary>
    /// The phase names where a resumed battle goes on, not what has just ended. The save comes
    /// first, before the next state can change the battle.
    /// </summary>
    void SaveThen(EBattlePhase phase, Action next)
    {
        _checkpoints.Save(phase);
        next();
    }

    void PlayMovieThen(EChapterMovie movie, Action next)
    {
        // The pattern takes in both boss movies before the wave is looked at: PreBoss in an
        // ordinary wave is passed over, while Intro and Outro go on to IsDue in any wave.
        var isForAnotherWave = movie is EChapterMovie.PreBossWave or EChapterMovie.PreBoss && !_battle.IsCurrentWaveIsBoss();
        if (isForAnotherWave || !_gameMovieState.IsDue(movie))
        {
            next();
            return;
        }

        // One state plays the movies of all moments, so the movie and its exit are set before each
        // entry; an exit left from the last movie would lead to the wrong place.
        _gameMovieState.SetMovie(movie);
        _gameMovieState.SetExitTransition(next);
        Enter(_gameMovieState);
    }

    void EnterCollectStarsThen(Action next, bool fastExit)
    {
        _collectPurpleStarsState.SetExitTransition(next, fastExit);
        Enter(_collectPurpleStarsState);
    }

    void GotoBattleStartState(bool isResumed)
    {
        _battleStartState.IsChapterLevelInProgress = isResumed;
        // The first save made here follows the opening picks, so a resumed battle goes past both
        // the intro and those picks.
        _battleStartState.SetExitTransition(isResumed ? Resume : () => PlayMovieThen(EChapterMovie.Intro, GotoPickSkillsOnStartState));
        Enter(_battleStartState);
    }

    /// <summary>
    /// The checkpoint is restored before anything is entered. For Fight and Revive the run skips
    /// its new wave transition, because the board and the cards of that wave are already done.
    /// Board and CardChoice keep it, and OnNewWaveTransition then tells the two apart. Won goes
    /// straight to the outro, without collecting stars again.
    /// </summary>
    void Resume()
    {
        _checkpoints.Restore();
        _selectSkillState.OfferToResume = _battle.GetResumePoint().Offer;
        if (SavedPhase is EBattlePhase.Fight or EBattlePhase.Revive) _runningState.SkipNewWaveTransition();

        if (SavedPhase == EBattlePhase.Won) GotoOutro();
        else if (SavedPhase == EBattlePhase.Revive) ResumeFallen();
        else GotoRunningState();
    }

    // He was saved without health: he falls again, and if he gets up he runs to the wave's first enemies.
    void ResumeFallen()
    {
        foreach (var hero in _services.Resolve<UnitsContainer>().PlayerUnits) hero.GetAttackable().Die(shouldApplyDeathEffects: false);
        // This exit serves a single revive. It puts the usual one back before it runs on, so a
        // later fall in the same battle returns directly to the fight.
        _reviveState.SetExitRevivedTransition(() =>
        {
            _reviveState.SetExitRevivedTransition(GotoFightState);
            GotoRunningState();
        });
        Enter(_reviveState);
    }

    void GotoPickSkillsOnStartState() => Enter(_pickSkillsOnStartState);

    void GotoRunningState() => PlayMovieThen(EChapterMovie.PreBossWave, () => Enter(_runningState));

    void OnNewWaveTransition()
    {
        _checkpoints.RestoreLuck();
        // CardChoice is still the saved phase only if the battle was resumed after its board,
        // which must not be played twice. In a battle played through, the save for the fight has
        // replaced it before the next wave.
        if (SavedPhase == EBattlePhase.CardChoice) GotoSelectSkillStateAndFight();
        else SaveThen(EBattlePhase.Board, () => Enter(_throwBallsState));
    }

    /// <summary>
    /// Fight is saved only after the choice is made, so a battle closed while the cards lie open
    /// returns to them.
    /// </summary>
    void GotoSelectSkillStateAndFight() => GotoSelectSkillState(isExtra: false, () => SaveThen(EBattlePhase.Fight, OnSubwaveTransition));

    void GotoSelectSkillState(bool isExtra, Action next)
    {
        _selectSkillState.SetExtraSkillSelection(isExtra);
        _selectSkillState.SetExitTransition(next);
        Enter(_selectSkillState);
    }

    // The picks before the first run are not saved: such a battle begins anew.
    void SaveOffer(OpenOffer offer)
    {
        if (SavedPhase == EBattlePhase.CardChoice) _checkpoints.Save(EBattlePhase.CardChoice, offer);
    }

    /// <summary>
    /// Reached from the run, from the card choice and from the boss intro itself. The intro must
    /// therefore no longer be due when it exits, or it would be entered again.
    /// </summary>
    void OnSubwaveTransition()
    {
        _checkpoints.RestoreLuck();
        if (_bossIntroState.IsDue) Enter(_bossIntroState);
        else PlayMovieThen(EChapterMovie.PreBoss, GotoFightState);
    }

    void GotoFightState()
    {
        // Set on each way into the fight, a revive included, and before the state is entered, so
        // that the boss wave starts with experience drops switched off.
        _services.Resolve<ExperienceDropBehaviour>().IsActive = !_battle.IsCurrentWaveIsBoss();
        Enter(_fightState);
    }

    // Saved at once, since the wave's index has moved on and the stars may take a moment.
    void OnSubwaveCleared()
    {
        SaveIfWaveIsOver();
        EnterCollectStarsThen(GotoCollectBallsState, fastExit: true);
    }

    // Saved again without what the fight, which has been left by now, did to the hero only in passing.
    void GotoCollectBallsState()
    {
        SaveIfWaveIsOver();
        Enter(_collectBallsState);
    }

    // And once more, for the balls that were still falling from the last enemy.
    void OnBallsCollected()
    {
        SaveIfWaveIsOver();
        GotoRunningState();
    }

    void SaveIfWaveIsOver()
    {
        // After a cleared subwave, index 0 means that the count has moved on to the next wave. In
        // a wave of three the index goes 1, 2 and then 0, and only the last of these saves; until
        // then the save made before the wave's fight stands.
        if (_battle.GetSubwaveIndex() == 0) _checkpoints.Save(EBattlePhase.Board);
    }

    /// <summary>
    /// The win is saved before the stars are collected, so closing the game in between does not
    /// cost it.
    /// </summary>
    void OnLastWaveCleared() => SaveThen(EBattlePhase.Won, () => EnterCollectStarsThen(GotoOutro, fastExit: false));

    void GotoOutro() => PlayMovieThen(EChapterMovie.Outro, () => Enter(_winState));
}
