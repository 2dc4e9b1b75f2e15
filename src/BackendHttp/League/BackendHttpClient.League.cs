/*
 * Sends the Pantheon season calls as POSTs, with the request as the body and the task from Send
 * returned unawaited. Nothing here checks the request, so a null one goes on to WithBody as it is.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<PantheonDebugSetConfigResp> PantheonDebugSetConfigAsync(PantheonDebugSetConfigReq request) =>
        Send<PantheonDebugSetConfigResp>(ApiCall.Post("/v2/pantheon/debug/set_config").WithBody(request));

    /// <summary>
    /// The body gives a new league and a score but no season, so it cannot say which season to end.
    /// </summary>
    public Task<PantheonEndSeasonResp> PantheonEndSeasonAsync(PantheonEndSeasonReq request) =>
        Send<PantheonEndSeasonResp>(ApiCall.Post("/v2/pantheon/end_season").WithBody(request));

    public Task<PantheonGetSeasonLeaderboardResp> PantheonGetSeasonLeaderboardAsync(PantheonGetSeasonLeaderboardReq request) =>
        Send<PantheonGetSeasonLeaderboardResp>(ApiCall.Post("/v2/pantheon/get_season_leaderboard").WithBody(request));

    public Task<PantheonSyncResp> PantheonSyncAsync(PantheonSyncReq request) =>
        Send<PantheonSyncResp>(ApiCall.Post("/v2/pantheon/sync").WithBody(request));
}
