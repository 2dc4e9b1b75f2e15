/*
 * Posts the calls of the ardo_guild_lb group: syncs, settings, members' sparks, the end call and a
 * set of debug calls that change or reset values. Each method sends its request as the body and
 * returns the task of Send with the answer's type. The six debug calls for modifying sparks
 * combine two scopes, all time and instance, with three targets: all members of a guild, the guild
 * and a user. Nothing here ties the scopes together, so a caller that wants both changed makes two
 * calls.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    /// <summary>
    /// Goes to common/sync, apart from the plain sync at the end of this group, and with its own
    /// records, so one doesn't replace the other.
    /// </summary>
    public Task<ArdoGuildLbCommonSyncResp> ArdoGuildLbCommonSyncAsync(ArdoGuildLbCommonSyncReq request) =>
        Send<ArdoGuildLbCommonSyncResp>(ApiCall.Post("/v2/ardo_guild_lb/common/sync").WithBody(request));

    public Task<ArdoGuildLbGetConfigsResp> ArdoGuildLbGetConfigsAsync(ArdoGuildLbGetConfigsReq request) =>
        Send<ArdoGuildLbGetConfigsResp>(ApiCall.Post("/v2/ardo_guild_lb/configs").WithBody(request));

    /// <summary>
    /// The route says guild_members where the method says GuildAllMembers, so a search for the
    /// method's words won't find the path.
    /// </summary>
    public Task<ArdoGuildLbDebugModifyAllTimeGuildAllMembersSparksResp> ArdoGuildLbDebugModifyAllTimeGuildAllMembersSparksAsync(
        ArdoGuildLbDebugModifyAllTimeGuildAllMembersSparksReq request) =>
        Send<ArdoGuildLbDebugModifyAllTimeGuildAllMembersSparksResp>(
            ApiCall.Post("/v2/ardo_guild_lb/debug/all_time_guild_members_sparks/modify").WithBody(request));

    public Task<ArdoGuildLbDebugModifyAllTimeGuildSparksResp> ArdoGuildLbDebugModifyAllTimeGuildSparksAsync(
        ArdoGuildLbDebugModifyAllTimeGuildSparksReq request) =>
        Send<ArdoGuildLbDebugModifyAllTimeGuildSparksResp>(
            ApiCall.Post("/v2/ardo_guild_lb/debug/all_time_guild_sparks/modify").WithBody(request));

    /// <summary>
    /// For a user in the all-time scope the route has all_time_user_sparks; for the same user in an
    /// instance it has instance_user_sparks.
    /// </summary>
    public Task<ArdoGuildLbDebugModifyAllTimeUserSparksResp> ArdoGuildLbDebugModifyAllTimeUserSparksAsync(
        ArdoGuildLbDebugModifyAllTimeUserSparksReq request) =>
        Send<ArdoGuildLbDebugModifyAllTimeUserSparksResp>(
            ApiCall.Post("/v2/ardo_guild_lb/debug/all_time_user_sparks/modify").WithBody(request));

    /// <summary>
    /// The instance calls mirror the all-time ones above. A change in how sparks are modified
    /// probably concerns both sets, yet they share no records.
    /// </summary>
    public Task<ArdoGuildLbDebugModifyInstanceGuildAllMembersSparksResp> ArdoGuildLbDebugModifyInstanceGuildAllMembersSparksAsync(
        ArdoGuildLbDebugModifyInstanceGuildAllMembersSparksReq request) =>
        Send<ArdoGuildLbDebugModifyInstanceGuildAllMembersSparksResp>(
            ApiCall.Post("/v2/ardo_guild_lb/debug/instance_guild_members_sparks/modify").WithBody(request));

    public Task<ArdoGuildLbDebugModifyInstanceGuildSparksResp> ArdoGuildLbDebugModifyInstanceGuildSparksAsync(
        ArdoGuildLbDebugModifyInstanceGuildSparksReq request) =>
        Send<ArdoGuildLbDebugModifyInstanceGuildSparksResp>(
            ApiCall.Post("/v2/ardo_guild_lb/debug/instance_guild_sparks/modify").WithBody(request));

    public Task<ArdoGuildLbDebugModifyInstanceUserSparksResp> ArdoGuildLbDebugModifyInstanceUserSparksAsync(
        ArdoGuildLbDebugModifyInstanceUserSparksReq request) =>
        Send<ArdoGuildLbDebugModifyInstanceUserSparksResp>(
            ApiCall.Post("/v2/ardo_guild_lb/debug/instance_user_sparks/modify").WithBody(request));

    /// <summary>
    /// Resets have routes of their own, one for a guild's progress and one for the top guilds, and
    /// neither call triggers the other from this side.
    /// </summary>
    public Task<ArdoGuildLbDebugResetGuildProgressResp> ArdoGuildLbDebugResetGuildProgressAsync(
        ArdoGuildLbDebugResetGuildProgressReq request) =>
        Send<ArdoGuildLbDebugResetGuildProgressResp>(ApiCall.Post("/v2/ardo_guild_lb/debug/reset_guild_progress").WithBody(request));

    public Task<ArdoGuildLbDebugResetTopGuildsResp> ArdoGuildLbDebugResetTopGuildsAsync(ArdoGuildLbDebugResetTopGuildsReq request) =>
        Send<ArdoGuildLbDebugResetTopGuildsResp>(ApiCall.Post("/v2/ardo_guild_lb/debug/reset_top_guilds").WithBody(request));

    public Task<ArdoGuildLbEndResp> ArdoGuildLbEndAsync(ArdoGuildLbEndReq request) =>
        Send<ArdoGuildLbEndResp>(ApiCall.Post("/v2/ardo_guild_lb/end").WithBody(request));

    /// <summary>
    /// The route has no get in it, just members_sparks, and it is no debug call, unlike the modify
    /// calls for members.
    /// </summary>
    public Task<ArdoGuildLbGetMembersSparksResp> ArdoGuildLbGetMembersSparksAsync(ArdoGuildLbGetMembersSparksReq request) =>
        Send<ArdoGuildLbGetMembersSparksResp>(ApiCall.Post("/v2/ardo_guild_lb/members_sparks").WithBody(request));

    public Task<ArdoGuildLbSyncResp> ArdoGuildLbSyncAsync(ArdoGuildLbSyncReq request) =>
        Send<ArdoGuildLbSyncResp>(ApiCall.Post("/v2/ardo_guild_lb/sync").WithBody(request));
}
