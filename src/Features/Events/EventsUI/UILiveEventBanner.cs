/*
 * Shows one event's look and switches between its time displays as the server clock passes the
 * event's start and end. Show stores the event and draws it; after that UpdateTimer runs each
 * second while the component is enabled.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events;

/// <summary>An event's picture, name and line, and the time until it starts or ends.</summary>
public sealed class UILiveEventBanner : Component
{
    Image _picture;
    Text _title, _line, _ended;
    UITimerDisplay _timerStartDisplay, _timerEndDisplay;

    LiveEventsUIProvider _provider;
    IDateTimeService _clock;
    ILiveEvent? _event;

    void Construct(LiveEventsUIProvider provider, IDateTimeService clock) => (_provider, _clock) = (provider, clock);

    public void Show(ILiveEvent liveEvent)
    {
        var look = _provider.Get(liveEvent.EventType);
        (_event, _picture.Sprite) = (liveEvent, look.Banner);
        _title.SetKey(look.Title.Key);
        _line.SetKey(look.Line.Key);
        UpdateTimer();
    }

    protected override void OnEnabled()
    {
        _clock.OnSecondTick += UpdateTimer;
        UpdateTimer();
    }

    protected override void OnDisabled() => _clock.OnSecondTick -= UpdateTimer;

    void UpdateTimer()
    {
        // The component may be enabled before Show has given it an event.
        if (_event == null) return;
        var now = _clock.ServerNow;
        _timerStartDisplay.Object.SetActive(now < _event.StartTime);
        // For an event from 10:00 to 12:00, this timer appears at 10:00 sharp and is gone at 12:00
        // sharp.
        _timerEndDisplay.Object.SetActive(now >= _event.StartTime && now < _event.EndTime);
        // An end that is not set lies before any present time, so without the first test such an
        // event would count as ended.
        _ended.Object.SetActive(_event.EndTime != default && now >= _event.EndTime);
        _timerStartDisplay.SetEndTime(_event.StartTime, isServerTime: true);
        _timerEndDisplay.SetEndTime(_event.EndTime, isServerTime: true);
    }
}
