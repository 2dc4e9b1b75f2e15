/*
 * Writes the time since a start date as whole days, hours or minutes. SetStartTime stores the date
 * and which clock it belongs to, and the text is redrawn at once and then on every second tick
 * while the component is enabled.
 */
using Brimvale.Common.Localization;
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
    ILocalizationService _texts;
    DateTime _startTime;
    bool _isServerTime;

    void Initialize(IDateTimeService time, ILocalizationService texts) => (_dateTimeService, _texts) = (time, texts);

    public void SetStartTime(DateTime start, bool isServerTime)
    {
        (_startTime, _isServerTime) = (start, isServerTime);
        Redraw();
    }

    protected override void OnEnabled() => _dateTimeService.OnSecondTick += Redraw;

    protected override void OnDisabled() => _dateTimeService.OnSecondTick -= Redraw;

    void Redraw() =>
        _timerText.SetKey(_timerTextTemplate, Written((_isServerTime ? _dateTimeService.ServerNow : _dateTimeService.Now) - _startTime));

    /// <summary>
    /// Days are tested before hours, since Hours holds only the rest: 1 day and 5 hours reads as 1
    /// day, and 45 seconds as 0 minutes. A start in the future gives negative parts, which fall
    /// through to 0 minutes.
    /// </summary>
    string Written(TimeSpan span) => span switch
    {
        { Days: > 0 } => _texts.GetTranslation("common.day", span.Days),
        { Hours: > 0 } => _texts.GetTranslation("common.hour", span.Hours),
        _ => _texts.GetTranslation("common.minute", Math.Max(0, span.Minutes)),
    };
}
