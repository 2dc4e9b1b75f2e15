/*
 * Covers the guild leaderboard that is ranked by sparks: syncing and ending an event instance,
 * reading its configuration and members, and debug calls that change the scores. Sync and end take
 * the same two inputs, an instance and the numbers of records wanted, and both answer with an
 * ArdoGuildLbData. That object joins the event's timing, the guild records, the members and the
 * state. The debug calls come in two families, all-time and per instance, and the second adds an
 * instance_id to the same fields.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class ArdoGuildLbCommonSyncReq;

public sealed class ArdoGuildLbCommonSyncResp
{
    [JsonProperty("common_data")] public ArdoGuildLbCommonData? CommonData { get; set; }
}

public sealed class ArdoGuildLbCommonData
{
    [JsonProperty("last_top_guilds")] public List<ArdoGuildLbRecord>? LastTopGuilds { get; set; }
}

/// <summary>
/// The one row type for last winners, top, ahead, behind, milestones and the player's own guild, so
/// all of them can be drawn by the same code.
/// </summary>
public sealed class ArdoGuildLbRecord
{
    [JsonProperty("guild_info")] public GuildInfo? GuildInfo { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("position")] public int Position { get; set; }
    [JsonProperty("sparks")] public long Sparks { get; set; }
}

public sealed class ArdoGuildLbGetConfigsReq
{
    [JsonProperty("instance_ids")] public List<string>? InstanceIds { get; set; }
}

/// <summary>
/// Keyed by string, so an instance asked for may simply have no entry; use TryGetValue before
/// reading a config.
/// </summary>
public sealed class ArdoGuildLbGetConfigsResp
{
    [JsonProperty("configs")] public Dictionary<string, ArdoGuildLbVersionedConfig>? Configs { get; set; }
}

/// <summary>
/// The version stands outside the config, so two configs can be told apart without comparing their
/// rewards.
/// </summary>
public sealed class ArdoGuildLbVersionedConfig
{
    [JsonProperty("config")] public ArdoGuildLbConfig? Config { get; set; }
    [JsonProperty("version")] public string? Version { get; set; }
}

public sealed class ArdoGuildLbConfig
{
    [JsonProperty("rewards")] public List<ArdoGuildLbReward>? Rewards { get; set; }
}

/// <summary>
/// Applies to a span of ranks, not to one: a RankMin of 2 and a RankMax of 5 describe a single
/// entry for several places.
/// </summary>
public sealed class ArdoGuildLbReward
{
    [JsonProperty("type")] public string? Type { get; set; }
    [JsonProperty("rank_min")] public int RankMin { get; set; }
    [JsonProperty("rank_max")] public int RankMax { get; set; }
    [JsonProperty("amount")] public int Amount { get; set; }
}

/// <summary>
/// Takes a lower and an upper bound instead of the single SparksDiff used for one guild or for
/// users, so the change need not be the same for each member.
/// </summary>
public sealed class ArdoGuildLbDebugModifyAllTimeGuildAllMembersSparksReq
{
    [JsonProperty("guild_ids")] public List<string>? GuildIds { get; set; }
    [JsonProperty("min_sparks_diff")] public long MinSparksDiff { get; set; }
    [JsonProperty("max_sparks_diff")] public long MaxSparksDiff { get; set; }
}

public sealed class ArdoGuildLbDebugModifyAllTimeGuildAllMembersSparksResp;

public sealed class ArdoGuildLbDebugModifyAllTimeGuildSparksReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    /// <summary>
    /// A difference and not a new total: 50 on a score of 200 means 250, and being signed it can
    /// also lower the score.
    /// </summary>
    [JsonProperty("sparks_diff")] public long SparksDiff { get; set; }
}

public sealed class ArdoGuildLbDebugModifyAllTimeGuildSparksResp;

public sealed class ArdoGuildLbDebugModifyAllTimeUserSparksReq
{
    [JsonProperty("user_ids")] public List<string>? UserIds { get; set; }
    [JsonProperty("sparks_diff")] public long SparksDiff { get; set; }
}

public sealed class ArdoGuildLbDebugModifyAllTimeUserSparksResp;

/// <summary>
/// The same fields as the all-time request plus InstanceId, which limits the change to one event.
/// </summary>
public sealed class ArdoGuildLbDebugModifyInstanceGuildAllMembersSparksReq
{
    [JsonProperty("guild_ids")] public List<string>? GuildIds { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("min_sparks_diff")] public long MinSparksDiff { get; set; }
    [JsonProperty("max_sparks_diff")] public long MaxSparksDiff { get; set; }
}

public sealed class ArdoGuildLbDebugModifyInstanceGuildAllMembersSparksResp;

public sealed class ArdoGuildLbDebugModifyInstanceGuildSparksReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("sparks_diff")] public long SparksDiff { get; set; }
}

public sealed class ArdoGuildLbDebugModifyInstanceGuildSparksResp;

public sealed class ArdoGuildLbDebugModifyInstanceUserSparksReq
{
    [JsonProperty("user_ids")] public List<string>? UserIds { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("sparks_diff")] public long SparksDiff { get; set; }
}

public sealed class ArdoGuildLbDebugModifyInstanceUserSparksResp;

/// <summary>
/// Unlike the requests above it carries no amount, only the guild whose progress is reset.
/// </summary>
public sealed class ArdoGuildLbDebugResetGuildProgressReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class ArdoGuildLbDebugResetGuildProgressResp;

public sealed class ArdoGuildLbDebugResetTopGuildsReq;

public sealed class ArdoGuildLbDebugResetTopGuildsResp;

public sealed class ArdoGuildLbEndReq
{
    [JsonProperty("score_ranges")] public ArdoGuildLbLeaderboardNumScores? ScoreRanges { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

/// <summary>
/// Tells how much of the ranking the caller wants, so the whole table need not be sent. Its four
/// fields match four parts of ArdoGuildLbGuildRecords: milestones, top, ahead and behind. A
/// MaxAheadScores of 3 asks for at most three guilds ahead. Fields left unset go out as 0, or null
/// for the milestones.
/// </summary>
public sealed class ArdoGuildLbLeaderboardNumScores
{
    [JsonProperty("milestones")] public List<int>? Milestones { get; set; }
    [JsonProperty("max_top_scores")] public int MaxTopScores { get; set; }
    [JsonProperty("max_ahead_scores")] public int MaxAheadScores { get; set; }
    [JsonProperty("max_behind_scores")] public int MaxBehindScores { get; set; }
}

/// <summary>
/// EpicFailure is kept out of the JSON in both directions, so it is false after each parse and has
/// to be set afterwards. Data may be null whichever value the flag has.
/// </summary>
public sealed class ArdoGuildLbEndResp
{
    [JsonProperty("data")] public ArdoGuildLbData? Data { get; set; }

    /// <summary>Set by the game, never sent.</summary>
    [JsonIgnore] public bool EpicFailure { get; set; }
}

/// <summary>
/// State and DisabledReason are separate keys, and the reason means something only when the state
/// is DISABLED. Both start at 0, so an answer lacking them reads as DISABLED with the reason NONE.
/// </summary>
public sealed class ArdoGuildLbData
{
    [JsonProperty("event_data")] public EventData? EventData { get; set; }
    [JsonProperty("guild_records")] public ArdoGuildLbGuildRecords? GuildRecords { get; set; }
    [JsonProperty("members_sparks")] public ArdoGuildLbMembersSparks? MembersSparks { get; set; }
    [JsonProperty("state")] public ArdoGuildLbEventState State { get; set; }
    [JsonProperty("disabled_reason")] public ArdoGuildLbEventDisabledReason DisabledReason { get; set; }
}

public sealed class EventData
{
    [JsonProperty("timing_data")] public TimingData? TimingData { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

public sealed class ArdoGuildLbGuildRecords
{
    [JsonProperty("player_guild")] public ArdoGuildLbRecord? PlayerGuild { get; set; }
    /// <summary>
    /// JSON keys are text, and Json.NET turns them into int: "100" becomes 100, while a key that is
    /// no number makes the parse fail.
    /// </summary>
    [JsonProperty("milestones")] public Dictionary<int, ArdoGuildLbRecord>? Milestones { get; set; }
    [JsonProperty("top_guilds")] public List<ArdoGuildLbRecord>? TopGuilds { get; set; }
    [JsonProperty("ahead_guilds")] public List<ArdoGuildLbRecord>? AheadGuilds { get; set; }
    [JsonProperty("behind_guilds")] public List<ArdoGuildLbRecord>? BehindGuilds { get; set; }
}

/// <summary>
/// Holds only players and no spark count of its own, so any score per member has to come from
/// PlayerData.
/// </summary>
public sealed class ArdoGuildLbMembersSparks
{
    [JsonProperty("players")] public List<PlayerData>? Players { get; set; }
}

/// <summary>
/// Names the guild as well as the instance, while the sync request names only the instance.
/// </summary>
public sealed class ArdoGuildLbGetMembersSparksReq
{
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class ArdoGuildLbGetMembersSparksResp
{
    [JsonProperty("event_data")] public EventData? EventData { get; set; }
    [JsonProperty("members_sparks")] public ArdoGuildLbMembersSparks? MembersSparks { get; set; }
    [JsonProperty("guild")] public Guild? Guild { get; set; }

    /// <summary>Set by the game, never sent.</summary>
    [JsonIgnore] public bool EpicFailure { get; set; }
}

public sealed class ArdoGuildLbSyncReq
{
    [JsonProperty("score_ranges")] public ArdoGuildLbLeaderboardNumScores? ScoreRanges { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

public sealed class ArdoGuildLbSyncResp
{
    [JsonProperty("data")] public ArdoGuildLbData? Data { get; set; }

    /// <summary>Set by the game, never sent.</summary>
    [JsonIgnore] public bool EpicFailure { get; set; }
}

public enum ArdoGuildLbEventState { DISABLED, RUNNING, UNCLAIMED }

/// <summary>
/// Explains a DISABLED state. FINISHED is 5 here, while ArdoGuildLbEventState has no such member
/// and uses UNCLAIMED (2) for a reward still waiting.
/// </summary>
public enum ArdoGuildLbEventDisabledReason
{
    NONE,
    NOT_STARTED,
    LEFT_INITIAL_GUILD,
    ASSIGNED_TO_ANOTHER,
    CLAIM_REQUIRED,
    FINISHED,
}
