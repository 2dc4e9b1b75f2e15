/*
 * Reports claimed guild quests, the XP they bring and rewards sent by mail. Each method here fills
 * a dictionary and sends it through Track or TrackXpGain in GuildPlayLog, and no state is kept.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public interface IGuildQuestAnalyticsService
{
    void TrackQuestClaimed(string questId, string guildId, int guildLevel, string questTrigger, string questDescription,
        long guildXpDistributed, long guildCoinsDistributed);
    void TrackGuildXpGain(string guildId, int guildLevel, long xpGained, long guildXpTotal);
    void TrackUnclaimedRewardsSentToMail(string instanceId, int questCount, long totalTokens);

    /// <summary>Called for every deed, and too common to be logged.</summary>
    void TrackQuestContributed(string questId, GuildTriggerType triggerType, long amount) { }

    /// <summary>Called for each answer of the server, and too common to be logged.</summary>
    void TrackQuestsSynced() { }
}

/// <summary>
/// Doesn't implement TrackQuestContributed or TrackQuestsSynced, so the interface's empty bodies
/// run. They can be called only through the interface, not through a variable of this class.
/// </summary>
public sealed class GuildQuestAnalyticsService(IAnalyticsService analyticsService, IMainChapterService mainChapterService)
    : GuildPlayLog(analyticsService, mainChapterService), IGuildQuestAnalyticsService
{
    public void TrackQuestClaimed(string questId, string guildId, int guildLevel, string questTrigger, string questDescription,
        long guildXpDistributed, long guildCoinsDistributed) => Track("guild_quest_complete", new()
        {
            ["guild_id"] = guildId,
            ["guild_level"] = guildLevel,
            ["quest_id"] = questId,
            ["quest_trigger"] = questTrigger,
            ["quest_description"] = questDescription,
            ["guild_xp_distributed"] = guildXpDistributed,
            ["guild_coins_distributed"] = guildCoinsDistributed,
        });

    /// <summary>
    /// The fixed source separates this from XP earned by achievements, which goes out under the
    /// same event name.
    /// </summary>
    public void TrackGuildXpGain(string guildId, int guildLevel, long xpGained, long guildXpTotal) =>
        TrackXpGain(guildId, guildLevel, xpGained, "guild_quest", guildXpTotal);

    /// <summary>
    /// Carries an instance ID but no guild ID or level, unlike the other events here, so it can't
    /// be grouped by guild from its own fields.
    /// </summary>
    public void TrackUnclaimedRewardsSentToMail(string instanceId, int questCount, long totalTokens) =>
        Track("guild_unclaimed_rewards_sent_to_mail", new()
        {
            ["instance_id"] = instanceId,
            ["quest_count"] = questCount,
            ["total_tokens"] = totalTokens,
        });
}
