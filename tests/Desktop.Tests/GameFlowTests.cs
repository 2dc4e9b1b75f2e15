using Brimvale.Common.Campaign;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Testing;

namespace Brimvale.Desktop.Tests;

public sealed class GameFlowTests
{
    [Fact]
    public void TheStartShowsItsStepsInOrderAndLeadsANewPlayerIntoBattle()
    {
        using var game = new TestGame();
        var lines = new List<string>();
        game.World.FrameEnded.Add(() => lines.AddRange(game.Player.VisibleTexts.Where(text => text.EndsWith("/4)"))));
        game.Loaded();

        Assert.Equal(
            ["Feeding pets... (1/4)", "Drawing bows... (2/4)", "Generating princesses... (3/4)", "Collecting balls... (4/4)"], lines.Distinct());
        Assert.Equal(ScenesNames.BATTLE, game.Scene);
    }

    [Fact]
    public void ANewerVersionInTheConfigurationStopsTheStart()
    {
        var config = new GameConfig();
        config.ForceUpdateConfig.Version = "99.0.0";
        using var game = new TestGame(bind: services => services.BindInstance(config));
        game.World.Run(10);

        Assert.Equal(ScenesNames.PRELOADER, game.Scene);
        Assert.Contains(game.Player.VisibleTexts, text => text.Contains("99.0.0"));
    }

    [Theory]
    [InlineData(nameof(IGameFlowService.GoToDemoBattleSceneLoader), ScenesNames.DEMO_BATTLE)]
    [InlineData(nameof(IGameFlowService.GoToAutoBattleSceneLoader), ScenesNames.AUTO_BATTLE)]
    [InlineData(nameof(IGameFlowService.GoToGuildBossRaidBattleSceneLoader), ScenesNames.GUILD_BOSS_RAID)]
    [InlineData(nameof(IGameFlowService.GoToPantheonBattleSceneLoader), ScenesNames.PANTHEON)]
    [InlineData(nameof(IGameFlowService.GoToBattleRushScenePreloader), ScenesNames.BATTLE_RUSH)]
    [InlineData(nameof(IGameFlowService.GoToInfiniteWavesScenePreloader), ScenesNames.INFINITE_WAVES)]
    public void EveryModeIsEnteredOnceHoweverOftenItIsAskedForAndHasAWayBack(string operation, string scene)
    {
        using var game = new TestGame().AtHome();
        var starts = 0;
        game.Get<SignalBus>().Subscribe<BattleStartedSignal>(() => starts++);
        var enter = typeof(IGameFlowService).GetMethod(operation)!.CreateDelegate<Action>(game.Get<IGameFlowService>());
        enter();
        enter();
        game.ArriveAt(scene);
        game.Player.PressWhenReady("back");
        game.ArriveAt(ScenesNames.MAIN_MENU);

        Assert.Equal(1, starts);
    }

    [Theory]
    [InlineData(1f, 1f, 0)]
    [InlineData(100f, 5f, 1)]
    public void AHoldGateKeepsTheOverlayUpForFiveSecondsAtMost(float gateSeconds, float heldSeconds, int warnings)
    {
        using var game = new TestGame().AtHome();
        var transitions = game.Get<ISceneTransitionService>();
        var loadedAt = 0d;
        game.Get<SignalBus>().Subscribe<BattleStartedSignal>(() =>
        {
            loadedAt = game.World.Clock.RealTime;
            transitions.AddPostLoadHoldGate(game.World.Scheduler.RealDelay(gateSeconds));
        });
        game.Get<IGameFlowService>().GoToDemoBattleSceneLoader();
        game.RunUntil(() => transitions.IsHiding);

        Assert.Equal(heldSeconds, game.World.Clock.RealTime - loadedAt, 0.1);
        Assert.Equal(warnings, game.Log.Warnings.Count(warning => warning.Contains("hold gates")));
    }

    [Fact]
    public void AReloadAndARebootBothComeBackToAWorkingMenuWithTheProgress()
    {
        using var folder = new TemporaryFolder();
        using var game = new TestGame(dataFolder: folder.Path).AtHome(chaptersWon: 2);
        var first = game.Get<IMainChapterService>();

        var reopened = false;
        game.Get<SignalBus>().Subscribe<OpenMainMenuPanelSignal>(() => reopened = true);
        game.Get<IGameFlowService>().ReloadMainMenu();
        game.World.RunUntil(game.World.Scheduler.Until(() => reopened));
        game.RunUntil(() => game.Player.CanPress("play"));

        game.Get<IGameFlowService>().RebootGame();
        game.RunUntil(() => game.Scene == ScenesNames.PRELOADER);
        game.Loaded().RunUntil(() => game.Player.CanPress("play"));

        Assert.NotSame(first, game.Get<IMainChapterService>());
        Assert.Equal(2, game.Get<IMainChapterService>().GetTopCompletedChapter());
    }
}
