/*
 * Carries a guild's progress on one achievement and the status of its tiers; for example, Empty
 * with three tiers gives progress 0 and locked tiers 0, 1 and 2.
 */
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed record GuildAchievementInfo(string AchievementId, long Progress, IReadOnlyList<IGuildAchievementTierInfo> Tiers)
    : IGuildAchievementInfo
{
    /// <summary>One that the guild has not begun.</summary>
    public static GuildAchievementInfo Empty(string achievementId, int tiers) => new(achievementId, 0,
        [.. Enumerable.Range(0, tiers).Select(tier => new GuildAchievementTierInfo(tier, GuildAchievementTierStatus.Locked))]);
}

public sealed record GuildAchievementTierInfo(int TierIndex, GuildAchievementTierStatus Status) : IGuildAchievementTierInfo;
