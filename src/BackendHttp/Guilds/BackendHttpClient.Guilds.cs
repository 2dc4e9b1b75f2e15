/*
 * Posts the calls for guilds themselves: finding, creating, joining and leaving them, and managing
 * members, roles and bans. Each method makes its request the body of an ApiCall and returns the
 * task of Send, so the caller awaits the typed answer and deals with errors. The client keeps no
 * current guild: after a call that changes membership, the caller has to fetch or sync again to
 * see the new state. Debug calls share the guild/debug prefix, though most of their records don't
 * say Debug.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    /// <summary>
    /// The route is the bare prefix of all the others here, so it needs an exact match wherever
    /// routes are compared.
    /// </summary>
    public Task<GuildGetResp> GuildGetAsync(GuildGetReq request) =>
        Send<GuildGetResp>(ApiCall.Post("/v2/guild").WithBody(request));

    /// <summary>
    /// A single call, separate from the join requests below, so no accept or cancel follows from it
    /// on this side.
    /// </summary>
    public Task<GuildAutoJoinResp> GuildAutoJoinAsync(GuildAutoJoinReq request) =>
        Send<GuildAutoJoinResp>(ApiCall.Post("/v2/guild/auto_join").WithBody(request));

    public Task<GuildGetConfigResp> GuildGetConfigAsync(GuildGetConfigReq request) =>
        Send<GuildGetConfigResp>(ApiCall.Post("/v2/guild/config/get").WithBody(request));

    public Task<GuildCreateResp> GuildCreateAsync(GuildCreateReq request) =>
        Send<GuildCreateResp>(ApiCall.Post("/v2/guild/create").WithBody(request));

    /// <summary>
    /// Has a request type of its own, so a caller who wants the current guild needn't build a
    /// GuildGetReq.
    /// </summary>
    public Task<GuildGetCurrentResp> GuildGetCurrentAsync(GuildGetCurrentReq request) =>
        Send<GuildGetCurrentResp>(ApiCall.Post("/v2/guild/current").WithBody(request));

    /// <summary>
    /// The records lack the word Debug that the method has, so the route is what shows that this is
    /// a debug call.
    /// </summary>
    public Task<GuildSendRandomChatMessagesResp> GuildDebugSendRandomChatMessagesAsync(GuildSendRandomChatMessagesReq request) =>
        Send<GuildSendRandomChatMessagesResp>(ApiCall.Post("/v2/guild/debug/add_random_chat_messages").WithBody(request));

    public Task<GuildAddRandomJoinRequestsResp> GuildDebugAddRandomJoinRequestsAsync(GuildAddRandomJoinRequestsReq request) =>
        Send<GuildAddRandomJoinRequestsResp>(ApiCall.Post("/v2/guild/debug/add_random_join_requests").WithBody(request));

    public Task<GuildAddRandomMembersResp> GuildDebugAddRandomMembersAsync(GuildAddRandomMembersReq request) =>
        Send<GuildAddRandomMembersResp>(ApiCall.Post("/v2/guild/debug/add_random_members").WithBody(request));

    /// <summary>
    /// The one debug call here with Debug in its record names, which keeps them apart from those of
    /// GuildCreateAsync.
    /// </summary>
    public Task<GuildDebugCreateResp> GuildDebugCreateAsync(GuildDebugCreateReq request) =>
        Send<GuildDebugCreateResp>(ApiCall.Post("/v2/guild/debug/create").WithBody(request));

    public Task<GuildDeleteResp> GuildDebugDeleteAsync(GuildDeleteReq request) =>
        Send<GuildDeleteResp>(ApiCall.Post("/v2/guild/debug/delete").WithBody(request));

    public Task<GuildKickAllResp> GuildDebugKickAllAsync(GuildKickAllReq request) =>
        Send<GuildKickAllResp>(ApiCall.Post("/v2/guild/debug/kick_all").WithBody(request));

    /// <summary>
    /// A join request has four calls: send, cancel, accept and reject. Each has its own records,
    /// and this client doesn't check that a request was sent before it is answered or cancelled.
    /// </summary>
    public Task<GuildAcceptJoinRequestResp> GuildAcceptJoinRequestAsync(GuildAcceptJoinRequestReq request) =>
        Send<GuildAcceptJoinRequestResp>(ApiCall.Post("/v2/guild/join_request/accept").WithBody(request));

    public Task<GuildCancelJoinRequestResp> GuildCancelJoinRequestAsync(GuildCancelJoinRequestReq request) =>
        Send<GuildCancelJoinRequestResp>(ApiCall.Post("/v2/guild/join_request/cancel").WithBody(request));

    public Task<GuildRejectJoinRequestResp> GuildRejectJoinRequestAsync(GuildRejectJoinRequestReq request) =>
        Send<GuildRejectJoinRequestResp>(ApiCall.Post("/v2/guild/join_request/reject").WithBody(request));

    public Task<GuildSendJoinRequestResp> GuildSendJoinRequestAsync(GuildSendJoinRequestReq request) =>
        Send<GuildSendJoinRequestResp>(ApiCall.Post("/v2/guild/join_request/send").WithBody(request));

    /// <summary>
    /// Plural join_requests fetches a list, while the singular join_request above is the prefix for
    /// acting on one.
    /// </summary>
    public Task<GuildGetJoinRequestsResp> GuildGetJoinRequestsAsync(GuildGetJoinRequestsReq request) =>
        Send<GuildGetJoinRequestsResp>(ApiCall.Post("/v2/guild/join_requests").WithBody(request));

    /// <summary>
    /// Only asks who would be next: leaving and changing roles are calls of their own.
    /// </summary>
    public Task<GuildGetNextLeaderResp> GuildGetNextLeaderAsync(GuildGetNextLeaderReq request) =>
        Send<GuildGetNextLeaderResp>(ApiCall.Post("/v2/guild/leader/next").WithBody(request));

    public Task<GuildLeaderboardGetResp> GuildLeaderboardGetAsync(GuildLeaderboardGetReq request) =>
        Send<GuildLeaderboardGetResp>(ApiCall.Post("/v2/guild/leaderboard").WithBody(request));

    public Task<GuildLeaveResp> GuildLeaveAsync(GuildLeaveReq request) =>
        Send<GuildLeaveResp>(ApiCall.Post("/v2/guild/leave").WithBody(request));

    /// <summary>
    /// Ban and kick are separate routes, and the client doesn't follow one with the other.
    /// </summary>
    public Task<GuildBanPlayerResp> GuildBanPlayerAsync(GuildBanPlayerReq request) =>
        Send<GuildBanPlayerResp>(ApiCall.Post("/v2/guild/player/ban").WithBody(request));

    public Task<GuildKickPlayerResp> GuildKickPlayerAsync(GuildKickPlayerReq request) =>
        Send<GuildKickPlayerResp>(ApiCall.Post("/v2/guild/player/kick").WithBody(request));

    /// <summary>
    /// Undoes a ban through a route under player, next to ban and kick, and not through a flag in
    /// the ban request.
    /// </summary>
    public Task<GuildRemoveBanResp> GuildRemoveBanAsync(GuildRemoveBanReq request) =>
        Send<GuildRemoveBanResp>(ApiCall.Post("/v2/guild/player/remove_ban").WithBody(request));

    public Task<GuildUpdatePlayerRoleResp> GuildUpdatePlayerRoleAsync(GuildUpdatePlayerRoleReq request) =>
        Send<GuildUpdatePlayerRoleResp>(ApiCall.Post("/v2/guild/player/role").WithBody(request));

    /// <summary>
    /// Search and suggestions have different requests and answers, so results from the two need
    /// separate handling.
    /// </summary>
    public Task<GuildSearchResp> GuildSearchAsync(GuildSearchReq request) =>
        Send<GuildSearchResp>(ApiCall.Post("/v2/guild/search").WithBody(request));

    public Task<GuildGetSuggestionsResp> GuildGetSuggestionsAsync(GuildGetSuggestionsReq request) =>
        Send<GuildGetSuggestionsResp>(ApiCall.Post("/v2/guild/suggestions").WithBody(request));

    public Task<GuildSyncResp> GuildSyncAsync(GuildSyncReq request) =>
        Send<GuildSyncResp>(ApiCall.Post("/v2/guild/sync").WithBody(request));

    public Task<GuildUpdateResp> GuildUpdateAsync(GuildUpdateReq request) =>
        Send<GuildUpdateResp>(ApiCall.Post("/v2/guild/update").WithBody(request));

    /// <summary>
    /// Differs from GuildGetJoinRequestsAsync only by the user_ prefix in its route, but the
    /// records are distinct, so the compiler tells the two apart.
    /// </summary>
    public Task<GuildGetUserJoinRequestsResp> GuildGetUserJoinRequestsAsync(GuildGetUserJoinRequestsReq request) =>
        Send<GuildGetUserJoinRequestsResp>(ApiCall.Post("/v2/guild/user_join_requests").WithBody(request));
}
