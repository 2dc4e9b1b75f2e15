/*
 * Lets testers send gifts to one player and edit a shared list of reward items. Gifts pass through
 * GiftRules.Send and so obey its limits. The reward items are one JSON list under a single
 * setting, which ChangeRewardItems reads, changes and writes back in one transaction.
 */
namespace Brimvale.GameServer;

/// <summary>The testers' calls: with them any player gives anything to anybody, so they are mapped only where debug calls are on.</summary>
sealed class GiftDebugEndpoints(IGameStore store, TimeProvider time)
{
    const string RewardItemsSetting = "reward_items";

    public void Map(Api api)
    {
        api.ForPlayers("POST /v2/gifts/send/debug", Send);
        api.ForPlayers("POST /v2/reward_items/add/debug", AddRewardItems);
        api.ForPlayers("POST /v2/reward_items/delete/debug", DeleteRewardItems);
    }

    SendGiftsDebugResp Send(ApiRequest request)
    {
        var given = request.Body<SendGiftsDebugReq>();
        var userId = string.IsNullOrEmpty(given.UserId) ? request.UserId : given.UserId;
        // A null gift becomes one without items, which Send then refuses.
        var gifts = (given.NewGifts ?? []).ConvertAll(gift =>
            new StoredGift(Guid.NewGuid().ToString(), userId, gift?.Message ?? "", gift?.Items ?? [], time.Seconds()));
        return store.Transact(data =>
        {
            // Send looks up the recipient too, but it does not run for an empty list, and it lets
            // a gift to everybody pass without an account.
            if (data.FindAccount(userId) is null) throw Refusal.NotFound("There is no such player.");
            foreach (var gift in gifts) GiftRules.Send(data, gift);
            return new SendGiftsDebugResp { UserId = userId, Gifts = gifts.ConvertAll(gift => gift.AsSeen()) };
        });
    }

    AddRewardItemsDebugResp AddRewardItems(ApiRequest request)
    {
        var added = request.Body<AddRewardItemsDebugReq>().RewardItems ?? [];
        foreach (var item in added) Refusal.Require(item?.Identifier, "identifier");
        // UnionBy keeps the first item of each identifier, so a new item replaces the stored one,
        // and the added items come to stand in front.
        return new() { RewardItems = ChangeRewardItems(items => added.UnionBy(items, item => item.Identifier)) };
    }

    DeleteRewardItemsDebugResp DeleteRewardItems(ApiRequest request)
    {
        var deleted = request.Body<DeleteRewardItemsDebugReq>().Identifiers ?? [];
        // Identifiers that are not in the list are ignored.
        return new() { RewardItems = ChangeRewardItems(items => items.ExceptBy(deleted, item => item.Identifier)) };
    }

    List<RewardItem> ChangeRewardItems(Func<List<RewardItem>, IEnumerable<RewardItem>> change) => store.Transact(data =>
    {
        var items = change(ApiJson.Read<List<RewardItem>>(data.FindSetting(RewardItemsSetting) ?? "[]")!).ToList();
        data.PutSetting(RewardItemsSetting, ApiJson.Write(items));
        return items;
    });
}
