namespace Brimvale.Common.Guild;

/// <summary>A guild's experience, and what each member added this week by player identifier.</summary>
public sealed record GuildXpActivityResult(long GuildXp, long GuildWeeklyXp, Dictionary<string, long> PlayerWeeklyXp);
