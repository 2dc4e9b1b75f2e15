/*
 * Moves the clock to wrong dates and back, and merges data from such dates, to check that live
 * events lose nothing and pay nothing twice. Join brings the game into a window of the wanted
 * event, Play makes some progress there, and Progress reads it back in that event's own measure,
 * so one test body serves several events. The merge tests build the saved data by hand and call
 * GoBack with the game's clock on each copy before merging.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;
using Brimvale.Features.Events.ChapterRace;
using Brimvale.Features.Events.TolvatRace;
using static Brimvale.Common.LiveEvents.LiveEventType;

namespace Brimvale.Events.Tests;

/// <summary>Clocks that are set back into a window that is over, or were wrong for one look.</summary>
public sealed class ChangedClockTests : IDisposable
{
    /// <summary>Balls or stars.</summary>
    const int Played = 7;

    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 12);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(ChapterRace)]
    [InlineData(TolvatRace)]
    public void AWindowThatWasClaimedStaysClosed(LiveEventType type)
    {
        // This is the service itself, whose StartTime moves on from race to race, so the first
        // start is kept apart for comparison.
        var race = Join(type);
        var first = race.StartTime;
        Finish();
        // A second race is finished too, so that the window gone back to is not merely the last
        // one claimed.
        Join(type);
        Finish();

        // Twelve hours after the start is well inside the first window, where an event with no
        // memory of the claim would open again.
        _game.MoveClockTo(first.AddHours(12));
        _game.World.Run(2);

        Assert.Equal((LiveEventState.Inactive, false), (race.EventState, race.StartTime == first));

        void Finish()
        {
            _game.End(race);
            race.FinishEvent();
        }
    }

    /// <summary>
    /// 42 days is a multiple of both the weekly and the fortnightly rhythm, so the wrong date falls
    /// at the same point of another window. 40 misses that point by two days, -7 and -14 reach the
    /// window just before, and 400 lies over a year away.
    /// </summary>
    [Theory]
    [InlineData(ChapterRace, 42)]
    [InlineData(ChapterRace, 400)]
    [InlineData(ChapterRace, -14)]
    [InlineData(ChapterRace, -40)]
    [InlineData(ChapterRace, -42)]
    [InlineData(ChapterRace, -400)]
    [InlineData(TolvatRace, 42)]
    [InlineData(TolvatRace, 400)]
    [InlineData(TolvatRace, -7)]
    [InlineData(TolvatRace, -40)]
    [InlineData(TolvatRace, -42)]
    [InlineData(TolvatRace, -400)]
    [InlineData(BattleRush, 42)]
    [InlineData(BattleRush, 400)]
    [InlineData(BattleRush, -14)]
    [InlineData(BattleRush, -40)]
    [InlineData(BattleRush, -42)]
    [InlineData(BattleRush, -400)]
    public void OneLookWithAWrongDateTakesNothingFromTheRunningEvent(LiveEventType type, int days)
    {
        var running = Join(type);
        var start = running.StartTime;
        Play(running);
        var progress = Progress(running);
        var letters = _game.Get<IMailService>().GetLetters().Count;

        // Looks twice, since a first look may leave something behind that only the second would
        // trip over.
        for (var look = 0; look < 2; look++)
        {
            _game.MoveClock(days);
            // The game has to run at the wrong date, or the events would not notice it before the
            // clock is put right.
            _game.World.Run(2);
            _game.MoveClock(-days);
            _game.World.Run(2);
        }

        Assert.Equal((LiveEventState.ActiveJoined, start, progress), (running.EventState, running.StartTime, Progress(running)));
        // One more letter is allowed, but not one for each look.
        Assert.InRange(_game.Get<IMailService>().GetLetters().Count, letters, letters + 1);
    }

    // A week's ball race, or a fortnight's chapter race, runs at each of these dates too, and the player is taken into it.
    [Theory]
    [InlineData(ChapterRace, -14)]
    [InlineData(ChapterRace, -40)]
    [InlineData(ChapterRace, -42)]
    [InlineData(TolvatRace, -7)]
    [InlineData(TolvatRace, -40)]
    [InlineData(TolvatRace, -42)]
    public void APrizeThatWaitsIsPaidOnceAfterAWrongDate(LiveEventType type, int days)
    {
        var race = Join(type);
        var start = race.StartTime;
        Play(race);
        _game.End(race);

        Look();
        Assert.Equal((LiveEventState.FinishedUnclaimed, start, Played), (race.EventState, race.StartTime, Progress(race)));

        // Once the prize is taken, another look at the same wrong date must not bring the old race
        // back to be claimed again.
        race.FinishEvent();
        Look();
        Assert.NotEqual(start, race.StartTime);
        Assert.NotEqual(LiveEventState.FinishedUnclaimed, race.EventState);

        void Look()
        {
            _game.MoveClock(days);
            _game.World.Run(2);
            _game.MoveClock(-days);
            _game.World.Run(2);
        }
    }

    // The player goes on with the race that runs, and then gets the prize of the other.
    [Theory]
    [InlineData(ChapterRace)]
    [InlineData(TolvatRace)]
    public void WhatWasPlayedWithAWrongDateWaitsForTheRunningRace(LiveEventType type)
    {
        var race = Join(type);
        var start = race.StartTime;
        Play(race);
        _game.MoveClock(-42);
        _game.RunUntil(() => race.IsOngoing);
        race.JoinEvent();
        var early = race.StartTime;
        // Played twice here and once in the running race, so that 14 and 7 tell the two apart
        // later.
        Play(race);
        Play(race);

        _game.MoveClock(42);
        Assert.Equal((LiveEventState.ActiveJoined, start, Played), (race.EventState, race.StartTime, Progress(race)));

        _game.End(race);
        // Finishing the running race hands over the one played with the wrong date, with its own
        // start and 14 points; finishing that one leads on to a race later than both.
        race.FinishEvent();
        Assert.Equal((LiveEventState.FinishedUnclaimed, early, 2 * Played), (race.EventState, race.StartTime, Progress(race)));
        race.FinishEvent();
        Assert.True(race.StartTime > start);
    }

    // Else the machine that was wrong would take the race from the other one.
    [Fact]
    public void InAMergeARaceThatHasNotBegunHoldsAgainstNoneThatHas()
    {
        var clock = _game.Get<IDateTimeService>();
        var today = clock.ServerNow.Date;
        var (race, ahead) = (RaceOn(today), RaceOn(today.AddDays(7)));
        var (room, roomAhead) = (RoomOn(today, 300), RoomOn(today.AddDays(7), 0));
        // Each copy meets the clock before the merge, because whether a race has begun depends on
        // the current day.
        foreach (var copy in new BaseData[] { race, ahead, room, roomAhead }) copy.GoBack(clock);

        ahead.MergeWith(race);
        roomAhead.MergeWith(room);
        // The later date does not win here: the copies a week ahead take over today's race and its
        // 300 balls.
        Assert.Equal((today, 300), (ahead.StartTime, roomAhead.Players[0].BallsCollected));

        static TolvatRaceData RaceOn(DateTime day) => new() { StartTime = day, EventState = LiveEventState.ActiveJoined };

        static TolvatRaceLocalRoomData RoomOn(DateTime day, int balls) =>
            new() { EventEndDatetime = day.AddDays(1), RandomSeed = day.Day, Players = [new() { BallsCollected = balls }] };
    }

    // Both machines are six weeks behind, and only one has turned to the race of that day.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMergeWithAWrongDateKeepsBothRaces(bool isOtherWayRound)
    {
        var clock = _game.Get<IDateTimeService>();
        // By the clock, early is today; late is the race the machines were in before they fell six
        // weeks behind.
        var (early, late) = (clock.ServerNow.Date, clock.ServerNow.Date.AddDays(42));
        var races = new[] { early, late }.Select(day => new ChapterRaceData
        {
            StartTime = day,
            EndTime = day.AddDays(3),
            EventState = LiveEventState.ActiveJoined,
            Players = [new() { IsLocalPlayer = true, NewPurpleStarsAmount = Played }],
        }).ToList();
        var rooms = new[] { early, late }.Select(day => new TolvatRaceLocalRoomData
        {
            EventEndDatetime = day.AddDays(1),
            RandomSeed = day.Day,
            Players = [new() { BallsCollected = Played }],
        }).ToList();
        foreach (var copy in races.Concat<BaseData>(rooms)) copy.GoBack(clock);
        // Swaps which copy does the merging; the outcome has to be the same both ways.
        if (isOtherWayRound)
        {
            races.Reverse();
            rooms.Reverse();
        }

        races[0].MergeWith(races[1]);
        rooms[0].MergeWith(rooms[1]);

        Assert.Equal((early, Played), (races[0].StartTime, races[0].GetRace().Stars));
        // The race that is not of this day is set aside with its stars instead of being dropped,
        // so that it can be returned to or paid later.
        Assert.Equal((late, Played), (races[0].LeftRaces.Single().StartTime, races[0].LeftRaces.Single().Stars));
        Assert.Equal((early.AddDays(1), Played), (rooms[0].EventEndDatetime, rooms[0].GetRoom().Balls));
        Assert.Equal((late.AddDays(1), Played), (rooms[0].LeftRooms.Single().EventEndDatetime, rooms[0].LeftRooms.Single().Balls));
    }

    /// <summary>
    /// Adds seven balls or stars, or wins one stage in the rush, then forces an update so that
    /// Progress reads the new value at once.
    /// </summary>
    void Play(ILiveEvent running)
    {
        if (running is ITolvatRaceService balls) balls.AddCollectedBalls(Played);
        else if (running is IBattleRushService rush) rush.EndStage(win: true);
        else _game.GatherStars(Played);
        running.ForceUpdateEvent();
    }

    /// <summary>
    /// For the rush this is the index of the selected stage, so it reads 1 after one Play. Any
    /// other event must be a chapter race, or the cast throws.
    /// </summary>
    static long Progress(ILiveEvent running) => running switch
    {
        ITolvatRaceService balls => balls.MyPlayer!.TotalCollectedBalls,
        IBattleRushService rush => rush.GetSelectionIndex(),
        _ => ((IChapterRaceService)running).MyPlayer!.NewProgression,
    };

    /// <summary>
    /// Unlocks the event first by opening as many packs as its chapter asks for. If no window is
    /// live, StartTime is taken as the coming one and the clock goes twelve hours into it. Joining
    /// waits until the event is ongoing.
    /// </summary>
    ILiveEvent Join(LiveEventType type)
    {
        var joined = _game.Get<ILiveEventsService>().GetAllLiveEvents().Single(each => each.EventType == type);
        _game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(joined.UnlockingChapter);
        if (!joined.IsLive) _game.MoveClockTo(joined.StartTime.AddHours(12));
        _game.RunUntil(() => joined.IsOngoing);
        joined.JoinEvent();
        return joined;
    }
}
