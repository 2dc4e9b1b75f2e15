/*
 * Models a guild as it travels in JSON: who it is, who may join, who belongs to it and how far it
 * has come. Guild holds the details with the full member list, while GuildSummary holds the same
 * details without members. Progress is split by game under the keys ardo, lunt and tolvat, each of
 * which may be null. GuildInfo, PlayerData and the progress classes are shared between several
 * messages, so a changed key shows up in all of them.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class Guild
{
    [JsonProperty("details")] public GuildDetails? Details { get; set; }
    [JsonProperty("members")] public List<GuildMember>? Members { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }

    /// <summary>With which it was founded.</summary>
    [JsonProperty("claim_key")] public string? ClaimKey { get; set; }
}

/// <summary>
/// Mixes facts about the guild with facts about one player, such as PlayerStatus, BanData and
/// PendingJoinData. Details received for one player should therefore not be shown to another.
/// </summary>
public sealed class GuildDetails
{
    [JsonProperty("info")] public GuildInfo? Info { get; set; }
    [JsonProperty("joining_settings")] public GuildJoiningSettings? JoiningSettings { get; set; }
    [JsonProperty("ban_data")] public GuildPlayerBanData? BanData { get; set; }
    [JsonProperty("pending_join_data")] public GuildPendingJoinData? PendingJoinData { get; set; }
    [JsonProperty("guild_progress")] public GuildProgressDetails? GuildProgress { get; set; }
    [JsonProperty("score")] public long Score { get; set; }
    [JsonProperty("player_status")] public PlayerStatus PlayerStatus { get; set; }
    /// <summary>
    /// Sent as a number of its own, so a GuildSummary can show its size although it has no member
    /// list.
    /// </summary>
    [JsonProperty("members_count")] public int MembersCount { get; set; }
    [JsonProperty("members_online")] public int MembersOnline { get; set; }
    [JsonProperty("activity")] public int Activity { get; set; }
}

/// <summary>
/// Role is free text while Rank is a number; neither is derived from the other here.
/// </summary>
public sealed class GuildMember
{
    [JsonProperty("profile")] public PlayerData? Profile { get; set; }
    [JsonProperty("progress")] public GuildProgress? Progress { get; set; }
    [JsonProperty("rank")] public int Rank { get; set; }
    [JsonProperty("role")] public string? Role { get; set; }
    [JsonProperty("joined_unix")] public long JoinedUnix { get; set; }
}

/// <summary>
/// Also embedded in the leaderboard's ArdoGuildLbRecord, so a key added here enlarges those lists
/// too.
/// </summary>
public sealed class GuildInfo
{
    [JsonProperty("name_override")] public NameOverride? NameOverride { get; set; }
    [JsonProperty("frame_override")] public FrameOverride? FrameOverride { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }
    [JsonProperty("logo")] public string? Logo { get; set; }
    [JsonProperty("capacity")] public int Capacity { get; set; }
    [JsonProperty("country_code")] public string? CountryCode { get; set; }
}

public sealed class GuildJoiningSettings
{
    [JsonProperty("requirements")] public GuildJoiningRequirements? Requirements { get; set; }
    [JsonProperty("policy")] public GuildJoiningPolicy Policy { get; set; }
}

/// <summary>
/// The end of the ban is given as seconds left and not as a Unix time. A value of 60 received 45
/// seconds ago means 15 left, so note the time of arrival before counting down.
/// </summary>
public sealed class GuildPlayerBanData
{
    [JsonProperty("user_banned")] public bool UserBanned { get; set; }
    [JsonProperty("temp_ban")] public bool TempBan { get; set; }
    [JsonProperty("secs_until_ban_end")] public int SecsUntilBanEnd { get; set; }
}

/// <summary>
/// Two separate reasons why a new join request may be of no use: one was already sent, or there is
/// no more room for requests.
/// </summary>
public sealed class GuildPendingJoinData
{
    [JsonProperty("join_req_sent")] public bool JoinReqSent { get; set; }
    [JsonProperty("reqs_full")] public bool ReqsFull { get; set; }
}

public sealed class GuildProgressDetails
{
    [JsonProperty("ardo")] public ArdoGuildProgressDetails? Ardo { get; set; }
}

/// <summary>
/// The per-member counterpart of GuildProgressDetails, which describes the guild and has only the
/// ardo part.
/// </summary>
public sealed class GuildProgress
{
    [JsonProperty("ardo")] public ArdoGuildProgress? Ardo { get; set; }
    [JsonProperty("lunt")] public LuntGuildProgress? Lunt { get; set; }
    [JsonProperty("tolvat")] public TolvatGuildProgress? Tolvat { get; set; }
}

public sealed class GuildJoiningRequirements
{
    [JsonProperty("min_level")] public long MinLevel { get; set; }
    [JsonProperty("min_tier")] public int MinTier { get; set; }
}

public sealed class ArdoGuildProgressDetails
{
    [JsonProperty("sparks")] public long Sparks { get; set; }
}

/// <summary>
/// There are two ranks: this Rank stands beside the stars, and the one inside GuildLbData beside
/// the sparks.
/// </summary>
public sealed class ArdoGuildProgress
{
    [JsonProperty("guild_lb_data")] public ArdoGuildLbProgress? GuildLbData { get; set; }
    [JsonProperty("stars")] public long Stars { get; set; }
    [JsonProperty("rank")] public int Rank { get; set; }
}

/// <summary>
/// Has no fields, so the only thing it can tell is whether it is there: an empty object or null.
/// </summary>
public sealed class LuntGuildProgress;

public sealed class TolvatGuildProgress
{
    [JsonProperty("level")] public int Level { get; set; }
}

public sealed class ArdoGuildLbProgress
{
    [JsonProperty("sparks")] public long Sparks { get; set; }
    [JsonProperty("rank")] public int Rank { get; set; }
}

/// <summary>
/// Limits and waiting times handed over as data, so callers can read them instead of fixing their
/// own. Nothing here enforces them, and a missing key reads as a limit of 0.
/// </summary>
public sealed class GuildConstants
{
    [JsonProperty("max_members")] public int MaxMembers { get; set; }
    [JsonProperty("max_player_join_requests")] public int MaxPlayerJoinRequests { get; set; }
    [JsonProperty("max_message_length")] public int MaxMessageLength { get; set; }
    [JsonProperty("min_name_length")] public int MinNameLength { get; set; }
    [JsonProperty("max_name_length")] public int MaxNameLength { get; set; }
    [JsonProperty("max_description_length")] public int MaxDescriptionLength { get; set; }
    [JsonProperty("join_req_rejection_temp_ban_secs")] public int JoinReqRejectionTempBanSecs { get; set; }
    [JsonProperty("kick_temp_ban_secs")] public int KickTempBanSecs { get; set; }
    [JsonProperty("join_request_expiration_secs")] public int JoinRequestExpirationSecs { get; set; }
    [JsonProperty("max_pinned_msg_length")] public int MaxPinnedMsgLength { get; set; }
}

/// <summary>
/// Gives an age and not a time of sending. Set against JoinRequestExpirationSecs: a request aged
/// 100 with a limit of 3600 has 3500 seconds left.
/// </summary>
public sealed class GuildJoinRequest
{
    [JsonProperty("profile")] public PlayerData? Profile { get; set; }
    [JsonProperty("progress")] public GuildProgress? Progress { get; set; }
    [JsonProperty("seconds_since_request")] public int SecondsSinceRequest { get; set; }
}

public sealed class GuildSummary
{
    [JsonProperty("details")] public GuildDetails? Details { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }
}

/// <summary>
/// The sending side of GuildProgress. Only the ardo part has a type of its own, reduced to the
/// stars, so sparks and ranks cannot be reported this way. The lunt and tolvat parts use the same
/// classes in both directions.
/// </summary>
public sealed class GuildProgressReq
{
    [JsonProperty("ardo")] public ArdoGuildProgressReq? Ardo { get; set; }
    [JsonProperty("lunt")] public LuntGuildProgress? Lunt { get; set; }
    [JsonProperty("tolvat")] public TolvatGuildProgress? Tolvat { get; set; }
}

public sealed class ArdoGuildProgressReq
{
    [JsonProperty("stars")] public long Stars { get; set; }
}

public enum PlayerStatus { NOT_MEMBER, MEMBER }

/// <summary>
/// OPEN is 0 and so also the value of settings whose policy was never set.
/// </summary>
public enum GuildJoiningPolicy { OPEN, JOIN_REQUEST_ONLY, CLOSED }
