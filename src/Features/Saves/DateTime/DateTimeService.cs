/*
 * Keeps the player's time and the server's, both moved by the developer's offset, and tells
 * listeners when a frame, a second or a day has passed. Tick drives it: the trusted provider may
 * ask the server, UpdateNows works out both times, then the ticks are raised and the play time is
 * saved about once a minute. When a time falls back by more than Wobble, or the server's time
 * first arrives, the save handler is told to pull its dates back.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Time;

public sealed class DateTimeService : IDateTimeService, ITickable, IDisposable
{
    const int PlaytimeSaveSeconds = 60;

    /// <summary>Two answers of the server differ by some seconds.</summary>
    static readonly TimeSpan Wobble = TimeSpan.FromMinutes(1);

    readonly ITrustedTimeProvider _trustedTimeProvider;
    readonly DateTimeRepository _repository;
    readonly DebugTimeOffset _offset;
    readonly PlayersMidnight _player;
    readonly IDataHandler _saves;
    readonly World _world;
    double _previousSecondTickTime;
    double _previousPlaytimeTime;

    public DateTimeService(
        ITrustedTimeProvider trustedTimeProvider, DateTimeRepository repository, DebugTimeOffset offset, PlayersMidnight player,
        IDataHandler saves, World world)
    {
        _trustedTimeProvider = trustedTimeProvider;
        _repository = repository;
        _offset = offset;
        _player = player;
        _saves = saves;
        _world = world;
        _previousPlaytimeTime = RealTime;
        // Both times start in the year 1, so this first call can't pass for a step back. It comes
        // before the save handler gets this clock to judge dates by.
        UpdateNows();
        saves.JudgeDatesBy(this);
        trustedTimeProvider.OnTrustedTimeBecameAvailable += OnTrustedTimeBecameAvailable;
        world.Application.Quitting += SavePlaytime;
        world.Application.FocusChanged += LookForTimeZone;
    }

    public event Action? OnSecondTick;
    public event Action? OnFrameTick;
    public event Action? OnDateChanged;
    public event Action? OnServerDateChanged;
    public event Action? OnServerTimeBecameAvailable;

    public DateTime Now { get; private set; }
    public DateTime Today => Now.Date;
    public DateTime ServerNow { get; private set; }
    public bool ServerTimeAvailable => _trustedTimeProvider.TrustedTimeAvailable;

    public TimeSpan DevelopersShift => _offset.Value;

    double RealTime => _world.Clock.RealTime;

    public void AddDay() => Shift(TimeSpan.FromDays(1));

    public void AddHours(float hours) => Shift(TimeSpan.FromHours(hours));

    public void AddMinutes(float minutes) => Shift(TimeSpan.FromMinutes(minutes));

    public void ResetOffset()
    {
        _offset.Reset();
        UpdateNows();
    }

    /// <summary>
    /// The stored seconds and those since the mark: with 600 stored and 12.7 gone by since, 612.
    /// </summary>
    public long GetPlaytime() => _repository.GetPlaytime() + (long)(RealTime - _previousPlaytimeTime);

    public void Tick()
    {
        _trustedTimeProvider.Tick();
        UpdateNows();
        OnFrameTick?.Invoke();
        // The mark moves to the present, so a frame that took five seconds raises one tick, not
        // five.
        if (RealTime > _previousSecondTickTime + 1)
        {
            _previousSecondTickTime = RealTime;
            OnSecondTick?.Invoke();
        }
        if (RealTime > _previousPlaytimeTime + PlaytimeSaveSeconds) SavePlaytime();
    }

    public void Dispose()
    {
        _trustedTimeProvider.OnTrustedTimeBecameAvailable -= OnTrustedTimeBecameAvailable;
        _world.Application.Quitting -= SavePlaytime;
        _world.Application.FocusChanged -= LookForTimeZone;
    }

    // The player may have travelled while the game stood open, and the runtime asks the system only once.
    static void LookForTimeZone(bool isFocused)
    {
        if (isFocused) TimeZoneInfo.ClearCachedData();
    }

    void Shift(TimeSpan duration)
    {
        _offset.Add(duration);
        UpdateNows();
    }

    // Listeners read ServerNow, so it must be the server's by then.
    void OnTrustedTimeBecameAvailable()
    {
        UpdateNows();
        // Needed even if UpdateNows saw no step back: dates saved by the device's time are now to
        // be judged by the server's.
        _saves.PullDatesBack(_world.Log);
        OnServerTimeBecameAvailable?.Invoke();
    }

    void UpdateNows()
    {
        var (now, serverNow) = (Now, ServerNow);
        Now = _player.GetLocalNow() + _offset.Value;
        ServerNow = _trustedTimeProvider.GetTrustedTime() + _offset.Value;
        // From 12:00 back to 11:58 the dates are pulled back; back to 11:59:30 or forward by any
        // length they are not.
        if (now - Now > Wobble || serverNow - ServerNow > Wobble) _saves.PullDatesBack(_world.Log);
        // A step back over midnight counts as well, so ResetOffset can raise these events too.
        if (Today != now.Date) OnDateChanged?.Invoke();
        if (ServerNow.Date != serverNow.Date) OnServerDateChanged?.Invoke();
    }

    void SavePlaytime()
    {
        // The mark stays where it is until the data is loaded, so the seconds played before that
        // are added by the first save afterwards.
        if (!_repository.IsLoaded()) return;
        _repository.SetPlaytime(GetPlaytime());
        _previousPlaytimeTime = RealTime;
    }
}
