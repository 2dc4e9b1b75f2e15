/*
 * Reads, writes and deletes stored objects by sending each request as a body through Send. The
 * plain and the JSON calls come in pairs that differ in path and in the form of the value. Reads
 * go by POST, since their list of ids travels in the body.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<StorageObjects> ReadStorageObjectsAsync(ReadStorageObjectsRequest request) =>
        Send<StorageObjects>(ApiCall.Post("/v2/storage").WithBody(request));

    public Task<StorageObjectAcks> WriteStorageObjectsAsync(WriteStorageObjectsRequest request) =>
        Send<StorageObjectAcks>(ApiCall.Put("/v2/storage").WithBody(request));

    /// <summary>
    /// Deletes by PUT on a path of its own; the same verb on /v2/storage would write.
    /// </summary>
    public Task<Empty> DeleteStorageObjectsAsync(DeleteStorageObjectsRequest request) =>
        Send<Empty>(ApiCall.Put("/v2/storage/delete").WithBody(request));

    public Task<StorageObjectsJson> ReadStorageObjectsJsonAsync(ReadStorageObjectsRequest request) =>
        Send<StorageObjectsJson>(ApiCall.Post("/v2/storage/json").WithBody(request));

    public Task<StorageObjectAcks> WriteStorageObjectsJsonAsync(WriteStorageObjectsJsonRequest request) =>
        Send<StorageObjectAcks>(ApiCall.Put("/v2/storage/json").WithBody(request));
}
