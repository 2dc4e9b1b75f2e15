/*
 * Checks the in-game debugger and the debug services that a development build can be started with.
 * Open brings a game to the main menu, presses F12 and taps through the rows named, and the tests
 * then look at the page, the popup or the service behind it. The purchase tests pass a launch
 * option in place of opening the debugger. The last test builds a release game by hand to show
 * that neither can be reached there.
 */
using System.Numerics;
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Cheats;
using Brimvale.Common.Costs;
using Brimvale.Common.Customization;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Core.Constants;
using Brimvale.Desktop;
using Brimvale.Desktop.Outside;
using Brimvale.Engine;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.Features.Debuggers;
using Brimvale.Features.IAP;
using Brimvale.Outside.Tests.Purchases;
using Zarnok.Debugging;

namespace Brimvale.Outside.Tests.Debugging;

public sealed class DebuggerPageTests
{
    [Fact]
    public void EveryPageOpensFromTheMenuAndHoldsItsTextsAlsoAfterAReboot()
    {
        using var game = Open();
        game.Get<IGameFlowService>().RebootGame();
        // The preloader is awaited first, so that the menu reached next is the one after the
        // reboot.
        game.RunUntil(() => game.Scene == ScenesNames.PRELOADER);
        game.ArriveAt(ScenesNames.MAIN_MENU);
        // An open debugger holds the clock, so a reboot that left it held would freeze the new
        // game.
        Assert.False(game.World.Clock.IsHeld);

        game.Player.Send(InputEvent.Pressed(Key.F12));
        // The cast throws if anything but a menu item stands in the list.
        var titles = game.Get<Debugger>().Top!.Widgets.Cast<DebugMenuItemButton>().Select(item => item.Title).ToList();
        // Rows are found by their title, so two alike could not be told apart.
        Assert.Equal(titles.Distinct(), titles);
        Assert.Superset(new HashSet<string> { "Game Progress", "Localization", "Log", "Store", "Breaks" }, titles.ToHashSet());
        foreach (var title in titles)
        {
            Press(game, title);
            Assert.Equal(title, game.Get<Debugger>().Top!.title);
            Assert.Empty(game.Player.OverflowingTexts);
            // One Back leaves the page for the menu, where the next title can be pressed.
            game.Player.Back();
        }
        // This last Back closes the menu itself, after which the game beneath must take presses
        // again.
        game.Player.Back();
        game.World.Run(0.1f);

        Assert.True(game.Player.CanPress("play"));
        game.ThrowOnErrors();
    }

    [Fact]
    public void ItStaysInSightWhenTheSceneBeneathItGoes()
    {
        using var game = Open();
        game.Get<IGameFlowService>().ReloadMainMenu();
        game.World.Run(5);

        // The page must outlive the reloaded scene and keep holding the clock.
        Assert.True(game.Player.Sees("Game Progress") && game.World.Clock.IsHeld);
        game.ThrowOnErrors();
    }

    [Fact]
    public void GameProgressSwitchesTheCheatsOn()
    {
        using var game = Open("Game Progress", "Set Open TestPanel Button Active");

        Assert.True(game.Get<ICheatsService>().CheatsAllowed);
    }

    [Fact]
    public void TheLanguagesWrapAndTheSwitcherSnapsToASide()
    {
        // English is the first language, so going back one wraps round to Dutch, the last. The
        // overlay's next button must then wrap forward to English.
        using var game = Open("Localization", "<< Previous Language", "Enable Floating Switcher");
        Assert.True(game.Player.Sees("Current Language: Dutch"));
        Press(game, "debuggerClose");
        Press(game, "nextLanguage");
        Assert.Equal(LanguageCode.English, game.Get<ILocalizationService>().GetCurrentLanguageCode());

        var bar = game.World.Find<DebugLocalizationOverlay>()!.GetComponent<Box>()!;
        game.Player.Drag(bar.ScreenRect.Center, new Vector2(530, 700));
        // The bar was let go elsewhere and has to come to rest at the side, not where the drag
        // ended.
        Assert.Equal(new Vector2(-338, -260), bar.At);
        game.ThrowOnErrors();
    }

    [Fact]
    public void ATestCampaignIsStoredAndAsksForARestart()
    {
        using var game = Open("Campaign Segmentation");
        // The row is tapped at its place on the screen, so it must first be scrolled into view and
        // come to rest.
        game.Player.Scroll("list", 30);
        game.World.Run(1);
        Press(game, "Test Organic");

        Assert.Equal("organic", game.Get<IUACampaignSegmentationService>().CampaignSegmentationRepository.GetCampaign());
        Assert.True(game.Player.Sees("Campaign Test Set"));
        Press(game, "popupConfirm");
        // Confirming has to remove the popup and give the page beneath its buttons back.
        Assert.True(game.Player.CanPress("Test Organic"));
    }

    [Fact]
    public void TheDebugServicesGrantWithoutSheetOrBreak()
    {
        // The second argument says that this is a development build, without which the option has
        // no effect.
        using var game = new TestGame(bind: services => services.BindInstance(LaunchOptions.Read(["--debug-services"], true))).AtHome(2);
        var (before, isWatched) = (game.DiamondsHeld(), false);
        game.Get<IAdsService>().ShowRewardedVideo(watched => isWatched = watched, ERewardedVideoTag.Revive);
        game.Buy(Shopping.Diamonds);
        // No choice is made on a purchase sheet and no break is sat through, so two seconds must
        // be enough for both grants.
        game.World.Run(2);

        Assert.True(isWatched && game.Get<IIAPService>().IsAnyProductPurchased());
        Assert.Equal(before + PlainGoods.Diamonds, game.DiamondsHeld());
        Assert.False(game.ShowsSpinner());
        game.ThrowOnErrors();
    }

    [Fact]
    public void TheDebugStoreRestoresOnlyWhatTheGameSells()
    {
        using var game = new TestGame(bind: services => services.BindInstance(LaunchOptions.Read(["--debug-services"], true))).AtHome(2);
        foreach (var button in new[] { "menu", "settings", "restore" }) game.Player.PressWhenReady(button);
        game.World.Run(3);

        Assert.Contains("Road Fund 2", game.Player.VisibleTexts);
        // Single also demands that exactly one skin is sold for money.
        Assert.True(game.Get<ICustomizationService>().BallsSkins.Single(skin => skin.IAPUnlockCost != null).IsUnlocked);
        Assert.True(game.Get<IAdsService>().IsPremium());
        game.ThrowOnErrors();
    }

    [Fact]
    public void AReleaseHasNeitherDebuggerNorDebugServices()
    {
        using var world = new World();
        // This is set before the game is built and is passed on to the launch options below, so
        // the same --debug-services must now do nothing.
        world.Application.IsDevelopmentBuild = false;
        using var game = new Game(world);
        game.Services.BindInstance(LaunchOptions.Read(["--debug-services"], world.Application.IsDevelopmentBuild));
        game.Start();
        world.RunUntil(world.Scheduler.Until(() => game.Scenes.IsLoaded(ScenesNames.BATTLE)));
        new InterfaceDriver(world).Send(InputEvent.Pressed(Key.F12));
        world.Run(1);

        // The services are asked through the scene loaded last, so bindings made at any level
        // above it would be found as well.
        var services = game.Scenes.Loaded[^1].Container;
        Assert.IsType<ZarnokIAPService>(services.Resolve<IIAPService>());
        Assert.False(services.HasBinding<Debugger>() || services.HasBinding<PlainGoods>());
        Assert.Empty(((MemoryLog)world.Log).Errors);
    }

    static TestGame Open(params string[] presses)
    {
        var game = new TestGame().AtHome(chaptersWon: 2);
        game.World.Run(2);
        game.Player.Send(InputEvent.Pressed(Key.F12));
        foreach (var press in presses) Press(game, press);
        return game;
    }

    // A row's words lie over its button, which is not their parent.
    static void Press(TestGame game, string name)
    {
        // The short runs let the page settle before the tap and react after it.
        game.World.Run(0.1f);
        game.Player.Tap(game.Player.Find(name).ScreenRect.Center);
        game.World.Run(0.1f);
    }
}
