using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Core.Constants;
using Brimvale.Engine.Input;
using Brimvale.UI.FightPanel;

namespace Brimvale.Desktop.Tests;

public sealed class HubTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 2);

    IMainChapterService Chapters => _game.Get<IMainChapterService>();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0, 3)]
    [InlineData(1, null)]
    public void OnlyWonChaptersAndTheNextOneCanBeChosen(int cardsScrolled, int? chosen)
    {
        _game.Player.PressWhenReady("sign");
        _game.World.Run(1);
        if (cardsScrolled != 0) _game.Player.Drag(new Vector2(540, 900), new Vector2(540 - 500 * cardsScrolled, 900), frames: 120);
        _game.World.Run(1);
        _game.Player.Press("choose");
        _game.World.Run(1);

        Assert.Equal(chosen is null, _game.Player.Sees("choose"));
        Assert.Equal(chosen ?? 3, Chapters.GetSelectedChapterLevel());
    }

    [Fact]
    public void ALockedTabSaysWhatOpensIt()
    {
        _game.Player.PressWhenReady("gearTab");
        _game.World.Run(0.5f);
        Assert.Contains("Gear: unlocked by a coming update", _game.Player.VisibleTexts);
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
        Assert.Equal(1, Chapters.GetAttemptedChaptersToday());
    }
}
