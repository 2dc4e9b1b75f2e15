/*
 * Builds the match's states and decides which follows which. The states do not know each other:
 * each calls the transition it was given, and the Goto methods pick the next state. All changes
 * pass through Enter, which refuses them once the match is won or lost. InitializeStateMachine
 * must run before any of the others, since it creates both the machine and the states.
 */
using Brimvale.Common.FSM;

namespace Brimvale.Features.Battle.Pantheon;

// start ─ first enemies ─ countdown ─ FIGHT ─ next enemies ─ cards ─ FIGHT ─ ...
public sealed partial class PantheonBattleLevelBehaviour
{
    PantheonBattleStartState _battleStartState;
    PantheonCountdownState _countdownState;
    PantheonSelectSkillState _selectSkillState;
    PantheonRunningState _runningState;
    PantheonFightState _fightState;
    PantheonWinState _winState;
    PantheonLoseState _loseState;
    bool _battleUiOpened;

    void InitializeStateMachine()
    {
        _stateMachine = new FiniteStateMachine(World);
        _battleStartState = _services.Create<PantheonBattleStartState>();
        _battleStartState.SetExitTransition(GotoInitialRunningState);
        _countdownState = _services.Create<PantheonCountdownState>();
        _countdownState.SetExitTransition(GotoFightState);
        _selectSkillState = _services.Create<PantheonSelectSkillState>();
        _selectSkillState.SetExitTransition(GotoFightState);
        // The running state has two ways out: one to the countdown before the first fight, the
        // other to the cards between waves.
        _runningState = _services.Create<PantheonRunningState>();
        _runningState.SetSubWaveTransition(GotoCountdownState);
        _runningState.SetNewWaveTransition(GotoSelectSkillStateAndFight);
        _fightState = _services.Create<PantheonFightState>();
        _fightState.SetExitTransition(GotoRunningState);
        _fightState.SetPlayerLostTheFight(HandlePlayerLostFight);
        _fightState.SetBotLostTheFight(HandleBotLostFight);
        _winState = _services.Create<PantheonWinState>();
        _loseState = _services.Create<PantheonLoseState>();
    }

    void Enter(IState state)
    {
        // The win and lose states are final. A delayed call, such as the one to the countdown, may
        // still arrive after the end and is dropped here.
        if (!IsOver) _stateMachine!.SetCurrentState(state);
    }

    void GotoBattleStartState() => Enter(_battleStartState);

    void GotoInitialRunningState()
    {
        // Both heroes must be in their lanes by now, as the tracker attaches itself to the
        // player's hero.
        StartTrackingDamage();
        _runningState.SkipNewWaveTransition();
        Enter(_runningState);
    }

    // The field is seen for a moment before the two sides are introduced.
    void GotoCountdownState() => World.Tweens.Call(_config.FieldPreviewDuration, () => Enter(_countdownState)).BoundTo(this);

    void GotoFightState()
    {
        if (!_battleUiOpened) _panels.Open<UIPantheonMainBattlePanel>(new UIPantheonMainBattlePanelData(this));
        _battleUiOpened = true;
        Enter(_fightState);
    }

    void GotoRunningState()
    {
        // Enter alone would not be enough: UpdateWaveData would still advance the wave and save it
        // to the season.
        if (IsOver) return;

        UpdateWaveData();
        // Tested after the count has moved on: with a cap of 10, victory wave 10 is still played,
        // and the match ends when the number becomes 11.
        if (IsBonusWave && WaveNumber > _config.MaxBonusWaves && !_cheats.IgnoreVictoryWavesCap) HandleBonusWavesCapped();
        else Enter(_runningState);
    }

    void GotoSelectSkillStateAndFight()
    {
        var skips = _playerLaneLevelBehaviour.CheatShouldSkipSkillSelection || _botLaneLevelBehaviour.CheatShouldSkipSkillSelection;
        if (!IsBonusWave && !skips)
        {
            Enter(_selectSkillState);
            return;
        }

        // Victory waves give energy in place of the card selection. A normal wave whose cards are
        // skipped by the cheat gets neither.
        if (IsBonusWave) AddEnergyToLanesInPlay();
        GotoFightState();
    }

    void AddEnergyToLanesInPlay()
    {
        foreach (var lane in (IPantheonLaneLevelBehaviour[])[PlayerLaneLevelBehaviour, OpponentLaneLevelBehaviour])
        {
            if (!lane.IsInLoseState()) lane.AddExperienceBalls(_config.EnergyAmountPerWave);
        }
    }
}
