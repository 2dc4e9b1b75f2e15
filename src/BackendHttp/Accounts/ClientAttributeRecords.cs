/*
 * Holds the JSON shapes for reporting a client's platform, version and install source at session
 * start, and for reading or deleting such attributes by user id. OnSessionInitReq sends the three
 * as plain strings, whereas ClientAttributes returns each in an object of its own with its own
 * update time.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class OnSessionInitReq
{
    [JsonProperty("platform")] public string? Platform { get; set; }
    [JsonProperty("version")] public string? Version { get; set; }
    [JsonProperty("install_source")] public string? InstallSource { get; set; }
}

/// <summary>
/// Has no members, yet the server must answer with a JSON object: an empty text makes Exchange
/// throw.
/// </summary>
public sealed class OnSessionInitResp;

public sealed class GetUserClientAttributesReq
{
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class GetUserClientAttributesResp
{
    [JsonProperty("client_attributes")] public ClientAttributes? ClientAttributes { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

/// <summary>
/// Each part is null when the answer leaves it out, so check a part before reading its value or
/// time.
/// </summary>
public sealed class ClientAttributes
{
    [JsonProperty("platform")] public ClientPlatform? Platform { get; set; }
    [JsonProperty("version")] public ClientVersion? Version { get; set; }
    [JsonProperty("install_source")] public ClientInstallSource? InstallSource { get; set; }
}

public sealed class ClientPlatform
{
    /// <summary>
    /// A null platform can stand beside a set time, as the two are read independently.
    /// </summary>
    [JsonProperty("platform")] public string? Platform { get; set; }
    [JsonProperty("updated_unix")] public long UpdatedUnix { get; set; }
}

public sealed class ClientVersion
{
    [JsonProperty("version")] public string? Version { get; set; }
    [JsonProperty("updated_unix")] public long UpdatedUnix { get; set; }
}

public sealed class ClientInstallSource
{
    /// <summary>
    /// Null, not empty, when the answer has no such member.
    /// </summary>
    [JsonProperty("install_source_history")] public Dictionary<string, int>? InstallSourceHistory { get; set; }
    [JsonProperty("install_source")] public string? InstallSource { get; set; }
    [JsonProperty("updated_unix")] public long UpdatedUnix { get; set; }
}

public sealed class DeleteUserClientAttributesReq
{
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class DeleteUserClientAttributesResp;

/// <summary>
/// A null UserId is left out, so the body becomes {}.
/// </summary>
public sealed class GetUserLastActiveTimeReq
{
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class GetUserLastActiveTimeResp
{
    [JsonProperty("user_id")] public string? UserId { get; set; }
    /// <summary>
    /// Not nullable: a missing time reads as 0 and looks the same as a sent 0.
    /// </summary>
    [JsonProperty("last_active_time_unix")] public long LastActiveTimeUnix { get; set; }
}
