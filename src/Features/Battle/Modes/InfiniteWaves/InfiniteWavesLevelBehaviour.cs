/*
 * Runs a battle of infinite waves: it supplies the mode's own states, swaps the rule for instant
 * kills and changes the scenery as chapters pass. A new chapter spawns its environment hidden, and
 * the next start of running brings the clouds that cover the exchange. Both steps hang on events
 * of the waves service, taken up in InitializeLevelComponents and let go in OnDestroyed.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The root of a run of infinite waves.</summary>
public sealed class InfiniteWavesLevelBehaviour : AWaveLevelBehaviour
{
    InfiniteWavesEnvironmentTransition _bgTransition;

    IInfiniteWavesBattleService _waves;
    /// <summary>
    /// Kept from CreateRunningState, which must have run before the first change of chapter, since
    /// ChangeSceneEnvironment calls it without a check for null.
    /// </summary>
    RunningState _running;
    /// <summary>
    /// Filled between a change of chapter and the next start of running, otherwise null.
    /// </summary>
    ScrollingEnvironment? _nextEnvironment;

    public override string LeaveWarningKey => "waves.leave";

    protected override bool IsExtraPick => true;

    void Construct(IInfiniteWavesBattleService waves) => _waves = waves;

    public override void LeaveBattle()
    {
        _waves.LoseStage();
        base.LeaveBattle();
    }

    // A run has no last boss to skip to.
    public override void GoToBossWave() { }

    /// <summary>
    /// Fed with real time, so speeding up the fight doesn't lengthen the session.
    /// </summary>
    protected override void OnUpdate() => _waves.UpdateSessionLength(Clock.RealDeltaTime);

    protected override void OnDestroyed()
    {
        _waves.OnChapterIndexChanged -= ChangeSceneEnvironment;
        _waves.OnRunningStarted -= ShowNewScrollingEnvironment;
        base.OnDestroyed();
    }

    protected override void InitializeLevelComponents()
    {
        base.InitializeLevelComponents();
        Services.Resolve<DamageInstance.Factory>().Strategy = new InfiniteWavesDamageInstanceStrategy(_waves);
        _waves.OnChapterIndexChanged += ChangeSceneEnvironment;
        _waves.OnRunningStarted += ShowNewScrollingEnvironment;
    }

    protected override void GotoMainMenu() => _waves.GoToMainMenu();
    protected override ResultState CreateWinState() => Services.Create<InfiniteWavesWinState>();
    protected override ResultState CreateLoseState() => Services.Create<InfiniteWavesLoseState>();
    protected override BattleStartState CreateBattleStartState() => Services.Create<InfiniteWavesStartState>();
    protected override FightState CreateFightState() => Services.Create<InfiniteWavesFightState>();
    protected override RunningState CreateRunningState() => _running = Services.Create<InfiniteWavesRunningState>();

    // The next place waits unseen until the heroes set off for it.
    void ChangeSceneEnvironment(int chapter)
    {
        // If the chapter changes again before the heroes set off, the place still waiting is
        // dropped, or it would stay hidden in the scene.
        _nextEnvironment?.Object.Destroy();
        // The definition comes from the service and not from the argument, so the service must
        // already stand at the new chapter when it raises the event.
        _nextEnvironment = SpawnEnvironment(_waves.GetChapterDefinition());
        _nextEnvironment.ChangeVisibility(false);
        _running.ChangeScrollingEnvironment();
    }

    void ShowNewScrollingEnvironment()
    {
        if (_nextEnvironment is not { } next) return;
        // Emptied before the clouds start: a change of chapter during the crossing would otherwise
        // destroy the place about to be shown, and another start of running would play the clouds
        // twice.
        _nextEnvironment = null;
        _bgTransition.Play(whenCovered: () =>
        {
            // Called halfway through the crossing, when the mist is thickest, so neither the
            // removal nor the arrival is seen.
            Environment?.Object.Destroy();
            (Environment = next).ChangeVisibility(true);
        });
    }
}

/// <summary>Hands the game-wide service to everything in the scene.</summary>
public sealed class InfiniteWavesBattleInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IMainChaptersBattleService>()
        .FromMethod(services => services.Resolve<IInfiniteWavesBattleService>()).AsTransient();
}
