/*
 * Builds the lane's state machine and decides which moves it may make. The start, a run, a card
 * choice and a fight report their end through lane events, and the match answers with the next
 * Goto order. A fallen hero goes through the revive state instead, to a resumed fight or to the
 * loss. GoTo turns down every move once the lane has lost.
 */
using Brimvale.Common.FSM;
using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.Pantheon;

// A lane's states and the ways between them. Most are entered on an order of the match, which a fallen lane ignores.
public sealed partial class PantheonLaneLevelBehaviour
{
    LaneBattleStartState _startState;
    LaneRunningState _runningState;
    LaneSelectSkillState _selectSkillState;
    LaneFightState _fightState;
    ReviveState _reviveState;
    LaneLoseState _loseState;
    bool _isBattlePanelOpen;
    bool _hasPublishedLoss;

    public void GotoRunningStateAndFight()
    {
        // Must precede the run: it makes the run end in OnSubWaveFightRequired instead of
        // OnSkillSelectionRequired.
        _runningState.SkipNewWaveTransition();
        GotoRunningState();
    }

    public void GotoRunningState() => GoTo(_runningState);

    public void GotoSelectSkillStateAndFight() => GoTo(_selectSkillState);

    public void GotoFightState()
    {
        if (!_isBattlePanelOpen)
            Services.Resolve<IPanelService>().Open<UIPantheonBattlePanel>(new UIPantheonBattlePanelData(PantheonLaneBattleService));
        _isBattlePanelOpen = true;
        GoTo(_fightState);
    }

    public bool IsInLoseState() => CurrentState is LaneLoseState;

    void InitializeStateMachine()
    {
        _startState = Services.Create<LaneBattleStartState>();
        _startState.SetExitTransition(() => OnBattleStarted?.Invoke());

        _runningState = Services.Create<LaneRunningState>();
        _runningState.SetSubwaveTransition(() => OnSubWaveFightRequired?.Invoke());
        _runningState.SetNewWaveTransition(() => OnSkillSelectionRequired?.Invoke());

        _selectSkillState = Services.Create<LaneSelectSkillState>();
        _selectSkillState.Initialize(this, PantheonPlayerSkills, PantheonLaneBattleService);
        _selectSkillState.SetExitTransition(() => OnSkillSelectionFinished?.Invoke());

        // Also for a hero whom a card has felled between two fights.
        _fightState = Services.Create<LaneFightState>();
        _fightState.SetReviveTransition(() => GoTo(_reviveState));
        _fightState.SetExitTransition(() => OnFightFinished?.Invoke());

        _reviveState = Services.Create<ReviveState>();
        _reviveState.OffersRevive = false;
        _reviveState.SetExitRevivedTransition(ResumeFight);
        _reviveState.SetExitSkipReviveTransition(GotoLoseState);

        _loseState = new LaneLoseState();
    }

    void GotoBattleStartState() => GoTo(_startState);

    void ResumeFight()
    {
        // Set before entering, so that StartFight does not announce the wave a second time.
        _fightState.SetEnterFromRevive();
        GoTo(_fightState);
    }

    void GotoLoseState()
    {
        // A loss is accepted from a fight or a revive alone, so a second call finds the lose state
        // and stops here.
        if (CurrentState is not (LaneFightState or ReviveState)) return;

        Enter(_loseState);
        if (!IsBot) _purpleStars.TryStartCollectionForInterruptedLoss();
        // Glory still to be gathered holds the loss back until its collection is complete.
        if (_gloryDrops != null && _gloryDrops.TryStartCollectionForInterruptedLoss()) _glory.OnWaveCollectionCompleted += FinishLosing;
        else FinishLosing();
    }

    void FinishLosing()
    {
        _glory.OnWaveCollectionCompleted -= FinishLosing;
        // The loss is published once, however often this is reached.
        if (_hasPublishedLoss) return;

        _hasPublishedLoss = true;
        // The wave is closed before OnFightLost, so its listeners find IsWaveActive false.
        NotifyWaveEnded();
        Services.Resolve<InGameEventsContainer>().OnWaveOrSubWaveEnd();
        OnFightLost?.Invoke();
    }

    void GoTo(IState state)
    {
        if (!IsInLoseState()) Enter(state);
    }
}
