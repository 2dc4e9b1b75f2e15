using Brimvale.Common.Localization;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Counts down to an end time, each second, also while it is hidden.</summary>
public class UITimerDisplay : Component
{
    const string Unknown = "--:--";

    /// <summary>The text on the same object unless set.</summary>
    Text? _timerText;

    /// <summary>Writes "05h07:09" instead of "05:07:09".</summary>
    bool _useHourLetter;

    /// <summary>The key, or the words, of a text with {0} for the time; without one the time stands alone.</summary>
    string? _timerTextTemplate;

    /// <summary>Of the time within the template's words.</summary>
    Color? _timeTextColor;

    /// <summary>Shown when the time has run out.</summary>
    string _negativeString = "00:00";

    IDateTimeService _dateTimeService;
    ILocalizationService? _texts;
    DateTime? _endTime;
    EClock _clock;
    bool _hasExpired;

    /// <summary>Raised once when the end time has passed.</summary>
    public event Action? OnExpired;

    Text Label => _timerText ??= GetComponent<Text>()!;

    void Initialize(IDateTimeService dateTimeService, ILocalizationService? texts = null)
    {
        (_dateTimeService, _texts) = (dateTimeService, texts);
        dateTimeService.OnSecondTick += Redraw;
        Object.Destroyed += () => dateTimeService.OnSecondTick -= Redraw;
    }

    public static string Format(TimeSpan remaining, bool useHourLetter = false) => remaining.ToString(remaining switch
    {
        { Days: > 0 } => @"d\d\ hh\h\ mm\m",
        { Hours: > 0 } => useHourLetter ? @"hh\hmm\:ss" : @"hh\:mm\:ss",
        _ => @"mm\:ss",
    });

    public void SetEndTime(DateTime targetTime, bool isServerTime = false)
    {
        (_endTime, _clock, _hasExpired) = (targetTime, isServerTime ? EClock.Server : EClock.Device, false);
        Redraw();
    }

    public void SetRemainingTime(float seconds) => SetEndTime(_dateTimeService.Now.AddSeconds(seconds));

    public void SetNegativeString(string negativeString) => _negativeString = negativeString;

    protected virtual string? GetTemplate() => _timerTextTemplate;

    void Redraw()
    {
        if (_endTime is not { } end) return;
        var remaining = end - _dateTimeService.NowBy(_clock);
        if (remaining < TimeSpan.Zero)
        {
            Label.Value = _negativeString;
            if (_hasExpired) return;
            _hasExpired = true;
            OnExpired?.Invoke();
            return;
        }

        // Days, hours and minutes have other letters in other languages.
        var time = !_dateTimeService.CanCountTo(end, _clock) ? Unknown
            : remaining.Days > 0 && _texts != null
            ? _texts.GetTranslation("common.days", remaining.Days, $"{remaining:hh}", $"{remaining:mm}")
            : Format(remaining, _useHourLetter);
        if (_timeTextColor is { } color) time = TextPainter.Paint(time, color);
        if (GetTemplate() is { Length: > 0 } template) Label.SetKey(template, time);
        else Label.Value = time;
    }
}
