/*
 * Stores gifts and, in rows of their own, who has claimed them. A gift to everybody is a single
 * row with a shared recipient, so claiming never changes the gift; what a player has left follows
 * from GiftsFor and ClaimsOf together.
 */
using System.Data.Common;

namespace Brimvale.GameServer;

sealed partial class SqlStoreTransaction
{
    public bool TryAddGift(StoredGift gift)
    {
        if (Count("SELECT COUNT(*) FROM gifts WHERE id = @p0", gift.Id) > 0) return false;
        InsertOf(gift.Recipient, "INSERT INTO gifts (id, recipient, message, items, sent) VALUES (@p0, @p1, @p2, @p3, @p4)",
            gift.Id, gift.Recipient, gift.Message, StoreJson.Write(gift.Items), gift.Sent);
        return true;
    }

    /// <summary>
    /// The time bounds only gifts to everybody: with sentFrom 100, one sent at 100 is listed and
    /// one at 99 is not, but the player's own from 50 is.
    /// </summary>
    public List<StoredGift> GiftsFor(string userId, long sentFrom) => Query(
        "SELECT id, recipient, message, items, sent FROM gifts WHERE recipient = @p0 OR (recipient = @p1 AND sent >= @p2) ORDER BY id",
        ReadGift, userId, StoredGift.Everybody, sentFrom);

    public List<GiftClaim> ClaimsOf(string userId) => Query("SELECT gift_id, claimed, token_hash FROM gift_claims WHERE user_id = @p0",
        row => new GiftClaim(row.GetString(0), userId, row.GetInt64(1), row.GetString(2)), userId);

    public void AddClaim(GiftClaim claim) => InsertOf(
        claim.UserId, "INSERT INTO gift_claims (user_id, gift_id, claimed, token_hash) VALUES (@p0, @p1, @p2, @p3)",
        claim.UserId, claim.GiftId, claim.Time, claim.TokenHash);

    /// <summary>
    /// Reads by position, so it relies on the column order in GiftsFor.
    /// </summary>
    static StoredGift ReadGift(DbDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetString(2), StoreJson.Read<Dictionary<string, int>>(row.GetString(3)), row.GetInt64(4));
}
