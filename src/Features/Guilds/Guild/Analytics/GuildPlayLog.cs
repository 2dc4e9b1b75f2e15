/*
 * Gives the guild analytics services one way to send events, so that they share the same category,
 * provider and session context.
 */
using System.Globalization;
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Guilds;

/// <summary>How every event of the guilds is reported.</summary>
public abstract class GuildPlayLog(IAnalyticsService analyticsService, IMainChapterService mainChapterService)
{
    protected void Track(string eventName, Dictionary<string, object>? properties = null)
    {
        // Set before each event, since the player may have finished another chapter since the last
        // one. Sending first would leave the event with the older value.
        analyticsService.AddZKASessionContextParameter(
            "max_chapter_completed", mainChapterService.GetTopCompletedChapter().ToString(CultureInfo.InvariantCulture));
        analyticsService.TrackCustomEvent(eventName, "custom", EAnalyticaProviderType.ZarnokAnalytics, properties);
    }

    protected void TrackXpGain(string guildId, int guildLevel, long xpGained, string source, long guildXpTotal) =>
        Track("guild_xp_gain", new()
        {
            ["guild_id"] = guildId,
            ["guild_level"] = guildLevel,
            ["xp_gained"] = xpGained,
            ["xp_source"] = source,
            ["guild_xp_total"] = guildXpTotal,
        });
}
