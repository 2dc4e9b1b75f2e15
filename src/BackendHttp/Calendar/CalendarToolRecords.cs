/*
 * Holds the JSON shapes for managing feature configs and for the debug calls that schedule, group
 * and end instances. FeatureInstanceConfig is shared by reading and upserting, so a config that
 * was fetched can be changed and sent back as it is.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class FeatureInstanceDeleteConfigReq
{
    [JsonProperty("config_id")] public string? ConfigId { get; set; }
}

public sealed class FeatureInstanceDeleteConfigResp;

public sealed class FeatureInstanceGetConfigsReq
{
    [JsonProperty("feature_id")] public string? FeatureId { get; set; }
}

public sealed class FeatureInstanceGetConfigsResp
{
    [JsonProperty("configs")] public List<FeatureInstanceConfig>? Configs { get; set; }
}

/// <summary>
/// When upserting, null strings are left out of the body, but Deprecated is always written. Start
/// from the fetched config, or a deprecated one is sent as false.
/// </summary>
public sealed class FeatureInstanceConfig
{
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("feature_id")] public string? FeatureId { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }
    /// <summary>
    /// A string: structured content goes in as escaped text, not as nested JSON.
    /// </summary>
    [JsonProperty("value")] public string? Value { get; set; }
    [JsonProperty("deprecated")] public bool Deprecated { get; set; }
}

public sealed class FeatureInstanceUpsertConfigReq
{
    [JsonProperty("config")] public FeatureInstanceConfig? Config { get; set; }
}

public sealed class FeatureInstanceUpsertConfigResp
{
    [JsonProperty("config")] public FeatureInstanceConfig? Config { get; set; }
}

public sealed class FeatureInstanceDebugEndReq
{
    [JsonProperty("instance_id")] public string? InstanceId { get; set; }
}

public sealed class FeatureInstanceDebugEndResp;

/// <summary>
/// StartInSecs and DurationSecs are sent even when unset, as 0.
/// </summary>
public sealed class FeatureInstanceDebugScheduleContainerReq
{
    [JsonProperty("settings")] public List<FeatureInstanceDebugSetting>? Settings { get; set; }
    [JsonProperty("feature_id")] public string? FeatureId { get; set; }
    [JsonProperty("start_in_secs")] public int StartInSecs { get; set; }
    [JsonProperty("duration_secs")] public int DurationSecs { get; set; }
}

/// <summary>
/// Refers to config, filter and requirement by id only; a null id is left out.
/// </summary>
public sealed class FeatureInstanceDebugSetting
{
    [JsonProperty("config_id")] public string? ConfigId { get; set; }
    [JsonProperty("filter_id")] public string? FilterId { get; set; }
    [JsonProperty("requirement_id")] public string? RequirementId { get; set; }
}

/// <summary>
/// One call can return several instance ids but a single container id.
/// </summary>
public sealed class FeatureInstanceDebugScheduleContainerResp
{
    [JsonProperty("instance_ids")] public List<string>? InstanceIds { get; set; }
    [JsonProperty("container_id")] public string? ContainerId { get; set; }
}

public sealed class FeatureInstanceDebugSetParentReq
{
    [JsonProperty("container_ids")] public List<string>? ContainerIds { get; set; }
    /// <summary>
    /// Null leaves the member out of the body; it isn't sent as an explicit null.
    /// </summary>
    [JsonProperty("parent_container_id")] public string? ParentContainerId { get; set; }
}

public sealed class FeatureInstanceDebugSetParentResp;
