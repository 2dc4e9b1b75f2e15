/*
 * Waits for BattleStartedSignal and then sets the battle up in a fixed order: battle data,
 * scenery, the scene's components, the state machine and the first state. The public short cuts
 * jump to a result or close to the last wave, and do nothing once a result is current. Destruction
 * ends the subscription and disposes of the state machine.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.FSM;
using Brimvale.Common.PurpleStars;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Units;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The root of a chapter's battle: it starts or resumes the battle, and owns every transition between its states.</summary>
public sealed partial class LevelBehaviour : Component, ILevelBehaviour
{
    /// <summary>Units beyond the edge of the window at which enemies appear at the least.</summary>
    const float EnemyMargin = 2;

    Container _services;
    SignalBus _signals;
    IMainChapterService _chapters;
    IMainChaptersBattleService _battle;
    FiniteStateMachine? _stateMachine;

    /// <summary>None before the battle has started.</summary>
    public IState? CurrentState => _stateMachine?.CurrentState;

    public bool IsWinOrLoseState => CurrentState is ResultState;

    // The states and the scene's parts are made or asked for only at the start, since most of them need this level.
    void Construct(Container services, SignalBus signals, IMainChapterService chapters, IMainChaptersBattleService battle)
    {
        (_services, _signals, _chapters, _battle) = (services, signals, chapters, battle);
        signals.Subscribe<BattleStartedSignal>(StartBattle);
    }

    public void GotoWinStateImmediate()
    {
        if (IsWinOrLoseState) return;

        FillPurpleStars(_battle.GetChapterIndex() switch { 0 => 3, 1 => 5, _ => 8 });
        // The win state exists only after StartBattle, so this short cut needs a battle that has
        // started.
        _winState.SkipDelay();
        Enter(_winState);
    }

    public void GotoLoseStateImmediate()
    {
        if (IsWinOrLoseState) return;

        FillPurpleStars(2);
        Enter(_loseState);
    }

    public void GoToBossWave()
    {
        if (IsWinOrLoseState) return;

        // Indices count from 0, so of 10 waves this picks index 8, the last but one. Max keeps a
        // chapter with a single wave at 0.
        _battle.SetWaveIndex(Math.Max(0, _battle.GetStageInfo().Waves.Count - 2));
        _battle.SetSubwaveIndex(0);
    }

    protected override void OnDestroyed()
    {
        _signals.Unsubscribe<BattleStartedSignal>(StartBattle);
        _stateMachine?.Dispose();
    }

    void StartBattle()
    {
        // The state machine exists from the first start on, so a repeated signal changes nothing.
        if (_stateMachine != null) return;

        _battle.InitializeBattle(_chapters.IsChapterLevelInProgress() && SavedPhase != EBattlePhase.Start);
        // Asked again after InitializeBattle, which may have changed the resume point; the phase
        // that holds now decides between resuming and starting.
        var isResumed = SavedPhase != EBattlePhase.Start;
        _chapters.SetIsChapterLevelInProgress(true);

        // Definitions are asked for by a number that starts at 1, so index 2 fetches chapter 3.
        var chapter = _chapters.GetChapterDefinition(_battle.GetChapterIndex() + 1);
        _services.Resolve<IInstantiator>().Instantiate(chapter.GetEnvironmentPrefabReference(), Object);
        InitializeLevelComponents(chapter);
        InitializeStateMachine();
        GotoBattleStartState(isResumed);
    }

    void InitializeLevelComponents(IChapterDefinition chapter)
    {
        var events = _services.Resolve<InGameEventsContainer>();
        _services.Resolve<PlayerSkills>().InitializeLevelComponent(events, _battle, _services.Resolve<SkillCardBehaviourHandler>());
        _services.Resolve<BallsGameplayBehaviour>().InitializeLevelComponent(events, _battle, chapter);
        _services.Resolve<PurpleStarDropBehaviour>().InitializeLevelComponent();

        var spawner = _services.Resolve<UnitSpawnerBehaviour>();
        var scroll = _services.Resolve<IEnvironmentScrollAnimationConfig>();
        if (chapter.GetUnitSkinContainer() is { } skins) spawner.InitializeLevelComponent(skins);
        // Worked out on each call, since the run's duration and the visible width can change. With
        // a run offset of 6 and a width of 10 the result is 7, which keeps enemies from appearing
        // in view.
        spawner.GetEnemyOffset = () => MathF.Max(scroll.GetEnemyOffset(), World.Camera.VisibleArea.Width / 2 + EnemyMargin);
    }

    void FillPurpleStars(int amount)
    {
        var wallet = _services.Resolve<IPurpleStarsWalletService>();
        // Tops up to the amount and never takes away: with 3 held and 5 asked for, 2 are added;
        // with 8 held, none.
        if (amount > wallet.CurrentBalance) wallet.Add(amount - wallet.CurrentBalance, RefreshMode.Instant);
    }
}
