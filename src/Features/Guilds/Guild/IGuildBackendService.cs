using BackendHttp;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

/// <summary>
/// The server's calls about the player's own guild. What an answer brings is raised as events, then one of the two callbacks runs.
/// A refusal has been told to the player by then.
/// </summary>
public interface IGuildBackendService
{
    event Action<IGuildConstants>? OnGuildConstantsReceived;

    /// <summary>None when the player is in no guild.</summary>
    event Action<ITolvatGuild?>? OnGuildReceived;

    event Action<List<IGuildJoinRequest>>? OnGuildJoinRequestReceived;
    event Action<IGuildChatMessageList>? OnChatMessageReceived;
    event Action<IGuildSystemEventList>? OnGuildSystemEventReceived;

    /// <summary>The player is in no guild because the last one removed them, as the last sync said.</summary>
    bool WasRemoved { get; }

    void Sync(int level, Action? onSuccess, Action? onFailure, bool displayError);
    void CreateGuild(string name, string description, string logoBackgroundID, string logoIconID, GuildJoiningPolicy policy, int minLevel,
        int minTier, string key, Action? onSuccess, Action? onFailure);
    void SendJoinRequest(string guildID, Action? onSuccess, Action? onFailure);
    void AutoJoin(Action? onSuccess, Action? onFailure);
    void UpdateGuild(string? guildID, string name, string description, string logoBackgroundID, string logoIconID,
        GuildJoiningPolicy joiningPolicy, int minLevel, int minTier, Action? onSuccess, Action? onFailure);
    void Leave(string? guildID, Action? onSuccess, Action? onFailure);
    void UpdatePlayerRole(string? guildID, string userID, string role, Action? onSuccess, Action? onFailure);
    void KickPlayer(string? guildID, string userID, Action? onSuccess, Action? onFailure);
    void GetJoinRequests(string? guildID, Action? onSuccess, Action? onFailure);
    void AcceptJoinRequest(string? guildID, string userID, Action? onSuccess, Action? onFailure);
    void RejectJoinRequest(string? guildID, string userID, Action? onSuccess, Action? onFailure);

    /// <summary>The indices are places counted back from the newest message.</summary>
    void ChatSendMessage(string? guildID, int minMessageIndex, int maxMessageIndex, string content, Action? onSuccess, Action? onFailure);

    void FeedGet(string guildID, int minMessageIndex, int maxMessageIndex, Action? onSuccess, Action? onFailure, bool displayError);
    void GetConfig(Action? onSuccess, Action? onFailure);
}
