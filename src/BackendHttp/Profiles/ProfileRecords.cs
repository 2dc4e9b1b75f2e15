/*
 * Holds the JSON bodies of the profile calls, with PlayerData at their centre. The Pantheon and
 * Kraken leaderboards list the same type, so a change to its fields reaches those replies too, and
 * the getters of IBackendPlayerData read straight from its properties.
 */
using Newtonsoft.Json;

namespace BackendHttp;

/// <summary>
/// Serialises to an empty JSON object, so the body cannot say whose profile is wanted.
/// </summary>
public sealed class GetPlayerProfileReq;

public sealed class GetPlayerProfileResp
{
    [JsonProperty("player_profile")] public PlayerData? PlayerProfile { get; set; }
}

public sealed partial class PlayerData
{
    [JsonProperty("badge")] public Badge? Badge { get; set; }
    [JsonProperty("guild")] public GuildData? Guild { get; set; }
    /// <summary>
    /// Order matters: GetBattleInfoJson takes the entry at index 0, so a badge id put before the
    /// snapshot would reach code that expects JSON. A null or empty list makes that getter return
    /// an empty string.
    /// </summary>
    [JsonProperty("badge_ids")] public List<string>? BadgeIds { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
    [JsonProperty("display_name")] public string? DisplayName { get; set; }
    [JsonProperty("avatar_url")] public string? AvatarUrl { get; set; }
    [JsonProperty("avatar_id")] public string? AvatarId { get; set; }
    [JsonProperty("points")] public long Points { get; set; }
    [JsonProperty("position_in_ranking")] public int PositionInRanking { get; set; }
    [JsonProperty("country_code")] public string? CountryCode { get; set; }
    [JsonProperty("subscription_type")] public SubscriptionType SubscriptionType { get; set; }
    [JsonProperty("frame_id")] public string? FrameId { get; set; }
    [JsonProperty("online")] public bool Online { get; set; }
    [JsonProperty("last_active_unix")] public long LastActiveUnix { get; set; }
}

public sealed class Badge
{
    [JsonProperty("best_position")] public int BestPosition { get; set; }
    /// <summary>
    /// Can be read but not set: the badge update request has no such field.
    /// </summary>
    [JsonProperty("counter")] public int Counter { get; set; }
    [JsonProperty("campaign_id")] public string? CampaignId { get; set; }
    [JsonProperty("tier")] public int Tier { get; set; }
}

public sealed class GuildData
{
    [JsonProperty("name_override")] public NameOverride? NameOverride { get; set; }
    [JsonProperty("frame_override")] public FrameOverride? FrameOverride { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("logo")] public string? Logo { get; set; }
}

public sealed class NameOverride
{
    [JsonProperty("values")] public List<string>? Values { get; set; }
}

public sealed class FrameOverride
{
    [JsonProperty("values")] public List<string>? Values { get; set; }
}

/// <summary>
/// Names the player to change through UserId, which the ordinary profile update has no field for.
/// </summary>
public sealed class UpdatePlayerProfileBadgeReq
{
    [JsonProperty("user_id")] public string? UserId { get; set; }
    [JsonProperty("best_position")] public int BestPosition { get; set; }
    [JsonProperty("campaign_id")] public string? CampaignId { get; set; }
    [JsonProperty("tier")] public int Tier { get; set; }
}

public sealed class UpdatePlayerProfileBadgeResp;

public sealed class UpdatePlayerProfileReq
{
    /// <summary>
    /// Put the battle snapshot first, since GetBattleInfoJson looks at nothing but the first entry.
    /// </summary>
    [JsonProperty("badge_ids")] public List<string>? BadgeIds { get; set; }
    [JsonProperty("display_name")] public string? DisplayName { get; set; }
    [JsonProperty("avatar_id")] public string? AvatarId { get; set; }
    [JsonProperty("avatar_url")] public string? AvatarUrl { get; set; }
    [JsonProperty("country_code")] public string? CountryCode { get; set; }
    [JsonProperty("frame_id")] public string? FrameId { get; set; }
}

public sealed class UpdatePlayerProfileResp
{
    [JsonProperty("player_profile")] public PlayerData? PlayerProfile { get; set; }
    /// <summary>
    /// SUCCESS is 0, so a reply that omits the result also reads as a success. Look at NameFault
    /// when this is INVALID_DISPLAY_NAME.
    /// </summary>
    [JsonProperty("result")] public UpdatePlayerProfileResult Result { get; set; }

    /// <summary>What is wrong with an invalid name.</summary>
    [JsonProperty("name_fault")] public NameFault NameFault { get; set; }
}

public sealed class GetPlayerProfilesReq
{
    [JsonProperty("user_ids")] public List<string>? UserIds { get; set; }
}

public sealed class GetPlayerProfilesResp
{
    /// <summary>
    /// Look entries up with TryGetValue: the indexer throws for an id that has no profile in the
    /// reply, and the whole map is null if the field is left out.
    /// </summary>
    [JsonProperty("player_profiles")] public Dictionary<string, PlayerData>? PlayerProfiles { get; set; }
}

/// <summary>
/// The order sets the numbers: NO_SUB 0, GOLD 1, ELITE 2. Add new members at the end, since
/// Json.NET writes enums as numbers unless a string converter is set.
/// </summary>
public enum SubscriptionType
{
    NO_SUB,
    GOLD,
    ELITE,
}

public enum UpdatePlayerProfileResult
{
    SUCCESS,
    INVALID_DISPLAY_NAME,
    INVALID_COUNTRY_CODE,
}
