/*
 * Carries the JSON bodies for belonging to a guild: founding, joining, asking to join, answering
 * such requests, leaving, removing or banning players, changing roles and settings, and syncing.
 * Most answers pair a status with the data as it now stands, so the caller should look at the
 * status first and then replace its own copy. Join requests are seen from two sides: a guild's
 * side gets GuildJoinRequest entries, a player's side gets GuildSummary entries for the guilds
 * asked. The enums at the end number their values by order, and that order differs in one of them.
 */
using Newtonsoft.Json;

namespace BackendHttp;

/// <summary>
/// Has no fields and is sent as an empty JSON object; the player isn't named in the body.
/// </summary>
public sealed class GuildAutoJoinReq;

public sealed class GuildAutoJoinResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
    [JsonProperty("status")] public GuildAutoJoinStatus Status { get; set; }
}

public sealed class GuildGetConfigReq;

public sealed class GuildGetConfigResp
{
    /// <summary>
    /// Shared settings and not tied to one guild, as the request names none.
    /// </summary>
    [JsonProperty("constants")] public GuildConstants? Constants { get; set; }
}

public sealed class GuildCreateReq
{
    [JsonProperty("joining_settings")] public GuildJoiningSettings? JoiningSettings { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }
    [JsonProperty("logo")] public string? Logo { get; set; }
    [JsonProperty("country_code")] public string? CountryCode { get; set; }

    /// <summary>The guild keeps it, so that a game whose answer was lost can tell whether it was this request that founded it.</summary>
    [JsonProperty("claim_key")] public string? ClaimKey { get; set; }
}

public sealed class GuildCreateResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
    [JsonProperty("status")] public GuildCreateStatus Status { get; set; }
}

public sealed class GuildAcceptJoinRequestReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class GuildAcceptJoinRequestResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
    /// <summary>
    /// The list of requests comes back with the guild, so both the member list and the waiting list
    /// can be refreshed from one answer.
    /// </summary>
    [JsonProperty("requests")] public List<GuildJoinRequest>? Requests { get; set; }
    [JsonProperty("status")] public GuildAcceptJoinRequestStatus Status { get; set; }
}

public sealed class GuildCancelJoinRequestReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildCancelJoinRequestResp
{
    /// <summary>
    /// The player's remaining requests, shown as the guilds they were sent to; the accept and
    /// reject answers list players' requests to one guild instead.
    /// </summary>
    [JsonProperty("pending_requests")] public List<GuildSummary>? PendingRequests { get; set; }
    [JsonProperty("status")] public GuildCancelJoinRequestStatus Status { get; set; }
}

public sealed class GuildRejectJoinRequestReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class GuildRejectJoinRequestResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
    [JsonProperty("requests")] public List<GuildJoinRequest>? Requests { get; set; }
    [JsonProperty("status")] public GuildRejectJoinRequestStatus Status { get; set; }
}

public sealed class GuildSendJoinRequestReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildSendJoinRequestResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
    [JsonProperty("status")] public GuildSendJoinRequestStatus Status { get; set; }
}

public sealed class GuildGetJoinRequestsReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildGetJoinRequestsResp
{
    [JsonProperty("requests")] public List<GuildJoinRequest>? Requests { get; set; }
    [JsonProperty("status")] public GuildGetJoinRequestsStatus Status { get; set; }
}

public sealed class GuildGetNextLeaderReq;

public sealed class GuildGetNextLeaderResp
{
    /// <summary>
    /// Check this before using UserId. It reads as false when absent, which leaves the caller with
    /// no next leader.
    /// </summary>
    [JsonProperty("possible")] public bool Possible { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class GuildLeaveReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildLeaveResp
{
    [JsonProperty("status")] public GuildLeaveStatus Status { get; set; }
}

public sealed class GuildBanPlayerReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
    /// <summary>
    /// Goes with BanDurationSecs, and both are sent either way. A request that leaves them unset
    /// carries false and 0, so set the two together for a ban that is to end.
    /// </summary>
    [JsonProperty("temp_ban")] public bool TempBan { get; set; }
    /// <summary>
    /// An int of seconds: one day is 86400, and the largest value is about 68 years.
    /// </summary>
    [JsonProperty("ban_duration_secs")] public int BanDurationSecs { get; set; }
}

public sealed class GuildBanPlayerResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
    [JsonProperty("status")] public GuildBanPlayerStatus Status { get; set; }
}

public sealed class GuildKickPlayerReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class GuildKickPlayerResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
    [JsonProperty("status")] public GuildKickPlayerStatus Status { get; set; }
}

public sealed class GuildRemoveBanReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class GuildRemoveBanResp
{
    /// <summary>
    /// The property and its type share a name, which C# allows; inside this class the compiler
    /// works out from the context which one is meant.
    /// </summary>
    [JsonProperty("status")] public Status Status { get; set; }
}

public sealed class GuildUpdatePlayerRoleReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
    /// <summary>
    /// Text and not an enum, so the value has to match the server's spelling exactly.
    /// </summary>
    [JsonProperty("role")] public string? Role { get; set; }
}

public sealed class GuildUpdatePlayerRoleResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
    [JsonProperty("status")] public GuildUpdatePlayerRoleStatus Status { get; set; }
}

public sealed class GuildSyncReq
{
    /// <summary>
    /// Sync goes both ways: the player's progress goes up in the request, and the guild comes down
    /// in the answer.
    /// </summary>
    [JsonProperty("progress")] public GuildProgressReq? Progress { get; set; }
}

public sealed class GuildSyncResp
{
    /// <summary>
    /// Null alone doesn't say why there is no guild; WasRemoved tells a player who was put out from
    /// one who is simply in none.
    /// </summary>
    [JsonProperty("guild")] public Guild? Guild { get; set; }

    /// <summary>The player is in no guild because the last one removed them.</summary>
    [JsonProperty("was_removed")] public bool WasRemoved { get; set; }
}

/// <summary>
/// Carries the whole set of editable fields. By default Newtonsoft writes a null property as JSON
/// null and doesn't leave it out, so fill in the unchanged fields from the current guild too.
/// </summary>
public sealed class GuildUpdateReq
{
    [JsonProperty("joining_settings")] public GuildJoiningSettings? JoiningSettings { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }
    [JsonProperty("logo")] public string? Logo { get; set; }
    [JsonProperty("country_code")] public string? CountryCode { get; set; }
}

public sealed class GuildUpdateResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
    [JsonProperty("status")] public GuildUpdateStatus Status { get; set; }
}

public sealed class GuildGetUserJoinRequestsReq;

public sealed class GuildGetUserJoinRequestsResp
{
    [JsonProperty("pending_join_request_guilds")] public List<GuildSummary>? PendingJoinRequestGuilds { get; set; }
}

/// <summary>
/// Finding no guild to join has its own value, so a caller can offer to found one without treating
/// it as a general failure.
/// </summary>
public enum GuildAutoJoinStatus { SUCCESS, FAILURE, FAILURE_ALREADY_IN_GUILD, FAILURE_NO_SUITABLE_GUILD_FOUND }

public enum GuildCreateStatus { SUCCESS, FAILURE, FAILURE_ALREADY_IN_ANOTHER_GUILD, FAILURE_CONTAINS_PROFANITY }

/// <summary>
/// FAILURE_NOT_ALLOWED is 3 here, but 2 in the reject, ban and kick statuses. Compare by name
/// within each enum and don't share number checks between them.
/// </summary>
public enum GuildAcceptJoinRequestStatus
{
    SUCCESS,
    FAILURE,
    FAILURE_ALREADY_IN_ANOTHER_GUILD,
    FAILURE_NOT_ALLOWED,
    FAILURE_GUILD_FULL,
}

/// <summary>
/// FAILURE comes first here, unlike in the other statuses. An absent status therefore reads as
/// FAILURE, and 1 means success where elsewhere it means failure. Reordering it to match the rest
/// would change what the numbers on the wire mean.
/// </summary>
public enum GuildCancelJoinRequestStatus { FAILURE, SUCCESS }

public enum GuildRejectJoinRequestStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED }

/// <summary>
/// Separates refusals that lie with the guild, such as full or closed, from those that lie with the
/// player, such as banned or having too many pending requests, so that the message shown can say
/// which it is.
/// </summary>
public enum GuildSendJoinRequestStatus
{
    SUCCESS,
    FAILURE,
    FAILURE_ALREADY_IN_ANOTHER_GUILD,
    FAILURE_GUILD_FULL,
    FAILURE_GUILD_HAS_TOO_MANY_JOIN_REQUESTS,
    FAILURE_PLAYER_BANNED,
    FAILURE_GUILD_CLOSED,
    FAILURE_PLAYER_DOES_NOT_MEET_REQUIREMENTS,
    FAILURE_PLAYER_HAS_TOO_MANY_PENDING_REQUESTS,
}

public enum GuildGetJoinRequestsStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED }

public enum GuildLeaveStatus { SUCCESS, FAILURE }

public enum GuildBanPlayerStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED }

public enum GuildKickPlayerStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED }

/// <summary>
/// Belongs to GuildRemoveBanResp in spite of its general name. It is visible throughout the
/// namespace, so a bare Status elsewhere in it can resolve to this type.
/// </summary>
public enum Status { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED }

public enum GuildUpdatePlayerRoleStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED }

/// <summary>
/// Profanity is 3 here and in GuildCreateStatus, but the value 2 differs: not allowed here, already
/// in another guild there.
/// </summary>
public enum GuildUpdateStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED, FAILURE_CONTAINS_PROFANITY }
