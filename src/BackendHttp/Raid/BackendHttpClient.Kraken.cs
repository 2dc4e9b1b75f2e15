/*
 * Sends the guild Kraken calls as POSTs, each returning the task from Send. Join, sync, fight
 * start, fight end, claim and end all answer with a GuildKrakenData, so a caller can refresh its
 * view of the event from any of them. A fight spans two calls: the result sent to fight end quotes
 * a fight id, which is read from the data that fight start returned. The debug calls answer with
 * empty types, so a caller has to sync to see their effect.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<GuildKrakenGetConfigsResp> GuildKrakenGetConfigsAsync(GuildKrakenGetConfigsReq request) =>
        Send<GuildKrakenGetConfigsResp>(ApiCall.Post("/v2/guild_kraken/configs").WithBody(request));

    public Task<GuildKrakenDebugGuildFightResp> GuildKrakenDebugGuildFightAsync(GuildKrakenDebugGuildFightReq request) =>
        Send<GuildKrakenDebugGuildFightResp>(ApiCall.Post("/v2/guild_kraken/debug/guild_fight").WithBody(request));

    public Task<GuildKrakenDebugGuildsJoinResp> GuildKrakenDebugGuildsJoinAsync(GuildKrakenDebugGuildsJoinReq request) =>
        Send<GuildKrakenDebugGuildsJoinResp>(ApiCall.Post("/v2/guild_kraken/debug/guilds_join").WithBody(request));

    /// <summary>
    /// Takes a change in progress, so repeating the call is not harmless in the way that setting a
    /// ticket count twice would be.
    /// </summary>
    public Task<GuildKrakenDebugMissionProgressResp> GuildKrakenDebugMissionProgressAsync(GuildKrakenDebugMissionProgressReq request) =>
        Send<GuildKrakenDebugMissionProgressResp>(ApiCall.Post("/v2/guild_kraken/debug/mission_progress").WithBody(request));

    public Task<GuildKrakenDebugPlayerFightResp> GuildKrakenDebugPlayerFightAsync(GuildKrakenDebugPlayerFightReq request) =>
        Send<GuildKrakenDebugPlayerFightResp>(ApiCall.Post("/v2/guild_kraken/debug/player_fight").WithBody(request));

    public Task<GuildKrakenDebugSetNumTicketsResp> GuildKrakenDebugSetNumTicketsAsync(GuildKrakenDebugSetNumTicketsReq request) =>
        Send<GuildKrakenDebugSetNumTicketsResp>(ApiCall.Post("/v2/guild_kraken/debug/set_num_tickets").WithBody(request));

    public Task<GuildKrakenEndResp> GuildKrakenEndAsync(GuildKrakenEndReq request) =>
        Send<GuildKrakenEndResp>(ApiCall.Post("/v2/guild_kraken/end").WithBody(request));

    public Task<GuildKrakenFightClaimResp> GuildKrakenFightClaimAsync(GuildKrakenFightClaimReq request) =>
        Send<GuildKrakenFightClaimResp>(ApiCall.Post("/v2/guild_kraken/fight/claim").WithBody(request));

    public Task<GuildKrakenFightEndResp> GuildKrakenFightEndAsync(GuildKrakenFightEndReq request) =>
        Send<GuildKrakenFightEndResp>(ApiCall.Post("/v2/guild_kraken/fight/end").WithBody(request));

    /// <summary>
    /// Check Status here: this reply has no Success flag, while those of end, fight end and claim
    /// do.
    /// </summary>
    public Task<GuildKrakenFightStartResp> GuildKrakenFightStartAsync(GuildKrakenFightStartReq request) =>
        Send<GuildKrakenFightStartResp>(ApiCall.Post("/v2/guild_kraken/fight/start").WithBody(request));

    public Task<GuildKrakenJoinResp> GuildKrakenJoinAsync(GuildKrakenJoinReq request) =>
        Send<GuildKrakenJoinResp>(ApiCall.Post("/v2/guild_kraken/join").WithBody(request));

    public Task<GuildKrakenSyncResp> GuildKrakenSyncAsync(GuildKrakenSyncReq request) =>
        Send<GuildKrakenSyncResp>(ApiCall.Post("/v2/guild_kraken/sync").WithBody(request));
}
