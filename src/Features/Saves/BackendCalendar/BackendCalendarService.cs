/*
 * Keeps the latest calendar in memory and refreshes it on a timer. Each second tick raises a
 * counter; when it reaches the configured interval and there is a session, RequestRefresh starts
 * Fetch, which replaces both lists and raises OnInstancesUpdated. After a failure the old lists
 * stay and OnFetchFailed is raised. _isFetching keeps fetches from overlapping.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

namespace Brimvale.Features.BackendCalendar;

public sealed class BackendCalendarService : IBackendCalendarService, IDisposable
{
    readonly IBackendCalendarBackendService _backendService;
    readonly IDateTimeService _dateTimeService;
    readonly IBackendCalendarConfig _config;
    readonly ILog _log;
    /// <summary>
    /// Replaced as a whole by a fetch, not changed in place, so a list already handed out stays as
    /// it was.
    /// </summary>
    List<BackendCalendarInstance> _timedInstances = [];
    List<BackendCalendarContainer> _permanentContainers = [];
    int _secondsSinceLastFetch;
    bool _isFetching;

    public BackendCalendarService(
        IBackendCalendarBackendService backendService, IDateTimeService dateTimeService, IBackendCalendarConfig config, ILog log)
    {
        (_backendService, _dateTimeService, _config, _log) = (backendService, dateTimeService, config, log);
        dateTimeService.OnSecondTick += OnSecondTick;
        // Starts as if the interval had passed, so the first fetch is due at once, or at the first
        // tick with a session.
        _secondsSinceLastFetch = config.RefreshIntervalSeconds;
        FetchIfDue();
    }

    public event Action? OnInstancesUpdated;
    public event Action? OnFetchFailed;

    public BackendCalendarInstance? GetTimedInstance(string featureId) =>
        OrLogged(_timedInstances.Find(run => run.FeatureId == featureId), "Timed instance", featureId);

    public BackendCalendarContainer? GetPermanentContainer(string featureId) =>
        OrLogged(_permanentContainers.Find(container => container.FeatureId == featureId), "Permanent container", featureId);

    public IReadOnlyList<BackendCalendarInstance> GetAllTimedInstances() => _timedInstances;

    public IReadOnlyList<BackendCalendarContainer> GetAllPermanentContainers() => _permanentContainers;

    public void RequestRefresh()
    {
        if (_isFetching) return;
        // Without a session, a refresh asked for from outside reports failure at once.
        if (_backendService.IsSignedIn) Fetch().LogFailure();
        else _log.Guard(OnFetchFailed);
    }

    public void Dispose()
    {
        _dateTimeService.OnSecondTick -= OnSecondTick;
        // A fetch still under way then finds no listeners when it ends.
        OnInstancesUpdated = OnFetchFailed = null;
    }

    T? OrLogged<T>(T? found, string what, string featureId) where T : class
    {
        if (found == null) _log.Error($"[BackendCalendar] {what} not found for featureId: {featureId}");
        return found;
    }

    void OnSecondTick()
    {
        _secondsSinceLastFetch++;
        FetchIfDue();
    }

    void FetchIfDue()
    {
        // The session is checked here too, so that the timer doesn't report a failure every second
        // while signed out.
        if (_secondsSinceLastFetch >= _config.RefreshIntervalSeconds && _backendService.IsSignedIn) RequestRefresh();
    }

    /// <summary>
    /// The counter restarts with the fetch, not at its end, and a failure doesn't make the next one
    /// due sooner: with an interval of 60, it comes 60 ticks after this start.
    /// </summary>
    async Task Fetch()
    {
        (_isFetching, _secondsSinceLastFetch) = (true, 0);
        Action? outcome;
        try
        {
            (_timedInstances, _permanentContainers) = await _backendService.FetchInstancesAsync();
            // Read after the lists are replaced, so listeners see the new ones.
            outcome = OnInstancesUpdated;
        }
        catch (Exception failure)
        {
            _log.Warning($"[BackendCalendar] Fetch failed, stale data preserved: {failure.Message}");
            outcome = OnFetchFailed;
        }
        _log.Guard(outcome);
        // Cleared after the listeners have run, so a refresh that one of them asks for directly is
        // ignored and can't start a loop.
        _isFetching = false;
    }
}
