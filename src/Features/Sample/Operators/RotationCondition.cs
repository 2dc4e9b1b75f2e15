/*
 * Lets features take turns by day or week. CastFields takes the turn, the last turn and the
 * recurrence; Evaluate counts the days since the date in the global blackboard and passes if the
 * current turn is the feature's own. ActivationDecorator writes that date.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Sample;

public enum RotationRecurrance { Daily, Weekly }

/// <summary>"Rotation(turn,last turn,Daily)": usable in its own day or week of a cycle that began when any such was first shown.</summary>
public sealed class RotationCondition(Kestrova kestrova) : BaseOperator(kestrova.Context)
{
    int _rotationIndex;
    int _rotationCount;
    RotationRecurrance _recurrance;

    public override string Key => "Rotation";

    public override Type[] FieldTypes => [typeof(int), typeof(int), typeof(RotationRecurrance)];

    public override void CastFields(object?[] values)
    {
        // Cleared first, so that fields of a wrong type, number or range don't leave an earlier
        // success standing.
        _isValid = false;
        if (values is not [int index, int count and >= 0, RotationRecurrance recurrance]) return;
        (_rotationIndex, _rotationCount, _recurrance, _isValid) = (index, count, recurrance, true);
    }

    public override bool Evaluate(IBlackboard? parameters)
    {
        const string key = ActivationDecorator.RotationFirstTimeShown;
        var now = Context.Clock.DeviceNow;
        // Both sides are cut to midnight, so a turn changes with the date and not 24 hours after
        // the first showing. Before any showing the difference is zero, which makes it turn 0.
        var timePast = now.Date - (kestrova.GlobalBlackboard.HasKey(key) ? kestrova.GlobalBlackboard.Get<DateTime>(key) : now).Date;
        if (IsInRotation(timePast)) return Pass();
        return Refuse($"Not in rotation period \nTarget rotation {_rotationIndex} / {_rotationCount}\n" +
            $"Actual rotation {GetCurrentRotation(timePast)} / {_rotationCount}");
    }

    /// <summary>
    /// An undefined recurrence gives turn -1, and the check keeps that from matching an index of
    /// -1.
    /// </summary>
    public bool IsInRotation(TimeSpan timePast) => Enum.IsDefined(_recurrance) && GetCurrentRotation(timePast) == _rotationIndex;

    /// <summary>
    /// Turns count from 0 to _rotationCount, so a last turn of 2 makes a cycle of three. After 10
    /// days, Daily gives 10 % 3 = 1, and Weekly gives 10 / 7 = 1, then 1 % 3 = 1. The long 1L keeps
    /// the largest int from overflowing.
    /// </summary>
    public int GetCurrentRotation(TimeSpan timePast) => (int)(_recurrance switch
    {
        RotationRecurrance.Daily => timePast.Days % (_rotationCount + 1L),
        RotationRecurrance.Weekly => timePast.Days / 7 % (_rotationCount + 1L),
        _ => -1,
    });
}
