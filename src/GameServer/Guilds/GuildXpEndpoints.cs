/*
 * Tells how much experience a guild has in all and in the current week, by member, and lets
 * testers change that. Map registers the testers' calls only where the settings allow them.
 * SetWeek stores an hour of the week, which Activity reads back to find where the week starts.
 */
using System.Globalization;

namespace Brimvale.GameServer;

/// <summary>How much experience a guild has, and who earned it of late.</summary>
sealed class GuildXpEndpoints(Guilds guilds, IGameStore store, GameServerSettings settings)
{
    const string Route = "POST /v2/tolvat_guild_xp/";
    const string WeekSetting = "guild-xp-week";
    const int HourSeconds = 3600, WeekHours = 7 * 24;

    // 1970 began on a Thursday.
    const int FirstWeekday = (int)DayOfWeek.Thursday;

    public void Map(Api api)
    {
        api.ForVisitors(Route + "activity", request => Activity(request.UserId, request.Body<TolvatGuildXpActivityReq>().GuildId));
        if (!settings.AllowsDebugCalls) return;

        // Changes only the caller's own guild; for another id the answer is the same. The gains
        // stay, so the weekly sums don't follow.
        api.ForVisitors(Route + "debug/set", request => guilds.Visit(request.UserId, visit =>
        {
            var wish = request.Body<DebugTolvatGuildXpSetReq>();
            if (visit.HomeIf(wish.GuildId) is { } guild) guild.Experience = Math.Max(0, wish.Xp);
            return new DebugTolvatGuildXpSetResp();
        }));
        api.ForVisitors(Route + "debug/reset", request => guilds.Visit(request.UserId, visit =>
        {
            if (visit.HomeIf(request.Body<DebugTolvatGuildXpResetReq>().GuildId) is { } guild) (guild.Experience, guild.Gains) = (0, []);
            return new DebugTolvatGuildXpResetResp();
        }));
        api.ForPlayers(
            "POST /v2/tolvat_guild_achievements/debug/set_xp_config",
            request => SetWeek(request.Body<DebugTolvatGuildAchievementsSetXpConfigReq>()));
    }

    TolvatGuildXpActivityResp Activity(string userId, string? guildId)
    {
        // Without debug calls a stored setting is ignored, and the last seven days count.
        var weekBegins = settings.AllowsDebugCalls ? store.Transact(data => data.FindSetting(WeekSetting)) : null;
        return guilds.Visit(userId, visit =>
        {
            if (visit.FindGuild(guildId) is not { } guild) return new TolvatGuildXpActivityResp { PlayerWeeklyXp = [] };
            var gains = guild.Gains.FindAll(gain => gain.Time > visit.Now - SecondsCounted(visit.Now, weekBegins));
            return new TolvatGuildXpActivityResp
            {
                GuildXp = guild.Experience,
                GuildWeeklyXp = gains.Sum(gain => gain.Amount),
                PlayerWeeklyXp = visit.MembersOf(guild).ToDictionary(
                    member => member.UserId, member => gains.Where(gain => gain.UserId == member.UserId).Sum(gain => gain.Amount)),
            };
        });
    }

    /// <summary>For testers: the week's experience counts from the last such weekday and hour.</summary>
    DebugTolvatGuildAchievementsSetXpConfigResp SetWeek(DebugTolvatGuildAchievementsSetXpConfigReq wish)
    {
        // TryParse also takes numbers, so "9" would pass without IsDefined.
        var isDay = Enum.TryParse<DayOfWeek>(wish.WeeklyResetDay, ignoreCase: true, out var day) && Enum.IsDefined(day);
        if (!isDay || wish.WeeklyResetHour is < 0 or > 23) return new() { Error = "There is no such weekday and hour." };
        // Hours since Thursday 00:00, from 0 to 167. Monday at 9 gives (1 - 4 + 7) % 7 * 24 + 9 =
        // 105; the + 7 keeps Sunday to Wednesday from going negative.
        var hour = ((int)day - FirstWeekday + 7) % 7 * 24 + wish.WeeklyResetHour;
        return store.Transact(data =>
        {
            data.PutSetting(WeekSetting, hour.ToString(CultureInfo.InvariantCulture));
            return new DebugTolvatGuildAchievementsSetXpConfigResp { Error = "" };
        });
    }

    /// <summary>
    /// The remainder is the time since the last reset. As Activity compares with &gt;, the + 1
    /// makes a gain in the very second of the reset count: an hour later, 3601 seconds are counted.
    /// </summary>
    static long SecondsCounted(long now, string? weekBegins) => weekBegins == null
        ? WeekHours * HourSeconds
        : (now - long.Parse(weekBegins, CultureInfo.InvariantCulture) * HourSeconds) % (WeekHours * HourSeconds) + 1;
}
