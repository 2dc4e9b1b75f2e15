/*
 * Decides which live event of a week gives an S gear token to its winner, and puts that token into
 * the prize list. Nothing about the choice is stored: it is worked out again from the schedules
 * and the week's number, so the same schedules give the same answer while the feature is unlocked.
 * IsChosen compares a given event with that choice, and the injection methods change the prizes
 * only on a match.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Features.SGearTokens;

/// <summary>The three events take turns in having the first claim; the token goes to the first of them that starts in the week.</summary>
public sealed class WeeklyTopTokenService(ILiveOpsScheduleService schedules, IRewardsService rewards, IDateTimeService clock,
    IMainChapterService chapters, GameConfig config) : IWeeklyTopTokenService
{
    static readonly LiveEventType[] Rotation = [LiveEventType.TolvatRace, LiveEventType.ChapterRace, LiveEventType.BattleRush];
    /// <summary>
    /// Weeks are counted from here, so moving it by a number of weeks not divisible by three shifts
    /// the rotation.
    /// </summary>
    static readonly DateTime AnchorMonday = new(2000, 1, 3);

    /// <summary>
    /// The chapter after the top completed one counts as reached: with an unlock at 10, completing
    /// 9 is enough.
    /// </summary>
    bool IsUnlocked => chapters.GetTopCompletedChapter() + 1 >= config.SGearEnhancementParallelConfig.ChapterToUnlock;

    public InjectionDecision DecideForCurrentWeek() => DecideForWeek(clock.ServerTimeAvailable ? clock.ServerNow : clock.Now);

    public bool IsGivingSGearTokenThisWeek(ILiveEvent? liveEvent) =>
        liveEvent != null && IsChosen(liveEvent.EventType, liveEvent.StartTime);

    public bool TryInjectTop1Token(ILiveEvent? liveEvent, IList<IReward>? rank1Rewards) =>
        liveEvent != null && rank1Rewards != null && TryInjectTop1Token(liveEvent.EventType, liveEvent.StartTime, rank1Rewards);

    public bool TryInjectTop1Token(LiveEventType type, DateTime start, IList<IReward> rank1Rewards)
    {
        if (!IsChosen(type, start)) return false;
        UpsertTop1Prize(rank1Rewards);
        return true;
    }

    /// <summary>
    /// Shifts DayOfWeek so that Monday is 0 and Sunday is 6: a Sunday goes back six days.
    /// Rebuilding from ticks drops the DateTimeKind.
    /// </summary>
    static DateTime WeekStart(DateTime time) => new(time.Date.AddDays(-(((int)time.DayOfWeek + 6) % 7)).Ticks);
    static int WeekIndexFromAnchor(DateTime weekStart) => (weekStart - AnchorMonday).Days / 7;

    static IEnumerable<LiveEventType> RotationForWeekIndex(int weekIndex)
    {
        // The second modulo keeps weeks before the anchor in range: week -1 gives 2, so BattleRush
        // comes first.
        var first = (weekIndex % Rotation.Length + Rotation.Length) % Rotation.Length;
        return Rotation[first..].Concat(Rotation[..first]);
    }

    /// <summary>
    /// Type and start time must both match, since one type may start more than once in a week. An
    /// unset start is never chosen.
    /// </summary>
    bool IsChosen(LiveEventType type, DateTime start) =>
        start != default && DecideForWeek(start) is { Inject: true, Chosen: var run } && run.Type == type && run.Data.StartTime == start;

    InjectionDecision DecideForWeek(DateTime timeInsideWeek)
    {
        if (!IsUnlocked) return InjectionDecision.No("SGear tokens locked by chapter");

        var weekStart = WeekStart(timeInsideWeek);
        // The week is half-open, so a run starting next Monday at 00:00 belongs to the next week.
        // Sorting by start makes Find below return the earliest run of a type.
        var candidates = (
            from type in Rotation
            from run in schedules.GetAllBuiltInSchedules(type)
            where run.StartTime >= weekStart && run.StartTime < weekStart.AddDays(7)
            orderby run.StartTime
            select new TypedScheduleData(type, run)).ToList();
        if (candidates.Count == 0) return InjectionDecision.No("No eligible events start this week");

        foreach (var type in RotationForWeekIndex(WeekIndexFromAnchor(weekStart)))
        {
            // The rotation outranks the start time: in week 1 a ChapterRace on Friday beats a
            // TolvatRace on Tuesday. A type without a run fails the IsValid pattern and the next
            // one is tried.
            if (candidates.Find(run => run.Type == type) is { IsValid: true } chosen)
                return InjectionDecision.Yes(weekStart, chosen, "Selected by weekly rotation");
        }

        return InjectionDecision.No("No candidate matched rotation");
    }

    void UpsertTop1Prize(IList<IReward> prizes)
    {
        // Old tokens are removed before one is added, so repeated injection does not pile them up.
        // ToList takes a copy, since removing from a list while enumerating it would throw.
        foreach (var token in prizes.Where(prize => prize.GetPreview().GetRewardType() == ERewardType.SGearTokens).ToList())
            prizes.Remove(token);
        prizes.Add(rewards.CreateSGearTokensReward(1));
    }
}
