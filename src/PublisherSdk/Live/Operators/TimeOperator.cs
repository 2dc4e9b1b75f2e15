using System.Globalization;

namespace Zarnok.Live.Core;

public enum RecurrenceType { None, Hourly, Daily, Weekly, Monthly, Yearly }

/// <summary>"Time(start,end,recurrence,interval,weekdays,last)": a window that may come again.</summary>
public sealed class TimeOperator(LiveContext context) : BaseOperator(context)
{
    DateTime _startTime;
    DateTime _endTime;
    RecurrenceType _recurrenceType;
    int _recurrenceInterval = 1;
    DateTime _recurrenceEndTime = DateTime.MaxValue;
    TimeSpan _eventSpan;
    TimeSpan _recurrenceSpan;

    public override string Key => "Time";
    public override Type[] FieldTypes => [typeof(string), typeof(string), typeof(string), typeof(int), typeof(string), typeof(string)];

    public override void CastFields(object?[] values)
    {
        var texts = Array.ConvertAll(values, value => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
        var hasWindow = TryParseDate(texts[0], out _startTime) & TryParseDate(texts[1], out _endTime) && _startTime < _endTime;
        _isValid = ParseRecurrence(texts[2], texts[3], texts[4], texts[5]) && hasWindow;
    }

    public override bool Evaluate(IBlackboard? parameters)
    {
        if (!IsValid) return Refuse("Operator is not valid.");
        var now = Context.Clock.DeviceNow;
        if (now < _startTime) return Refuse("Current time is before the start time.");

        var isOpen = now < _endTime;
        if (_recurrenceType != RecurrenceType.None)
        {
            if (now > _recurrenceEndTime) return Refuse("Current time is after the recurrence end time.");
            isOpen = _recurrenceSpan > TimeSpan.Zero && (now - _startTime).Ticks % _recurrenceSpan.Ticks < _eventSpan.Ticks;
        }
        return isOpen ? Pass() : Refuse("Current time is outside the active time window.");
    }

    static bool TryParseDate(string text, out DateTime date) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out date);

    bool ParseRecurrence(string type, string interval, string days, string end)
    {
        if (!Enum.TryParse(type, out _recurrenceType)) return true;

        _recurrenceInterval = int.TryParse(interval, CultureInfo.InvariantCulture, out var every) ? every : 1;
        if (_recurrenceInterval >= 1 && _recurrenceType != RecurrenceType.None)
        {
            (_eventSpan, _recurrenceSpan) = (_endTime - _startTime, GetIntervalTimeSpan());
            if (_eventSpan >= _recurrenceSpan) return false;
        }

        // Weekdays are allowed with a weekly window, but it is its start and end that say when it is open.
        if (_recurrenceType != RecurrenceType.Weekly && days.Split(':').Intersect(Enum.GetNames<DayOfWeek>()).Any()) return false;
        _recurrenceEndTime = TryParseDate(end, out var last) ? last : DateTime.MaxValue;
        return _endTime <= _recurrenceEndTime;
    }

    TimeSpan GetIntervalTimeSpan() => _recurrenceInterval * _recurrenceType switch
    {
        RecurrenceType.Hourly => TimeSpan.FromHours(1),
        RecurrenceType.Daily => TimeSpan.FromDays(1),
        RecurrenceType.Weekly => TimeSpan.FromDays(7),
        RecurrenceType.Monthly => TimeSpan.FromDays(30),
        RecurrenceType.Yearly => TimeSpan.FromDays(365),
        _ => TimeSpan.Zero,
    };
}
