/*
 * Matches a sorted list of events to the places each second while enabled, the first event to the
 * first place. Fill creates, keeps or destroys the shortcut in each place, and _currentEvents
 * records which shortcut stands where. Places beyond the number of events are hidden, and events
 * beyond the number of places are left out.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Events;

/// <summary>Fills its places at home with the most pressing events: one that runs, then a prize that waits, then one that comes.</summary>
public sealed class UILiveEventShorcutContainersRevamp : Component
{
    List<SceneObject> _containers = [];
    Template<UILiveEventShortcut> _usualShortcut;

    readonly Dictionary<SceneObject, UILiveEventShortcut> _currentEvents = [];
    ILiveEventsService _events;
    LiveEventsUIProvider _provider;
    IInstantiator _instantiator;
    IDateTimeService _clock;

    void Initialize(ILiveEventsService events, LiveEventsUIProvider provider, IInstantiator instantiator, IDateTimeService clock) =>
        (_events, _provider, _instantiator, _clock) = (events, provider, instantiator, clock);

    protected override void OnEnabled()
    {
        _clock.OnSecondTick += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => _clock.OnSecondTick -= Refresh;

    void Refresh()
    {
        var now = _clock.ServerNow;
        // At 12:00, a running event that ends at 14:00 precedes one that ends at 18:00. Next comes
        // one that ended at 10:00, as its start is past, and last one that starts tomorrow.
        var pressing = _events.GetAllLiveEvents()
            .Where(liveEvent =>
                liveEvent is { IsInteractable: true, IsUnlocked: true } && liveEvent.StartTime != default && liveEvent.EndTime != default)
            .OrderBy(liveEvent => liveEvent.StartTime <= now && now < liveEvent.EndTime ? (0, liveEvent.EndTime) : (1, liveEvent.StartTime))
            .ToList();
        foreach (var (index, container) in _containers.Index()) Fill(container, pressing.ElementAtOrDefault(index));
    }

    void Fill(SceneObject container, ILiveEvent? liveEvent)
    {
        container.SetActive(liveEvent != null);
        // Keeps the shortcut while its event stays in this place, as this runs every second. Two
        // nulls are equal too, so a place that was and stays empty ends here.
        if (_currentEvents.GetValueOrDefault(container)?.Event == liveEvent) return;
        if (_currentEvents.Remove(container, out var old)) old.Object.Destroy();
        if (liveEvent == null) return;
        _currentEvents[container] = _instantiator.Instantiate(_provider.Get(liveEvent.EventType).Shortcut ?? _usualShortcut, container);
        _currentEvents[container].Show(liveEvent);
    }
}
