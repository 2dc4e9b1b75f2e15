/*
 * Drives the home screen of a running game with simulated presses, drags and the back key, then
 * checks what the player sees and what the services hold. xUnit builds a new instance for each
 * test case, so every case gets its own `_game`, at home with two chapters won, and Dispose ends
 * it. Between input and assertion the tests let the world run, for a fixed time or until a button
 * can be pressed, so that panels can open and close. Two tests skip the input and ask the preload
 * provider or a small template directly.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.Loading.Preload;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Brimvale.UI.FightPanel;
using Brimvale.UI.MainMenu;

namespace Brimvale.Desktop.Tests;

public sealed class HubTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 2);

    IMainChapterService Chapters => _game.Get<IMainChapterService>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// With two chapters won, the list opens on chapter 3, the next to play. One card back is
    /// chapter 2 and may be chosen; one card on is chapter 4, still locked, so null stands for "no
    /// choice".
    /// </summary>
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0, 3)]
    [InlineData(1, null)]
    public void OnlyWonChaptersAndTheNextOneCanBeChosen(int cardsScrolled, int? chosen)
    {
        _game.Player.PressWhenReady("sign");
        _game.World.Run(1);
        // One card is 500 units wide here: for 1 the finger goes from x 540 to 40, for -1 to 1040.
        if (cardsScrolled != 0) _game.Player.Drag(new Vector2(540, 900), new Vector2(540 - 500 * cardsScrolled, 900), frames: 120);
        _game.World.Run(1);
        _game.Player.Press("choose");
        _game.World.Run(1);

        // A refused press leaves the panel open, so "choose" is still seen and the selection stays
        // at 3, where it began.
        Assert.Equal(chosen is null, _game.Player.Sees("choose"));
        Assert.Equal(chosen ?? 3, Chapters.GetSelectedChapterLevel());
    }

    [Fact]
    public void ALockedTabSaysWhatOpensIt()
    {
        _game.Player.PressWhenReady("gearTab");
        _game.World.Run(0.5f);
        Assert.Contains("Gear opens at level 5", _game.Player.VisibleTexts);
        _game.Player.PressWhenReady("guildsTab");
        _game.World.Run(0.3f);
        Assert.Contains("Guilds open at level 15", _game.Player.VisibleTexts);
    }

    [Fact]
    public void ATabCanBeLentTwiceAndComesBackAsItWas()
    {
        _game.RunUntil(() => _game.Player.CanPress("play"));
        var bar = _game.World.Find<UITabBar>()!;
        var (button, icon, name) = bar.GetButtonInfo(EMainMenuPanels.Fight)!.Value;
        var (drawing, presses, deselections) = (icon.Sprite, 0, 0);
        bar.FindButton(EMainMenuPanels.Gear)!.OnDeselect += () => deselections++;

        // The second call passes null for the icon and the action, yet the assertion finds "lock"
        // and one press: a null leaves the earlier override of that part in place.
        bar.OverrideBehaviour(EMainMenuPanels.Fight, "lock", null, () => presses++);
        bar.OverrideBehaviour(EMainMenuPanels.Fight, null, bar.GetButtonInfo(EMainMenuPanels.Gear)!.Value.Name, null);
        _game.Player.Press(button.GetComponent<Box>()!);
        // Zero deselections show that the lent action ran in place of the normal tab change.
        Assert.Equal(("lock", "Gear", 1, 0), (icon.Sprite, button.GetComponentInChildren<Text>()!.PlainText, presses, deselections));

        bar.ResetOverrideBehaviour(EMainMenuPanels.Fight);
        _game.World.Run(0.5f);
        _game.Player.Press(button.GetComponent<Box>()!);
        bar.SelectButton(EMainMenuPanels.Fight);
        // The count stays at 1 after another press, so the reset has let go of the lent action as
        // well as the icon and the label.
        Assert.Equal((drawing, name.Key, 1), (icon.Sprite, button.GetComponentInChildren<Text>()!.Key, presses));
        Assert.NotEqual(0, deselections);
    }

    [Theory]
    [InlineData(ScenesNames.BATTLE)]
    [InlineData(ScenesNames.GUILD_BOSS_RAID)]
    public void HomeIsReadAheadOnTheWayBack(string from)
    {
        var provider = _game.Get<ISceneDynamicPreloadProvider>();

        Assert.Contains("fight-panel", provider.GetDynamicPreloadAssets(ScenesNames.MAIN_MENU, from)!.Select(panel => panel.Address));
        // An unknown target scene gives null, not an empty list.
        Assert.Null(provider.GetDynamicPreloadAssets("Elsewhere", from));
    }

    [Fact]
    public void TheTeaserShowsOneHeroAfterAnotherWhoIsStillToBeWon()
    {
        var template = _game.Get<ContentCatalog>()
            .With("templates/teaser.xml", """<Image id="face"><UIHeroIconRandomizer heroImage="#face" /></Image>""").Template("teaser");
        var face = _game.Get<IInstantiator>().Instantiate<Image>(template);
        var heroes = _game.Get<IHeroesService>().GetHeroServiceItems();

        _game.World.Run(0.5f);
        // Heroes are expected in the service's own order. The samples fall at 0.5, 2 and 3.5
        // seconds, one hero each.
        foreach (var hero in heroes.Where(hero => !hero.IsUnlocked() && !hero.CanOnlyBePurchasedWithDollars()).Take(3))
        {
            Assert.Equal(hero.GetDefinition().GetPreviewIcon(), face.Sprite);
            _game.World.Run(1.5f);
        }
        Assert.NotNull(face.Sprite);
    }

    [Fact]
    public void TheMenuLeadsToTheSettingsAndEscapeLeadsBack()
    {
        _game.Player.PressWhenReady("menu");
        _game.World.Run(0.5f);
        _game.Player.Press("settings");
        _game.RunUntil(() => _game.Player.CanPress("close"));
        _game.Player.Back();
        _game.RunUntil(() => _game.Player.CanPress("play"));
        Assert.False(_game.Player.Sees("home.menu.settings"));
    }

    [Fact]
    public void EscapeClosesTheMenu()
    {
        _game.Player.PressWhenReady("menu");
        _game.World.Run(0.5f);
        _game.Player.Back();
        _game.World.Run(0.5f);

        Assert.False(_game.Player.Sees("home.menu.settings"));
    }

    [Fact]
    public void ADoubleClickWithinOneFrameOpensOnePanel()
    {
        _game.RunUntil(() => _game.Player.CanPress("sign"));
        var sign = _game.Player.Find("sign").ScreenRect.Center;

        // Both clicks are fed before the single Step, so one frame handles all four events.
        for (var click = 0; click < 2; click++)
        {
            _game.World.Input.Feed(InputEvent.Down(sign));
            _game.World.Input.Feed(InputEvent.Up(sign));
        }

        _game.World.Step();
        Assert.Single(_game.World.FindAll<ChaptersSelectPanel>());
    }

    [Fact]
    public void TwoPressesOfFightStartOneBattle()
    {
        _game.Player.PressWhenReady("play");
        _game.Player.Tap(_game.Player.Find("play").ScreenRect.Center);
        _game.ArriveAt(ScenesNames.BATTLE);
        // A second start would have counted as a second attempt.
        Assert.Equal(1, Chapters.GetAttemptedChaptersToday());
    }
}
