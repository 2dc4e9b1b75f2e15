/*
 * Posts the guild progress calls in four route groups: guild_effort, tolvat_guild_quests,
 * tolvat_guild_achievements and tolvat_guild_xp. Each method makes its request the body of an
 * ApiCall and returns the task of Send, typed with the matching answer. No state is kept between
 * calls and no order is enforced, so when to sync, contribute or claim is up to the caller. Debug
 * calls sit under a debug segment of their group and have records of their own, so the compiler
 * catches a mix-up with the player's calls.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    /// <summary>
    /// Sends just what the request holds; nothing from an earlier sync or contribution is added on
    /// the way.
    /// </summary>
    public Task<GuildEffortClaimResp> GuildEffortClaimAsync(GuildEffortClaimReq request) =>
        Send<GuildEffortClaimResp>(ApiCall.Post("/v2/guild_effort/claim").WithBody(request));

    public Task<GuildEffortContributeResp> GuildEffortContributeAsync(GuildEffortContributeReq request) =>
        Send<GuildEffortContributeResp>(ApiCall.Post("/v2/guild_effort/contribute").WithBody(request));

    /// <summary>
    /// Has its own route and records, so a field added to GuildEffortContributeReq doesn't reach
    /// this call.
    /// </summary>
    public Task<DebugGuildEffortContributeResp> DebugGuildEffortContributeAsync(DebugGuildEffortContributeReq request) =>
        Send<DebugGuildEffortContributeResp>(ApiCall.Post("/v2/guild_effort/debug/contribute").WithBody(request));

    public Task<DebugGuildEffortNextDayResp> DebugGuildEffortNextDayAsync(DebugGuildEffortNextDayReq request) =>
        Send<DebugGuildEffortNextDayResp>(ApiCall.Post("/v2/guild_effort/debug/next_day").WithBody(request));

    /// <summary>
    /// The answer goes only to the caller. The client stores no progress, so whoever needs it later
    /// has to keep it.
    /// </summary>
    public Task<GuildEffortSyncResp> GuildEffortSyncAsync(GuildEffortSyncReq request) =>
        Send<GuildEffortSyncResp>(ApiCall.Post("/v2/guild_effort/sync").WithBody(request));

    /// <summary>
    /// The route ends in claim, without the word quest, so it can't be worked out from the method's
    /// name.
    /// </summary>
    public Task<TolvatGuildQuestsClaimQuestResp> TolvatGuildQuestsClaimQuestAsync(TolvatGuildQuestsClaimQuestReq request) =>
        Send<TolvatGuildQuestsClaimQuestResp>(ApiCall.Post("/v2/tolvat_guild_quests/claim").WithBody(request));

    public Task<TolvatGuildQuestsContributeResp> TolvatGuildQuestsContributeAsync(TolvatGuildQuestsContributeReq request) =>
        Send<TolvatGuildQuestsContributeResp>(ApiCall.Post("/v2/tolvat_guild_quests/contribute").WithBody(request));

    /// <summary>
    /// The route sets progress where the player's call contributes to it, so the two requests
    /// aren't interchangeable even if they carry similar numbers.
    /// </summary>
    public Task<DebugTolvatGuildQuestsSetProgressResp> DebugTolvatGuildQuestsSetProgressAsync(
        DebugTolvatGuildQuestsSetProgressReq request) =>
        Send<DebugTolvatGuildQuestsSetProgressResp>(ApiCall.Post("/v2/tolvat_guild_quests/debug/set_progress").WithBody(request));

    public Task<TolvatGuildQuestsEndResp> TolvatGuildQuestsEndAsync(TolvatGuildQuestsEndReq request) =>
        Send<TolvatGuildQuestsEndResp>(ApiCall.Post("/v2/tolvat_guild_quests/end").WithBody(request));

    public Task<TolvatGuildQuestsSyncResp> TolvatGuildQuestsSyncAsync(TolvatGuildQuestsSyncReq request) =>
        Send<TolvatGuildQuestsSyncResp>(ApiCall.Post("/v2/tolvat_guild_quests/sync").WithBody(request));

    /// <summary>
    /// Achievements are claimed by tier, and the route says so with claim_tier, where the quests
    /// have a bare claim.
    /// </summary>
    public Task<TolvatGuildAchievementsClaimTierResp> TolvatGuildAchievementsClaimTierAsync(TolvatGuildAchievementsClaimTierReq request) =>
        Send<TolvatGuildAchievementsClaimTierResp>(ApiCall.Post("/v2/tolvat_guild_achievements/claim_tier").WithBody(request));

    /// <summary>
    /// Goes to configs, while TolvatGuildAchievementsGetAsync goes to get: the first fetches the
    /// settings, the second has an answer type of its own.
    /// </summary>
    public Task<TolvatGuildAchievementsGetConfigsResp> TolvatGuildAchievementsGetConfigsAsync(
        TolvatGuildAchievementsGetConfigsReq request) =>
        Send<TolvatGuildAchievementsGetConfigsResp>(ApiCall.Post("/v2/tolvat_guild_achievements/configs").WithBody(request));

    public Task<TolvatGuildAchievementsContributeResp> TolvatGuildAchievementsContributeAsync(
        TolvatGuildAchievementsContributeReq request) =>
        Send<TolvatGuildAchievementsContributeResp>(ApiCall.Post("/v2/tolvat_guild_achievements/contribute").WithBody(request));

    public Task<DebugTolvatGuildAchievementsResetResp> DebugTolvatGuildAchievementsResetAsync(
        DebugTolvatGuildAchievementsResetReq request) =>
        Send<DebugTolvatGuildAchievementsResetResp>(ApiCall.Post("/v2/tolvat_guild_achievements/debug/reset").WithBody(request));

    public Task<DebugTolvatGuildAchievementsSetProgressResp> DebugTolvatGuildAchievementsSetProgressAsync(
        DebugTolvatGuildAchievementsSetProgressReq request) =>
        Send<DebugTolvatGuildAchievementsSetProgressResp>(
            ApiCall.Post("/v2/tolvat_guild_achievements/debug/set_progress").WithBody(request));

    /// <summary>
    /// This XP setting belongs to the achievements group. The routes under tolvat_guild_xp don't
    /// include it.
    /// </summary>
    public Task<DebugTolvatGuildAchievementsSetXpConfigResp> DebugTolvatGuildAchievementsSetXpConfigAsync(
        DebugTolvatGuildAchievementsSetXpConfigReq request) =>
        Send<DebugTolvatGuildAchievementsSetXpConfigResp>(
            ApiCall.Post("/v2/tolvat_guild_achievements/debug/set_xp_config").WithBody(request));

    public Task<DebugTolvatGuildAchievementsUnlockAllResp> DebugTolvatGuildAchievementsUnlockAllAsync(
        DebugTolvatGuildAchievementsUnlockAllReq request) =>
        Send<DebugTolvatGuildAchievementsUnlockAllResp>(ApiCall.Post("/v2/tolvat_guild_achievements/debug/unlock_all").WithBody(request));

    /// <summary>
    /// Separate from the sync below in both route and records, so the answer of one can't stand in
    /// for the other without being converted.
    /// </summary>
    public Task<TolvatGuildAchievementsGetResp> TolvatGuildAchievementsGetAsync(TolvatGuildAchievementsGetReq request) =>
        Send<TolvatGuildAchievementsGetResp>(ApiCall.Post("/v2/tolvat_guild_achievements/get").WithBody(request));

    public Task<TolvatGuildAchievementsSyncResp> TolvatGuildAchievementsSyncAsync(TolvatGuildAchievementsSyncReq request) =>
        Send<TolvatGuildAchievementsSyncResp>(ApiCall.Post("/v2/tolvat_guild_achievements/sync").WithBody(request));

    /// <summary>
    /// The one call of the XP group that isn't for debugging; the group has no sync or get of its
    /// own here.
    /// </summary>
    public Task<TolvatGuildXpActivityResp> TolvatGuildXpActivityAsync(TolvatGuildXpActivityReq request) =>
        Send<TolvatGuildXpActivityResp>(ApiCall.Post("/v2/tolvat_guild_xp/activity").WithBody(request));

    /// <summary>
    /// Takes a request of its own like the set call below, so resetting isn't done by setting a
    /// zero from this side.
    /// </summary>
    public Task<DebugTolvatGuildXpResetResp> DebugTolvatGuildXpResetAsync(DebugTolvatGuildXpResetReq request) =>
        Send<DebugTolvatGuildXpResetResp>(ApiCall.Post("/v2/tolvat_guild_xp/debug/reset").WithBody(request));

    public Task<DebugTolvatGuildXpSetResp> DebugTolvatGuildXpSetAsync(DebugTolvatGuildXpSetReq request) =>
        Send<DebugTolvatGuildXpSetResp>(ApiCall.Post("/v2/tolvat_guild_xp/debug/set").WithBody(request));
}
