/*
 * Sends the boss raid calls as POSTs and returns the task from Send. Apart from the debug calls,
 * each sends leaderboard sizes and gets back a BossRaidEventData with a success flag, so one piece
 * of code can take in all those replies.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    /// <summary>
    /// The reply holds the new round's id, which BossRaidDebugEndRoundAsync takes in its request.
    /// </summary>
    public Task<BossRaidDebugCreateRoundResp> BossRaidDebugCreateRoundAsync(BossRaidDebugCreateRoundReq request) =>
        Send<BossRaidDebugCreateRoundResp>(ApiCall.Post("/v2/boss_raid/debug/create_round").WithBody(request));

    public Task<BossRaidDebugEndRoundResp> BossRaidDebugEndRoundAsync(BossRaidDebugEndRoundReq request) =>
        Send<BossRaidDebugEndRoundResp>(ApiCall.Post("/v2/boss_raid/debug/end_round").WithBody(request));

    public Task<BossRaidDebugResetPurchasesResp> BossRaidDebugResetPurchasesAsync(BossRaidDebugResetPurchasesReq request) =>
        Send<BossRaidDebugResetPurchasesResp>(ApiCall.Post("/v2/boss_raid/debug/reset_purchases").WithBody(request));

    public Task<BossRaidEndResp> BossRaidEndAsync(BossRaidEndReq request) =>
        Send<BossRaidEndResp>(ApiCall.Post("/v2/boss_raid/end").WithBody(request));

    /// <summary>
    /// Of these calls, only this one returns a Status as well, which tells the kinds of refusal
    /// apart.
    /// </summary>
    public Task<BossRaidFightCompletedResp> BossRaidFightCompletedAsync(BossRaidFightCompletedReq request) =>
        Send<BossRaidFightCompletedResp>(ApiCall.Post("/v2/boss_raid/fight_completed").WithBody(request));

    public Task<BossRaidPurchaseTicketResp> BossRaidPurchaseTicketAsync(BossRaidPurchaseTicketReq request) =>
        Send<BossRaidPurchaseTicketResp>(ApiCall.Post("/v2/boss_raid/purchase_ticket").WithBody(request));

    public Task<BossRaidSyncResp> BossRaidSyncAsync(BossRaidSyncReq request) =>
        Send<BossRaidSyncResp>(ApiCall.Post("/v2/boss_raid/sync").WithBody(request));

    /// <summary>
    /// Sends no round id; RoundId in the returned event data tells which round came back.
    /// </summary>
    public Task<BossRaidSyncPreviousResp> BossRaidSyncPreviousAsync(BossRaidSyncPreviousReq request) =>
        Send<BossRaidSyncPreviousResp>(ApiCall.Post("/v2/boss_raid/sync_previous").WithBody(request));
}
