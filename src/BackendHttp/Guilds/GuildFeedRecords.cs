/*
 * Carries the JSON bodies for the guild feed, which gathers chat, join requests, item requests,
 * system events, lobbies, guild data and purchases into one request and one answer. For each part
 * the request holds a marker of what the caller already has. Chat and events use an id range, the
 * others a hash. The caller keeps the range or hash from each answer and hands it back next time,
 * so the seven parts move on independently of one another.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class GuildFeedGetReq
{
    /// <summary>
    /// The same type that the chat requests use, so one stored range can serve both the feed and
    /// the chat calls.
    /// </summary>
    [JsonProperty("chat_pagination")] public GuildChatPagination? ChatPagination { get; set; }
    [JsonProperty("system_event_pagination")] public GuildSystemEventPagination? SystemEventPagination { get; set; }
    [JsonProperty("item_request_pagination")] public GuildItemRequestPagination? ItemRequestPagination { get; set; }
    [JsonProperty("join_request_pagination")] public GuildJoinRequestPagination? JoinRequestPagination { get; set; }
    [JsonProperty("lobby_pagination")] public GuildLobbyPagination? LobbyPagination { get; set; }
    [JsonProperty("guild_pagination")] public GuildDataFeedPagination? GuildPagination { get; set; }
    [JsonProperty("iap_pagination")] public GuildIapPagination? IapPagination { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildSystemEventPagination
{
    [JsonProperty("min_id")] public int MinId { get; set; }
    [JsonProperty("max_id")] public int MaxId { get; set; }
}

/// <summary>
/// Holds the hash last received in GuildItemRequestList. Treat it as opaque: store it and send it
/// back unchanged. It is null on a first request, when there is nothing to send back.
/// </summary>
public sealed class GuildItemRequestPagination
{
    [JsonProperty("hash")] public string? Hash { get; set; }
}

public sealed class GuildJoinRequestPagination
{
    [JsonProperty("hash")] public string? Hash { get; set; }
}

public sealed class GuildLobbyPagination
{
    [JsonProperty("hash")] public string? Hash { get; set; }
}

/// <summary>
/// Pairs with the hash in GuildDataFeed, which sits beside the Guild and not inside it, so the two
/// have to be stored together.
/// </summary>
public sealed class GuildDataFeedPagination
{
    [JsonProperty("hash")] public string? Hash { get; set; }
}

public sealed class GuildIapPagination
{
    [JsonProperty("hash")] public string? Hash { get; set; }
}

/// <summary>
/// Each part can be null by itself. Check them one at a time, and keep apart a part that is null
/// from one that is there with an empty list.
/// </summary>
public sealed class GuildFeedGetResp
{
    [JsonProperty("chat_messages")] public GuildChatMessageList? ChatMessages { get; set; }
    [JsonProperty("join_requests")] public GuildJoinRequestList? JoinRequests { get; set; }
    [JsonProperty("item_requests")] public GuildItemRequestList? ItemRequests { get; set; }
    [JsonProperty("events")] public GuildSystemEventList? Events { get; set; }
    [JsonProperty("lobbies")] public GuildLobbyList? Lobbies { get; set; }
    [JsonProperty("guild")] public GuildDataFeed? Guild { get; set; }
    [JsonProperty("iap")] public GuildIapFeedData? Iap { get; set; }
    /// <summary>
    /// One status for the whole feed; the parts have none of their own.
    /// </summary>
    [JsonProperty("status")] public GuildFeedGetStatus Status { get; set; }
}

public sealed class GuildJoinRequestList
{
    [JsonProperty("requests")] public List<GuildJoinRequest>? Requests { get; set; }
    [JsonProperty("hash")] public string? Hash { get; set; }
}

public sealed class GuildItemRequestList
{
    [JsonProperty("item_requests")] public List<ItemRequestsReceivedRequest>? ItemRequests { get; set; }
    [JsonProperty("hash")] public string? Hash { get; set; }
}

public sealed class GuildSystemEventList
{
    [JsonProperty("events")] public List<GuildSystemEvent>? Events { get; set; }
    [JsonProperty("min_id")] public int MinId { get; set; }
    [JsonProperty("max_id")] public int MaxId { get; set; }
}

public sealed class GuildLobbyList
{
    [JsonProperty("hash")] public string? Hash { get; set; }
}

public sealed class GuildDataFeed
{
    [JsonProperty("guild")] public Guild? Guild { get; set; }
    [JsonProperty("hash")] public string? Hash { get; set; }
}

public sealed class ItemRequestsReceivedRequest
{
    [JsonProperty("requester")] public PlayerData? Requester { get; set; }
    /// <summary>
    /// Runs beside SentAmounts as a separate list. If the two are read by position, check both
    /// lengths first, as nothing here keeps them equal.
    /// </summary>
    [JsonProperty("sender_user_ids")] public List<string>? SenderUserIds { get; set; }
    [JsonProperty("sent_amounts")] public List<int>? SentAmounts { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("domain")] public ItemRequestsDomain Domain { get; set; }
    [JsonProperty("type")] public string? Type { get; set; }
    /// <summary>
    /// Together with MaxSenders this bounds a fixed-amount request: 5 per send and 4 senders give
    /// 20. MaxAmount is sent as a field of its own and isn't worked out here.
    /// </summary>
    [JsonProperty("amount_per_send")] public int AmountPerSend { get; set; }
    [JsonProperty("max_senders")] public int MaxSenders { get; set; }
    /// <summary>
    /// Both times are spans in seconds, so they grow stale once received. With 60 since the request
    /// and 240 until expiry, ten seconds later they stand at 70 and 230.
    /// </summary>
    [JsonProperty("seconds_since_request")] public int SecondsSinceRequest { get; set; }
    [JsonProperty("seconds_until_expiry")] public int SecondsUntilExpiry { get; set; }
    [JsonProperty("max_amount")] public int MaxAmount { get; set; }
    [JsonProperty("request_type")] public ItemRequestType RequestType { get; set; }
}

public sealed class GuildSystemEvent
{
    /// <summary>
    /// Concerns a role change, so expect null on events of the other types and check Type before
    /// reading it.
    /// </summary>
    [JsonProperty("role_change_details")] public GuildRoleChangeDetails? RoleChangeDetails { get; set; }
    [JsonProperty("user")] public PlayerData? User { get; set; }
    [JsonProperty("admin")] public PlayerData? Admin { get; set; }
    /// <summary>
    /// A string, while the event list and its pagination count in int ids. It has to be parsed
    /// before it can be compared with MinId or MaxId.
    /// </summary>
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("type")] public GuildSystemEventType Type { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
    [JsonProperty("display_name")] public string? DisplayName { get; set; }
    [JsonProperty("created_unix")] public long CreatedUnix { get; set; }
    [JsonProperty("admin_id")] public string? AdminId { get; set; }
}

public sealed class GuildRoleChangeDetails
{
    /// <summary>
    /// Roles are plain text here, as in GuildUpdatePlayerRoleReq, so a misspelt one isn't caught by
    /// the compiler.
    /// </summary>
    [JsonProperty("previous_role")] public string? PreviousRole { get; set; }
    [JsonProperty("new_role")] public string? NewRole { get; set; }
}

public enum GuildFeedGetStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED }

public enum ItemRequestsDomain { ITEM_REQUESTS_DOMAIN_GUILD }

public enum ItemRequestType { ITEM_REQUEST_TYPE_FIXED_AMOUNT, ITEM_REQUEST_TYPE_VARIABLE_AMOUNT }

/// <summary>
/// JOIN is 0, so an event whose type is absent from the JSON reads as a join.
/// </summary>
public enum GuildSystemEventType { JOIN, LEFT, KICK, BAN, ROLE_CHANGE }
