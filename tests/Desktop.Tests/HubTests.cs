using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Core.Constants;
using Brimvale.Testing;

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
    public void TwoPressesOfFightStartOneBattle()
    {
        _game.Player.PressWhenReady("play");
        _game.Player.Tap(_game.Player.Find("play").ScreenRect.Center);
        _game.ArriveAt(ScenesNames.BATTLE);
        Assert.Equal(1, Chapters.GetAttemptedChaptersToday());
    }
}
