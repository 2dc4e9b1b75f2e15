/*
 * Holds the JSON shapes for gifts, rewards and reward items. GetPendingGiftsResp and
 * ClaimGiftsResp both wrap their gifts in GiftsData, so one reader can handle either, while the
 * debug answer to sending has the list at its top level. Lists, maps and strings are nullable and
 * stay null when the JSON leaves them out, so check them before use.
 */
using Newtonsoft.Json;

namespace BackendHttp;

/// <summary>
/// Has no members, so as JSON it is an empty object.
/// </summary>
public sealed class GetPendingGiftsReq;

public sealed class GetPendingGiftsResp
{
    [JsonProperty("data")] public GiftsData? Data { get; set; }
}

public sealed class GiftsData
{
    [JsonProperty("gifts")] public List<Gift>? Gifts { get; set; }
}

public sealed class Gift
{
    [JsonProperty("purchase_data")] public PurchaseData? PurchaseData { get; set; }
    /// <summary>
    /// One int for each item key, the same shape as in GiftContent, which describes a gift before
    /// it has an id.
    /// </summary>
    [JsonProperty("items")] public Dictionary<string, int>? Items { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("message")] public string? Message { get; set; }
    [JsonProperty("sent_at_unix_secs")] public long SentAtUnixSecs { get; set; }
    /// <summary>
    /// Not nullable, so a gift whose JSON lacks this reads as 0, which is also the first second of
    /// 1970.
    /// </summary>
    [JsonProperty("claimed_at_unix_secs")] public long ClaimedAtUnixSecs { get; set; }
    [JsonProperty("type")] public GiftType Type { get; set; }
}

public sealed class PurchaseData
{
    [JsonProperty("bundle_sku")] public string? BundleSku { get; set; }
}

public sealed class ClaimGiftsReq
{
    [JsonProperty("gift_ids")] public List<string>? GiftIds { get; set; }

    /// <summary>The device's own, as in <see cref="TakeRewardReq"/>. Without it only the same session gets its yes again.</summary>
    [JsonProperty("claim_key")] public string? ClaimKey { get; set; }
}

public sealed class ClaimGiftsResp
{
    [JsonProperty("data")] public GiftsData? Data { get; set; }
    /// <summary>
    /// Holds a bool for each key, so a claim of several gifts can turn out differently for each;
    /// look up the value, not just the key.
    /// </summary>
    [JsonProperty("claimed_gifts")] public Dictionary<string, bool>? ClaimedGifts { get; set; }
}

public sealed class SendGiftsDebugReq
{
    [JsonProperty("new_gifts")] public List<GiftContent>? NewGifts { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class GiftContent
{
    [JsonProperty("items")] public Dictionary<string, int>? Items { get; set; }
    [JsonProperty("message")] public string? Message { get; set; }
}

public sealed class SendGiftsDebugResp
{
    [JsonProperty("gifts")] public List<Gift>? Gifts { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class AddRewardItemsDebugReq
{
    [JsonProperty("reward_items")] public List<RewardItem>? RewardItems { get; set; }
}

public sealed class RewardItem
{
    [JsonProperty("identifier")] public string? Identifier { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }
}

public sealed class AddRewardItemsDebugResp
{
    [JsonProperty("reward_items")] public List<RewardItem>? RewardItems { get; set; }
}

public sealed class DeleteRewardItemsDebugReq
{
    [JsonProperty("identifiers")] public List<string>? Identifiers { get; set; }
}

public sealed class DeleteRewardItemsDebugResp
{
    [JsonProperty("reward_items")] public List<RewardItem>? RewardItems { get; set; }
}

/// <summary>
/// SUPPORT has the number 0, so a gift whose type is missing reads as SUPPORT.
/// </summary>
public enum GiftType
{
    SUPPORT,
    WEB_STORE,
}

/// <summary>Asks for a reward that the game itself pays, but only on one of the player's devices.</summary>
public sealed class TakeRewardReq
{
    [JsonProperty("reward")] public string? Reward { get; set; }

    /// <summary>The device's own. Whoever has taken a reward gets it again, in case the answer was lost.</summary>
    [JsonProperty("claim_key")] public string? ClaimKey { get; set; }
}

public sealed class TakeRewardResp
{
    /// <summary>
    /// Three outcomes: true, false, and null when the answer says nothing. Compare with true, so
    /// that null doesn't count as a grant.
    /// </summary>
    [JsonProperty("granted")] public bool? Granted { get; set; }
}
