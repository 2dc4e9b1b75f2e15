/*
 * Carries the JSON bodies for guild chat: fetching, sending, pinning, deleting and reporting
 * messages, plus a debug list of reported ones. Fetch, send and pin take a GuildChatPagination and
 * answer with a GuildChatMessageList, so one call can both change the chat and bring the caller up
 * to date. Delete and report answer with a status alone. Each of these five has its own status
 * enum, which should be looked at before the messages are used.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class GuildChatMessageList
{
    [JsonProperty("messages")] public List<GuildChatMessage>? Messages { get; set; }
    [JsonProperty("min_id")] public int MinId { get; set; }
    [JsonProperty("max_id")] public int MaxId { get; set; }
    /// <summary>
    /// A span and not a point in time, so it has to be counted from when the answer came in: 30
    /// received at 12:00:00 runs out at 12:00:30.
    /// </summary>
    [JsonProperty("secs_until_chat_allowed")] public int SecsUntilChatAllowed { get; set; }
    /// <summary>
    /// The pinned text itself and not a message id, so it can't be matched to an entry in Messages
    /// by number.
    /// </summary>
    [JsonProperty("pinned")] public string? Pinned { get; set; }
}

public sealed class GuildChatMessage
{
    [JsonProperty("sender")] public PlayerData? Sender { get; set; }
    [JsonProperty("id")] public int Id { get; set; }
    /// <summary>
    /// Stands beside Sender, so the writer can still be identified when the nested player data is
    /// null.
    /// </summary>
    [JsonProperty("sender_id")] public string? SenderId { get; set; }
    [JsonProperty("content")] public string? Content { get; set; }
    [JsonProperty("created_unix")] public long CreatedUnix { get; set; }
    [JsonProperty("reported_by_user")] public bool ReportedByUser { get; set; }
}

public sealed class GuildChatDeleteMessageReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("message_id")] public int MessageId { get; set; }
}

/// <summary>
/// Brings no message list, so a caller that shows the chat has to drop the message itself or fetch
/// again.
/// </summary>
public sealed class GuildChatDeleteMessageResp
{
    [JsonProperty("status")] public GuildChatDeleteMessageStatus Status { get; set; }
}

public sealed class GuildChatSetPinnedMessageReq
{
    [JsonProperty("pagination")] public GuildChatPagination? Pagination { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("content")] public string? Content { get; set; }
}

/// <summary>
/// Has the same two id fields as GuildChatMessageList, so the range from one answer can be copied
/// into the next request. Both are 0 when nothing has been set.
/// </summary>
public sealed class GuildChatPagination
{
    [JsonProperty("min_id")] public int MinId { get; set; }
    [JsonProperty("max_id")] public int MaxId { get; set; }
}

public sealed class GuildChatSetPinnedMessageResp
{
    [JsonProperty("messages")] public GuildChatMessageList? Messages { get; set; }
    [JsonProperty("status")] public GuildChatSetPinnedMessageStatus Status { get; set; }
}

public sealed class GuildChatReportMessageReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("message_id")] public int MessageId { get; set; }
}

public sealed class GuildChatReportMessageResp
{
    [JsonProperty("status")] public GuildChatReportMessageStatus Status { get; set; }
}

public sealed class GuildChatSendMessageReq
{
    [JsonProperty("pagination")] public GuildChatPagination? Pagination { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("content")] public string? Content { get; set; }
}

public sealed class GuildChatSendMessageResp
{
    [JsonProperty("messages")] public GuildChatMessageList? Messages { get; set; }
    [JsonProperty("status")] public GuildChatSendMessageStatus Status { get; set; }
}

public sealed class GuildChatGetMessagesReq
{
    [JsonProperty("pagination")] public GuildChatPagination? Pagination { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildChatGetMessagesResp
{
    [JsonProperty("messages")] public GuildChatMessageList? Messages { get; set; }
    [JsonProperty("status")] public GuildChatGetMessagesStatus Status { get; set; }
}

public sealed class GuildChatGetReportedMessagesDebugReq
{
    /// <summary>
    /// Asks by user and not by guild, which is why each GuildChatReportedMessage names its own
    /// guild.
    /// </summary>
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class GuildChatGetReportedMessagesDebugResp
{
    [JsonProperty("messages")] public List<GuildChatReportedMessage>? Messages { get; set; }
}

public sealed class GuildChatReportedMessage
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("message_id")] public int MessageId { get; set; }
    [JsonProperty("message_content")] public string? MessageContent { get; set; }
    [JsonProperty("reported_unix")] public long ReportedUnix { get; set; }
}

public enum GuildChatDeleteMessageStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED }

/// <summary>
/// Shares its first three values with the other chat statuses and then goes its own way: 4 is
/// FAILURE_PROFANITY here but FAILURE_TOO_MANY_MESSAGES in GuildChatSendMessageStatus. Don't cast
/// one to the other.
/// </summary>
public enum GuildChatSetPinnedMessageStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED, FAILURE_MSG_TOO_LONG, FAILURE_PROFANITY }

public enum GuildChatReportMessageStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED }

public enum GuildChatSendMessageStatus
{
    SUCCESS,
    FAILURE,
    FAILURE_NOT_ALLOWED,
    FAILURE_MESSAGE_TOO_LONG,
    FAILURE_TOO_MANY_MESSAGES,
}

public enum GuildChatGetMessagesStatus { SUCCESS, FAILURE, FAILURE_NOT_ALLOWED }
