/*
 * Carries the JSON bodies for a shared guild effort that runs in numbered stages: players
 * contribute to a stage, and claim it once its state allows. Contribute, claim and sync all answer
 * with GuildEffortData, which holds the stage and its config together, so no separate config
 * request is needed. Contribute and claim name the stage they mean, while sync gives just the
 * guild.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class GuildEffortClaimReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("stage_id")] public int StageId { get; set; }

    /// <summary>Sent again when an answer was lost: the server then says yes again.</summary>
    [JsonProperty("claim_key")] public string? ClaimKey { get; set; }
}

public sealed class GuildEffortClaimResp
{
    [JsonProperty("data")] public GuildEffortData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

public sealed class GuildEffortData
{
    [JsonProperty("stage")] public GuildEffortStageData? Stage { get; set; }
    [JsonProperty("config")] public GuildEffortConfig? Config { get; set; }
}

public sealed class GuildEffortStageData
{
    [JsonProperty("contributors")] public List<Contributor>? Contributors { get; set; }
    /// <summary>
    /// The player's own stage number, kept apart from State, which describes the stage.
    /// </summary>
    [JsonProperty("player_stage_id")] public int PlayerStageId { get; set; }
    /// <summary>
    /// Reads as ACTIVE when the field is absent, since that is the value 0.
    /// </summary>
    [JsonProperty("state")] public GuildEffortStageDataState State { get; set; }
    [JsonProperty("player_last_contribution_unix")] public long PlayerLastContributionUnix { get; set; }

    /// <summary>With which it was asked for.</summary>
    [JsonProperty("player_last_contribution_key")] public string? PlayerLastContributionKey { get; set; }
}

public sealed class GuildEffortConfig
{
    /// <summary>
    /// An int target, with the contributors given as a list of users and times and no amount per
    /// entry.
    /// </summary>
    [JsonProperty("stage_target_contribution")] public int StageTargetContribution { get; set; }
}

public sealed class Contributor
{
    [JsonProperty("user_id")] public string? UserId { get; set; }
    /// <summary>
    /// The wire name gives no unit, unlike player_last_contribution_unix above, so don't compare
    /// the two without checking.
    /// </summary>
    [JsonProperty("contribution_time")] public long ContributionTime { get; set; }
}

public sealed class GuildEffortContributeReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("stage_id")] public int StageId { get; set; }

    /// <summary>Comes back with the player's last turn, so that a game whose answer was lost can tell whether this was it.</summary>
    [JsonProperty("claim_key")] public string? ClaimKey { get; set; }
}

public sealed class GuildEffortContributeResp
{
    [JsonProperty("data")] public GuildEffortData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

/// <summary>
/// Names the player to act for, which GuildEffortContributeReq doesn't. It has no claim key either,
/// so a repeat can't be told from a second contribution by its key.
/// </summary>
public sealed class DebugGuildEffortContributeReq
{
    [JsonProperty("user_id")] public string? UserId { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("stage_id")] public int StageId { get; set; }
}

public sealed class DebugGuildEffortContributeResp
{
    [JsonProperty("data")] public GuildEffortData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

public sealed class DebugGuildEffortNextDayReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("stage_id")] public int StageId { get; set; }
}

public sealed class DebugGuildEffortNextDayResp;

public sealed class GuildEffortSyncReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildEffortSyncResp
{
    [JsonProperty("data")] public GuildEffortData? Data { get; set; }
    [JsonProperty("success")] public bool Success { get; set; }
}

/// <summary>
/// The numbers follow this order, 0 to 2, and go over the wire as such unless a converter is set.
/// Put new values last.
/// </summary>
public enum GuildEffortStageDataState { ACTIVE, CLAIMABLE, CLAIMED }
