/*
 * Turns guild achievement progress, tier unlocks, tier claims and the XP they bring into analytics
 * events. The methods build on the fields from Describe, add what is particular to the event and
 * pass the result to Track in GuildPlayLog, which sends it. Nothing is kept between calls, so the
 * caller supplies the guild's level and totals as they are at that moment.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Guilds;

public interface IGuildAchievementAnalyticsService
{
    void TrackAchievementProgress(string guildId, int guildLevel, string achievementId, string achievementName, int achievementTier,
        long achievementProgress, long achievementProgressMax);
    void TrackAchievementTierUnlock(string guildId, int guildLevel, string achievementId, string achievementName, int achievementTier);
    void TrackAchievementTierClaim(
        string guildId, int guildLevel, string achievementId, string achievementName, int achievementTier, string rewardsClaimed);
    void TrackGuildXpGain(string guildId, int guildLevel, long xpGained, long guildXpTotal);

    /// <summary>Called for each answer of the server, and too common to be logged.</summary>
    void TrackAchievementsSynced() { }
}

public sealed class GuildAchievementAnalyticsService(IAnalyticsService analyticsService, IMainChapterService mainChapterService)
    : GuildPlayLog(analyticsService, mainChapterService), IGuildAchievementAnalyticsService
{
    public void TrackAchievementProgress(string guildId, int guildLevel, string achievementId, string achievementName, int achievementTier,
        long achievementProgress, long achievementProgressMax)
    {
        var properties = Describe(guildId, guildLevel, achievementId, achievementName, achievementTier);
        // Sent as a float, which holds whole numbers exactly only up to 16,777,216; a progress of
        // 16,777,217 is reported as 16,777,216.
        properties["achievement_progress"] = (float)achievementProgress;
        properties["achievement_progress_max"] = (float)achievementProgressMax;
        Track("achievement_progress", properties);
    }

    public void TrackAchievementTierUnlock(
        string guildId, int guildLevel, string achievementId, string achievementName, int achievementTier) =>
        Track("achievement_tier_unlock", Describe(guildId, guildLevel, achievementId, achievementName, achievementTier));

    public void TrackAchievementTierClaim(
        string guildId, int guildLevel, string achievementId, string achievementName, int achievementTier, string rewardsClaimed)
    {
        var properties = Describe(guildId, guildLevel, achievementId, achievementName, achievementTier);
        properties["rewards_claimed"] = rewardsClaimed;
        Track("achievement_tier_claim", properties);
    }

    /// <summary>
    /// The fixed source tells this XP from that of quests, which share the event name and the
    /// fields.
    /// </summary>
    public void TrackGuildXpGain(string guildId, int guildLevel, long xpGained, long guildXpTotal) =>
        TrackXpGain(guildId, guildLevel, xpGained, "guild_achievement", guildXpTotal);

    /// <summary>
    /// Builds a new dictionary on each call, so a caller can add its own fields without changing
    /// another event. A key renamed here changes in the progress, unlock and claim events together.
    /// </summary>
    static Dictionary<string, object> Describe(string guildId, int guildLevel, string achievementId, string achievementName, int tier) =>
        new()
        {
            ["guild_id"] = guildId,
            ["guild_level"] = guildLevel,
            ["achievement_id"] = achievementId,
            ["achievement_name"] = achievementName,
            ["achievement_tier"] = tier,
        };
}
