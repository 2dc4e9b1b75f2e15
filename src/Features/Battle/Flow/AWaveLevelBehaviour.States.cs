using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Units;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Battle.Flow;

// The states of a battle, the ways between them, and the points at which it is saved.
public abstract partial class AWaveLevelBehaviour
{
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
    ResultState _winState;
    ResultState _loseState;

    /// <summary>Whether the pick before the first run that is due counts as an extra one, which no second choice follows.</summary>
    protected virtual bool IsExtraPick => _pickSkillsOnStartState.IsExtraPick();

    /// <summary>Whether the guild hears of its enemies, balls and critical hits.</summary>
    protected virtual bool CountsDeeds => true;

    EBattlePhase SavedPhase => Battle.GetResumePoint().Phase;

    protected virtual void GotoPickSkillsOnStartState() => Enter(_pickSkillsOnStartState);

    protected virtual void GotoThrowBallsState() => Enter(_throwBallsState);

    protected virtual void GotoReviveState() => Enter(_reviveState);

    protected virtual void GotoWinState() => EnterResult(_winState);

    protected virtual void GotoLoseState() => EnterResult(_loseState);

    void InitializeStateMachine()
    {
        _checkpoints = Services.Resolve<BattleCheckpoints>();
        _battleStartState = CreateBattleStartState();
        _gameMovieState = CreateGameMovieState();
        _selectSkillState = CreateSelectSkillState();
        _selectSkillState.OnOffered += SaveOffer;
        _collectPurpleStarsState = Services.Create<CollectPurpleStarsState>();

        _pickSkillsOnStartState = Services.Create<PickSkillsOnStartState>();
        _pickSkillsOnStartState.SetPickSkillTransition(() => GotoSelectSkillState(IsExtraPick, GotoPickSkillsOnStartState));
        _pickSkillsOnStartState.SetExitTransition(() => SaveThen(EBattlePhase.Fight, GotoRunningState));

        _runningState = CreateRunningState();
        _runningState.SetSubwaveTransition(OnSubwaveTransition);
        _runningState.SetNewWaveTransition(OnNewWaveTransition);

        // Saved in the frame that saves a record: closing the window while that is cheered would be another try at the board.
        _throwBallsState = Services.Create<ThrowBallsState>();
        _throwBallsState.OnBoardPlayed += () => _checkpoints.Save(EBattlePhase.CardChoice);
        _throwBallsState.SetExitTransition(GotoSelectSkillStateAndFight);

        _bossIntroState = Services.Create<BossIntroState>();
        _bossIntroState.SetExitTransition(OnSubwaveTransition);

        _fightState = CreateFightState();
        _fightState.SetExitTransition(OnSubwaveCleared);
        _fightState.SetReviveTransition(GotoReviveState);
        _fightState.SetWinTransition(OnLastWaveCleared);

        _collectBallsState = Services.Create<CollectBallsState>();
        _collectBallsState.SetExitTransition(OnBallsCollected);

        _reviveState = CreateReviveState();
        _reviveState.OnDefeated += () => _checkpoints.Save(EBattlePhase.Revive);
        _reviveState.OnRevivePaid += () => _checkpoints.Save(EBattlePhase.Fight);
        _reviveState.SetExitRevivedTransition(GotoFightState);
        _reviveState.SetExitSkipReviveTransition(() => EnterCollectStarsThen(GotoLoseState, fastExit: false));

        _winState = CreateWinState();
        _winState.SetExitTransition(GotoMainMenu);
        _loseState = CreateLoseState();
        _loseState.SetExitTransition(GotoMainMenu);
    }

    void EnterResult(ResultState result)
    {
        Enter(result);
        TellOfDeeds();
    }

    void TellOfDeeds()
    {
        if (CountsDeeds) _signals.Fire(new BattleDecidedSignal(Services.Resolve<IBattleStatisticsContainer>()));
    }

    void SaveThen(EBattlePhase phase, Action next)
    {
        _checkpoints.Save(phase);
        next();
    }

    void PlayMovieThen(EChapterMovie movie, Action next)
    {
        var isForAnotherWave = movie is EChapterMovie.PreBossWave or EChapterMovie.PreBoss && !Battle.IsCurrentWaveIsBoss();
        if (isForAnotherWave || !_gameMovieState.IsDue(movie))
        {
            next();
            return;
        }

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
        _battleStartState.SetExitTransition(isResumed ? Resume : () => PlayMovieThen(EChapterMovie.Intro, OnIntroMovieEnded));
        _battleStartState.CoverDisplay = !isResumed && _gameMovieState.IsDue(EChapterMovie.Intro) ? _gameMovieState.OpenOverlay : null;
        Enter(_battleStartState);
    }

    void OnIntroMovieEnded()
    {
        if (!Battle.TryApplyBossLevelPetsAfterIntro())
        {
            GotoPickSkillsOnStartState();
            return;
        }

        var arrival = Services.Create<StoryPetsState>();
        arrival.SetExitTransition(GotoPickSkillsOnStartState);
        Enter(arrival);
    }

    void Resume()
    {
        _checkpoints.Restore();
        _selectSkillState.OfferToResume = Battle.GetResumePoint().Offer;
        if (SavedPhase is EBattlePhase.Fight or EBattlePhase.Revive) _runningState.SkipNewWaveTransition();

        if (SavedPhase == EBattlePhase.Won) GotoOutro();
        else if (SavedPhase == EBattlePhase.Revive) ResumeFallen();
        else GotoRunningState();
    }

    // He was saved without health: he falls again, and if he gets up he runs to the wave's first enemies.
    void ResumeFallen()
    {
        foreach (var hero in Services.Resolve<UnitsContainer>().PlayerUnits) hero.GetAttackable().Die(shouldApplyDeathEffects: false);
        _reviveState.SetExitRevivedTransition(() =>
        {
            _reviveState.SetExitRevivedTransition(GotoFightState);
            GotoRunningState();
        });
        Enter(_reviveState);
    }

    void GotoRunningState() => PlayMovieThen(EChapterMovie.PreBossWave, () => Enter(_runningState));

    void OnNewWaveTransition()
    {
        _checkpoints.RestoreLuck();
        if (SavedPhase == EBattlePhase.CardChoice) GotoSelectSkillStateAndFight();
        else SaveThen(EBattlePhase.Board, GotoThrowBallsState);
    }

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

    void OnSubwaveTransition()
    {
        _checkpoints.RestoreLuck();
        if (_runningState.HoldsBossBack && _bossIntroState.IsDue) Enter(_bossIntroState);
        else PlayMovieThen(EChapterMovie.PreBoss, GotoFightState);
    }

    void GotoFightState()
    {
        Services.Resolve<ExperienceDropBehaviour>().IsActive = !Battle.IsCurrentWaveIsBoss();
        Enter(_fightState);
    }

    // Saved at once, since the wave's index has moved on and the stars may take a moment. The fight is left first: its end takes from
    // the hero what was only passing, and gives him what gear promises after a fight.
    void OnSubwaveCleared()
    {
        EnterCollectStarsThen(() => Enter(_collectBallsState), fastExit: true);
        SaveIfWaveIsOver();
    }

    // And once more, for the balls that were still falling from the last enemy.
    void OnBallsCollected()
    {
        SaveIfWaveIsOver();
        GotoRunningState();
    }

    void SaveIfWaveIsOver()
    {
        if (Battle.GetSubwaveIndex() == 0) _checkpoints.Save(EBattlePhase.Board);
    }

    void OnLastWaveCleared() => SaveThen(EBattlePhase.Won, () => EnterCollectStarsThen(GotoOutro, fastExit: false));

    void GotoOutro() => PlayMovieThen(EChapterMovie.Outro, GotoWinState);
}
