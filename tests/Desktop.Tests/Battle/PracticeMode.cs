/*
 * Builds a small battle mode out of the game's own parts, for tests to load as the demo scene. The
 * installer binds the battle service to PracticeBattleService, which supplies the waves, the
 * chapter definitions, the cap on balls and the hero. PracticeLevelBehaviour runs the waves,
 * changes the surroundings whenever the wave index changes, and ends in one of the two result
 * states, which show a panel and then exit.
 */
using System.Collections;
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;
using Brimvale.Engine.Injection;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Desktop.Tests.Battle;

// A whole mode with nothing at stake: three waves of the first chapter, each in another place, a small purse and no revive.

public sealed class PracticeInstaller : Installer
{
    public const string Scene = """
        <Scene parent="Bootstrap">
          <Installers><GameplaySceneInstaller /><PracticeInstaller /></Installers>
          <Object basedOn="wave-battle"><PracticeLevelBehaviour /></Object>
        </Scene>
        """;

    /// <summary>
    /// Code that asks for the campaign's interface inside this scene gets the practice service
    /// instead.
    /// </summary>
    public override void InstallBindings() => Container.Bind<IMainChaptersBattleService>().To<PracticeBattleService>();
}

public sealed class PracticeBattleService(IMainChapterService chapters, IMainChapterMetaStatsProvider metaStats) : ABattleService
{
    /// <summary>
    /// Chapter 1 must exist and have at least three waves. The stage is built once, so every call
    /// returns the same object.
    /// </summary>
    readonly StageInfo _stage = new() { Waves = chapters.GetStageInfoForChapter(1)!.Waves[..3] };

    public override StageInfo GetStageInfo() => _stage;

    /// <summary>
    /// Waves 0, 1 and 2 take the definitions of chapters 3, 4 and 5.
    /// </summary>
    public override IChapterDefinition GetChapterDefinition() => chapters.GetChapterDefinition(GetWaveIndex() + 3);

    protected override int LimitExperienceBalls(int amount) => Math.Min(amount, 50);

    /// <summary>
    /// The hero is the one equipped in the campaign, but his stats go into a new runtime container.
    /// </summary>
    protected override void InitializeNewLevelData(ABattleLevelData level) => level.PlayerUnitWithStats =
        new UnitWithStats(chapters.GetEquippedHeroId(), metaStats.GetMetaStatsContainer().CreateRuntimeStatsContainer());
}

public sealed class PracticeLevelBehaviour : AWaveLevelBehaviour
{
    protected override void GotoMainMenu() => Services.Resolve<IGameFlowService>().GoToMainMenuFromDemoBattle();

    protected override ResultState CreateWinState() => Services.Create<PracticeWinState>();

    protected override ResultState CreateLoseState() => Services.Create<PracticeLoseState>();

    protected override void InitializeLevelComponents()
    {
        base.InitializeLevelComponents();
        Services.Resolve<BallsGameplayBehaviour>().ForcesRandomLevels = true;
    }

    protected override RunningState CreateRunningState()
    {
        var running = base.CreateRunningState();
        // The old surroundings go before the new ones are spawned, and the running state is told
        // last, when Environment already holds the new ones. The definition depends on the wave
        // index, so this has to follow the change.
        Battle.OnWaveIndexChanged += () =>
        {
            Environment?.Object.Destroy();
            Environment = SpawnEnvironment(Battle.GetChapterDefinition());
            running.ChangeScrollingEnvironment();
        };
        return running;
    }

    protected override ReviveState CreateReviveState()
    {
        var revive = base.CreateReviveState();
        // Without the offer a fallen hero leads on to the lose state.
        revive.OffersRevive = false;
        return revive;
    }
}

public sealed class PracticeWinState : ResultState
{
    protected override IEnumerator Play()
    {
        yield return ShowVictory();
        yield return Panels.Show<IDemoWinPanel>(onClose => new DemoWinPanelData(onClose));
        Exit();
    }
}

public sealed class PracticeLoseState : ResultState
{
    protected override IEnumerator Play()
    {
        // The panel counts waves from 1, so a loss at index 2 reads as wave 3 of 3.
        var (wave, waves) = (Battle.GetWaveIndex() + 1, Battle.GetStageInfo().Waves.Count);
        yield return ShowDefeat();
        yield return Panels.Show<IDemoLosePanel>(onClose => new DemoLosePanelData(wave, waves, onClose));
        Exit();
    }
}
