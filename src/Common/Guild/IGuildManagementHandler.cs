using BackendHttp;

namespace Brimvale.Common.Guild;

/// <summary>What leaders do. The server decides who may; a refusal is shown, and an answer comes as a changed guild.</summary>
public interface IGuildManagementHandler
{
    void SetGuildID(string? guildID);

    void EditGuild(string name, string description, string logoBackgroundID, string logoIconID, GuildJoiningPolicy policy, int minLevel,
        Action? onSuccess, Action? onFailure);

    void KickUser(string userID);

    /// <param name="playerID">The local player, who becomes co-leader.</param>
    void GiveUpLeadTo(string userID, string playerID);

    void PromoteUser(string userID);
    void UnPromoteUser(string userID);
    void GetJoinRequests();
    void AcceptJoinRequest(string userID);
    void RejectJoinRequest(string userID);
}
