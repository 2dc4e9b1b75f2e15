/*
 * Posts the guild chat calls and the guild feed. Each method puts its request in the body and
 * returns the task of Send as it is, so the caller awaits the answer and handles errors. Routes
 * under message act on one message, while those under messages fetch several.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<GuildChatDeleteMessageResp> GuildChatDeleteMessageAsync(GuildChatDeleteMessageReq request) =>
        Send<GuildChatDeleteMessageResp>(ApiCall.Post("/v2/guild/chat/message/delete").WithBody(request));

    public Task<GuildChatSetPinnedMessageResp> GuildChatSetPinnedMessageAsync(GuildChatSetPinnedMessageReq request) =>
        Send<GuildChatSetPinnedMessageResp>(ApiCall.Post("/v2/guild/chat/message/pinned/set").WithBody(request));

    public Task<GuildChatReportMessageResp> GuildChatReportMessageAsync(GuildChatReportMessageReq request) =>
        Send<GuildChatReportMessageResp>(ApiCall.Post("/v2/guild/chat/message/report").WithBody(request));

    public Task<GuildChatSendMessageResp> GuildChatSendMessageAsync(GuildChatSendMessageReq request) =>
        Send<GuildChatSendMessageResp>(ApiCall.Post("/v2/guild/chat/message/send").WithBody(request));

    public Task<GuildChatGetMessagesResp> GuildChatGetMessagesAsync(GuildChatGetMessagesReq request) =>
        Send<GuildChatGetMessagesResp>(ApiCall.Post("/v2/guild/chat/messages").WithBody(request));

    /// <summary>
    /// Debug shows only in the names here: the route has no debug segment, unlike most debug calls
    /// of the other guild groups, so a filter on the path would miss it.
    /// </summary>
    public Task<GuildChatGetReportedMessagesDebugResp> GuildChatGetReportedMessagesDebugAsync(
        GuildChatGetReportedMessagesDebugReq request) =>
        Send<GuildChatGetReportedMessagesDebugResp>(ApiCall.Post("/v2/guild/chat/messages/reported").WithBody(request));

    public Task<GuildFeedGetResp> GuildFeedGetAsync(GuildFeedGetReq request) =>
        Send<GuildFeedGetResp>(ApiCall.Post("/v2/guild/feed").WithBody(request));
}
