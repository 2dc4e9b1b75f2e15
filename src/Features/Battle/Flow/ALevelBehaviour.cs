using Brimvale.Common.Campaign;
using Brimvale.Common.FSM;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>What the root of any battle and of any lane has: its services, its scenery and a machine for its states.</summary>
public abstract class ALevelBehaviour : Component, ILevelBehaviour
{
    /// <summary>Units beyond the edge of the window at which enemies appear at the least.</summary>
    const float EnemyMargin = 2;

    FiniteStateMachine? _stateMachine;

    /// <summary>None before the battle has started.</summary>
    public IState? CurrentState => _stateMachine?.CurrentState;

    public virtual string LeaveWarningKey => "pause.leave.text";
    public bool IsWinOrLoseState => CurrentState is ResultState;

    public IMainChaptersBattleService Battle { get; private set; }

    /// <summary>The states and the scene's parts are made or asked for only at the start, since most of them need this level.</summary>
    protected Container Services { get; private set; }

    void Construct(Container services, IMainChaptersBattleService battle) => (Services, Battle) = (services, battle);

    public abstract void LeaveBattle();

    public abstract void GotoWinStateImmediate();

    public abstract void GotoLoseStateImmediate();

    public abstract void GoToBossWave();

    protected override void OnDestroyed() => _stateMachine?.Dispose();

    /// <summary>Nothing follows a result, so a battle reports it once, whatever still calls back.</summary>
    protected void Enter(IState state)
    {
        if (!IsWinOrLoseState) (_stateMachine ??= new FiniteStateMachine(World)).SetCurrentState(state, forceRestart: true);
    }

    /// <summary>Puts up a chapter's scenery, and lets enemies come in its looks from beyond the window's edge.</summary>
    protected ScrollingEnvironment SpawnEnvironment(IChapterDefinition chapter) =>
        SpawnEnvironment(chapter.GetEnvironmentPrefabReference(), chapter.GetUnitSkinContainer());

    protected ScrollingEnvironment SpawnEnvironment(Template scenery, UnitGradeContainer? enemyLooks)
    {
        var spawner = Services.Resolve<UnitSpawnerBehaviour>();
        var scroll = Services.Resolve<IEnvironmentScrollAnimationConfig>();
        if (enemyLooks != null) spawner.InitializeLevelComponent(enemyLooks);
        spawner.GetEnemyOffset = () => MathF.Max(scroll.GetEnemyOffset(), World.Camera.VisibleArea.Width / 2 + EnemyMargin);
        return Services.Resolve<IInstantiator>().Instantiate<ScrollingEnvironment>(scenery, Object);
    }
}
