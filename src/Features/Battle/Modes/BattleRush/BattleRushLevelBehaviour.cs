using Brimvale.Common.BattleRush;
using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The root of a stage of the battle rush. Leaving it in any way but by a win is a loss.</summary>
public sealed class BattleRushLevelBehaviour : AWaveLevelBehaviour
{
    IBattleRushBattleService _stage;

    protected override bool IsExtraPick => true;

    void Construct(IBattleRushBattleService stage) => _stage = stage;

    public override void LeaveBattle()
    {
        _stage.LoseStage();
        base.LeaveBattle();
    }

    // A stage is too short to skip through.
    public override void GoToBossWave() { }

    protected override void InitializeLevelComponents()
    {
        base.InitializeLevelComponents();
        Services.Resolve<BallsGameplayBehaviour>().ForcesRandomLevels = true;
        Services.Resolve<ExperienceDropBehaviour>().DropsRaceBalls = false;
        World.Application.Quitting += GiveUp;
    }

    protected override void OnDestroyed()
    {
        World.Application.Quitting -= GiveUp;
        base.OnDestroyed();
    }

    protected override void GotoMainMenu() => _stage.GoToMainMenu();
    protected override ResultState CreateWinState() => Services.Create<BattleRushWinState>();
    protected override ResultState CreateLoseState() => Services.Create<BattleRushLoseState>();
    protected override FightState CreateFightState() => Services.Create<BattleRushFightState>();

    protected override RunningState CreateRunningState()
    {
        var running = Services.Create<BattleRushRunningState>();
        running.HoldsBossBack = true;
        return running;
    }

    // Guarded, because the saves are still to hear of the quitting.
    void GiveUp() => World.Log.Guard(_stage.LoseStage);
}

/// <summary>Hands the game-wide service to everything in the scene.</summary>
public sealed class BattleRushBattleInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IMainChaptersBattleService>()
        .FromMethod(services => services.Resolve<IBattleRushBattleService>()).AsTransient();
}
