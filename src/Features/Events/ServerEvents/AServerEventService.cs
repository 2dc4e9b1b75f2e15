using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Events.ServerEvents;

/// <summary>An event that follows the game server: it asks now and then, keeps the last boards, and pays each round's prize once.</summary>
public abstract class AServerEventService(IServerEventBackend backend, OwedPrizesRepository debts, IDateTimeService clock,
    ILiveEventRepository repository, ILiveEventConfig config, ILiveOpsScheduleService schedule, ITutorialService tutorial,
    IPurpleStarsDailyPacksService packs, ILog log)
    : BaseLiveEventService(clock, repository, config, schedule, tutorial, packs, log), IServerEvent
{
    static readonly TimeSpan RetryInterval = TimeSpan.FromSeconds(30), Wobble = TimeSpan.FromSeconds(5);

    DateTime _nextRefresh;
    int _callsSent, _lastCallHeard;
    bool _isClaiming, _isDisposed;

    public bool IsReachable => backend.IsReachable;
    public bool HasBoards => Context.status != LiveEventState.NotSet;

    /// <summary>The server's last word.</summary>
    protected BackendEventContext Context { get; private set; } = new();

    /// <summary>How often the server is asked when nothing happens.</summary>
    protected virtual TimeSpan RefreshInterval => TimeSpan.FromMinutes(10);

    /// <summary>The last round that was paid, on any of the player's devices.</summary>
    protected abstract string PaidRoundId { get; set; }

    public IReadOnlyList<IRankedUserInfo> GetLocalLeaderboardPlayers() => Context.localUsers;
    public IReadOnlyList<IRankedUserInfo> GetGlobalLeaderboardPlayers() => Context.globalUsers;
    public IRankedUserInfo? GetMyLocalPlayer() => Context.localUsers.Find(user => user.GetUserInfo().IsLocalPlayer);
    public IRankedUserInfo? GetMyGlobalPlayer() => Context.myGlobalUser?.GetRank() > 0 ? Context.myGlobalUser : null;

    public override void Dispose()
    {
        _isDisposed = true;
        base.Dispose();
    }

    public async Task<bool> SyncWithBackend()
    {
        if (!await Ask(backend.Sync)) return false;
        OnSynced();
        return true;
    }

    public async Task<bool> JoinRound() => IsOngoing && IsUnlocked && await Ask(SendJoin)
        && EventState is LiveEventState.ActiveJoined or LiveEventState.ActiveMatchmaking;

    public async Task<GrantedRewards?> ClaimLeaderboardRewards()
    {
        if (_isClaiming) return null;
        _isClaiming = true;
        try
        {
            return await Ask(backend.Sync) && EventState == LiveEventState.FinishedUnclaimed ? await Collect() : null;
        }
        finally
        {
            _isClaiming = false;
        }
    }

    protected abstract Task<BackendEventContext?> SendJoin();

    /// <summary>
    /// The server has the player in that round, whoever joined it and whenever. Comes with every answer, before listeners hear.
    /// </summary>
    protected abstract void OnInRound(BackendEventContext context);

    /// <summary>The place to ask the server what else is known of them.</summary>
    protected virtual Task PrepareToPay(OwedPrize prize) => Task.CompletedTask;

    /// <summary>Grants a round's prizes.</summary>
    protected abstract GrantedRewards Pay(OwedPrize prize);

    /// <summary>The place to send again what the server has missed.</summary>
    protected virtual void OnSynced() { }

    protected override void HandleEventStateUpdate(LiveEventState oldState, LiveEventState newState) { }
    protected override void HandleEventJoin() { }
    protected override void HandleEventForceUpdate() { }
    protected override void HandleEventFinish() { }

    /// <summary>For testers' calls, which change the rounds.</summary>
    protected async Task SyncAfter(Task call)
    {
        await call;
        await SyncWithBackend();
    }

    /// <summary>Makes a call and follows its answer, unless that of a later call has come first. False if there was none.</summary>
    protected async Task<bool> Ask(Func<Task<BackendEventContext?>> call)
    {
        var number = ++_callsSent;
        var answer = IsReachable && DateTimeService.ServerTimeAvailable ? await call() : null;
        if (answer is not { status: not LiveEventState.NotSet } context || _isDisposed)
        {
            // The next sync brings what the server has missed.
            var soon = DateTimeService.Now + RetryInterval;
            if (soon < _nextRefresh) _nextRefresh = soon;
            return false;
        }

        if (number < _lastCallHeard) return true;
        _lastCallHeard = number;
        Apply(context);
        return true;
    }

    // The hub asks before the first second has passed.
    protected override void OnRepositoryLoaded()
    {
        base.OnRepositoryLoaded();
        if (EventState == LiveEventState.ActiveJoined && DateTimeService.ServerNow > EndTime)
            ForceEventStateChange(LiveEventState.FinishedUnclaimed);
    }

    protected override void UpdateEventState()
    {
        // Only a claim ends the wait for a prize. Whatever else the clock changes, the server is asked about at once.
        var before = EventState;
        if (EventState != LiveEventState.FinishedUnclaimed) base.UpdateEventState();
        var now = DateTimeService.Now;
        var isDue = EventState != before || now >= _nextRefresh || _nextRefresh - now > RefreshInterval;
        if (!isDue || !IsReachable || !debts.CanPay) return;
        _nextRefresh = now + RetryInterval;
        SyncWithBackend().LogFailure();
    }

    // Dates come as seconds from now, and so wobble from answer to answer; a midnight must not slip into the day before.
    static DateTime Steady(DateTime date)
    {
        var minute = date.AddSeconds(30);
        minute = minute.AddTicks(-(minute.Ticks % TimeSpan.TicksPerMinute));
        return (minute - date).Duration() <= Wobble ? minute : date;
    }

    void Apply(BackendEventContext context)
    {
        var wait = context.status == LiveEventState.ActiveMatchmaking ? context.matchMakingDate - context.lastSyncDate : RefreshInterval;
        _nextRefresh = DateTimeService.Now + TimeSpan.FromSeconds(Math.Clamp(wait.TotalSeconds, 1, RefreshInterval.TotalSeconds));
        Context = context;

        // The server has moved on, but its answer to the claim was lost: the prize still waits here.
        if (debts.Find(EventType) is { } owed && owed.RoundId != context.eventID)
        {
            ForceEventStateChange(LiveEventState.FinishedUnclaimed);
        }
        else
        {
            ForceEventTimeChange(Steady(context.startDate), Steady(context.endDate));
            if (context.status >= LiveEventState.ActiveMatchmaking) OnInRound(context);
            ForceEventStateChange(context.status);
        }
        RaiseEventDataUpdated();
    }

    // The debt is on the disk before the server hears of the claim, and is cleared in the frame in which it is paid.
    async Task<GrantedRewards?> Collect()
    {
        var (context, prize) = (Context, debts.Find(EventType));
        var isOurs = prize != null;
        if (prize == null)
        {
            var worldRank = GetMyGlobalPlayer()?.GetRank() ?? 0;

            // Whoever hasn't scored is listed too, and alone in a group even first.
            var groupRank = GetMyLocalPlayer() is { } own && own.GetPoints() > 0 ? own.GetRank() : 0;
            prize = new(EventType, context.eventID, groupRank, worldRank,
                IsAmongTheWorldsBest: worldRank > 0 && worldRank <= context.globalUsers.Count, context.localUsers.Count);
            await debts.Add(prize);
        }
        if (context.eventID == prize.RoundId)
        {
            if (await backend.End(prize.RoundId) is not { Context.status: not LiveEventState.NotSet } answer || _isDisposed) return null;
            (isOurs, context) = (isOurs || answer.IsCollected, answer.Context);
        }

        // A device that came second doesn't call the round paid: the first may still owe the prize, and would believe it.
        if (isOurs) await PrepareToPay(prize);
        if (_isDisposed) return null;
        var granted = isOurs && PaidRoundId != prize.RoundId ? Pay(prize) : new();
        if (isOurs) PaidRoundId = prize.RoundId;
        debts.Remove(prize);
        _lastCallHeard = ++_callsSent;
        Apply(context);
        return granted;
    }
}
