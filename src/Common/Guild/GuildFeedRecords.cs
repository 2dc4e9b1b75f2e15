using BackendHttp;
using Brimvale.Common.Players;

namespace Brimvale.Common.Guild;

public enum ChatMessageType { Message, System, JoinRequest }

/// <summary>One entry of the guild's chat.</summary>
public interface IGuildChatMessageData
{
    ChatMessageType GetChatMessageType();

    /// <summary>
    /// An <see cref="IGuildChatMessage"/>, <see cref="IGuildSystemEvent"/> or <see cref="IGuildJoinRequest"/>, by its type.
    /// </summary>
    object GetMessageObject();

    /// <summary>In the device's local time.</summary>
    DateTime GetCreatedDate();

    bool GetSeen();
    void SetSeen();
}

public interface IGuildChatMessage
{
    int GetID();
    string GetSenderID();

    /// <summary>A player's words: show them as plain text.</summary>
    string GetContent();

    long GetCreatedUnix();
    bool GetReportedByUser();
    IRankedUserInfo? GetSenderUserInfo();
}

public interface IGuildChatMessageList
{
    List<IGuildChatMessage> GetMessages();
    int GetMinID();
    int GetMaxID();
    int GetSecsUntilChatAllowed();
}

/// <summary>Somebody came, went, or got another role.</summary>
public interface IGuildSystemEvent
{
    IGuildRoleChangeDetails? GetRoleChangeDetails();
    string GetID();
    GuildSystemEventType GetEventType();
    string GetUserID();
    string GetAdminID();

    /// <summary>Empty for somebody without a name, or whose account is gone.</summary>
    string GetUserDisplayName();

    /// <inheritdoc cref="GetUserDisplayName"/>
    string GetAdminDisplayName();

    long GetCreatedUnix();
    IRankedUserInfo? GetUserInfo();

    /// <summary>Who did it; none when it was the server or the player themselves.</summary>
    IRankedUserInfo? GetAdminInfo();
}

public interface IGuildSystemEventList
{
    List<IGuildSystemEvent> GetEvents();
}
