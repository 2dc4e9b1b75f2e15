/*
 * Rebuilds the list of live events each time the panel is enabled and whenever the events, the
 * server's date or the local date change. Refresh destroys the old titles and rows, groups the
 * events by the player's calendar day, and instantiates a title and its rows for each day.
 * OnDisabled undoes the subscriptions made in OnEnabled one for one, so a hidden panel is not
 * refreshed.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Events;

/// <summary>The calendar: the events of the next seven days, each under the day on which it starts.</summary>
public sealed class UIEventsPanelRevamp : UIPanel<UIEventsPanelPanelData>, IEventsPanel
{
    const int DaysShown = 7;

    /// <summary>
    /// Indexed by DayOfWeek, in which Sunday is 0, so the order must stay.
    /// </summary>
    static readonly string[] Weekdays =
    [
        "events.sunday", "events.monday", "events.tuesday", "events.wednesday", "events.thursday", "events.friday", "events.saturday",
    ];

    SceneObject _list, _empty;
    Template<Text> _dayTitle;
    Template<UILiveEventPanelItem> _eventRow;

    /// <summary>
    /// Holds day titles and event rows alike, so one pass clears them and a count of 0 means that
    /// no event is shown.
    /// </summary>
    readonly List<SceneObject> _rows = [];
    ILiveEventsService _events;
    IInstantiator _instantiator;
    IDateTimeService _clock;

    void Initialize(ILiveEventsService events, IInstantiator instantiator, IDateTimeService clock) =>
        (_events, _instantiator, _clock) = (events, instantiator, clock);

    protected override void OnEnabled()
    {
        _events.OnChanged += Refresh;
        _clock.OnServerDateChanged += Refresh;
        _clock.OnDateChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        _events.OnChanged -= Refresh;
        _clock.OnServerDateChanged -= Refresh;
        _clock.OnDateChanged -= Refresh;
    }

    void Refresh()
    {
        _rows.ForEach(row => row.Destroy());
        _rows.Clear();

        // One whose prize waits stays listed, below what is running: the button's badge leads here.
        var days = _events.GetAllLiveEvents()
            .Where(liveEvent => liveEvent.EndTime >= _clock.ServerNow || liveEvent.EventState == LiveEventState.FinishedUnclaimed)
            .OrderBy(liveEvent => liveEvent.EventState == LiveEventState.FinishedUnclaimed).ThenBy(liveEvent => liveEvent.StartTime)
            .GroupBy(liveEvent => GetDaysGap(liveEvent.StartTime));
        // Gaps 0 to 6 pass; 7 would bear today's weekday name again.
        foreach (var day in days.Where(day => day.Key < DaysShown).OrderBy(day => day.Key))
        {
            var title = _instantiator.Instantiate(_dayTitle, _list);
            // The first event speaks for its group, as a later day holds one date only. Group 0
            // may mix dates, but takes its title from the key.
            var weekday = Weekdays[(int)_clock.ToPlayersTime(day.First().StartTime).DayOfWeek];
            title.SetKey(day.Key switch { 0 => "events.today", 1 => "events.tomorrow", _ => weekday });
            _rows.Add(title.Object);
            foreach (var liveEvent in day)
            {
                var row = _instantiator.Instantiate(_eventRow, _list);
                row.SetLiveEvent(liveEvent);
                _rows.Add(row.Object);
            }
        }

        _empty.SetActive(_rows.Count == 0);
    }

    /// <summary>
    /// Whole dates are compared, so at 23:50 a start at 00:30 is 1 day away, not 0. A start before
    /// today would be negative and counts as today.
    /// </summary>
    int GetDaysGap(DateTime startTime) => Math.Max(0, (_clock.ToPlayersTime(startTime).Date - _clock.Today).Days);
}
