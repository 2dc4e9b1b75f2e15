/*
 * Carries the JSON bodies for guild achievements: reading config and progress, contributing,
 * claiming a tier, syncing, and the debug calls. The classes hold no logic; a Req is filled in and
 * sent, and the matching Resp is read back. Claim, contribute and sync answer with the same
 * TolvatGuildAchievementsData, so a caller can take the new state straight from the answer.
 * Thresholds and rewards travel apart, in the config answer, and have to be joined to that state
 * by achievement and tier. The JsonProperty strings are the contract: a C# property can be renamed
 * freely, its string can't.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class TolvatGuildAchievementsClaimTierReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("container_id")] public string? ContainerId { get; set; }
    [JsonProperty("achievement_id")] public string? AchievementId { get; set; }
    /// <summary>
    /// Not nullable, so an index left unset goes out as 0 and looks the same as a request that
    /// means 0.
    /// </summary>
    [JsonProperty("tier_index")] public int TierIndex { get; set; }

    /// <summary>Sent again when an answer was lost: the server then says yes again.</summary>
    [JsonProperty("claim_key")] public string? ClaimKey { get; set; }
}

public sealed class TolvatGuildAchievementsClaimTierResp
{
    [JsonProperty("data")] public TolvatGuildAchievementsData? Data { get; set; }
    /// <summary>
    /// Reads as false when the JSON has no such field, so a bare answer doesn't pass for a granted
    /// claim.
    /// </summary>
    [JsonProperty("success")] public bool Success { get; set; }
}

public sealed class TolvatGuildAchievementsData
{
    /// <summary>
    /// Null when the field is absent, empty when the list is there with nothing in it; readers have
    /// to allow for both.
    /// </summary>
    [JsonProperty("achievements")] public List<TolvatGuildAchievement>? Achievements { get; set; }
}

public sealed class TolvatGuildAchievement
{
    [JsonProperty("tiers")] public List<TolvatGuildAchievementTier>? Tiers { get; set; }
    [JsonProperty("achievement_id")] public string? AchievementId { get; set; }
    /// <summary>
    /// Held once per achievement and not per tier. It is a long, as are Amount and Threshold, so
    /// sums and comparisons need no narrowing.
    /// </summary>
    [JsonProperty("progress")] public long Progress { get; set; }
}

public sealed class TolvatGuildAchievementTier
{
    [JsonProperty("tier_index")] public int TierIndex { get; set; }
    [JsonProperty("status")] public TolvatGuildAchievementTierStatus Status { get; set; }
}

public sealed class TolvatGuildAchievementsGetConfigsReq
{
    [JsonProperty("container_id")] public string? ContainerId { get; set; }
}

public sealed class TolvatGuildAchievementsGetConfigsResp
{
    [JsonProperty("config")] public TolvatGuildAchievementsConfig? Config { get; set; }
}

public sealed class TolvatGuildAchievementsConfig
{
    /// <summary>
    /// Keyed by string, while the state in TolvatGuildAchievementsData is a list whose entries
    /// carry their own achievement_id.
    /// </summary>
    [JsonProperty("achievements")] public Dictionary<string, TolvatGuildAchievementConfig>? Achievements { get; set; }
}

public sealed class TolvatGuildAchievementConfig
{
    /// <summary>
    /// A tier config has no index of its own, so its place in this list is what tells it from the
    /// others. Sorting or filtering the list loses that.
    /// </summary>
    [JsonProperty("tiers")] public List<TolvatGuildAchievementTierConfig>? Tiers { get; set; }
}

public sealed class TolvatGuildAchievementTierConfig
{
    [JsonProperty("threshold")] public long Threshold { get; set; }
    [JsonProperty("xp_reward")] public long XpReward { get; set; }
    [JsonProperty("coin_reward")] public long CoinReward { get; set; }
}

public sealed class TolvatGuildAchievementsContributeReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("container_id")] public string? ContainerId { get; set; }
    [JsonProperty("achievement_id")] public string? AchievementId { get; set; }
    [JsonProperty("amount")] public long Amount { get; set; }

    /// <summary>Stays the same when the deed is sent again, and counts once.</summary>
    [JsonProperty("contribution_key")] public string? ContributionKey { get; set; }
}

public sealed class TolvatGuildAchievementsContributeResp
{
    [JsonProperty("data")] public TolvatGuildAchievementsData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

public sealed class DebugTolvatGuildAchievementsResetReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class DebugTolvatGuildAchievementsResetResp;

public sealed class DebugTolvatGuildAchievementsSetProgressReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("achievement_id")] public string? AchievementId { get; set; }
    [JsonProperty("progress")] public long Progress { get; set; }
    [JsonProperty("container_id")] public string? ContainerId { get; set; }
}

public sealed class DebugTolvatGuildAchievementsSetProgressResp;

public sealed class DebugTolvatGuildAchievementsSetXpConfigReq
{
    [JsonProperty("weekly_reset_day")] public string? WeeklyResetDay { get; set; }
    [JsonProperty("weekly_reset_hour")] public int WeeklyResetHour { get; set; }
}

public sealed class DebugTolvatGuildAchievementsSetXpConfigResp
{
    [JsonProperty("error")] public string? Error { get; set; }
}

public sealed class DebugTolvatGuildAchievementsUnlockAllReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("container_id")] public string? ContainerId { get; set; }
}

public sealed class DebugTolvatGuildAchievementsUnlockAllResp;

public sealed class TolvatGuildAchievementsGetReq
{
    /// <summary>
    /// A list despite the singular name: one request can ask for several guilds, where sync takes a
    /// single id.
    /// </summary>
    [JsonProperty("guild_id")] public List<string>? GuildId { get; set; }
    [JsonProperty("container_id")] public string? ContainerId { get; set; }
}

public sealed class TolvatGuildAchievementsGetResp
{
    /// <summary>
    /// One set of achievements per key, unlike the sync answer, which holds a single set. Look a
    /// key up with TryGetValue, since an entry may be absent.
    /// </summary>
    [JsonProperty("data")] public Dictionary<string, TolvatGuildAchievementsData>? Data { get; set; }
}

public sealed class TolvatGuildAchievementsSyncReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("container_id")] public string? ContainerId { get; set; }
}

public sealed class TolvatGuildAchievementsSyncResp
{
    [JsonProperty("data")] public TolvatGuildAchievementsData? Data { get; set; }
}

/// <summary>
/// Newtonsoft writes enums as numbers unless a converter is set, and none is set on the property,
/// so the order counts: LOCKED is 0 and CLAIMED is 3. Add new values at the end. A tier without a
/// status reads as LOCKED.
/// </summary>
public enum TolvatGuildAchievementTierStatus { LOCKED, COMPLETED, CLAIMABLE, CLAIMED }
