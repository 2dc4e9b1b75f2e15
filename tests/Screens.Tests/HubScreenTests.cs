/*
 * Plays the hub as a person would and checks what the screen holds. One test walks a single game
 * through home, menu, a locked tab, the chapter list and the resume panel, so each press relies on
 * the screen that the step before it left open. The other starts a change of scene and looks at
 * the moment in between. Both let game time pass with World.Run before they look.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Core.Constants;

namespace Brimvale.Screens.Tests;

public sealed class HubScreenTests
{
    [Theory]
    [InlineData(LanguageCode.English, 540)]
    [InlineData(LanguageCode.German, 540)]
    [InlineData(LanguageCode.Japanese, 1400)]
    public void TheHubsScreensHoldTheirTexts(LanguageCode language, int width)
    {
        using var game = new TestGame().AtHome(chaptersWon: 2);
        game.Get<ILocalizationService>().SetCurrentLanguageCode(language);
        game.Get<IMainChapterService>().SetSelectedChapterLevel(2);
        game.Get<IGameFlowService>().ReloadMainMenu();
        Look("home", afterSeconds: 2);
        game.Player.Press("menu");
        Look("home-menu");
        game.Player.Press("guildsTab");
        Look("home-locked-tab");
        game.Player.Press("sign");
        Look("chapters", afterSeconds: 3);
        game.Player.Scroll("list", 20);
        Look("chapters-locked", afterSeconds: 2);
        game.Player.Back();
        game.Get<IPanelService>().Open<IResumeBattlePanel>(new UIResumeBattlePanelData(_ => { }));
        Look("resume");

        // Time runs before the picture and the checks, so a screen is judged after it has had time
        // to open. The language in the name keeps the three cases from writing over each other's
        // pictures.
        void Look(string name, float afterSeconds = 0.6f)
        {
            game.World.Run(afterSeconds);
            game.World.Snap($"{name}-{language}", width);
            game.ThrowOnErrors();
            Assert.Empty(game.Player.OverflowingTexts);
        }
    }

    /// <summary>
    /// Attribute arguments must be constants, so the operation arrives as a name and is called by
    /// reflection without arguments. nameof makes a renamed method a compile error instead of a
    /// null here.
    /// </summary>
    [Theory]
    [InlineData(nameof(IGameFlowService.GoToDemoBattleSceneLoader), 0.27f)]
    [InlineData(nameof(IGameFlowService.GoToGuildBossRaidBattleSceneLoader), 1f)]
    [InlineData(nameof(IGameFlowService.GoToPantheonBattleSceneLoader), 1f)]
    public void AnOverlayCoversTheChangeOfScene(string operation, float afterSeconds)
    {
        using var game = new TestGame().AtHome();
        typeof(IGameFlowService).GetMethod(operation)!.Invoke(game.Get<IGameFlowService>(), null);
        game.World.Run(afterSeconds);
        game.World.Snap($"overlay-{operation}");

        Assert.False(game.Player.CanPress("play"));
        game.RunUntil(() => game.Scene != ScenesNames.MAIN_MENU);
        game.World.Run(2);
        game.World.Snap($"arrived-{operation}");
    }
}
