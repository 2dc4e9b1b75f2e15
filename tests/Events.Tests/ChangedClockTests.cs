using Brimvale.Common.BattleRush;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.Time;
using Brimvale.Features.Events.TolvatRace;
using static Brimvale.Common.LiveEvents.LiveEventType;

namespace Brimvale.Events.Tests;

/// <summary>Clocks that are set back into a window that is over, or were wrong for one look.</summary>
public sealed class ChangedClockTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 12);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(ChapterRace)]
    [InlineData(TolvatRace)]
    public void AWindowThatWasClaimedStaysClosed(LiveEventType type)
    {
        var race = Join(type);
        var first = race.StartTime;
        Finish();
        Join(type);
        Finish();

        _game.MoveClockTo(first.AddHours(12));
        _game.World.Run(2);

        Assert.Equal((LiveEventState.Inactive, false), (race.EventState, race.StartTime == first));

        void Finish()
        {
            _game.End(race);
            race.FinishEvent();
        }
    }

    [Theory]
    [InlineData(ChapterRace, 42)]
    [InlineData(ChapterRace, 400)]
    [InlineData(ChapterRace, -14)]
    [InlineData(ChapterRace, -400)]
    [InlineData(TolvatRace, 42)]
    [InlineData(TolvatRace, 400)]
    [InlineData(TolvatRace, -7)]
    [InlineData(TolvatRace, -400)]
    [InlineData(BattleRush, 42)]
    [InlineData(BattleRush, 400)]
    [InlineData(BattleRush, -14)]
    [InlineData(BattleRush, -400)]
    public void OneLookWithAWrongDateTakesNothingFromTheRunningEvent(LiveEventType type, int days)
    {
        var running = Join(type);
        var start = running.StartTime;
        Play();
        running.ForceUpdateEvent();
        var progress = Progress();
        var letters = _game.Get<IMailService>().GetLetters().Count;

        for (var look = 0; look < 2; look++)
        {
            _game.MoveClock(days);
            _game.World.Run(2);
            _game.MoveClock(-days);
            _game.World.Run(2);
        }

        Assert.Equal((LiveEventState.ActiveJoined, start, progress), (running.EventState, running.StartTime, Progress()));
        Assert.InRange(_game.Get<IMailService>().GetLetters().Count, letters, letters + 1);

        void Play()
        {
            if (running is ITolvatRaceService balls) balls.AddCollectedBalls(300);
            else if (running is IBattleRushService rush) rush.EndStage(win: true);
            else _game.GatherStars(7);
        }

        long Progress() => running switch
        {
            ITolvatRaceService balls => balls.MyPlayer!.TotalCollectedBalls,
            IBattleRushService rush => rush.GetSelectionIndex(),
            _ => ((IChapterRaceService)running).MyPlayer!.NewProgression,
        };
    }

    // Else the machine that was wrong would take the race from the other one.
    [Fact]
    public void InAMergeARaceThatHasNotBegunHoldsAgainstNoneThatHas()
    {
        var clock = _game.Get<IDateTimeService>();
        var today = clock.ServerNow.Date;
        var (race, ahead) = (RaceOn(today), RaceOn(today.AddDays(7)));
        var (room, roomAhead) = (RoomOn(today, 300), RoomOn(today.AddDays(7), 0));
        foreach (var copy in new BaseData[] { race, ahead, room, roomAhead }) copy.GoBack(clock);

        ahead.MergeWith(race);
        roomAhead.MergeWith(room);
        Assert.Equal((today, 300), (ahead.StartTime, roomAhead.Players[0].BallsCollected));

        static TolvatRaceData RaceOn(DateTime day) => new() { StartTime = day, EventState = LiveEventState.ActiveJoined };

        static TolvatRaceLocalRoomData RoomOn(DateTime day, int balls) =>
            new() { EventEndDatetime = day.AddDays(1), RandomSeed = day.Day, Players = [new() { BallsCollected = balls }] };
    }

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
