/*
 * Drives a weekly live event through its states with a clock that the tests set by hand.
 * Surroundings acts as both clock and schedule: GoToDay moves the time and raises the clock's
 * events, and Race, built on the real base service, then brings its state and start time up to
 * date. The state stays NotSet until the saves are loaded, the server's time is known and the
 * event is unlocked. Race also notes which hooks were called.
 */
using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;

namespace Brimvale.Common.Tests;

public sealed class LiveEventTests
{
    /// <summary>
    /// The UTC kind matters: the schedule turns this into a DateTimeOffset, which would otherwise
    /// apply the machine's own time zone.
    /// </summary>
    static readonly DateTime FirstStart = new(2027, 1, 4, 0, 0, 0, DateTimeKind.Utc);

    readonly Surroundings _game = new();
    readonly InMemoryDataHandler _saves = InMemoryDataHandler.Create();
    readonly Race _race;

    /// <summary>
    /// The service is set up before any save is loaded, so a test can watch it wait. xUnit builds a
    /// new instance for each test, so clock and saves start afresh.
    /// </summary>
    public LiveEventTests()
    {
        _race = new Race(_game, new BaseLiveEventRepository<RaceData>(_saves, new RaceData()));
        _race.Initialize();
    }

    [Fact]
    public async Task RunsFromPreviewToClaimAndOnToTheNextWeek()
    {
        _game.GoToDay(-3);
        Assert.Equal(LiveEventState.NotSet, _race.EventState);
        await _saves.LoadAllData();
        Assert.Equal((LiveEventState.Inactive, false), (_race.EventState, _race.IsInteractable));

        _game.GoToDay(-1);
        // Joining during the preview has no effect. The list at the end holds a single join, the
        // one from day 0.
        _race.JoinEvent();
        Assert.Equal((LiveEventState.Inactive, true), (_race.EventState, _race.IsInteractable));

        _game.GoToDay(0);
        _race.JoinEvent();
        // Day 2 is exactly two days after the start, and the race still counts as active at that
        // moment.
        _game.GoToDay(2);
        Assert.Equal(LiveEventState.ActiveJoined, _race.EventState);

        // The unclaimed result outlasts the start of the next occurrence.
        _game.GoToDay(7.5);
        Assert.Equal((LiveEventState.FinishedUnclaimed, FirstStart), (_race.EventState, _race.StartTime));

        // Once the result is claimed, the next tick may move on to the week that is already
        // running.
        _race.FinishEvent();
        _game.GoToDay(7.6);
        Assert.Equal((LiveEventState.ActiveNotJoined, FirstStart.AddDays(7)), (_race.EventState, _race.StartTime));
        Assert.Equal(["join", "finish"], _race.Handled);
    }

    [Fact]
    public async Task WaitsForTheServersTimeAndForItsUnlock()
    {
        // With no packs opened the event is locked, and with no server time there is not even a
        // start date to show.
        _game.PacksOpened = 0;
        await _saves.LoadAllData();
        Assert.Equal(default, _race.StartTime);

        _game.GoToDay(1);
        Assert.Equal((LiveEventState.NotSet, FirstStart), (_race.EventState, _race.StartTime));

        // Setting the count raises no event, so the clock must tick again before the unlock is
        // noticed.
        _game.PacksOpened = 3;
        _game.GoToDay(1.1);
        Assert.Equal(LiveEventState.ActiveNotJoined, _race.EventState);
    }

    [Fact]
    public async Task OnlyAWindowThatWasFinishedIsClosedToAClockThatGoesBack()
    {
        _game.GoToDay(0.5);
        await _saves.LoadAllData();
        _race.JoinEvent();
        // Day 400.5 falls within a later race (57 weeks and 1.5 days), 40.5 between two races and
        // -6.5 before the first. After each detour the race of week 0 must still be joined.
        foreach (var wrongDay in new[] { 400.5, 40.5, -6.5 })
        {
            _game.GoToDay(wrongDay);
            _game.GoToDay(0.6);
            _race.JoinEvent();
            Assert.Equal((LiveEventState.ActiveJoined, FirstStart), (_race.EventState, _race.StartTime));
        }

        _game.GoToDay(3);
        _race.FinishEvent();
        // Back inside the first window, the finished race stays closed and the next one, on day 7,
        // is announced.
        _game.GoToDay(0.7);
        Assert.Equal((LiveEventState.Inactive, FirstStart.AddDays(7)), (_race.EventState, _race.StartTime));

        // It was joined by a wrong clock alone.
        _game.GoToDay(400.5);
        _race.JoinEvent();
        // The join made on day 400.5 must not carry over to the race that the corrected clock
        // shows.
        _game.GoToDay(7.5);
        Assert.Equal((LiveEventState.ActiveNotJoined, FirstStart.AddDays(7)), (_race.EventState, _race.StartTime));
    }

    sealed class RaceData : BaseLiveEventData;

    /// <summary>
    /// The same object is passed twice because it is both clock and schedule.
    /// </summary>
    sealed class Race(Surroundings game, ILiveEventRepository repository)
        : BaseLiveEventService(game, repository, new BaseLiveEventConfig(), game, game.Tutorial, game.Packs, new MemoryLog())
    {
        public List<string> Handled { get; } = [];
        public override LiveEventType EventType => LiveEventType.ChapterRace;

        /// <summary>
        /// State changes are not noted, so Handled holds only joins, forced updates and finishes.
        /// </summary>
        protected override void HandleEventStateUpdate(LiveEventState oldState, LiveEventState newState) { }
        protected override void HandleEventJoin() => Handled.Add("join");
        protected override void HandleEventForceUpdate() => Handled.Add("update");
        protected override void HandleEventFinish() => Handled.Add("finish");
    }

    /// <summary>A clock set by hand, and a schedule of two days every week.</summary>
    sealed class Surroundings : IDateTimeService, ILiveOpsScheduleService
    {
        public event Action? OnSecondTick;
        public event Action? OnServerDateChanged;
        public event Action? OnServerTimeBecameAvailable;
        /// <summary>
        /// These two are never raised here, so subscribers are simply dropped.
        /// </summary>
        public event Action? OnFrameTick { add { } remove { } }
        public event Action? OnDateChanged { add { } remove { } }

        public int PacksOpened { get; set; } = 3;
        public DateTime ServerNow { get; private set; }
        /// <summary>
        /// The default date means that no server time has arrived yet.
        /// </summary>
        public bool ServerTimeAvailable => ServerNow != default;
        public DateTime Now => ServerNow;
        public DateTime Today => ServerNow.Date;

        /// <summary>
        /// The time is set before any event goes out, so that handlers read the new value. The
        /// first call announces the server's time, later ones a changed date if there is one, and a
        /// second's tick always comes last. Going backwards is allowed.
        /// </summary>
        public void GoToDay(double day)
        {
            var before = ServerNow;
            ServerNow = FirstStart.AddDays(day);
            if (before == default) OnServerTimeBecameAvailable?.Invoke();
            else if (before.Date != Today) OnServerDateChanged?.Invoke();
            OnSecondTick?.Invoke();
        }

        /// <summary>
        /// Covers 99 weeks, enough for day 400. Windows that have ended are left out, so a race
        /// awaiting its claim cannot be found here again.
        /// </summary>
        public List<ScheduleData> GetAllUpcomingBuiltInSchedules(LiveEventType eventType) => [.. Enumerable.Range(0, 99)
            .Select(week => new ScheduleData(new DateTimeOffset(FirstStart.AddDays(7 * week)).ToUnixTimeSeconds(), 2))
            .Where(schedule => schedule.EndTime > ServerNow)];

        /// <summary>
        /// These throw so that a test does not run on made-up answers if the service starts to use
        /// them.
        /// </summary>
        public ScheduleData GetCurrentOrNextBuiltInSchedule(LiveEventType eventType) => throw new NotSupportedException();
        public ScheduleData GetLastEndedBuiltInSchedule(LiveEventType eventType) => throw new NotSupportedException();
        public IReadOnlyList<ScheduleData> GetAllBuiltInSchedules(LiveEventType eventType) => throw new NotSupportedException();

        public ITutorialService Tutorial => Answering.As<ITutorialService>((_, _) => 3);
        /// <summary>
        /// The count is read at each call, so a test can change PacksOpened after the service has
        /// received this object.
        /// </summary>
        public IPurpleStarsDailyPacksService Packs => Answering.As<IPurpleStarsDailyPacksService>((_, _) => PacksOpened);

        public TimeSpan DevelopersShift => default;
        public long GetPlaytime() => 0;
        public void AddDay() { }
        public void AddHours(float hours) { }
        public void AddMinutes(float minutes) { }
        public void ResetOffset() { }
    }
}
