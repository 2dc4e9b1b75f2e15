using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Zarnok;
using Zarnok.Analytics;
using Zarnok.Privacy;

namespace Brimvale.Desktop.Outside;

/// <summary>
/// Stands for all analytics back ends: one line in a file for each event, never sent anywhere. A frame only puts the event in a list;
/// another thread makes the lines and writes them.
/// </summary>
public sealed class PlayLog(PublisherFiles files, AnalyticsSessionManager sessions, ZarnokAnalyticsManager contexts, GameClock clock,
    ILog log, TimeProvider? time = null) : IAnalyticsProvider, ITickable, IDisposable
{
    readonly TimeProvider _time = time ?? TimeProvider.System;
    readonly PlayLogFile _file = new(files);
    readonly Lock _gate = new();
    List<PlayLogEntry> _waiting = [];
    Task _writing = Task.CompletedTask;
    double _nextWrite;
    bool _hasFailed;

    /// <summary>None until the consent is known; until then events wait.</summary>
    bool? _isOn;

    public void Instantiate(AnalyticsManager hub, string mediation) => new AnalyticsEventReader(hub, Add).Subscribe();

    public void Initialize(GdprConsent consent)
    {
        lock (_gate)
        {
            if (_isOn == null) InBackground((config, now) => _file.Open(config, now));
            _isOn = consent.ExplicitConsentGivenForAnalytics;
            if (_isOn == false) _waiting.Clear();
        }
    }

    public void Add(AnalyticsEvent happening)
    {
        lock (_gate)
        {
            if (_isOn == false || !sessions.Config.IsEnabled(happening.Name)) return;
            var isPublishers = happening.Providers.Contains(AnalyticsProvider.ZarnokAnalytics);
            if (isPublishers) sessions.OnNewEvent();

            // The maps are copied, since their owners may change them before they are written.
            var context = isPublishers ? contexts.ContextOf(happening.Name, happening.Context) : Copy(happening.Context);
            var values = happening.Values is Dictionary<string, object> map ? Copy(map) : happening.Values;
            _waiting.Add(new PlayLogEntry(_time.GetUtcNow(), sessions.SessionInfo.id,
                happening with { Values = values, Context = context }));
        }
    }

    public void Tick()
    {
        if (clock.RealTime < _nextWrite) return;
        _nextWrite = clock.RealTime + sessions.Config.waitIntervalSeconds;
        HandOver();
    }

    /// <summary>Returns when everything so far is in the file.</summary>
    public void Flush() => HandOver().Wait();

    /// <summary>In bytes, with the older file.</summary>
    public long Size()
    {
        long size = 0;
        HandOver();
        InBackground((_, _) => size = _file.Size).Wait();
        return size;
    }

    public void Erase()
    {
        lock (_gate) _waiting.Clear();
        InBackground((_, _) => _file.Erase()).Wait();
    }

    public void Dispose() => Flush();

    static Dictionary<string, object>? Copy(Dictionary<string, object>? map) => map == null ? null : new(map);

    Task HandOver()
    {
        lock (_gate)
        {
            if (_isOn != true || _waiting.Count == 0) return _writing;
            var due = _waiting;
            _waiting = [];
            return InBackground((config, now) => _file.Append(due, config, now));
        }
    }

    Task InBackground(Action<AnalyticsConfig, DateTimeOffset> work)
    {
        var (config, now) = (sessions.Config, _time.GetUtcNow());
        lock (_gate) return _writing = _writing.ContinueWith(_ => Try(() => work(config, now)), TaskScheduler.Default);
    }

    void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception failure)
        {
            if (!_hasFailed) log.Warning($"[PlayLog] The play log cannot be written: {failure.Message}");
            _hasFailed = true;
        }
    }
}
