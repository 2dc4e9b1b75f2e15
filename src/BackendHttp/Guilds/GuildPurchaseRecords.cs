/*
 * Carries guild purchases, boosts and gifts as JSON through plain Json.NET classes that hold no
 * logic and check nothing themselves. Buying tokens and applying them to a boost are two steps
 * with a status each, and the purchase-apply pair joins both in one round trip. The ordinary
 * answers bring back a whole GuildIapData, so a caller can replace its view of balances, active
 * boosts and gifts after a call. Keys missing from the JSON leave null references and zero
 * numbers, so readers need a null check at each level. The JsonProperty names are the contract and
 * must stay when a C# property is renamed.
 */
using Newtonsoft.Json;

namespace BackendHttp;

/// <summary>
/// The hash sits beside the data and not inside it, so GuildIapData keeps the same shape here as in
/// the answers.
/// </summary>
public sealed class GuildIapFeedData
{
    [JsonProperty("data")] public GuildIapData? Data { get; set; }
    [JsonProperty("hash")] public string? Hash { get; set; }
}

public sealed class GuildIapData
{
    [JsonProperty("current_config")] public GuildIapConf? CurrentConfig { get; set; }
    /// <summary>
    /// Reading a key that is absent throws, so look a balance up with TryGetValue and handle the
    /// null dictionary first.
    /// </summary>
    [JsonProperty("boost_token_balances")] public Dictionary<string, int>? BoostTokenBalances { get; set; }
    [JsonProperty("active_boosts")] public Dictionary<string, GuildIapActiveBoostData>? ActiveBoosts { get; set; }
    [JsonProperty("gifts")] public List<GuildIapGift>? Gifts { get; set; }
}

/// <summary>
/// Lengths of time are given in seconds here, while gifts carry absolute Unix times. With a
/// GiftTtlSecs of 3600, a gift created at 1000 would run out at 4600, but ExpiresUnix travels on
/// its own and is not derived from this number.
/// </summary>
public sealed class GuildIapConf
{
    [JsonProperty("boost_type_confs")] public Dictionary<string, GuildIapBoostTypeConf>? BoostTypeConfs { get; set; }
    [JsonProperty("max_parallel_boosts")] public int MaxParallelBoosts { get; set; }
    [JsonProperty("gift_ttl_secs")] public int GiftTtlSecs { get; set; }
}

/// <summary>
/// Has its own tier list beside the one in GuildIapBoostTypeConf, so a running boost can be read
/// without the configuration, and the two lists can differ.
/// </summary>
public sealed class GuildIapActiveBoostData
{
    [JsonProperty("tier_boosts_x100")] public List<int>? TierBoostsX100 { get; set; }
    [JsonProperty("contributions")] public List<GuildIapBoostContribution>? Contributions { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("boost_type")] public string? BoostType { get; set; }
    /// <summary>
    /// A long, because seconds since 1970 outgrow an int after 2147483647.
    /// </summary>
    [JsonProperty("start_unix")] public long StartUnix { get; set; }
    [JsonProperty("end_unix")] public long EndUnix { get; set; }
    [JsonProperty("cur_tier")] public int CurTier { get; set; }
}

public sealed class GuildIapGift
{
    [JsonProperty("gifting_user")] public PlayerData? GiftingUser { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("created_unix")] public long CreatedUnix { get; set; }
    [JsonProperty("expires_unix")] public long ExpiresUnix { get; set; }
}

public sealed class GuildIapBoostTypeConf
{
    [JsonProperty("tier_boosts_x100")] public List<int>? TierBoostsX100 { get; set; }
    [JsonProperty("boost_type")] public string? BoostType { get; set; }
    [JsonProperty("duration_secs")] public int DurationSecs { get; set; }
}

/// <summary>
/// Records who moved a boost and how far: a lift from tier 1 to tier 3 has StartTier 1 and EndTier
/// 3.
/// </summary>
public sealed class GuildIapBoostContribution
{
    [JsonProperty("player")] public PlayerData? Player { get; set; }
    [JsonProperty("start_tier")] public int StartTier { get; set; }
    [JsonProperty("end_tier")] public int EndTier { get; set; }
    [JsonProperty("unix_secs")] public long UnixSecs { get; set; }
}

public sealed class GuildInventoryDebugItemsAddReq
{
    [JsonProperty("new_items")] public GuildInventoryData? NewItems { get; set; }
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildInventoryData
{
    [JsonProperty("icons")] public List<string>? Icons { get; set; }
    [JsonProperty("frames")] public List<string>? Frames { get; set; }
}

public sealed class GuildInventoryGetResp
{
    [JsonProperty("inventory")] public GuildInventoryData? Inventory { get; set; }
}

public sealed class GuildInventoryGetReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
}

public sealed class GuildIapApplyReq
{
    [JsonProperty("apply")] public GuildIapApplyData? Apply { get; set; }
}

/// <summary>
/// Shared by the plain apply, the purchase-apply and the debug purchase-apply requests, so a key
/// added here appears in all three.
/// </summary>
public sealed class GuildIapApplyData
{
    [JsonProperty("boost_type")] public string? BoostType { get; set; }
    [JsonProperty("num_tokens")] public int NumTokens { get; set; }
}

public sealed class GuildIapApplyResp
{
    [JsonProperty("result")] public GuildIapApplyResultData? Result { get; set; }
    [JsonProperty("data")] public GuildIapData? Data { get; set; }
}

/// <summary>
/// Requested and applied tokens are kept apart because a success can still come with an overflow or
/// a shortage. If 10 were requested and 7 applied, the difference of 3 shows only by comparing the
/// two numbers.
/// </summary>
public sealed class GuildIapApplyResultData
{
    [JsonProperty("status")] public GuildIapApplyStatus Status { get; set; }
    [JsonProperty("boost_type")] public string? BoostType { get; set; }
    [JsonProperty("tokens_requested")] public int TokensRequested { get; set; }
    [JsonProperty("tokens_applied")] public int TokensApplied { get; set; }
}

public sealed class GuildIapDebugDeleteBoostReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("boost_type")] public string? BoostType { get; set; }
}

/// <summary>
/// Becomes an empty JSON object: it brings neither a status nor fresh boost data, so the new state
/// has to be read by another call.
/// </summary>
public sealed class GuildIapDebugDeleteBoostResp;

public sealed class GuildIapDebugGiftDeleteReq
{
    [JsonProperty("guild_id")] public string? GuildId { get; set; }
    [JsonProperty("gift_id")] public string? GiftId { get; set; }
}

public sealed class GuildIapDebugGiftDeleteResp;

public sealed class GuildIapDebugGiftGiveReq
{
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class GuildIapDebugGiftGiveResp;

/// <summary>
/// Names the player in UserId, which the ordinary purchase-apply request does not carry; the answer
/// names a user again in RequestedUserId.
/// </summary>
public sealed class GuildIapDebugPurchaseApplyReq
{
    [JsonProperty("purchase")] public GuildIapPurchaseData? Purchase { get; set; }
    [JsonProperty("apply")] public GuildIapApplyData? Apply { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

/// <summary>
/// Sent in the request and present again in GuildIapPurchaseResultData, so an answer can be matched
/// to its transaction by TxId.
/// </summary>
public sealed class GuildIapPurchaseData
{
    [JsonProperty("tx_id")] public string? TxId { get; set; }
    [JsonProperty("boost_type")] public string? BoostType { get; set; }
    [JsonProperty("num_tokens")] public int NumTokens { get; set; }
}

public sealed class GuildIapDebugPurchaseApplyResp
{
    [JsonProperty("requested_user_data")] public GuildIapData? RequestedUserData { get; set; }
    [JsonProperty("purchase_result")] public GuildIapPurchaseResultData? PurchaseResult { get; set; }
    [JsonProperty("apply_result")] public GuildIapApplyResultData? ApplyResult { get; set; }
    [JsonProperty("requested_user_id")] public string? RequestedUserId { get; set; }
}

public sealed class GuildIapPurchaseResultData
{
    [JsonProperty("purchase_data")] public GuildIapPurchaseData? PurchaseData { get; set; }
    [JsonProperty("status")] public GuildIapPurchaseStatus Status { get; set; }
}

public sealed class GuildIapGiftClaimReq
{
    [JsonProperty("gift_id")] public string? GiftId { get; set; }
}

public sealed class GuildIapGiftClaimResp
{
    [JsonProperty("data")] public GuildIapData? Data { get; set; }
    [JsonProperty("status")] public GuildIapGiftClaimStatus Status { get; set; }
}

/// <summary>
/// Names only the transaction: neither a receiver nor a boost type is part of the request.
/// </summary>
public sealed class GuildIapGiftGiveReq
{
    [JsonProperty("tx_id")] public string? TxId { get; set; }
}

public sealed class GuildIapGiftGiveResp
{
    [JsonProperty("data")] public GuildIapData? Data { get; set; }
    [JsonProperty("status")] public GuildIapGiftGiveStatus Status { get; set; }
}

public sealed class GuildIapPurchaseReq
{
    [JsonProperty("purchase")] public GuildIapPurchaseData? Purchase { get; set; }
}

public sealed class GuildIapPurchaseResp
{
    [JsonProperty("result")] public GuildIapPurchaseResultData? Result { get; set; }
    [JsonProperty("data")] public GuildIapData? Data { get; set; }
}

public sealed class GuildIapPurchaseApplyReq
{
    [JsonProperty("purchase")] public GuildIapPurchaseData? Purchase { get; set; }
    [JsonProperty("apply")] public GuildIapApplyData? Apply { get; set; }
}

/// <summary>
/// Each half has its own status, so check PurchaseResult and ApplyResult separately: tokens may be
/// bought and yet not applied.
/// </summary>
public sealed class GuildIapPurchaseApplyResp
{
    [JsonProperty("purchase_result")] public GuildIapPurchaseResultData? PurchaseResult { get; set; }
    [JsonProperty("apply_result")] public GuildIapApplyResultData? ApplyResult { get; set; }
    [JsonProperty("data")] public GuildIapData? Data { get; set; }
}

public sealed class GuildIapSyncReq;

public sealed class GuildIapSyncResp
{
    [JsonProperty("data")] public GuildIapData? Data { get; set; }
}

/// <summary>
/// Values follow the order, from FAILURE at 0 to FAILURE_MAX_PARALLEL_BOOSTS_REACHED at 6. Json.NET
/// writes enums as numbers unless a converter is set, so add new members at the end. A missing
/// status reads as FAILURE. Three members begin with SUCCESS, and a test for SUCCESS alone misses
/// the overflow and shortage cases.
/// </summary>
public enum GuildIapApplyStatus
{
    FAILURE,
    SUCCESS,
    SUCCESS_TOKEN_OVERFLOW,
    SUCCESS_TOKEN_SHORTAGE,
    FAILURE_NO_TOKENS,
    FAILURE_ALREADY_AT_MAX_TIER,
    FAILURE_MAX_PARALLEL_BOOSTS_REACHED,
}

/// <summary>
/// A duplicate (2) and a retry (3) are told apart from a plain failure (0), so a caller can treat a
/// transaction already seen differently from one to send again.
/// </summary>
public enum GuildIapPurchaseStatus { FAILURE, SUCCESS, FAILURE_DUPLICATE, FAILURE_RETRY }

public enum GuildIapGiftClaimStatus { FAILURE, SUCCESS }

public enum GuildIapGiftGiveStatus { FAILURE, SUCCESS, FAILURE_DUPLICATE }
