/*
 * Reads and updates player profiles through POSTs, handing back the task from Send as it is.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<GetPlayerProfileResp> GetPlayerProfileAsync(GetPlayerProfileReq request) =>
        Send<GetPlayerProfileResp>(ApiCall.Post("/v2/player_profile").WithBody(request));

    /// <summary>
    /// Only the method's name says debug: the path has no debug segment, unlike the debug calls for
    /// raids and seasons.
    /// </summary>
    public Task<UpdatePlayerProfileBadgeResp> DebugUpdateBadgeAsync(UpdatePlayerProfileBadgeReq request) =>
        Send<UpdatePlayerProfileBadgeResp>(ApiCall.Post("/v2/player_profile/badge/update").WithBody(request));

    public Task<UpdatePlayerProfileResp> UpdatePlayerProfileAsync(UpdatePlayerProfileReq request) =>
        Send<UpdatePlayerProfileResp>(ApiCall.Post("/v2/player_profile/update").WithBody(request));

    public Task<GetPlayerProfilesResp> GetPlayerProfilesAsync(GetPlayerProfilesReq request) =>
        Send<GetPlayerProfilesResp>(ApiCall.Post("/v2/player_profiles").WithBody(request));

    /// <summary>
    /// Takes and returns the same types as GetPlayerProfilesAsync, so a caller can swap the two;
    /// only the path differs.
    /// </summary>
    public Task<GetPlayerProfilesResp> GetPlayerProfilesWithFallbackAsync(GetPlayerProfilesReq request) =>
        Send<GetPlayerProfilesResp>(ApiCall.Post("/v2/player_profiles/fallback").WithBody(request));
}
