using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Cards;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Battle.Flow;

/// <summary>
/// The root of a battle of waves, boards and cards, in whatever mode. A mode names its results and its way home, and swaps the states
/// that it needs otherwise. Scenes and purple stars come only where the scene holds them.
/// </summary>
public abstract partial class AWaveLevelBehaviour : ALevelBehaviour
{
    SignalBus _signals;

    protected ScrollingEnvironment? Environment { get; set; }

    void Construct(SignalBus signals)
    {
        _signals = signals;
        signals.Subscribe<BattleStartedSignal>(OnBattleLoaded);
    }

    public override void LeaveBattle()
    {
        // No save follows, and this board is never played again.
        Services.Resolve<TolvatRaceBallsCollector>().HandOver();
        TellOfDeeds();
        GotoMainMenu();
    }

    public override void GotoWinStateImmediate()
    {
        _winState.SkipDelay();
        GotoWinState();
    }

    public override void GotoLoseStateImmediate() => GotoLoseState();

    public override void GoToBossWave()
    {
        if (IsWinOrLoseState) return;

        Battle.SetWaveIndex(Math.Max(0, Battle.GetStageInfo().Waves.Count - 2));
        Battle.SetSubwaveIndex(0);
    }

    protected override void OnDestroyed()
    {
        _signals.Unsubscribe<BattleStartedSignal>(OnBattleLoaded);
        base.OnDestroyed();
    }

    /// <summary>Follows the last panel of a result.</summary>
    protected abstract void GotoMainMenu();

    protected abstract ResultState CreateWinState();

    protected abstract ResultState CreateLoseState();

    protected virtual BattleStartState CreateBattleStartState() => Services.Create<BattleStartState>();

    protected virtual GameMovieState CreateGameMovieState() => Services.Create<GameMovieState>();

    protected virtual RunningState CreateRunningState() => Services.Create<RunningState>();

    protected virtual SelectSkillState CreateSelectSkillState() => Services.Create<SelectSkillState>();

    protected virtual FightState CreateFightState() => Services.Create<FightState>();

    protected virtual ReviveState CreateReviveState() => Services.Create<ReviveState>();

    /// <summary>Starts the battle's service anew, or on what it has saved.</summary>
    protected virtual void InitializeBattle() => Battle.InitializeBattle(Battle.HasBattleToResume() && SavedPhase != EBattlePhase.Start);

    protected virtual void InitializeLevelComponents()
    {
        var (events, chapter) = (Services.Resolve<InGameEventsContainer>(), Battle.GetChapterDefinition());
        Environment = SpawnEnvironment(chapter);
        Services.Resolve<PlayerSkills>().InitializeLevelComponent(events, Battle, Services.Resolve<SkillCardBehaviourHandler>());
        Services.Resolve<BallsGameplayBehaviour>().InitializeLevelComponent(events, Battle, chapter);
        Services.TryResolve<PurpleStarDropBehaviour>()?.InitializeLevelComponent();
    }

    void OnBattleLoaded()
    {
        if (CurrentState != null) return;

        InitializeBattle();
        InitializeLevelComponents();
        InitializeStateMachine();
        GotoBattleStartState(isResumed: SavedPhase != EBattlePhase.Start);
    }
}
