using System.Globalization;

namespace Brimvale.GameServer;

/// <summary>A season of the league, in Unix times.</summary>
readonly record struct LeagueSeason(int Id, long Start, long End, State State);

/// <summary>The seasons follow each other without a pause, the same ones on every server.</summary>
sealed class LeagueCalendar(Calendar calendar)
{
    public const int LongestSeasonInDays = 365;
    const string Setting = "league-calendar";
    const long SecondsPerDay = 86_400;

    /// <summary>Monday, 21 December 2026</summary>
    const long FirstStart = 1_797_811_200;

    const int DaysPerSeason = 14;

    public long Now => calendar.Now;

    public LeagueSeason SeasonAt(IStoreTransaction data, long now)
    {
        var (first, length) = Read(data);
        if (now < first) return new(1, first, first + length, State.PREVIEW);
        var passed = (now - first) / length;
        return new(int.CreateSaturating(passed + 1), first + passed * length, first + (passed + 1) * length, State.ONGOING);
    }

    /// <summary>For testers: moves the seasons of everybody.</summary>
    public static void Set(IStoreTransaction data, long firstStart, int daysPerSeason) =>
        data.PutSetting(Setting, FormattableString.Invariant($"{firstStart} {daysPerSeason}"));

    static (long FirstStart, long Length) Read(IStoreTransaction data) => data.FindSetting(Setting)?.Split(' ') is [var first, var days]
        ? (long.Parse(first, CultureInfo.InvariantCulture), long.Parse(days, CultureInfo.InvariantCulture) * SecondsPerDay)
        : (FirstStart, DaysPerSeason * SecondsPerDay);
}
