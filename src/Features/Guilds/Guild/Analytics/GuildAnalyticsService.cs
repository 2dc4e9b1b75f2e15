/*
 * Reports the life of a guild to analytics: button clicks, creation, applications, members who
 * join or leave, level-ups and chat messages. Each method puts its arguments under fixed keys and
 * hands them to Track in GuildPlayLog, which adds the player's chapter to the session and sends
 * the event. The chat message has its own interface and class, so code that only sends messages
 * needn't depend on the rest.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Guilds;

public interface IGuildAnalyticsService
{
    void TrackGuildsButtonClicked(bool locked);
    void TrackGuildCreation();
    void TrackGuildApply(bool autoJoin, bool immediate, string guildId);
    void TrackMemberJoin(string guildId, string joinType, int guildLevel, int guildMemberCount);
    void TrackMemberLeave(
        string guildId, string leaveType, int guildLevel, long playerXpContributed, int membershipDurationDays, int guildMemberCount);
    void TrackLevelUp(string guildId, int guildLevel, long guildXpTotal, string? passivePerkUnlocked);
}

public sealed class GuildAnalyticsService(IAnalyticsService analyticsService, IMainChapterService mainChapterService)
    : GuildPlayLog(analyticsService, mainChapterService), IGuildAnalyticsService
{
    /// <summary>
    /// Both states share one event name, and only button_name tells them apart: "guilds_locked"
    /// when locked, otherwise "guilds".
    /// </summary>
    public void TrackGuildsButtonClicked(bool locked) =>
        Track("button_click", new() { ["button_name"] = locked ? "guilds_locked" : "guilds" });

    /// <summary>
    /// Sent without properties, so the event carries no guild ID.
    /// </summary>
    public void TrackGuildCreation() => Track("guild_create");

    public void TrackGuildApply(bool autoJoin, bool immediate, string guildId) => Track("guild_apply", new()
    {
        ["guild_id"] = guildId,
        ["guild_auto_join"] = autoJoin,
        ["guild_join_immediate"] = immediate,
    });

    public void TrackMemberJoin(string guildId, string joinType, int guildLevel, int guildMemberCount) => Track("guild_member_join", new()
    {
        ["guild_id"] = guildId,
        ["join_type"] = joinType,
        ["guild_level"] = guildLevel,
        ["guild_member_count"] = guildMemberCount,
    });

    /// <summary>
    /// The duration and the member count are sent as given. Nothing here works them out, so the
    /// caller decides whether the count includes the one who leaves.
    /// </summary>
    public void TrackMemberLeave(
        string guildId, string leaveType, int guildLevel, long playerXpContributed, int membershipDurationDays, int guildMemberCount) =>
        Track("guild_member_leave", new()
        {
            ["guild_id"] = guildId,
            ["leave_type"] = leaveType,
            ["guild_level"] = guildLevel,
            ["player_xp_contributed"] = playerXpContributed,
            ["membership_duration_days"] = membershipDurationDays,
            ["guild_member_count"] = guildMemberCount,
        });

    public void TrackLevelUp(string guildId, int guildLevel, long guildXpTotal, string? passivePerkUnlocked)
    {
        Dictionary<string, object> properties = new()
        {
            ["guild_id"] = guildId,
            ["guild_level"] = guildLevel,
            ["guild_xp_total"] = guildXpTotal,
        };
        // Left out when the level unlocks no perk, because the dictionary isn't meant to hold
        // nulls. Reports must expect the key to be missing.
        if (passivePerkUnlocked != null) properties["passive_perk_unlocked"] = passivePerkUnlocked;
        Track("guild_level_up", properties);
    }
}

public interface IGuildFeedAnalyticsService
{
    void TrackGuildMessageSent(string guildId);
}

public sealed class GuildFeedAnalyticsService(IAnalyticsService analyticsService, IMainChapterService mainChapterService)
    : GuildPlayLog(analyticsService, mainChapterService), IGuildFeedAnalyticsService
{
    public void TrackGuildMessageSent(string guildId) => Track("guild_chat_send", new() { ["guild_id"] = guildId });
}
