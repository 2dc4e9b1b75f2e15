/*
 * Gathers the injected live events and turns their separate state changes into the one OnChanged
 * event, which doesn't tell which of them changed.
 */
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.LiveEvents;

/// <summary>An event joins by being bound as <see cref="ILiveEvent"/>.</summary>
public sealed class LiveEventsService : ILiveEventsService, IDisposable
{
    readonly IReadOnlyList<ILiveEvent> _events;

    public LiveEventsService(IReadOnlyList<ILiveEvent> events)
    {
        _events = events;
        foreach (var liveEvent in events) liveEvent.OnEventStateChanged += OnEventStateChanged;
    }

    public event Action? OnChanged;

    public IReadOnlyList<ILiveEvent> GetAllLiveEvents() => _events;

    public void Dispose()
    {
        // Undoes the constructor's subscriptions; otherwise events that outlive this hub would
        // keep it in memory and go on calling it.
        foreach (var liveEvent in _events) liveEvent.OnEventStateChanged -= OnEventStateChanged;
    }

    void OnEventStateChanged() => OnChanged?.Invoke();
}
