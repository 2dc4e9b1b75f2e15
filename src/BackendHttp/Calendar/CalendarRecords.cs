/*
 * Holds the JSON shapes of the feature instance list: the request describes the player, device and
 * app, and the answer gives two separate lists, one of instances with timing and state and one of
 * permanent instances without either. Lists and nested objects are null, not empty, when the
 * answer leaves them out.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class FeatureInstanceListReq
{
    [JsonProperty("dw_params")] public DWParams? DwParams { get; set; }
}

/// <summary>
/// The int members are written even when never set, so an unfilled count reaches the server as 0; a
/// null string is left out instead. A caller who doesn't know a number can't express that here.
/// </summary>
public sealed class DWParams
{
    /// <summary>
    /// Keys are written as they stand, nested under custom_params and not merged with the members
    /// below.
    /// </summary>
    [JsonProperty("custom_params")] public Dictionary<string, string>? CustomParams { get; set; }
    [JsonProperty("app_open_count")] public int AppOpenCount { get; set; }
    [JsonProperty("app_version")] public string? AppVersion { get; set; }
    [JsonProperty("bundle_id")] public string? BundleId { get; set; }
    [JsonProperty("device_manufacturer")] public string? DeviceManufacturer { get; set; }
    [JsonProperty("device_model")] public string? DeviceModel { get; set; }
    [JsonProperty("games_count")] public int GamesCount { get; set; }
    [JsonProperty("platform")] public string? Platform { get; set; }
    [JsonProperty("sessions_count")] public int SessionsCount { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
    [JsonProperty("pmk_version")] public string? PmkVersion { get; set; }
    [JsonProperty("advertising_id")] public string? AdvertisingId { get; set; }
    [JsonProperty("best_score")] public int BestScore { get; set; }
    [JsonProperty("developer_device_id")] public string? DeveloperDeviceId { get; set; }
    /// <summary>
    /// Text, as is WinRate, so the caller chooses how the number is formatted; a culture-dependent
    /// format would change what is sent.
    /// </summary>
    [JsonProperty("level")] public string? Level { get; set; }
    [JsonProperty("win_rate")] public string? WinRate { get; set; }
    [JsonProperty("adjust_ad_id")] public string? AdjustAdId { get; set; }
    [JsonProperty("locale")] public string? Locale { get; set; }
    [JsonProperty("session_id")] public string? SessionId { get; set; }
    [JsonProperty("activity_days_count")] public int ActivityDaysCount { get; set; }
    [JsonProperty("days_since_install")] public int DaysSinceInstall { get; set; }
    [JsonProperty("last_active_since")] public int LastActiveSince { get; set; }
    [JsonProperty("total_playtime_last_7_days")] public int TotalPlaytimeLast7Days { get; set; }
    [JsonProperty("total_playtime_last_30_days")] public int TotalPlaytimeLast30Days { get; set; }
    [JsonProperty("watched_rv_last_1_month")] public int WatchedRvLast1Month { get; set; }
    [JsonProperty("watched_rv_last_2_month")] public int WatchedRvLast2Month { get; set; }
    [JsonProperty("watched_rv_last_3_month")] public int WatchedRvLast3Month { get; set; }
}

public sealed class FeatureInstanceListResp
{
    [JsonProperty("instances")] public List<FeatureInstance>? Instances { get; set; }
    [JsonProperty("permanent_instances")] public List<PermanentInstance>? PermanentInstances { get; set; }
}

/// <summary>
/// FeatureId and InstanceId are separate, so a list can hold several instances of one feature; use
/// InstanceId to tell them apart.
/// </summary>
public sealed class FeatureInstance
{
    [JsonProperty("timing_data")] public TimingData? TimingData { get; set; }
    [JsonProperty("requirements")] public List<Requirement>? Requirements { get; set; }
    [JsonProperty("feature_id")] public string? FeatureId { get; set; }
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
    /// <summary>
    /// If the answer has no state this stays at the enum's first value, NOT_STARTED.
    /// </summary>
    [JsonProperty("state")] public FeatureState State { get; set; }
    [JsonProperty("anticipation_secs")] public int AnticipationSecs { get; set; }
    [JsonProperty("config_version")] public string? ConfigVersion { get; set; }
    [JsonProperty("container_id")] public string? ContainerId { get; set; }
    [JsonProperty("parent_container_id")] public string? ParentContainerId { get; set; }
}

/// <summary>
/// Has neither an instance id nor timing, so code that handles both lists can't rely on those.
/// </summary>
public sealed class PermanentInstance
{
    [JsonProperty("requirements")] public List<Requirement>? Requirements { get; set; }
    [JsonProperty("feature_id")] public string? FeatureId { get; set; }
    [JsonProperty("container_id")] public string? ContainerId { get; set; }
    [JsonProperty("config_version")] public string? ConfigVersion { get; set; }
}

/// <summary>
/// When the whole object is missing, FeatureInstance.TimingData is null; when only a number is
/// missing, that number reads as 0.
/// </summary>
public sealed class TimingData
{
    [JsonProperty("start_delta_seconds")] public long StartDeltaSeconds { get; set; }
    [JsonProperty("end_delta_seconds")] public long EndDeltaSeconds { get; set; }
}

/// <summary>
/// Both parts are text, so a numeric value must be parsed by whoever evaluates it.
/// </summary>
public sealed class Requirement
{
    [JsonProperty("type")] public string? Type { get; set; }
    [JsonProperty("value")] public string? Value { get; set; }
}

/// <summary>
/// The names are the wire format: ApiJson reads and writes enums by name, so "RUNNING" must match a
/// member. Renaming one breaks reading, and an unknown name throws a JsonException that fails the
/// whole list. Keep NOT_STARTED first, as it is also the default.
/// </summary>
public enum FeatureState { NOT_STARTED, ANTICIPATION, RUNNING, FINISHED }
