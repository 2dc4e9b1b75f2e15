using Brimvale.Common.BattleRush;
using Brimvale.Common.CardUpgrades;

namespace Brimvale.Screens.Tests.Events;

public sealed class EventsHubTests : IDisposable
{
    /// <summary>Noon on the Monday of a chapter race, twenty years on.</summary>
    static readonly DateTime Monday = new DateTime(2026, 1, 5, 12, 0, 0).AddDays(14 * 520);

    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 3);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheButtonSaysHowManyPacksAreMissing()
    {
        ArriveOn(day: 0, packs: 22);
        Press("events");

        Assert.Contains(_game.Player.VisibleTexts, text => text.EndsWith("Still to open: 2"));
        Assert.False(_game.Player.Sees("ChapterRaceRow") || _game.Player.Sees("ChapterRace"));
    }

    [Theory]
    [InlineData(0, "ChapterRace", "Friday", "BattleRush")]
    [InlineData(5, "BattleRush", "Monday", "TolvatHighScore")]
    [InlineData(8, "TolvatHighScore", "Friday", "InfiniteWaves")]
    public void YearsAheadTheDaysEventIsAtHomeAndTheNextOnesInTheCalendar(int day, string running, string laterDay, string later)
    {
        ArriveOn(day);
        Assert.True(_game.Player.CanPress(running));
        Assert.False(_game.Player.Sees(later));

        Press("events");
        _game.World.Snap($"events/calendar-{day}");
        Assert.True(_game.Player.CanPress(running + "Row"));
        Assert.Superset(new HashSet<string> { "Today", laterDay }, _game.Player.VisibleTexts.ToHashSet());
        Assert.True(_game.Player.Find(running + "Row").ScreenRect.Min.Y < _game.Player.Find(later + "Row").ScreenRect.Min.Y);
    }

    [Fact]
    public void ALockedEventSaysWhyAndOpensNothing()
    {
        ArriveOn(day: 12);
        Assert.False(_game.Player.Sees("InfiniteWaves"));
        Press("events");
        Press("InfiniteWavesRow");

        Assert.Equal(2, _game.Player.VisibleTexts.Count(text => text == "Win chapter 40 to enter."));
        Assert.True(_game.Player.CanPress("InfiniteWavesRow"));
    }

    [Fact]
    public void ARowsBadgeGoesOutWhenNothingWaitsAnyMore()
    {
        ArriveOn(day: 5);
        Press("events");
        var badge = _game.Player.Find("BattleRushRow").Object.Children.Single(child => child.Name == "badge");
        Assert.True(badge.ActiveSelf);

        _game.Get<IBattleRushService>().SetAttemptsCount(1);
        _game.World.Run(0.1f);
        Assert.False(badge.ActiveSelf);
    }

    void ArriveOn(int day, int packs = 24)
    {
        _game.MoveClockTo(Monday.AddDays(day));
        _game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(packs);
        _game.World.Run(3);
    }

    void Press(string name)
    {
        _game.Player.PressWhenReady(name);
        _game.World.Run(0.6f);
    }
}
