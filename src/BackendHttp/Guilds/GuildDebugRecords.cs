/*
 * Carries the JSON bodies for test helpers that fill a guild with random messages, join requests
 * or members, found one with chosen settings, empty it or delete it. Apart from deletion, each
 * answer returns what the call worked on, as a Guild, a message list or a list of join requests,
 * so a tester can see the outcome without a second request.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class GuildSendRandomChatMessagesReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("num_messages")] public int NumMessages { get; set; }
}

public sealed class GuildSendRandomChatMessagesResp
{
    [JsonProperty("messages")] public GuildChatMessageList? Messages { get; set; }
}

public sealed class GuildAddRandomJoinRequestsReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("num_requests")] public int NumRequests { get; set; }
}

public sealed class GuildAddRandomJoinRequestsResp
{
    [JsonProperty("requests")] public List<GuildJoinRequest>? Requests { get; set; }
}

public sealed class GuildAddRandomMembersReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    /// <summary>
    /// The three counts are separate and add up: 1 leader, 2 co-leaders and 10 members ask for 13
    /// players.
    /// </summary>
    [JsonProperty("num_leaders")] public int NumLeaders { get; set; }
    [JsonProperty("num_co_leaders")] public int NumCoLeaders { get; set; }
    [JsonProperty("num_members")] public int NumMembers { get; set; }
}

public sealed class GuildAddRandomMembersResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
}

public sealed class GuildDebugCreateReq
{
    [JsonProperty("joining_settings")] public GuildJoiningSettings? JoiningSettings { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }
    [JsonProperty("logo")] public string? Logo { get; set; }
    [JsonProperty("country_code")] public string? CountryCode { get; set; }
    /// <summary>
    /// Sent apart from the random member counts; nothing in this class checks that they fit within
    /// it.
    /// </summary>
    [JsonProperty("capacity")] public int Capacity { get; set; }
    [JsonProperty("num_random_leaders")] public int NumRandomLeaders { get; set; }
    [JsonProperty("num_random_co_leaders")] public int NumRandomCoLeaders { get; set; }
    [JsonProperty("num_random_members")] public int NumRandomMembers { get; set; }
    [JsonProperty("creator_role")] public GuildCreatorRole CreatorRole { get; set; }
}

public sealed class GuildDebugCreateResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
}

public sealed class GuildDeleteReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

/// <summary>
/// Has no fields, so there is no status in the body to read.
/// </summary>
public sealed class GuildDeleteResp;

public sealed class GuildKickAllReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildKickAllResp
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
}

/// <summary>
/// LEADER is 0, so a GuildDebugCreateReq that leaves CreatorRole unset asks for a leader.
/// NOT_MEMBER has to be chosen outright to found a guild without its creator in it.
/// </summary>
public enum GuildCreatorRole { LEADER, CO_LEADER, MEMBER, NOT_MEMBER }
