/*
 * Shows a player's waiting gifts and records what has been claimed or taken. Whether a gift waits
 * is worked out on each call, from the stored gifts, the standing gifts and the player's claims.
 * Rewards that the game pays itself are claims too, told apart by the beginning of their id. Each
 * claim holds a key, so that a call repeated with the same key gets the same yes, while another
 * key is told no.
 */
namespace Brimvale.GameServer;

/// <summary>A player's box of gifts. The server only keeps who has claimed what; the game grants the goods.</summary>
sealed class GiftEndpoints(IGameStore store, GameServerSettings settings)
{
    const int MostGifts = 100;
    const int KeptSeconds = 100 * 24 * 3600;

    /// <summary>Far more than any player earns, so that nobody fills the store with made-up names.</summary>
    const int MostTaken = 5000;

    /// <summary>No gift that is sent can have such an id.</summary>
    const string RewardPrefix = GiftRules.StandingPrefix + "reward-";

    readonly StandingGifts _standing = new(settings);

    public void Map(Api api)
    {
        api.ForPlayers("POST /v2/gifts", request => store.Transact(data => new GetPendingGiftsResp { Data = Box(data, request.UserId) }));
        api.ForPlayers("POST /v2/gifts/claim", Claim);
        api.ForPlayers("POST /v2/rewards/take", Take);
    }

    ClaimGiftsResp Claim(ApiRequest request)
    {
        var wish = request.Body<ClaimGiftsReq>();
        var ids = wish.GiftIds ?? [];
        if (ids.Count > MostGifts) throw Refusal.Invalid($"A call takes up to {MostGifts} gifts.");
        // Without a claim key, the hash of the request's token takes its place, so a repeat counts
        // as the same claim only under that token.
        var key = wish.ClaimKey == null ? request.TokenHash : Refusal.Require(wish.ClaimKey, "claim key", longest: GiftRules.LongestId);
        return store.Transact(data =>
        {
            // Ids that are not waiting are passed over without an error and answered with false
            // below, unless this key claimed them earlier.
            foreach (var gift in Pending(data, request.UserId).Where(gift => ids.Contains(gift.Id)))
                data.AddClaim(new GiftClaim(gift.Id, request.UserId, settings.Time.Seconds(), key));

            // The claims are read after the new ones are added, so both new and earlier claims of
            // this key count. Distinct is needed because ToDictionary throws on a repeated id.
            var own = data.ClaimsOf(request.UserId).Where(claim => claim.TokenHash == key).Select(claim => claim.GiftId);
            var answers = ids.OfType<string>().Distinct().ToDictionary(id => id, own.ToHashSet().Contains);
            return new ClaimGiftsResp { ClaimedGifts = answers, Data = Box(data, request.UserId) };
        });
    }

    // What the game pays itself is noted like a gift.
    TakeRewardResp Take(ApiRequest request)
    {
        var wish = request.Body<TakeRewardReq>();
        // The prefix has 16 characters, which leaves 48 for the reward within the 64 of an id.
        var id = RewardPrefix + Refusal.Require(wish.Reward, "reward", longest: GiftRules.LongestId - RewardPrefix.Length);
        var key = Refusal.Require(wish.ClaimKey, "claim key", longest: GiftRules.LongestId);
        return store.Transact(data =>
        {
            data.ClaimAccount(request.UserId);
            var claims = data.ClaimsOf(request.UserId);
            var taken = claims.Find(claim => claim.GiftId == id);
            // The limit counts claimed gifts as well, but stops only new rewards; one already
            // taken still gets its answer.
            if (taken == null && claims.Count >= MostTaken) throw Refusal.Invalid("No player takes so many rewards.");
            if (taken == null) data.AddClaim(new GiftClaim(id, request.UserId, settings.Time.Seconds(), key));
            return new TakeRewardResp { Granted = taken == null || taken.TokenHash == key };
        });
    }

    /// <summary>
    /// The cut comes after sorting, so the newest gifts are shown, and older ones move up as these
    /// are claimed.
    /// </summary>
    GiftsData Box(IStoreTransaction data, string userId) =>
        new() { Gifts = [.. Pending(data, userId).Take(MostGifts).Select(gift => gift.AsSeen())] };

    List<StoredGift> Pending(IStoreTransaction data, string userId)
    {
        var (account, now) = (data.Account(userId), settings.Time.Seconds());
        var begun = account.BeginningAt(now);
        var claimed = data.ClaimsOf(userId).Select(claim => claim.GiftId).ToHashSet();
        // A stored gift dated ahead of the clock counts as sent now, while a standing gift stays
        // hidden until its day. Both drop out once more than 100 days have passed since they were
        // sent.
        return
        [
            .. data.GiftsFor(userId, sentFrom: begun).Select(gift => gift with { Sent = Math.Min(gift.Sent, now) })
                .Concat(_standing.For(userId, begun).Where(gift => gift.Sent <= now))
                .Where(gift => now <= gift.Sent + KeptSeconds && !claimed.Contains(gift.Id))
                .OrderByDescending(gift => gift.Sent),
        ];
    }
}
