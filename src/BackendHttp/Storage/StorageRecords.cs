/*
 * Shapes the bodies of the storage calls, which Json.NET maps by the JsonProperty names: those
 * strings are the contract with the server, so renaming a C# property leaves the JSON as it was.
 * Requests hold lists of ids or objects; answers hold the objects read or the acks of a write.
 * Values come in two forms, as a string in the plain types and as a JSON object in the Json types.
 * Both reads share one request type and both writes share one answer type, so a change to either
 * touches two calls.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace BackendHttp;

public sealed class ReadStorageObjectsRequest
{
    [JsonProperty("object_ids")] public List<ReadStorageObjectId>? ObjectIds { get; set; }
}

public sealed class ReadStorageObjectId
{
    [JsonProperty("collection")] public string? Collection { get; set; }
    [JsonProperty("key")] public string? Key { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class StorageObjects
{
    [JsonProperty("objects")] public List<StorageObject>? Objects { get; set; }
}

public sealed class StorageObject
{
    [JsonProperty("collection")] public string? Collection { get; set; }
    [JsonProperty("key")] public string? Key { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
    /// <summary>
    /// A string as far as JSON goes: a value such as {"level":3} would arrive with its quotes
    /// escaped, and the caller has to parse it.
    /// </summary>
    [JsonProperty("value")] public string? Value { get; set; }
    [JsonProperty("version")] public string? Version { get; set; }
    [JsonProperty("update_time")] public string? UpdateTime { get; set; }
}

public sealed class WriteStorageObjectsRequest
{
    [JsonProperty("objects")] public List<WriteStorageObject>? Objects { get; set; }
}

/// <summary>
/// Names no user, unlike ReadStorageObjectId; a user_id comes back only in the ack.
/// </summary>
public sealed class WriteStorageObject
{
    [JsonProperty("collection")] public string? Collection { get; set; }
    [JsonProperty("key")] public string? Key { get; set; }
    [JsonProperty("value")] public string? Value { get; set; }
    [JsonProperty("version")] public string? Version { get; set; }
}

public sealed class StorageObjectAcks
{
    [JsonProperty("acks")] public List<StorageObjectAck>? Acks { get; set; }
}

public sealed class StorageObjectAck
{
    [JsonProperty("collection")] public string? Collection { get; set; }
    [JsonProperty("key")] public string? Key { get; set; }
    [JsonProperty("version")] public string? Version { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

public sealed class DeleteStorageObjectsRequest
{
    [JsonProperty("object_ids")] public List<DeleteStorageObjectId>? ObjectIds { get; set; }
}

/// <summary>
/// Has no version, so a delete cannot be made to depend on the version last read.
/// </summary>
public sealed class DeleteStorageObjectId
{
    [JsonProperty("collection")] public string? Collection { get; set; }
    [JsonProperty("key")] public string? Key { get; set; }
}

public sealed class StorageObjectsJson
{
    [JsonProperty("objects")] public List<StorageObjectJson>? Objects { get; set; }
}

public sealed class StorageObjectJson
{
    [JsonProperty("collection")] public string? Collection { get; set; }
    [JsonProperty("key")] public string? Key { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
    /// <summary>
    /// Must be a JSON object or null: an array or a bare number does not fit a dictionary and fails
    /// to deserialize. By default Json.NET turns strings that look like ISO dates into date tokens,
    /// so a JToken may not hold the text as it was sent.
    /// </summary>
    [JsonProperty("value")] public Dictionary<string, JToken>? Value { get; set; }
    [JsonProperty("version")] public string? Version { get; set; }
    [JsonProperty("update_time")] public string? UpdateTime { get; set; }
}

public sealed class WriteStorageObjectsJsonRequest
{
    [JsonProperty("objects")] public List<WriteStorageObjectJson>? Objects { get; set; }
}

public sealed class WriteStorageObjectJson
{
    [JsonProperty("collection")] public string? Collection { get; set; }
    [JsonProperty("key")] public string? Key { get; set; }
    [JsonProperty("value")] public Dictionary<string, JToken>? Value { get; set; }
    [JsonProperty("version")] public string? Version { get; set; }
}
