/*
 * Gives the guild's leaders their actions: editing, kicking, changing roles and answering join
 * requests. Each method adds the guild's ID and passes the call on to IGuildBackendService, whose
 * events bring the changed guild to its listeners. SetGuildID has to come first, as the ID is null
 * until then.
 */
using BackendHttp;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildManagementHandler(IGuildService guildService, IGuildBackendService guildBackendService) : IGuildManagementHandler
{
    string? _guildID;

    public void SetGuildID(string? guildID) => _guildID = guildID;

    public void EditGuild(string name, string description, string logoBackgroundID, string logoIconID, GuildJoiningPolicy policy,
        int minLevel, Action? onSuccess, Action? onFailure) =>
        guildBackendService.UpdateGuild(
            _guildID, name, description, logoBackgroundID, logoIconID, policy, minLevel, minTier: 0, onSuccess, onFailure);

    public void KickUser(string userID, Action? onSuccess = null, Action? onFailure = null) =>
        guildBackendService.KickPlayer(_guildID, userID, onSuccess, onFailure);

    /// <summary>
    /// The new leader is named first, and only on success does playerID become co-leader, so a
    /// refused first step changes no role. If the second step fails, onFailure runs although userID
    /// already leads.
    /// </summary>
    public void GiveUpLeadTo(string userID, string playerID, Action? onSuccess = null, Action? onFailure = null) =>
        SetRole(userID, GuildRoleEnum.Leader, () => SetRole(playerID, GuildRoleEnum.CoLeader, onSuccess, onFailure), onFailure);

    public void PromoteUser(string userID, Action? onSuccess = null, Action? onFailure = null) =>
        SetRole(userID, GuildRoleEnum.CoLeader, onSuccess, onFailure);

    public void UnPromoteUser(string userID, Action? onSuccess = null, Action? onFailure = null) =>
        SetRole(userID, GuildRoleEnum.Member, onSuccess, onFailure);

    /// <summary>
    /// Takes no callbacks, since the list arrives through OnGuildJoinRequestReceived.
    /// </summary>
    public void GetJoinRequests() => guildBackendService.GetJoinRequests(_guildID, null, null);

    public void AcceptJoinRequest(string userID, Action? onSuccess = null, Action? onFailure = null) =>
        guildBackendService.AcceptJoinRequest(_guildID, userID, onSuccess, onFailure);

    public void RejectJoinRequest(string userID, Action? onSuccess = null, Action? onFailure = null) =>
        guildBackendService.RejectJoinRequest(_guildID, userID, onSuccess, onFailure);

    /// <summary>
    /// The server takes the role as a word, which the config supplies.
    /// </summary>
    void SetRole(string userID, GuildRoleEnum role, Action? onSuccess, Action? onFailure) =>
        guildBackendService.UpdatePlayerRole(_guildID, userID, guildService.GetConfig().GetRoleString(role), onSuccess, onFailure);
}
