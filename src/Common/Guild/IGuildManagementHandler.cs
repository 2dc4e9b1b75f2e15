using BackendHttp;

namespace Brimvale.Common.Guild;

/// <summary>What leaders do. The server decides who may; a refusal is shown, and an answer comes as a changed guild.</summary>
public interface IGuildManagementHandler
{
    void SetGuildID(string? guildID);

    void EditGuild(string name, string description, string logoBackgroundID, string logoIconID, GuildJoiningPolicy policy, int minLevel,
        Action? onSuccess, Action? onFailure);

    void KickUser(string userID, Action? onSuccess = null, Action? onFailure = null);

    /// <param name="playerID">The local player, who becomes co-leader.</param>
    void GiveUpLeadTo(string userID, string playerID, Action? onSuccess = null, Action? onFailure = null);

    void PromoteUser(string userID, Action? onSuccess = null, Action? onFailure = null);
    void UnPromoteUser(string userID, Action? onSuccess = null, Action? onFailure = null);
    void GetJoinRequests();
    void AcceptJoinRequest(string userID, Action? onSuccess = null, Action? onFailure = null);
    void RejectJoinRequest(string userID, Action? onSuccess = null, Action? onFailure = null);
}
