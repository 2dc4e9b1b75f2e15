/*
 * Waits in the background and then sends a guild_status_update event. The constructor starts
 * Report, which waits until a chapter and the guild tutorial are completed and the guild data is
 * there, then reads the figures and hands them to SendEvent. A player without a guild is reported
 * too, with false, zeros and empty texts. Dispose cancels the wait through the token.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Analytics;

/// <summary>Reports the player's standing in their guild, as soon as they have come far enough to know of guilds.</summary>
public sealed class GuildSessionEvent : IDisposable
{
    readonly IMainChapterService _chapters;
    readonly IAnalyticsService _analytics;
    readonly IGuildService _guilds;
    readonly IGuildProgressionService? _progression;
    readonly IUserInfoService? _users;
    readonly CancellationTokenSource _end = new();

    public GuildSessionEvent(IMainChapterService chapters, ITutorialService tutorial, IAnalyticsService analytics, Scheduler scheduler,
        IGuildService guilds, IGuildProgressionService? progression = null, IUserInfoService? users = null)
    {
        (_chapters, _analytics, _guilds, _progression, _users) = (chapters, analytics, guilds, progression, users);
        // Not awaited, so construction goes on while the report waits. The fields must be set
        // before this, because Report reads them.
        Report(scheduler, tutorial).LogFailure();
    }

    public void SendEvent(bool status, long level, int members, string rank, string guildId, long guildXpTotal, long playerXpContributed)
    {
        _analytics.AddZKASessionContextParameter("max_chapter_completed", $"{_chapters.GetTopCompletedChapter()}");
        const EAnalyticaProviderType backEnds = EAnalyticaProviderType.ZarnokAnalytics | EAnalyticaProviderType.Adjust;
        _analytics.TrackCustomEvent("guild_status_update", "custom", backEnds, new()
        {
            ["guild_status"] = status,
            ["guild_level"] = level,
            ["guild_members"] = members,
            ["guild_rank"] = rank,
            ["guild_id"] = guildId,
            ["guild_xp_total"] = guildXpTotal,
            ["player_xp_contributed"] = playerXpContributed,
        });
    }

    /// <summary>
    /// Ends a wait that is still going on; once the wait is over, Report no longer looks at the
    /// token.
    /// </summary>
    public void Dispose() => _end.Cancel();

    async Task Report(Scheduler scheduler, ITutorialService tutorial)
    {
        // A player in a guild also has to wait for its handler, which supplies the details; one
        // without a guild does not.
        await scheduler.Until(() => _chapters.GetTopCompletedChapter() > 0 && tutorial.GetIsGuildCompleted()
            && (!_guilds.HasGuild() || _guilds.GetPlayerGuildHandler() != null), _end.Token);

        if (!_guilds.HasGuild() || _guilds.GetPlayerGuildHandler() is not { } guild)
        {
            SendEvent(false, 0, 0, "", "", 0, 0);
            return;
        }

        var details = guild.GetGuildDetails();
        // The player's own weekly XP. A missing service, user id or table gives null, which is
        // sent as 0, and a player without an entry is sent as 0 too.
        var ownXp = _users?.GetPlayerUserInfo().UserID is { } player ? _progression?.GetPlayerWeeklyXp()?.GetValueOrDefault(player) : null;
        SendEvent(true, details.GetScore(), details.GetMembersCount(), $"{guild.GetPlayer()?.GetRole()}",
            _guilds.GetUserGuildInfo()?.GetID() ?? "", _progression?.GetCurrentXp() ?? 0, ownXp ?? 0);
    }

    public sealed class Factory : Factory<GuildSessionEvent>;
}
