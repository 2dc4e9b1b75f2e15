/*
 * Posts the calls for gifts, rewards and the debug list of reward items, each with its request as
 * the body and its answer typed by Send. Nothing is kept between calls: the caller takes the ids
 * from the pending gifts and passes them to the claim.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<GetPendingGiftsResp> GetPendingGiftsAsync(GetPendingGiftsReq request) =>
        Send<GetPendingGiftsResp>(ApiCall.Post("/v2/gifts").WithBody(request));

    public Task<ClaimGiftsResp> ClaimGiftsAsync(ClaimGiftsReq request) =>
        Send<ClaimGiftsResp>(ApiCall.Post("/v2/gifts/claim").WithBody(request));

    /// <summary>
    /// Unlike a claim, this names one reward rather than listing ids of gifts, and the answer is a
    /// single yes or no.
    /// </summary>
    public Task<TakeRewardResp> TakeRewardAsync(TakeRewardReq request) =>
        Send<TakeRewardResp>(ApiCall.Post("/v2/rewards/take").WithBody(request));

    public Task<SendGiftsDebugResp> SendGiftsDebugAsync(SendGiftsDebugReq request) =>
        Send<SendGiftsDebugResp>(ApiCall.Post("/v2/gifts/send/debug").WithBody(request));

    public Task<AddRewardItemsDebugResp> AddRewardItemsDebugAsync(AddRewardItemsDebugReq request) =>
        Send<AddRewardItemsDebugResp>(ApiCall.Post("/v2/reward_items/add/debug").WithBody(request));

    public Task<DeleteRewardItemsDebugResp> DeleteRewardItemsDebugAsync(DeleteRewardItemsDebugReq request) =>
        Send<DeleteRewardItemsDebugResp>(ApiCall.Post("/v2/reward_items/delete/debug").WithBody(request));
}
