/*
 * Derives recent views from a running total that has no history of its own. The first request of a
 * session stores a mark with the day, the session and the total; later figures are differences
 * between totals. Marks persist on the device, and older ones are thinned out.
 */
using System.Globalization;
using Zarnok.Analytics;

namespace Zarnok.Dialwise.Core;

/// <summary>How many rewarded videos were watched lately, from the running count as it stood when each session first asked.</summary>
public sealed class DialwiseAdsVariables(
    IAnalyticStorage storage, AnalyticsSessionManager sessions, Blackboard blackboard, TimeProvider? time = null) : IDialwiseFilledVariables
{
    const string Key = "DialwiseWatchedRv";
    const int SessionsAveraged = 3, MonthsKept = 3;

    public Dictionary<string, string> GetParameters()
    {
        var today = (time ?? TimeProvider.System).GetUtcNow().UtcDateTime.Date;
        var total = storage.GetWatchedCount(AdUnitFormat.RewardedVideo);
        var marks = Marked(today, total);
        var earlier = Math.Min(SessionsAveraged, marks.Count - 1);
        // Last totals of 10, 14, 19 and 25 give (25 - 10) / 3 = 5. A single mark gives 0 without
        // dividing.
        var average = earlier == 0 ? 0 : Math.Max(0, marks[^1].Total - marks[^(earlier + 1)].Total) / (double)earlier;
        return new()
        {
            ["watched_rv_last_1_month"] = Since(months: 1),
            ["watched_rv_last_2_months"] = Since(months: 2),
            ["watched_rv_last_3_months"] = Since(months: 3),
            ["average_watched_rv_last_3_sessions"] = average.ToString("0.##", CultureInfo.InvariantCulture),
        };

        // Marks run from old to new, so Find gives the earliest in the period: total 40 with a
        // mark at 28 gives 12. Without a mark, or if the count has shrunk, it is 0.
        string Since(int months) => Math.Max(0, total - (marks.Find(mark => mark.Day >= today.AddMonths(-months))?.Total ?? total))
            .ToString(CultureInfo.InvariantCulture);
    }

    List<Mark> Marked(DateTime today, int total)
    {
        var marks = blackboard.Get<List<Mark>?>(Key, null) ?? [];
        // A repeated request in one session adds no mark, so the total of its first request
        // stands.
        if (marks.LastOrDefault()?.Session == sessions.SessionInfo.count) return marks;

        // The newest three marks escape thinning and the age limit, because the average needs
        // them. Of the older ones the first of a day is enough, as Since compares whole days.
        var firstOfEachDay = marks.SkipLast(SessionsAveraged).Where(mark => mark.Day >= today.AddMonths(-MonthsKept))
            .DistinctBy(m => m.Day);
        marks = [.. firstOfEachDay, .. marks.TakeLast(SessionsAveraged), new Mark(today, sessions.SessionInfo.count, total)];
        blackboard.SetPersistent<List<Mark>?>(Key, marks);
        return marks;
    }

    sealed record Mark(DateTime Day, int Session, int Total);
}
