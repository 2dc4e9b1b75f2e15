/*
 * Wraps a page of guild chat from the server, with its messages and their senders, for the chat's
 * readers. The list builds its message objects once, and each message resolves its sender at
 * construction through the user service.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;

namespace Brimvale.Features.Guilds;

public sealed class TolvatGuildChatMessage(GuildChatMessage message, IUserInfoService users) : IGuildChatMessage
{
    /// <summary>
    /// May be null, in which case GetSenderID answers an empty string and GetSenderUserInfo answers
    /// null.
    /// </summary>
    readonly IRankedUserInfo? _sender = users.CreateRankedUserInfo(message.Sender);

    public int GetID() => message.Id;
    public string GetSenderID() => _sender?.GetUserInfo().UserID ?? "";
    public string GetContent() => message.Content ?? "";
    public long GetCreatedUnix() => message.CreatedUnix;
    public bool GetReportedByUser() => message.ReportedByUser;
    public IRankedUserInfo? GetSenderUserInfo() => _sender;
}

public sealed class TolvatGuildChatMessageList(GuildChatMessageList page, IUserInfoService users) : IGuildChatMessageList
{
    /// <summary>
    /// The spread runs the Select at once, so repeated GetMessages calls return the same objects
    /// without resolving senders again.
    /// </summary>
    readonly List<IGuildChatMessage> _messages = [.. (page.Messages ?? []).Select(message => new TolvatGuildChatMessage(message, users))];

    public List<IGuildChatMessage> GetMessages() => _messages;
    public int GetMinID() => page.MinId;
    public int GetMaxID() => page.MaxId;
    public int GetSecsUntilChatAllowed() => page.SecsUntilChatAllowed;
}
