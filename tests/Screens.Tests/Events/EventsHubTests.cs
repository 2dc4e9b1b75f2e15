/*
 * Checks the events on the home screen and in the calendar panel, which the button "events" opens.
 * ArriveOn moves the clock a number of days on from a fixed Monday and sets how many packs were
 * opened, and those two decide what is running and unlocked. Press then opens the panel, and TopOf
 * compares the places of its rows.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.PurpleStars;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.Events;

public sealed class EventsHubTests : IDisposable
{
    /// <summary>Noon on the Monday of a chapter race, twenty years on.</summary>
    static readonly DateTime Monday = new DateTime(2026, 1, 5, 12, 0, 0).AddDays(14 * 520);

    readonly TestGame _game = new TestGame(bind: WavesGames.BindWavesRound).AtHome(chaptersWon: 3);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheButtonSaysHowManyPacksAreMissing()
    {
        // Two packs fewer than the 24 the other tests use, so the text must name 2 as missing, and
        // the chapter race must not show at home or in the calendar.
        ArriveOn(day: 0, packs: 22);
        Press("events");

        Assert.Contains(_game.Player.VisibleTexts, text => text.EndsWith("Still to open: 2"));
        Assert.False(_game.Player.Sees("ChapterRaceRow") || _game.Player.Sees("ChapterRace"));
    }

    [Theory]
    [InlineData(0, "ChapterRace", "Friday", "BattleRush")]
    [InlineData(5, "BattleRush", "Thursday", "TolvatRace")]
    [InlineData(10, "TolvatRace", "Monday", "ChapterRace")]
    public void YearsAheadTheDaysEventIsAtHomeAndTheNextOnesInTheCalendar(int day, string running, string laterDay, string later)
    {
        ArriveOn(day);
        Assert.True(_game.Player.CanPress(running));
        Assert.False(_game.Player.Sees(later));

        Press("events");
        _game.World.Snap($"events/calendar-{day}");
        Assert.True(_game.Player.CanPress(running + "Row"));
        // Assert.Superset asks that the visible texts include both words; other texts may be there
        // too.
        Assert.Superset(new HashSet<string> { "Today", laterDay }, _game.Player.VisibleTexts.ToHashSet());
        Assert.True(TopOf(running + "Row") < TopOf(later + "Row"));
    }

    [Fact]
    public void ALockedEventSaysWhyAndOpensNothing()
    {
        _game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(24);
        _game.World.Run(3);
        Assert.False(_game.Player.Sees("InfiniteWaves"));
        Press("events");
        Press("InfiniteWavesRow");

        // Pressing the row brings the sentence up a second time, next to the one in the row. That
        // the row can still be pressed shows that no panel has opened over it.
        Assert.Equal(2, _game.Player.VisibleTexts.Count(text => text == "Win chapter 40 to enter."));
        Assert.True(_game.Player.CanPress("InfiniteWavesRow"));
    }

    [Fact]
    public void ARowsBadgeGoesOutWhenNothingWaitsAnyMore()
    {
        ArriveOn(day: 5);
        Press("events");
        // Keeps the badge's object, so that the same one can be read again after it has been
        // switched off.
        var badge = _game.Player.Find("BattleRushRow").Object.GetComponentsInChildren<UIBadge>().Single().Object;
        Assert.True(badge.ActiveSelf);

        _game.Get<IBattleRushService>().SetAttemptsCount(1);
        _game.World.Run(0.1f);
        Assert.False(badge.ActiveSelf);
    }

    [Fact]
    public void APrizeThatWaitsStaysListedBelowTheDaysEvent()
    {
        // The race has to be met while it runs. Five days later it is over but still listed, below
        // the event of the day and above the one to come.
        ArriveOn(day: 0);
        _game.MoveClock(days: 5);
        _game.World.Run(2);
        Press("events");

        Assert.True(TopOf("BattleRushRow") < TopOf("ChapterRaceRow") && TopOf("ChapterRaceRow") < TopOf("TolvatRaceRow"));
    }

    /// <summary>
    /// Y grows downwards, so a smaller value means a higher row.
    /// </summary>
    float TopOf(string row) => _game.Player.Find(row).ScreenRect.Min.Y;

    /// <summary>
    /// The services need a moment to notice the new date and number of packs, so the world runs on
    /// before anything is read.
    /// </summary>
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
