using Brimvale.Common.PurpleStars;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.LiveEvents;

/// <summary>The life cycle that all live events share. It starts once both the save and the server's time are there.</summary>
public abstract class BaseLiveEventService(IDateTimeService dateTimeService, ILiveEventRepository repository, ILiveEventConfig config,
    ILiveOpsScheduleService liveOpsScheduleService, ITutorialService tutorialService,
    IPurpleStarsDailyPacksService purpleStarsDailyPacksService, ILog log) : ILiveEvent, IInitializable, IDisposable
{
    bool _isRunning;

    public event Action? OnEventStateChanged;
    public event Action? OnEventDataUpdated;

    public abstract LiveEventType EventType { get; }
    public LiveEventState EventState { get; private set; }
    public DateTime StartTime { get; private set; }
    public DateTime EndTime { get; private set; }

    public bool IsBackendScheduled => config.IsUsingBackendSchedule;
    public bool IsLive => DateTimeService.ServerNow >= StartTime && DateTimeService.ServerNow <= EndTime;
    public bool IsOngoing => EventState is >= LiveEventState.ActiveNotJoined and <= LiveEventState.ActiveJoined;
    public virtual int UnlockingChapter => tutorialService.GetPackOpenedForEvents();
    public virtual bool IsUnlocked => purpleStarsDailyPacksService.GetTotalDailyPackOpened() >= UnlockingChapter;

    public virtual bool WaitsForPlayer => IsUnlocked && EventState is LiveEventState.ActiveNotJoined or LiveEventState.FinishedUnclaimed;

    public virtual bool IsInteractable => IsUnlocked && EventState switch
    {
        LiveEventState.NotSet => false,
        LiveEventState.Inactive => (StartTime - DateTimeService.ServerNow).TotalDays is > 0 and var days && days < config.PreviewDuration,
        _ => true,
    };

    protected IDateTimeService DateTimeService { get; } = dateTimeService;

    /// <summary>False where an end needs no player, since a wrong clock may have brought it: the progress says what was paid.</summary>
    protected virtual bool IsClaimFinal => true;

    /// <summary>The player has done something in the window that they have joined.</summary>
    protected virtual bool HasPlayed => true;

    /// <summary>The ends of the joined windows from which the clock went back. Each goes on, or pays, once it is there again.</summary>
    protected virtual IReadOnlyCollection<DateTime> LeftWindows => [];

    bool IsJoined => EventState is LiveEventState.ActiveJoined or LiveEventState.FinishedUnclaimed;

    public virtual void Initialize()
    {
        repository.OnRepositoryDataLoaded += LoadIfReady;
        DateTimeService.OnServerTimeBecameAvailable += LoadIfReady;
        LoadIfReady();
    }

    public virtual void Dispose()
    {
        repository.OnRepositoryDataLoaded -= LoadIfReady;
        DateTimeService.OnServerTimeBecameAvailable -= LoadIfReady;
        DateTimeService.OnSecondTick -= UpdateEventState;
        DateTimeService.OnDateChanged -= UpdateSchedule;
        DateTimeService.OnServerDateChanged -= UpdateSchedule;
    }

    public void JoinEvent()
    {
        if (EventState != LiveEventState.ActiveNotJoined) return;
        ForceEventStateChange(config.IsUsingRealMatchmaking ? LiveEventState.ActiveMatchmaking : LiveEventState.ActiveJoined);
        HandleEventJoin();
    }

    public void ForceUpdateEvent()
    {
        UpdateEventState();
        HandleEventForceUpdate();
        RaiseEventDataUpdated();
    }

    public void FinishEvent()
    {
        if (EventState != LiveEventState.FinishedUnclaimed) return;
        if (IsClaimFinal) repository.Finish(StartTime);
        ForceEventStateChange(LiveEventState.Inactive);
        HandleEventFinish();
        UpdateSchedule();
    }

    public virtual void ResetEvent() => ForceEventStateChange(LiveEventState.Inactive);

    protected abstract void HandleEventStateUpdate(LiveEventState oldState, LiveEventState newState);
    protected abstract void HandleEventJoin();
    protected abstract void HandleEventForceUpdate();
    protected abstract void HandleEventFinish();

    /// <summary>Leaves a window that the player can't be in: another device has finished it, or the clock has changed.</summary>
    /// <param name="isKept">It joins the <see cref="LeftWindows"/>.</param>
    protected virtual void LeaveWindow(bool isKept) => ForceEventStateChange(LiveEventState.Inactive);

    /// <summary>The event's window is one of the <see cref="LeftWindows"/> again, and its progress is to be as it was.</summary>
    protected virtual void ResumeWindow() { }

    protected void RaiseEventDataUpdated() => OnEventDataUpdated?.Invoke();

    protected void ForceEventStateChange(LiveEventState state)
    {
        var oldState = EventState;
        if (state == oldState) return;
        EventState = state;
        repository.SetEventState(state);
        HandleEventStateUpdate(oldState, state);
        OnEventStateChanged?.Invoke();
        log.Info($"Live Event [{EventType}] state Changed: {state}");
    }

    protected void ForceEventTimeChange(DateTime start, DateTime end)
    {
        (StartTime, EndTime) = (start, end);
        repository.SetStartTime(start);
        repository.SetEndTime(end);
    }

    protected virtual void OnRepositoryLoaded()
    {
        (StartTime, EndTime) = (repository.GetStartTime(), repository.GetEndTime());
        ForceEventStateChange(repository.GetEventState());
        UpdateSchedule();
    }

    protected virtual void UpdateEventState()
    {
        if (!IsUnlocked || !DateTimeService.IsSet(EClock.Server)) return;
        ForceEventStateChange((EventState, IsLive) switch
        {
            (LiveEventState.ActiveMatchmaking, _) or (LiveEventState.ActiveJoined, true) => EventState,
            (LiveEventState.ActiveJoined or LiveEventState.FinishedUnclaimed, false) =>
                StartTime > DateTimeService.ServerNow ? EventState : LiveEventState.FinishedUnclaimed,
            (_, true) => LiveEventState.ActiveNotJoined,
            (_, false) => LiveEventState.Inactive,
        });
    }

    void LoadIfReady()
    {
        if (!DateTimeService.ServerTimeAvailable || !repository.IsLoaded()) return;
        OnRepositoryLoaded();
        if (_isRunning) return;
        _isRunning = true;
        DateTimeService.OnSecondTick += UpdateEventState;
        DateTimeService.OnDateChanged += UpdateSchedule;

        // Windows open at the server's midnight, which may be most of a day before the player's.
        DateTimeService.OnServerDateChanged += UpdateSchedule;
    }

    void UpdateSchedule()
    {
        if (IsBackendScheduled || !DateTimeService.IsSet(EClock.Server)) return;
        ReturnToLeftWindow();
        UpdateEventState();

        // Who has joined keeps the window until the result is claimed. In its last second the calendar already names the next.
        if (IsJoined && !CanBeIn(StartTime)) Leave();
        if (IsJoined) return;
        var schedule = liveOpsScheduleService.GetAllUpcomingBuiltInSchedules(EventType)
            .FirstOrDefault(window => !repository.IsFinished(window.StartTime));
        ForceEventTimeChange(schedule.StartTime, schedule.EndTime);
    }

    // One that is still to come was joined before the clock went back.
    bool CanBeIn(DateTime start) => !repository.IsFinished(start) && start <= DateTimeService.ServerNow;

    // The latest first: an earlier one was joined while the clock was behind, and must not hold up the one that runs.
    void ReturnToLeftWindow()
    {
        if (LeftWindows is not { Count: > 0 } ends) return;
        var window = liveOpsScheduleService.GetAllBuiltInSchedules(EventType)
            .LastOrDefault(window => ends.Contains(window.EndTime) && CanBeIn(window.StartTime));
        if (window == default || (IsJoined && CanBeIn(StartTime) && StartTime >= window.StartTime)) return;

        if (IsJoined) Leave();
        ForceEventTimeChange(window.StartTime, window.EndTime);
        ResumeWindow();
        ForceEventStateChange(IsLive ? LiveEventState.ActiveJoined : LiveEventState.FinishedUnclaimed);
        ForceUpdateEvent();
    }

    // A race that is over and that the player has only looked at owes them nothing.
    void Leave() => LeaveWindow(isKept: !repository.IsFinished(StartTime) && (HasPlayed || StartTime > DateTimeService.ServerNow));
}
