/*
 * Measures the hours from a stored start to a time that the caller passes in; both times must be
 * of one kind, UTC or local, as subtraction ignores the difference.
 */
namespace Zarnok.Live.Utils;

/// <summary>Says whether so many hours have passed since a start.</summary>
public sealed class CooldownTracker(int cooldownDurationInHours)
{
    int _cooldownDurationInHours = cooldownDurationInHours;
    DateTime _cooldownStartDate;

    public void SetCooldownStartDate(DateTime actionTime) => _cooldownStartDate = actionTime;

    public void SetCooldownDurationInHours(int duration) => _cooldownDurationInHours = duration;

    public bool IsInCooldown(DateTime currentTime, out string errorMessage)
    {
        var elapsed = (currentTime - _cooldownStartDate).TotalHours;
        // No start, or a duration of zero or less, means no cooldown. With 24 hours, 23.5 elapsed
        // still counts as running, exactly 24 does not.
        var isRunning = _cooldownDurationInHours > 0 && _cooldownStartDate != DateTime.MinValue && elapsed < _cooldownDurationInHours;
        errorMessage = isRunning ? $"Still in cooldown: {elapsed:0.000}/{_cooldownDurationInHours} hours" : "";
        return isRunning;
    }
}
