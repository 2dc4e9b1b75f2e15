/*
 * Keeps the gifts as the server last listed them and sends the requests about them. These go
 * through Call, which deals with being offline and with failures. The answers to a refresh and to
 * a claim replace the whole list and raise OnGiftsUpdated before the caller's callback runs.
 * Claims that the server turned down are remembered, so that a caller can tell a refusal from a
 * failed request.
 */
using BackendHttp;
using Brimvale.Common.Analytics;
using Brimvale.Common.Mail;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Gifts;

public sealed class GiftService(BackendServer server, SharedRewards shared, IAnalyticsService analytics, ILog log) : IGiftService
{
    const string AnalyticsEventName = "mail_community_reward";

    /// <summary>
    /// Kept as long as the service lives. LetterServiceItem forgets an asked gift only if it is in
    /// here, and keeps its record after other failures, since the server may have noted the claim.
    /// </summary>
    readonly HashSet<string> _refused = [];
    List<GiftInfo> _gifts = [];

    public event Action? OnGiftsUpdated;

    public IReadOnlyList<IGiftInfo> GetGifts() => [.. _gifts];

    public bool WasRefused(string giftId) => _refused.Contains(giftId);

    public void RefreshGifts(Action? onSuccess, Action? onFailure, bool displayErrors) =>
        Call("Failed to refresh gifts", client => client.GetPendingGiftsAsync(new GetPendingGiftsReq()), answer =>
        {
            UpdateFromServerData(answer.Data);
            onSuccess?.Invoke();
        }, onFailure, displayErrors);

    public void ClaimGifts(List<string> giftIds, Action? onSuccess, Action? onFailure, bool displayErrors) =>
        Call("Failed to claim gifts", client => client.ClaimGiftsAsync(new() { GiftIds = giftIds, ClaimKey = shared.ClaimKey }), answer =>
        {
            var claimed = answer.ClaimedGifts ?? [];
            // Must come before onFailure, whose receiver may ask WasRefused at once. An id that
            // the answer doesn't mention is not taken as refused.
            _refused.UnionWith(claimed.Keys.Where(id => !claimed[id]));
            UpdateFromServerData(answer.Data);
            // An id missing from the answer counts as false, so success needs a yes for each
            // requested gift. If a is confirmed and b is not, onFailure runs for the whole
            // request.
            if (!giftIds.TrueForAll(claimed.GetValueOrDefault))
            {
                onFailure?.Invoke();
                return;
            }
            analytics.TrackCustomEvent(AnalyticsEventName);
            onSuccess?.Invoke();
        }, onFailure, displayErrors);

    /// <summary>
    /// Leaves the local list alone; a gift sent to this player shows up with the next refresh or
    /// claim.
    /// </summary>
    public void SendGiftsDebug(List<IGiftContent> newGifts, string userId, Action? onSuccess, Action? onFailure, bool displayErrors) =>
        Call("Failed to send debug gifts", client => client.SendGiftsDebugAsync(new SendGiftsDebugReq
        {
            NewGifts = newGifts.ConvertAll(gift => new GiftContent { Items = new(gift.Items), Message = gift.Message }),
            UserId = userId,
        }), _ => onSuccess?.Invoke(), onFailure, displayErrors);

    public void AddRewardItemsDebug(List<IRewardItem> rewardItems, Action? onSuccess, Action? onFailure, bool displayErrors) =>
        Call("Failed to add reward items", client => client.AddRewardItemsDebugAsync(new AddRewardItemsDebugReq
        {
            RewardItems = rewardItems.ConvertAll(item => new RewardItem { Identifier = item.Identifier, Description = item.Description }),
        }), _ => onSuccess?.Invoke(), onFailure, displayErrors);

    public void DeleteRewardItemsDebug(List<string> identifiers, Action? onSuccess, Action? onFailure, bool displayErrors) =>
        Call("Failed to delete reward items", client => client.DeleteRewardItemsDebugAsync(new() { Identifiers = identifiers }),
            _ => onSuccess?.Invoke(), onFailure, displayErrors);

    /// <summary>
    /// The id must not be null, which UpdateFromServerData ensures by filtering. Types other than
    /// WEB_STORE become Support.
    /// </summary>
    static GiftInfo ToInfo(Gift gift) => new(gift.Id!, gift.Message, gift.SentAtUnixSecs, gift.ClaimedAtUnixSecs,
        gift.Type == GiftType.WEB_STORE ? EGiftType.WebStore : EGiftType.Support,
        gift.PurchaseData is { } purchase ? new GiftPurchaseData(purchase.BundleSku ?? "") : null, gift.Items ?? []);

    /// <summary>
    /// An answer without data empties the list instead of keeping the old one, and listeners are
    /// told all the same.
    /// </summary>
    void UpdateFromServerData(GiftsData? data)
    {
        _gifts = [.. (data?.Gifts ?? []).Where(gift => gift?.Id != null).Select(ToInfo)];
        OnGiftsUpdated?.Invoke();
    }

    /// <summary>
    /// Offline, onFailure runs before this method returns, so a caller must set its own state
    /// before calling, as LetterServiceItem does. The displayErrors flag governs only the logging;
    /// onFailure is invoked either way.
    /// </summary>
    void Call<T>(string failed, Func<BackendHttpClient, Task<T>> call, Action<T> onSuccess, Action? onFailure, bool displayErrors)
    {
        if (server.IsOnline)
        {
            call(server.Client!).Then(onSuccess, Fail, Fail);
            return;
        }

        // Playing without a server is nothing to warn of.
        if (displayErrors) log.Info("GiftService: Backend client not ready.");
        onFailure?.Invoke();

        void Fail(Exception failure)
        {
            if (displayErrors) log.Warning($"{failed}. {failure.Message}");
            onFailure?.Invoke();
        }
    }
}
