/*
 * Decides from the last showing, which ActivationDecorator writes, whether a feature may still be
 * used. CastFields takes the span and the daily flag, and Evaluate compares them with the device's
 * clock.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Sample;

/// <summary>"Countdown(span,daily)": usable for that long after each showing and, if daily, again on every new day.</summary>
public sealed class CountdownCondition(LiveContext context) : BaseOperator(context)
{
    TimeSpan _countdown;
    bool _resetAtEndOfDay;

    public override string Key => "Countdown";

    public override Type[] FieldTypes => [typeof(TimeSpan), typeof(bool)];

    public override void CastFields(object?[] values)
    {
        if (values.Length != 2) return;
        (_countdown, _resetAtEndOfDay) = ((TimeSpan)values[0]!, (bool)values[1]!);
        _isValid = true;
    }

    public override bool Evaluate(IBlackboard? parameters)
    {
        var now = Context.Clock.DeviceNow;
        var last = parameters?.Get<DateTime>(ActivationDecorator.LastTimeShown) ?? DateTime.MinValue;
        // Shown at 23:50 with a span of 10 minutes, a daily feature passes again at 00:05, as the
        // date has changed.
        if (_resetAtEndOfDay && last.Date < now.Date) return true;
        // The end is exclusive: a span of 30 minutes passes at 29 and refuses at exactly 30.
        return now - last < _countdown
            ? Pass()
            : Refuse($"Countdown of {_countdown.TotalMinutes} minutes has been reach since last show at {last}.");
    }
}
