/*
 * Wraps one entry of the guild chat with its type and date, and holds a seen flag that SetSeen
 * turns on for good.
 */
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildChatMessageData(ChatMessageType type, object message, DateTime created) : IGuildChatMessageData
{
    bool _seen;

    public ChatMessageType GetChatMessageType() => type;
    public object GetMessageObject() => message;
    public DateTime GetCreatedDate() => created;
    public bool GetSeen() => _seen;
    public void SetSeen() => _seen = true;
}
