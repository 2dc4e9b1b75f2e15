/*
 * Reads a guild's experience in total, for the week and per player, with debug calls that set or
 * reset it.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class TolvatGuildXpActivityReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class TolvatGuildXpActivityResp
{
    [JsonProperty("guild_xp")] public long GuildXp { get; set; }
    [JsonProperty("guild_weekly_xp")] public long GuildWeeklyXp { get; set; }
    /// <summary>
    /// Keyed by string; a player may have no entry, so treat a missing key as no known value and
    /// not as an error.
    /// </summary>
    [JsonProperty("player_weekly_xp")] public Dictionary<string, long>? PlayerWeeklyXp { get; set; }
}

public sealed class DebugTolvatGuildXpResetReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class DebugTolvatGuildXpResetResp;

public sealed class DebugTolvatGuildXpSetReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("xp")] public long Xp { get; set; }
}

public sealed class DebugTolvatGuildXpSetResp;
