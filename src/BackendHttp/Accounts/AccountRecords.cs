/*
 * Holds the JSON shapes for reading and changing an account. BackendHttpClient sends and receives
 * them through ApiJson, which leaves null members out when writing; a member missing from an
 * answer stays null. Account is also nested in the answers of other account calls.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class Account
{
    [JsonProperty("user")] public User? User { get; set; }
    [JsonProperty("devices")] public List<AccountDevice>? Devices { get; set; }
    [JsonProperty("email")] public string? Email { get; set; }
    [JsonProperty("disable_time")] public string? DisableTime { get; set; }
}

/// <summary>
/// The times are kept as the text the server sent; nothing here parses them.
/// </summary>
public sealed class User
{
    [JsonProperty("badge_ids")] public List<string>? BadgeIds { get; set; }
    [JsonProperty("device_ids")] public List<string>? DeviceIds { get; set; }
    [JsonProperty("zarnok_ids")] public List<string>? ZarnokIds { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("display_name")] public string? DisplayName { get; set; }
    [JsonProperty("country_code")] public string? CountryCode { get; set; }
    [JsonProperty("avatar_id")] public string? AvatarId { get; set; }
    [JsonProperty("avatar_url")] public string? AvatarUrl { get; set; }
    [JsonProperty("frame_id")] public string? FrameId { get; set; }
    [JsonProperty("facebook_id")] public string? FacebookId { get; set; }
    [JsonProperty("google_id")] public string? GoogleId { get; set; }
    [JsonProperty("create_time")] public string? CreateTime { get; set; }
    [JsonProperty("update_time")] public string? UpdateTime { get; set; }
    [JsonProperty("apple_id")] public string? AppleId { get; set; }
}

/// <summary>
/// Travels both ways: listed in an Account, and sent as the body when a device is authenticated,
/// linked or unlinked.
/// </summary>
public sealed class AccountDevice
{
    [JsonProperty("id")] public string? Id { get; set; }
}

/// <summary>
/// A null member is not written at all, so setting only DisplayName sends just display_name.
/// </summary>
public sealed class UpdateAccountRequest
{
    [JsonProperty("display_name")] public string? DisplayName { get; set; }
    [JsonProperty("avatar_url")] public string? AvatarUrl { get; set; }
}

/// <summary>
/// For calls whose answer carries nothing of use. The answer must still be a JSON object such as
/// {}, because Exchange throws when the text reads as null.
/// </summary>
public sealed class Empty;

public sealed class ZarnokId
{
    [JsonProperty("id")] public string? Id { get; set; }
}

public sealed class ZarnokAccount
{
    [JsonProperty("account")] public Account? Account { get; set; }
    [JsonProperty("zarnok_ids")] public List<ZarnokId>? ZarnokIds { get; set; }
}
