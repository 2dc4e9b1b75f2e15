/*
 * Reads and writes the player's documents in one server collection, turning each failure into a
 * value that the caller has to check: null from a read, an outcome from a write. The version that
 * either one returns belongs with the next write of that key, so that the server can refuse it if
 * another device has written since. The only state kept here is the time from which unforced reads
 * are allowed again.
 */
using BackendHttp;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Saves;

enum ECloudWrite { Written, VersionMismatch, Failed }

/// <summary>The player's documents on the game server. Failures are logged and answered, never thrown.</summary>
sealed class BackendStorage(BackendServer backend, GameClock clock, BackendLog log)
{
    const string CollectionName = "PlayerData";
    const int CloudReadCooldownSeconds = 15;

    double _nextUnforcedRead;

    public bool HasServer => backend.Client != null;
    public bool IsOnline => backend.IsOnline;
    public string UserId => backend.UserId;
    public bool HasOldAccount => backend.HasOldAccount;

    /// <summary>
    /// Only this check applies the cooldown; ReadFromCloud itself doesn't look at it.
    /// </summary>
    public bool CanReadFromCloud(bool forceRead) => IsOnline && (forceRead || clock.RealTime >= _nextUnforcedRead);

    public Task SignInNow() => backend.SignInNow();

    /// <summary>The copies that the server has, by key; null when it could not say.</summary>
    public async Task<Dictionary<string, JsonWithVersion>?> ReadFromCloud(IEnumerable<string> keys)
    {
        if (backend.Client is not { } client) return null;
        var ids = keys.Select(key => new ReadStorageObjectId { Collection = CollectionName, Key = key, UserId = UserId }).ToList();
        // Set before the request, so failed and forced reads count too: after one at 100 s,
        // unforced reads wait until 115 s.
        _nextUnforcedRead = clock.RealTime + CloudReadCooldownSeconds;
        try
        {
            var answer = await client.ReadStorageObjectsAsync(new ReadStorageObjectsRequest { ObjectIds = ids });
            // A missing list throws and so ends as null, while an empty one gives an empty
            // dictionary: the server answered and has none.
            return (answer.Objects ?? throw new InvalidDataException("The answer lists nothing."))
                .ToDictionary(found => found.Key!, found => new JsonWithVersion(found.Value ?? "", Some(found.Version), UserId));
        }
        catch (Exception failure)
        {
            log.Warning($"[Storage] Failed to read object. {string.Join(", ", ids.Select(id => id.Key))} Reason: {failure.Message}");
            return null;
        }
    }

    /// <summary>Writes over the given version, and answers the new one.</summary>
    public async Task<(ECloudWrite Outcome, string Version)> WriteToCloud(string key, string json, string version)
    {
        if (backend.Client is not { } client) return (ECloudWrite.Failed, "");
        var write = new WriteStorageObject { Collection = CollectionName, Key = key, Value = json, Version = version };
        log.Info($"[Storage] Writing to Cloud: {key}");
        try
        {
            var answer = await client.WriteStorageObjectsAsync(new WriteStorageObjectsRequest { Objects = [write] });
            // An ack without a version throws into the general catch below and counts as Failed,
            // though the server may have stored the text.
            if (answer.Acks?.Find(ack => ack.Key == key) is { } ack) return (ECloudWrite.Written, Some(ack.Version));
            log.Warning($"[Storage] Failed to write object, no acks received for : {key}");
        }
        catch (ApiResponseException refusal) when (refusal.GrpcStatusCode == ApiCode.InvalidArgument)
        {
            return (ECloudWrite.VersionMismatch, "");
        }
        catch (Exception failure)
        {
            // A full account still ends as Failed, so the caller queues the text again.
            if (failure is ApiResponseException { StatusCode: ApiResponseException.AccountIsFull })
                backend.Refusals.Add(new("account.full"));
            log.Warning($"[Storage] Failed to write. {key}: {failure.Message}");
        }
        return (ECloudWrite.Failed, "");
    }

    /// <summary>
    /// An empty version must not get through: callers read it as "never seen".
    /// </summary>
    static string Some(string? version) =>
        string.IsNullOrEmpty(version) ? throw new InvalidDataException("A version is missing.") : version;
}
