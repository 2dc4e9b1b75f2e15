namespace Brimvale.GameServer;

/// <param name="Recipient">A player, or <see cref="Everybody"/> who had an account when it was sent.</param>
sealed record StoredGift(string Id, string Recipient, string Message, Dictionary<string, int> Items, long Sent)
{
    public const string Everybody = "all";

    public Gift AsSeen() => new() { Id = Id, Message = Message, Items = Items, SentAtUnixSecs = Sent, Type = GiftType.SUPPORT };
}

/// <param name="TokenHash">
/// Tells a claim that is repeated, because its answer was lost, from that of another device. It is the claim key that came along, if any.
/// </param>
sealed record GiftClaim(string GiftId, string UserId, long Time, string TokenHash);
