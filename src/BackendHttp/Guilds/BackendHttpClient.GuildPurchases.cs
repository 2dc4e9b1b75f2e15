/*
 * Posts the calls for the guild's inventory and for guild_iap: purchases, gifts and boosts. Each
 * sends its request as the body and passes back the task of Send, without checking the request,
 * retrying or remembering what was bought. The steps of a purchase are separate calls, and the
 * caller has to link them by what it puts in the requests.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    /// <summary>
    /// Answers with the same type as GuildInventoryGetAsync, so a caller can handle both answers
    /// with the same code.
    /// </summary>
    public Task<GuildInventoryGetResp> GuildInventoryDebugItemsAddAsync(GuildInventoryDebugItemsAddReq request) =>
        Send<GuildInventoryGetResp>(ApiCall.Post("/v2/guild/inventory/debug/add_items").WithBody(request));

    public Task<GuildInventoryGetResp> GuildInventoryGetAsync(GuildInventoryGetReq request) =>
        Send<GuildInventoryGetResp>(ApiCall.Post("/v2/guild/inventory/get").WithBody(request));

    /// <summary>
    /// One of three similar routes: apply, purchase and purchase_apply. Each has its own records,
    /// so check the route as well as the name before changing one.
    /// </summary>
    public Task<GuildIapApplyResp> GuildIapApplyAsync(GuildIapApplyReq request) =>
        Send<GuildIapApplyResp>(ApiCall.Post("/v2/guild_iap/apply").WithBody(request));

    public Task<GuildIapDebugDeleteBoostResp> GuildIapDebugDeleteBoostAsync(GuildIapDebugDeleteBoostReq request) =>
        Send<GuildIapDebugDeleteBoostResp>(ApiCall.Post("/v2/guild_iap/debug/boost/delete").WithBody(request));

    public Task<GuildIapDebugGiftDeleteResp> GuildIapDebugGiftDeleteAsync(GuildIapDebugGiftDeleteReq request) =>
        Send<GuildIapDebugGiftDeleteResp>(ApiCall.Post("/v2/guild_iap/debug/gift/delete").WithBody(request));

    public Task<GuildIapDebugGiftGiveResp> GuildIapDebugGiftGiveAsync(GuildIapDebugGiftGiveReq request) =>
        Send<GuildIapDebugGiftGiveResp>(ApiCall.Post("/v2/guild_iap/debug/gift/give").WithBody(request));

    /// <summary>
    /// The counterpart of GuildIapPurchaseApplyAsync under debug, with its own records.
    /// </summary>
    public Task<GuildIapDebugPurchaseApplyResp> GuildIapDebugPurchaseApplyAsync(GuildIapDebugPurchaseApplyReq request) =>
        Send<GuildIapDebugPurchaseApplyResp>(ApiCall.Post("/v2/guild_iap/debug/purchase_apply").WithBody(request));

    /// <summary>
    /// Claiming and giving are different calls with different requests, though both routes lie
    /// under gift.
    /// </summary>
    public Task<GuildIapGiftClaimResp> GuildIapGiftClaimAsync(GuildIapGiftClaimReq request) =>
        Send<GuildIapGiftClaimResp>(ApiCall.Post("/v2/guild_iap/gift/claim").WithBody(request));

    public Task<GuildIapGiftGiveResp> GuildIapGiftGiveAsync(GuildIapGiftGiveReq request) =>
        Send<GuildIapGiftGiveResp>(ApiCall.Post("/v2/guild_iap/gift/give").WithBody(request));

    public Task<GuildIapPurchaseResp> GuildIapPurchaseAsync(GuildIapPurchaseReq request) =>
        Send<GuildIapPurchaseResp>(ApiCall.Post("/v2/guild_iap/purchase").WithBody(request));

    public Task<GuildIapPurchaseApplyResp> GuildIapPurchaseApplyAsync(GuildIapPurchaseApplyReq request) =>
        Send<GuildIapPurchaseApplyResp>(ApiCall.Post("/v2/guild_iap/purchase_apply").WithBody(request));

    public Task<GuildIapSyncResp> GuildIapSyncAsync(GuildIapSyncReq request) =>
        Send<GuildIapSyncResp>(ApiCall.Post("/v2/guild_iap/sync").WithBody(request));
}
