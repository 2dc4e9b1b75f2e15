/*
 * Shows the time left in a feature's window as text that gets finer as the end nears. Init shows
 * or hides the container and, if shown, stores the window and writes the first text; OnUpdate then
 * asks the window again and rewrites the text when the whole second changes. IsOver asks the
 * window directly and does not depend on what is shown.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Utils;

/// <summary>Shows how long a feature's window stays open.</summary>
public sealed class Countdown : Component
{
    const string DaysLeftFormat = "{0} Days Left";
    const string DaysLeftShortFormat = "{0} D";
    const string HoursLeftFormat = "End in {0} Hours";
    const string HoursLeftShortFormat = "{0} H";
    const string HoursMinutesSecondsFormat = "Ends in {0:D2}:{1:D2}:{2:D2}";
    const string HoursMinutesSecondsShortFormat = "{0:D2}:{1:D2}:{2:D2}";
    const string MinutesSecondsFormat = "Ends in {0:D2}:{1:D2}";
    const string MinutesSecondsShortFormat = "{0:D2}:{1:D2}";

    bool _useShortTxt;
    Text _countdownText;

    // What is shown and hidden; this component's own object unless the template names another.
    SceneObject? _container;
    TimeConditions? _activeTime;
    double? _shownSeconds;

    /// <summary>
    /// False as long as no window has been given.
    /// </summary>
    public bool IsOver => _activeTime != null && _activeTime.GetRemainingTime() <= TimeSpan.Zero;

    /// <summary>
    /// The arms are tried from the top, so their order matters. 36 hours give "1 Days Left", as
    /// Days drops the fraction; exactly 24 hours are not above one day and give "End in 24 Hours";
    /// exactly 12 give "Ends in 12:00:00"; 59 and a half minutes give "Ends in 59:30".
    /// </summary>
    public static string Format(TimeSpan left, bool isShort) => left switch
    {
        { Ticks: <= 0 } => "Last Chance",
        { TotalDays: > 1 } => string.Format(isShort ? DaysLeftShortFormat : DaysLeftFormat, left.Days),
        { TotalHours: > 12 } => string.Format(isShort ? HoursLeftShortFormat : HoursLeftFormat, (int)left.TotalHours),
        { TotalMinutes: >= 60 } =>
            string.Format(isShort ? HoursMinutesSecondsShortFormat : HoursMinutesSecondsFormat, left.Hours, left.Minutes, left.Seconds),
        _ => string.Format(isShort ? MinutesSecondsShortFormat : MinutesSecondsFormat, left.Minutes, left.Seconds),
    };

    public void Init(bool display, TimeConditions? activeTime)
    {
        Display(display);
        if (!display) return;
        _activeTime = activeTime;
        // Writes the text at once, so that the container does not show an old one until the next
        // update.
        OnUpdate();
    }

    public void Display(bool active) => (_container ?? Object).SetActive(active);

    protected override void OnUpdate()
    {
        var left = _activeTime?.GetRemainingTime() ?? TimeSpan.Zero;
        // The -1 keeps the end apart from the last started second: 0.4 seconds left give 0 and
        // "Ends in 00:00", and the end then still counts as a change and brings "Last Chance".
        var seconds = left > TimeSpan.Zero ? Math.Floor(left.TotalSeconds) : -1;
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        _countdownText.Value = Format(left, _useShortTxt);
    }
}
