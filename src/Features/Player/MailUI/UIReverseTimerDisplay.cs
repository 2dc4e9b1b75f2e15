using Brimvale.Common.Time;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Mail;

/// <summary>Says how long ago something began, in its largest unit.</summary>
public sealed class UIReverseTimerDisplay : Component
{
    Text _timerText;

    /// <summary>The key, or the words, of a text with {0} for the time.</summary>
    string _timerTextTemplate = "{0}";

    IDateTimeService _dateTimeService;
    DateTime _startTime;
    bool _isServerTime;

    void Initialize(IDateTimeService time) => _dateTimeService = time;

    public static string Format(TimeSpan span) => span switch
    {
        { Days: > 0 } => $"{span.Days}d",
        { Hours: > 0 } => $"{span.Hours}h",
        _ => $"{Math.Max(0, span.Minutes)}m",
    };

    public void SetStartTime(DateTime start, bool isServerTime)
    {
        (_startTime, _isServerTime) = (start, isServerTime);
        Redraw();
    }

    protected override void OnEnabled() => _dateTimeService.OnSecondTick += Redraw;

    protected override void OnDisabled() => _dateTimeService.OnSecondTick -= Redraw;

    void Redraw() =>
        _timerText.SetKey(_timerTextTemplate, Format((_isServerTime ? _dateTimeService.ServerNow : _dateTimeService.Now) - _startTime));
}
