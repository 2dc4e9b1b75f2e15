/*
 * Runs the whole game headlessly through TestGame and checks how it moves between scenes: the
 * start, entering and leaving modes, reloading the menu and rebooting. Most tests bring a game to
 * the menu with AtHome, ask IGameFlowService for a change, and let frames pass until a scene,
 * signal or button shows that it is over. Signals such as BattleStartedSignal let a test act or
 * measure in the middle of a change. Tests about saved progress share a TemporaryFolder between
 * games or across a reboot.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Scenes;
using Brimvale.Features.SceneTransition;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Desktop.Tests;

public sealed class GameFlowTests
{
    [Fact]
    public void TheStartShowsItsStepsInOrderAndLeadsANewPlayerIntoBattle()
    {
        using var game = new TestGame();
        var lines = new List<string>();
        // Collects the texts of every frame, since a step may be gone by the time loading ends.
        // Distinct keeps the order of first appearance, so the comparison checks the order as
        // well.
        game.World.FrameEnded.Add(() => lines.AddRange(game.Player.VisibleTexts.Where(text => text.EndsWith("/4)"))));
        game.Loaded();

        Assert.Equal(
            ["Feeding pets... (1/4)", "Drawing bows... (2/4)", "Generating princesses... (3/4)", "Collecting balls... (4/4)"],
            lines.Distinct());
        Assert.Equal(ScenesNames.BATTLE, game.Scene);
    }

    [Fact]
    public void ANewerVersionInTheConfigurationStopsTheStart()
    {
        var config = new GameConfig();
        config.ForceUpdateConfig.Version = "99.0.0";
        // The configuration is bound while the game is being built, so the start already reads the
        // demanded version.
        using var game = new TestGame(bind: services => services.BindInstance(config));
        // Runs for a fixed time instead of waiting for the game to load, because the start is
        // expected to stay in the preloader.
        game.World.Run(10);

        Assert.Equal(ScenesNames.PRELOADER, game.Scene);
        Assert.Contains(game.Player.VisibleTexts, text => text.Contains("99.0.0"));
    }

    [Theory]
    [InlineData("DemoBattle", ScenesNames.DEMO_BATTLE)]
    [InlineData("AutoBattle", ScenesNames.AUTO_BATTLE)]
    [InlineData("GuildBossRaidBattle", ScenesNames.GUILD_BOSS_RAID)]
    [InlineData("PantheonBattle", ScenesNames.PANTHEON)]
    public void EveryModeIsEnteredOnceHoweverOftenItIsAskedForAndHasAWayBack(string mode, string scene)
    {
        using var game = new TestGame().AtHome();
        var starts = 0;
        game.Get<SignalBus>().Subscribe<BattleStartedSignal>(() => starts++);
        var flow = game.Get<IGameFlowService>();
        // Builds the method names from the mode, so renaming such a method on IGameFlowService
        // breaks this test at run time and not at compile time. For DemoBattle they are
        // GoToDemoBattleSceneLoader and GoToMainMenuFromDemoBattle.
        var enter = typeof(IGameFlowService).GetMethod($"GoTo{mode}SceneLoader")!.CreateDelegate<Action>(flow);
        enter();
        // Asks again before any frame has run; one start in total shows that the second request
        // was dropped.
        enter();
        game.ArriveAt(scene);
        typeof(IGameFlowService).GetMethod($"GoToMainMenuFrom{mode}")!.Invoke(flow, null);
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
            // Adds the gate as the battle starts, which is also when the measuring begins. A gate
            // of 1 second holds the overlay for 1 second; one of 100 is given up after 5 with one
            // warning.
            transitions.AddPostLoadHoldGate(game.World.Scheduler.RealDelay(gateSeconds));
        });
        game.Get<IGameFlowService>().GoToDemoBattleSceneLoader();
        game.RunUntil(() => transitions.IsHiding);

        Assert.Equal(heldSeconds, game.World.Clock.RealTime - loadedAt, 0.1);
        Assert.Equal(warnings, game.Log.Warnings.Count(warning => warning.Contains("hold gates")));
    }

    [Fact]
    public void WhileASceneIsBeingLeftNoOtherChangeBegins()
    {
        using var game = new TestGame().AtHome();
        var flow = game.Get<IGameFlowService>();

        flow.GoToDemoBattleSceneLoader();
        // Lets the change get under way, so that the two requests below arrive while the menu is
        // being left.
        game.World.Run(0.1f);
        flow.GoToBattleRushScenePreloader();
        flow.ReloadMainMenu();
        game.ArriveAt(ScenesNames.DEMO_BATTLE);

        Assert.Equal(3, game.Get<SceneLoader>().Loaded.Count);
        // Leaving works as usual afterwards, so the ignored requests haven't blocked the flow.
        flow.GoToMainMenuFromDemoBattle();
        game.ArriveAt(ScenesNames.MAIN_MENU);
    }

    [Fact]
    public void AModeThatAsksForItselfAtItsStartBeginsAnewBehindTheOverlay()
    {
        using var game = new TestGame().AtHome();
        var flow = game.Get<IGameFlowService>();
        var starts = 0;
        var overlayAlphas = new List<float>();
        game.Get<SignalBus>().Subscribe<BattleStartedSignal>(() =>
        {
            // A missing overlay counts as alpha 0, so both starts pass only when the overlay is
            // there and fully opaque.
            overlayAlphas.Add(game.World.Find<UIMainTransition>()?.GetComponentInChildren<CanvasGroup>()?.Alpha ?? 0);
            // Asks for the mode again at the first start alone; without the count it would restart
            // forever.
            if (++starts == 1) flow.GoToAutoBattleSceneLoader();
        });

        flow.GoToAutoBattleSceneLoader();
        game.RunUntil(() => starts == 2 && game.Player.CanPress("stop"));

        Assert.Equal([1, 1], overlayAlphas);
    }

    [Fact]
    public void ARebootWaitsForARunningChange()
    {
        // Declared before the game so that it is disposed after it, once the game has finished
        // with its saves.
        using var folder = new TemporaryFolder();
        using var game = new TestGame(dataFolder: folder.Path).AtHome();
        var flow = game.Get<IGameFlowService>();

        flow.GoToGuildBossRaidBattleSceneLoader();
        // Comes in the same frame as the scene change. The game must still reach the preloader and
        // then a menu whose play button works.
        flow.RebootGame();
        game.RunUntil(() => game.Scene == ScenesNames.PRELOADER);

        game.Loaded().RunUntil(() => game.Player.CanPress("play"));
    }

    [Fact]
    public void WhatTheMenuSavesAsItGoesSurvivesItsReload()
    {
        using var folder = new TemporaryFolder();
        using var game = new TestGame(dataFolder: folder.Path).AtHome(chaptersWon: 2);
        var chapters = game.Get<IMainChapterService>();
        var reopened = false;
        // Saves at the moment the menu's scene is unloaded, the latest point at which the old menu
        // could still write.
        game.Get<SceneLoader>().SceneUnloaded += _ => chapters.SetSelectedChapterLevel(1);
        game.Get<SignalBus>().Subscribe<OpenMainMenuPanelSignal>(() => reopened = true);

        game.Get<IGameFlowService>().ReloadMainMenu();
        // Waits for the signal because the scene is the main menu both before and after a reload,
        // so its name can't tell when the new one is open.
        game.World.RunUntil(game.World.Scheduler.Until(() => reopened));

        Assert.Equal(1, chapters.GetSelectedChapterLevel());
    }

    [Theory]
    [InlineData(nameof(IGameFlowService.GoToBattleSceneLoader))]
    [InlineData(nameof(IGameFlowService.ReloadMainMenu))]
    [InlineData(nameof(IGameFlowService.RebootGame))]
    public void TheWindowMayCloseAtAnyMomentOfAChangeOfScene(string operation)
    {
        using var folder = new TemporaryFolder();
        // Writes a save with two chapters won, which all the rounds below load in turn.
        new TestGame(dataFolder: folder.Path).AtHome(chaptersWon: 2).Dispose();

        // Each number is how many frames pass between the request and the closing; 0 closes at
        // once.
        foreach (var frames in new[] { 0, 15, 16, 17, 18, 19, 20, 30, 50, 51, 52, 53, 54, 56, 60, 64 })
        {
            var game = new TestGame(dataFolder: folder.Path).Loaded();
            // From the second round on, this also checks that the previous interrupted change left
            // the progress whole.
            Assert.Equal(2, game.Get<IMainChapterService>().GetTopCompletedChapter());
            typeof(IGameFlowService).GetMethod(operation)!.Invoke(game.Get<IGameFlowService>(), null);
            game.World.Run(frames * World.FrameSeconds);

            game.Dispose();
            // Comes after Dispose, so that errors from the closing itself are reported too.
            game.ThrowOnErrors();
        }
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

        // A different service instance shows that the reboot rebuilt the services, so the progress
        // below must have come from the folder.
        Assert.NotSame(first, game.Get<IMainChapterService>());
        Assert.Equal(2, game.Get<IMainChapterService>().GetTopCompletedChapter());
    }
}
