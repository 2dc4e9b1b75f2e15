/*
 * Answers whether a moment lies in the window, and how long it stays open. IsActive tests the
 * dates, the weekday, the hours and, for the Relative type, the minutes since the first showing;
 * the first test that fails gives the reason. GetExpirationDate and GetRemainingTime ask IsActive
 * first, then measure to the close. OnStatusChanged stores the first showing as the activation
 * date, and Reset clears it.
 */
using System.Globalization;

namespace Zarnok.Live.Offers;

/// <summary>A window: between two dates, on some weekdays, at some hours, and perhaps only for a while after the first showing.</summary>
public sealed class TimeConditions : BaseCondition
{
    const string ActivationTimeKey = "ActivationTimeKey";

    static readonly TimeSpan _localEndDay = TimeSpan.FromDays(1) - TimeSpan.FromTicks(1);
    static readonly TimeSpan _serverEndDay = new(23, 59, 0);

    public DateTime start;
    public DateTime end;
    public TimeSpan from;
    public TimeSpan to;
    public List<DayOfWeek> activeDays;
    public ActiveTimeType type;
    public int durationInMinutes;

    DateTime _activationDate;

    /// <param name="activeTime">All day long if not given.</param>
    /// <param name="days">Every day if not given.</param>
    public TimeConditions(
        LiveContext context, EntityType entityType, DateTime startDate, DateTime endDate, ActiveTimeConfig? activeTime,
        List<DayOfWeek>? days) : base(context, entityType)
    {
        activeTime ??= new ActiveTimeConfig { to = _serverEndDay };
        (start, end) = (startDate, endDate);
        (type, from, durationInMinutes) = (activeTime.type, activeTime.from, activeTime.duration);
        // Both 23:59 and anything past the day's last tick, such as 24:00, become that last tick;
        // 18:00 stays as it is.
        to = activeTime.to == _serverEndDay || activeTime.to > _localEndDay ? _localEndDay : activeTime.to;
        // A missing list means all seven days, but an empty one means none, and the window never
        // opens.
        activeDays = [.. (days ?? [.. Enum.GetValues<DayOfWeek>()]).Distinct()];
    }

    public bool IsActiveAllDayLong => from == TimeSpan.Zero && to == _localEndDay;

    public override void LinkToId(string id)
    {
        base.LinkToId(id);
        _activationDate = LoadDate(ActivationTimeKey, "activation time");
    }

    public override bool CanUse() => IsActive(Now);

    public override void OnStatusChanged(string status, IFeature? feature)
    {
        // Only the first showing counts, so later ones don't lengthen the time.
        if (EntityType == EntityType.Feature && status == nameof(FeatureStatus.Shown) && _activationDate == DateTime.MinValue)
            SetActivationTime(Now);
    }

    public override void Reset()
    {
        _activationDate = DateTime.MinValue;
        Context.Stored.DeleteKey(KeyOf(ActivationTimeKey));
    }

    public void SetActivationTime(DateTime date) => StoreDate(ActivationTimeKey, _activationDate = date);

    /// <param name="date">Empty for now.</param>
    public bool IsActive(string date = "") => IsActive(TimeOf(date));

    public bool IsActive(DateTime currentTime)
    {
        if (!IsInActiveDates(currentTime)) return Refuse($"Given date ({currentTime}) is out of bound: {start} - {end}");
        if (!IsActiveDay(currentTime))
            return Refuse($"Today ({currentTime.DayOfWeek}) is not an active day: {string.Join(", ", activeDays)}");
        if (!IsInActiveHours(currentTime.TimeOfDay))
            return Refuse($"Current time ({currentTime.TimeOfDay}) is out of bound: {from} - {to}");
        if (type == ActiveTimeType.Relative && IsActivationTimeOver(currentTime))
            return Refuse($"Activation time is over: {_activationDate} - {AfterDuration(_activationDate)}");
        return Pass();
    }

    /// <summary>
    /// The start is inside and the end is outside, as with the hours below.
    /// </summary>
    public bool IsInActiveDates(DateTime date) => start <= date && date < end;

    public bool IsInActiveHours(TimeSpan timeOfDay) => from <= timeOfDay && timeOfDay < to;

    public bool IsActiveDay(DateTime date) => activeDays.Contains(date.DayOfWeek);

    /// <summary>
    /// Saturday is 6, and (6 + 1) % 7 wraps to 0, Sunday.
    /// </summary>
    public bool IsNextDayActive(DayOfWeek day) => activeDays.Contains((DayOfWeek)(((int)day + 1) % 7));

    /// <summary>
    /// Not over before a first showing; with a duration of 30, exactly 30 minutes still passes.
    /// </summary>
    public bool IsActivationTimeOver(DateTime date) =>
        _activationDate != DateTime.MinValue && (date - _activationDate).TotalMinutes > durationInMinutes;

    /// <summary>When today's part of the window closes; the earliest date while it isn't open.</summary>
    public DateTime GetExpirationDate(DateTime now)
    {
        // Dropping the fraction of a second lets 23:59:59.9999999 count as open in an all-day
        // window; the untouched value would equal the closing time, which is outside.
        if (!IsActive(now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond)))) return DateTime.MinValue;
        return type == ActiveTimeType.Relative ? now + GetRelativeRemainingTime(now) : ButNotPastTheEnd(now.Date + to);
    }

    /// <param name="date">Empty for now.</param>
    public TimeSpan GetRemainingTime(string date = "")
    {
        var time = TimeOf(date);
        if (!IsActive(time)) return TimeSpan.Zero;
        if (type == ActiveTimeType.Relative) return GetRelativeRemainingTime(time);
        return IsActiveAllDayLong ? GetRemainingTimeOfConsecutiveDays(time) : ButNotPastTheEnd(time.Date + to) - time;
    }

    public TimeSpan GetRelativeRemainingTime(DateTime now)
    {
        // Before the first showing the full duration is counted from now.
        var relativeEnd = AfterDuration(_activationDate == DateTime.MinValue ? now : _activationDate);
        // An all-day window may run past midnight if the day on which it ends is active and the
        // end date comes later.
        if (IsActiveAllDayLong && relativeEnd.Date > now.Date && IsActiveDay(relativeEnd) && relativeEnd < end) return relativeEnd - now;
        // Otherwise the earliest close wins: shown at 17:00 for 120 minutes with hours to 18:00,
        // 17:30 leaves 30 minutes.
        return new DateTime(Math.Min(relativeEnd.Ticks, ButNotPastTheEnd(now.Date + to).Ticks)) - now;
    }

    public TimeSpan GetRemainingTimeOfConsecutiveDays(DateTime currentTime)
    {
        var lastDay = currentTime.Date;
        // Walks to the last active day in a row: open Monday to Wednesday, Monday 10:00 gives
        // Wednesday 23:59:59, which is 2 days and 13:59:59 away.
        for (var days = 0; IsNextDayActive(lastDay.DayOfWeek); days++)
        {
            // Seven steps show that all weekdays are active; the walk would never stop, so the end
            // date closes it.
            if (days == 7) return end - currentTime;
            lastDay = lastDay.AddDays(1);
        }
        return ButNotPastTheEnd(lastDay + new TimeSpan(23, 59, 59)) - currentTime;
    }

    DateTime TimeOf(string date) => string.IsNullOrEmpty(date) ? Now : DateTime.Parse(date, CultureInfo.InvariantCulture);

    // The last day may end early, and no countdown may promise the player more.
    DateTime ButNotPastTheEnd(DateTime date) => date < end ? date : end;

    /// <summary>
    /// A negative duration counts as none.
    /// </summary>
    DateTime AfterDuration(DateTime date) => date.AddMinutes(Math.Max(0, durationInMinutes));
}
